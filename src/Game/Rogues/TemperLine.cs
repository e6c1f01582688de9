namespace Lamplight.Game.Rogues;

/// <summary>The hatred of a gang or of the unpaid, from 0 to 100, in words that one can act on.</summary>
public sealed class TemperLine : Script
{
    const int Calm = 10;

    public Bar bar = null!;
    public Label state = null!;

    /// <param name="isLastChance">Whoever is refused now fights.</param>
    public void Show(int hateV, bool isLastChance)
    {
        bar.value = hateV / 100f;
        bar.colour = isLastChance ? Tones.Bad : Tones.Good;
        state.text = Text(isLastChance ? "temper_fights" : hateV > Calm ? "temper_cross" : "temper_calm");
        state.colour = bar.colour;
    }
}
