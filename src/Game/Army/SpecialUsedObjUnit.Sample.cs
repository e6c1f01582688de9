/*
 * Lets the card be seen with a fixed wish: Show writes given numbers straight to the labels
 * without a countdown, and ShowSample uses it only when the card has no parent.
 */
namespace Lamplight.Game.Army;

public sealed partial class SpecialUsedObjUnit : IHasSample
{
    internal void Show(int thing, int count, int seconds)
    {
        (id, num, objIcon.sprite, numLabel.text) = (thing, count, thing.ToString(), $"x{count}");
        (words.text, countDown.text) = (string.Format(Text("army_wish"), Text(thing.ToString())), GUItool.TimeDispley(seconds));
    }

    void IHasSample.ShowSample()
    {
        if (Parent == null) Show(1078, 1, 840);
    }
}
