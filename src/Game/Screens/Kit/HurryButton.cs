using System.Globalization;
using Lamplight.Game.State;

namespace Lamplight.Game.Screens;

/// <summary>A button that is paid with pure water: what it does above, what it costs below, red when that is too much.</summary>
public sealed class HurryButton : Script, IHasSample
{
    public Label title = null!, cost = null!;
    public Sprite coin = null!;

    public Button Button => Get<Button>()!;

    public void Show(string what, Price price)
    {
        var num = price.Parts.Sum(part => part.Num).ToString(CultureInfo.InvariantCulture);
        title.text = what;
        (cost.text, cost.colour, coin.Active) = (num, price.CanPay() ? Tones.Text : Tones.Bad, true);
    }

    /// <summary>This time it costs nothing.</summary>
    public void ShowFree(string what, string gift) => (title.text, cost.text, cost.colour, coin.Active) = (what, gift, Tones.Good, false);

    void IHasSample.ShowSample()
    {
        if (title.text == "") Show("+20:00", Price.Of(GameInfo.diamondID, 5));
    }
}
