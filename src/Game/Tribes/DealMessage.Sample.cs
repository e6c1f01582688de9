/*
 * Shows one of three invented messages, picked by sample: a tribe's wish with count and time, the
 * player's own wish, or news about a tribe.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class DealMessage : IHasSample
{
    public int sample;

    void IHasSample.ShowSample()
    {
        if (sample == 0) ShowSample("320", Text("tribe_2") + Text("求购。。。"), 1060, 12, "0:24");
        else if (sample == 1) ShowSample("radio", Text("玩家求购"), 11, 0, "");
        else ShowSample("tribe_3", Text("tribe_3") + Text("遇到了饥荒。"), 0, 0, "");
    }

    void ShowSample(string face, string words, int thing, int count, string time)
    {
        (actoIcon.sprite, title.text, timeLabel.text) = (face, words, time);
        (objIcon.Active, objIcon.sprite) = (thing > 0, thing.ToString());
        // A count of 0 leaves the label empty instead of showing "x0".
        objNumLabel.text = count > 0 ? "x" + count : "";
        // With goods to show, the title keeps the size and place it already has.
        if (thing > 0) return;
        // News of the world need the whole line.
        (title.size.X, title.At) = (480, new Vector2(28, 0));
    }
}
