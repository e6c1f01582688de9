/*
 * Shows one offer and sells it through a button whose handlers are set once in Awake and look up
 * the current terms at each call, so Show can swap the offer freely; before the first Show the
 * button stays disabled.
 */
namespace Lamplight.Game.Buildings;

/// <summary>More power for a price: what it gives, how long, what it takes.</summary>
public sealed class PowerOffer : Script
{
    public sealed record Terms(string Icon, string Gain, string Note, Price Price, Action Buy);

    public Sprite icon = null!;
    public Label gain = null!, note = null!;
    public PriceLine price = null!;
    public Button buyBut = null!;

    Terms? terms;

    protected override void Awake()
    {
        buyBut.Click = () => terms?.Buy();
        buyBut.Enabled = () => terms?.Price.CanPay() == true;
        buyBut.Why = () => terms?.Price.WhyInShort() ?? "";
        buyBut.Lead = () => terms?.Price.LeadToLacking() == true;
    }

    public void Show(Terms terms)
    {
        this.terms = terms;
        (icon.sprite, gain.text, note.text) = (terms.Icon, terms.Gain, terms.Note);
        // Only the first part is shown, and a price without parts would throw here.
        price.Show(terms.Price.Parts[0]);
    }
}
