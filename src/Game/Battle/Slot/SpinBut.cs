namespace Lamplight.Game.Battle;

/// <summary>The lever. It follows the finger down, and springs back when it is let go. The space bar pulls it, too.</summary>
public sealed class SpinBut : Script
{
    const float Down = 60, UnitsForAll = 150, SpringsBack = .45f;

    public Slot slot = null!;
    public SceneObject handler = null!;

    public bool isPress;

    Tween? spring;

    /// <summary>Pulled down, or let go.</summary>
    public void OnPress(bool isPress)
    {
        if (this.isPress == isPress) return;
        this.isPress = isPress;
        spring?.Stop();
        if (isPress)
        {
            MyTool.SetAudio(Audio.click2);
            spring = handler.TurnTo(new Vector3(-Down, 0, 0), .15f);
            slot.OnSlotActive();
        }
        else spring = handler.TurnTo(Vector3.Zero, SpringsBack).Ease(Ease.OutElastic);
    }

    /// <summary>By its own hand.</summary>
    public void PressAuto()
    {
        MyTool.SetAudio(Audio.click2);
        spring?.Stop();
        spring = handler.TurnTo(new Vector3(-Down, 0, 0), .12f).Then(() => spring = handler.TurnTo(Vector3.Zero, SpringsBack).Ease(Ease.OutElastic));
    }

    /// <summary>The finger has gone down by so many units of the interface.</summary>
    public void Follow(float units)
    {
        if (units <= 8) return;
        spring?.Stop();
        handler.Angles = new Vector3(-Down * Math.Clamp(.3f + units / UnitsForAll, 0, 1), 0, 0);
    }
}
