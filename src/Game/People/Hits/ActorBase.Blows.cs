using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

// Held, stunned, thrown and blown away: what happens to a body that can't help it.
public partial class ActorBase
{
    static readonly Vector3 Upright = new(0, 180, 0);

    public bool inFlyAndFall;
    public Vector3 oriPos; // where it stood before it was thrown

    const float Stagger = 0.5f;

    float heldUntil, stunnedUntil;
    Routine? held, stunned, blownAway, hop;
    Tween? tiltBack, tiltForth;

    /// <summary>Can't move for a while.</summary>
    public virtual void OnHold(float holdTime)
    {
        heldUntil = MathF.Max(heldUntil, Now + Stagger + holdTime);
        if (held is not { IsRunning: true }) held = Run(DoHodeAction());
    }

    /// <summary>Staggers about for a while.</summary>
    public virtual void OnDizziness(float dizzyTime)
    {
        stunnedUntil = MathF.Max(stunnedUntil, Now + Stagger + dizzyTime);
        if (stunned is not { IsRunning: true }) stunned = Run(DoDizziness());
    }

    IEnumerable<Wait> DoHodeAction()
    {
        var before = BecomeDizzy();
        yield return Seconds(Stagger);
        var (began, phase) = (Now, Chance.Range(10f, 30));
        for (; Now <= heldUntil; TiltBody(20 * MathF.Sin((Now - began + phase) * 9))) yield return NextFrame;
        ComeRound(before, force: false);
    }

    IEnumerable<Wait> DoDizziness()
    {
        var before = BecomeDizzy();
        Object.MoveToWorld(Position + new Vector3(Chance.Range(-1f, -0.5f), 0, 0), 0.5f).After(Chance.Range(0, 0.2f));
        yield return Seconds(Stagger);
        WalkOn();
        var (began, phase) = (Now, Chance.Range(-3f, 3));
        while (Now <= stunnedUntil)
        {
            var age = Now - began;
            SetMaxSpeed(age * (MathF.Sin((age + phase) * 3) + 1.5f) * 0.2f);
            TiltBody(10 * MathF.Sin((age + phase) * 6));
            yield return NextFrame;
        }
        ComeRound(before, force: true);
    }

    /// <summary>Answers what the person did before and will do again.</summary>
    ActionState BecomeDizzy()
    {
        var before = actionState == dizzy ? fight : actionState;
        TransState(dizzy);
        if (Chance.Roll(0.3f)) EffectPool.Here.Play(VFX.fx_dizzy, Position + 2.4f * Vector3.UnitY, seconds: 2, on: Object);
        StandStill();
        mAnimator?.Play("hited");
        return before;
    }

    void ComeRound(ActionState before, bool force)
    {
        if (isDead) return;
        WalkOn();
        SetMaxSpeed(OwnSpeed);
        TiltBody(0);
        if (actionState == dizzy) TransState(before, force); // somebody may have sent it home meanwhile
        Enabled = true;
    }

    void TiltBody(float degrees)
    {
        if (mAnimator.Exists()) mAnimator.Object.Angles = Upright + new Vector3(degrees, 0, 0);
    }

    /// <summary>A hit throws the body back for a moment.</summary>
    public void HitBack()
    {
        if (!mAnimator.Exists()) return;
        tiltBack?.Stop();
        tiltForth?.Stop();
        tiltBack = mAnimator.Object.TurnTo(Upright + new Vector3(30, 0, 0), 0.1f);
        tiltForth = mAnimator.Object.TurnTo(Upright, 0.2f).After(0.1f);
    }

    /// <summary>The player taps it: it hops, and those who belong to the bunker tell about themselves.</summary>
    public virtual void OnHitedByClient()
    {
        Hop();
        if (actionState is inVariation or doVariation) return;
        if (IsStaff || team != null) CharacterInfoWin.InstanceOrNull?.FlashData(this);
    }

    /// <summary>The little jump of somebody who was tapped or pushed.</summary>
    public void Hop()
    {
        GetUpFromSeat();
        hop?.Stop();
        hop = Run(HopE());
    }

    /// <summary>Only the visible body hops: the feet keep their place on the ground, and a walk goes on.</summary>
    IEnumerable<Wait> HopE()
    {
        if (!mAnimator.Exists()) yield break;
        var body = mAnimator.Object;
        body.Scale = Vector3.One;
        try
        {
            for (var began = Now; Now - began <= 0.5f; body.Position = new Vector3(0, MathF.Sin((Now - began) * MathF.Tau), 0))
                yield return NextFrame;
        }
        finally { body.Position = Vector3.Zero; } // also when it is called away in the middle of it
    }

    /// <summary>The storm takes this person away.</summary>
    public virtual void OnWindFly()
    {
        if (actionState == dizzy) return;
        blownAway?.Stop();
        blownAway = Run(DoWindFly());
    }

    IEnumerable<Wait> DoWindFly()
    {
        TransState(dizzy);
        StandStill();
        for (var began = Now; Now - began <= 3;)
        {
            Position += new Vector3(20, 10, 0) * Delta;
            Object.Angles = new Vector3(0, 1000 * (Now - began) % 360, 0);
            yield return NextFrame;
        }
        DoDestroy();
    }

    /// <summary>Lightning kills visitors; enemies and crews are only thrown about.</summary>
    public virtual void OnFlashHurt() => Run(OnFlashHurtAction());

    IEnumerable<Wait> OnFlashHurtAction()
    {
        yield return Seconds(1);
        MyTool.SetVFX(Object, VFX.fx_lighted, Position, true);
        if (!isBad && team == null) TransState(death, true);
        Run(FlyAndFall(Vector3.UnitX, actionState));
    }

    /// <summary>A blow from there sends it through the air.</summary>
    public void OnAttAckedAndFly(Vector3 attackPos)
    {
        StandStill();
        var before = actionState;
        Run(FlyAndFall(Position - attackPos, before));
        if (isBad) TransState(dizzy);
        else if (Chance.Roll(0.5f)) ShowMood(Mood.shocked);
        else Say(ActorAttrManager.GetDeathChat());
    }

    /// <summary>In an arc to a place, or to somebody who moves on meanwhile.</summary>
    public IEnumerable<Wait> Leap(Vector3 to, float height, float seconds = 0.5f, ActorBase? after = null)
    {
        var from = Position;
        for (var began = Now; Now - began < seconds;)
        {
            var part = (Now - began) / seconds;
            if (after.Exists()) to = after.Position;
            Position = Vector3.Lerp(from, to, part) + new Vector3(0, height * MathF.Sin(part * MathF.PI), 0);
            yield return NextFrame;
        }
        Position = to;
    }

    IEnumerable<Wait> FlyAndFall(Vector3 forceDir, ActionState before)
    {
        if (HP <= 0) TransState(death, true);
        var (began, turn) = (Now, Object.WorldRotation);
        var isOutside = Position.Y > 28;
        oriPos = isOutside ? Position with { Y = Surface + 0.1f } : Position;
        var aside = isOutside ? Chance.Range(-2f, 5) : 0;
        var height = isOutside ? 5 : 1;
        inFlyAndFall = true;
        mAnimator?.Play("throw");
        while (Now - began <= 1)
        {
            var age = Now - began;
            Position = oriPos + new Vector3(age * aside, MathF.Sin(age * MathF.PI) * height, 0);
            Object.Rotation = turn * Turn.FromAngles(forceDir.X < 0 ? -200 * age : 200 * age, 0, 0);
            yield return NextFrame;
        }
        MyTool.SetVFX(Object, VFX.fx_destroyBuilding, Position);
        if (data.ID is >= 500 and <= 699) yield return Seconds(2);
        Position = Position with { Y = oriPos.Y };
        if (HP <= 0)
        {
            DoDestroy();
            yield break;
        }
        Object.TurnTo(Turn.ToAngles(turn), 0.5f);
        yield return Seconds(0.5f);
        GetUp(before);
    }

    void GetUp(ActionState before)
    {
        inFlyAndFall = false;
        WalkOn();
        if (isBad && HomeBattle.IsOn)
        {
            SetTarget(Position);
            TransState(fight);
        }
        else if (actionState == dizzy) TransState(before, true);
    }
}
