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

/// <summary>A warning, or what the player has just got.</summary>
public sealed class TipLine : MessageLine
{
    const float ShowTime = 3, Rises = 200, RiseSeconds = .8f;

    /// <summary>A warning. Lines that follow each other begin at five heights in turn.</summary>
    public void FlashData(string text, int index)
    {
        oriPos = new Vector3(0, -100 + 50 * index, 0);
        content.text = GUItool.LabeStrSet(text);
        Begin(ShowTime, 0, Rises, RiseSeconds);
    }

    /// <summary>So many of a thing, after the given words or after "got".</summary>
    public void FlashData(int id, int num, string text, float showTime)
    {
        oriPos = new Vector3(0, 300, 0);
        content.text = text.Length == 0
            ? $"{GUItool.LabeStrSet("get")}{NameOf(id)} x {num}"
            : $"{GUItool.LabeStrSet(text)}  {NameOf(id)} x {num}";
        Begin(showTime, 1, Rises, RiseSeconds);
    }

    static string NameOf(int id) => id switch
    {
        0 => GUItool.LabeStrSet("coin"),
        10000 => GUItool.LabeStrSet("objName"),
        _ => GUItool.NameOf(id),
    };
}
