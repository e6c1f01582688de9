namespace Lamplight.Game.Tribes;

public sealed partial class AreaTribeUnit : IHasSample
{
    static readonly Colour[] Lands = [.. new[] { "5F86C9", "CB4A33", "74B64B", "F4C54C" }.Select(Colour.Parse)];

    void IHasSample.ShowSample()
    {
        (icon.sprite, belong.text) = ("tribe_" + ID, $"{Text("belong")}: {Text("tribe_" + ID)}");
        (friendliness.text, friendliness.colour, military.text, military.colour) = ("61", Tones.Good, "2", Tones.Good);
        range.colour = Lands[ID];
    }
}
