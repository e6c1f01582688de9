/*
 * Fills a card from plain values, without an Overview.Card.
 */
namespace Lamplight.Game.Hud;

public sealed partial class TopUnitDetailUnit : IHasSample
{
    static readonly Colour[] Lights = [new(.5f, .85f, .3f), new(1, .7f, .2f), new(.95f, .3f, .2f)];

    void IHasSample.ShowSample() => ShowSample(Text("484"), Text("idle"), "", 0);

    /// <summary>
    /// The tone indexes Lights, so it must be 0 to 2, in the order of Overview.Light.
    /// </summary>
    public void ShowSample(string name, string words, string last, int tone)
    {
        (title.text, info.text, lastTime.text, icon.colour) = (name, words, last, Lights[tone]);
        info.At = info.At with { X = last.Length > 0 ? 46 : 106 };
    }
}
