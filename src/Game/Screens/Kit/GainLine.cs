namespace Lamplight.Game.Screens;

/// <summary>What a room is worth now, and what a change adds to it.</summary>
/// <param name="Added">With its sign: "+20%"; empty when it stays.</param>
/// <param name="IsGood">Whether players want it to rise; power use should not.</param>
public readonly record struct Gain(string Title, string Now, string Added, bool IsGood = true);

/// <summary>One <see cref="Gain"/> as a line: its name, its value, and the change in green or red.</summary>
public sealed class GainLine : Script
{
    public Label title = null!, now = null!, added = null!;

    public void Show(Gain gain)
    {
        (title.text, now.text, added.text) = (gain.Title, gain.Now, gain.Added);
        added.colour = gain.IsGood ? Tones.Good : Tones.Bad;
    }
}
