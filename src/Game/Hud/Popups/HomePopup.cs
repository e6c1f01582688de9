namespace Lamplight.Game.Hud;

/// <summary>An announcement: it appears with a burst of light, stays to be read, and leaves. It runs in real time.</summary>
public abstract class HomePopup : Script
{
    public Widget self = null!;
    public Sprite? flash, lights;

    /// <summary>Its turn has come.</summary>
    public Action? Appears;
    public bool Waits { get; private set; } = true;

    Tween? rise;
    Vector3? goal; // of the rise

    /// <summary>Nobody wants to read it while the gate is fought for.</summary>
    protected virtual bool CanWaitTillMorning => true;

    /// <summary>A tap anywhere ends it early.</summary>
    protected virtual bool EndsWithTap => false;

    protected override void Awake() => self.alpha = 0;

    protected override void Update()
    {
        if (EndsWithTap && self.alpha > .5f && Stage.Input.WasReleased) Object.Destroy();
    }

    /// <summary>Makes room for the next one, also while it still rises for the last one.</summary>
    public void RiseBy(float distance)
    {
        if (Waits) return;
        goal = (goal ?? Object.Position) + new Vector3(0, distance, 0);
        rise?.Stop();
        rise = Object.MoveTo(goal.Value, .5f).RealTime();
    }

    /// <summary>Waits for its turn, shows itself, stays, and goes.</summary>
    protected IEnumerable<Wait> Show(float stays, int turn = 0, Audio sound = Audio.tipShow)
    {
        yield return RealSeconds(turn);
        yield return Until(() => !CanWaitTillMorning || HomeBattle.InstanceOrNull is not { IsFought: true });
        Waits = false;
        Appears?.Invoke();
        MyTool.SetAudio(sound);
        self.FadeTo(1, .3f).RealTime();
        Object.Scale = new Vector3(.1f);
        Object.ScaleTo(1, .3f).Ease(Ease.OutBack).RealTime();
        Burst();
        if (lights != null) lights.Object.TurnBy(new Vector3(0, 0, 150), 5).RealTime();
        yield return RealSeconds(stays);
        self.FadeTo(0, .3f).RealTime();
        Leave();
        yield return RealSeconds(.4f);
        Object.Destroy();
    }

    /// <summary>How it moves while it fades.</summary>
    protected virtual void Leave() => Object.ScaleTo(1.25f, .3f).RealTime();

    void Burst()
    {
        if (flash == null) return;
        (flash.alpha, flash.Object.Scale) = (0, default);
        flash.FadeTo(.8f, .2f).RealTime();
        flash.Object.ScaleTo(2.2f, .3f).RealTime();
        flash.FadeTo(0, .3f).After(.3f).RealTime();
    }
}
