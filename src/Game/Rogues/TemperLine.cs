namespace Lamplight.Game.Rogues;

/// <summary>The hatred of a gang or of the unpaid, from 0 to 100, in words that one can act on.</summary>
public sealed class TemperLine : Script
{
    /// <summary>Above this a refusal is answered with tools.</summary>
    const int Fights = 40;

    public Bar bar = null!;
    public Label state = null!;

    public void Show(int hateV)
    {
        bar.value = hateV / 100f;
        bar.colour = hateV > Fights ? Tones.Bad : Tones.Good;
        state.text = Text(hateV > Fights ? "temper_fights" : hateV > Fights / 2 ? "temper_cross" : "temper_calm");
        state.colour = bar.colour;
    }
}
