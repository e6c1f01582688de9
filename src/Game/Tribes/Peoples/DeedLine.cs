/*
 * Shows a deed as a signed change, coloured by whether it is below, above or at zero, with its
 * reason and day.
 */
namespace Lamplight.Game.Tribes;

/// <summary>One thing that a tribe remembers of the player.</summary>
public sealed class DeedLine : Script
{
    public Label change = null!, words = null!, day = null!;

    public void FlashData(TribeDeed deed)
    {
        (change.text, change.colour) = ($"{deed.change:+0;-0;0}", deed.change < 0 ? Tones.Bad : deed.change > 0 ? Tones.Good : Tones.Dim);
        words.text = Text(deed.why);
        // Days are stored from 0, so day 0 reads as 1.
        day.text = string.Format(Text("tribe_deed_day"), deed.day + 1);
    }
}
