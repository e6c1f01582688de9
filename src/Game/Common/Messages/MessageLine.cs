namespace Lamplight.Game.Common;

/// <summary>A short message that appears, rises and fades, at its own pace while the game is slowed.</summary>
public abstract class MessageLine : Script
{
    const float RisesAfter = 1.5f;

    public Label content = null!;
    public Vector3 oriPos = new(0, -100, 0); // where it begins

    Tween? rise;
    float height;

    Widget Widget => Get<Widget>()!;

    /// <summary>Makes room for the next line.</summary>
    public void PushUp(float by) => RiseTo(height + by, .5f);

    protected void Begin(float showTime, float alpha, float rises, float riseSeconds)
    {
        Object.Active = true;
        (Object.Position, Widget.alpha) = (oriPos, alpha);
        RiseTo(oriPos.Y + rises, riseSeconds);
        if (alpha < 1) Widget.FadeTo(1, .2f * showTime).RealTime();
        Run(End(showTime));
    }

    void RiseTo(float height, float seconds)
    {
        rise?.Stop();
        this.height = height;
        rise = Object.MoveTo(oriPos with { Y = height }, seconds).RealTime();
    }

    IEnumerable<Wait> End(float showTime)
    {
        yield return RealSeconds(RisesAfter);
        Widget.FadeTo(0, .2f * showTime).RealTime().Then(() => Object.Destroy());
    }
}
