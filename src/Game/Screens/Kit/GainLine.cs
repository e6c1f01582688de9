namespace Lamplight.Game.Screens;

/// <summary>What a room is worth now, and what a change adds to it.</summary>
/// <param name="Added">With its sign: "+20%"; empty when it stays.</param>
/// <param name="IsGood">Whether players want it to rise; power use should not.</param>
public readonly record struct Gain(string Title, string Now, string Added, bool IsGood = true);

/// <summary>One <see cref="Gain"/> as a line: its name, its value, and the change in green or red.</summary>
public sealed class GainLine : Script
{
    const float Margin = 16, RoomForChange = 163, Gap = 18;

    public Label title = null!, now = null!, added = null!;

    /// <param name="isPlain">None of the lines tells a change: the values stand at the edge.</param>
    public void Show(Gain gain, bool isPlain = false)
    {
        Place(Get<Widget>()!.size.X / 2, isPlain);
        (title.text, now.text, added.text) = (gain.Title, gain.Now, gain.Added);
        added.colour = gain.IsGood ? Tones.Good : Tones.Bad;
    }

    /// <summary>The same in a narrower list.</summary>
    public void Show(Gain gain, bool isPlain, float width)
    {
        Get<Widget>()!.size.X = width;
        Show(gain, isPlain);
    }

    void Place(float edge, bool isPlain)
    {
        var end = edge - (isPlain ? Margin + 4 : RoomForChange);
        now.At = now.At with { X = end - now.size.X / 2 };
        added.At = added.At with { X = edge - RoomForChange + Gap + added.size.X / 2 };
        title.At = title.At with { X = Margin - edge + title.size.X / 2 };
    }
}
