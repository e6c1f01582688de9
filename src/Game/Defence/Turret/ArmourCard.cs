/*
 * Draws the turret's plating and sells the next layer. It keeps no count of its own: Show reads
 * everything afresh from the battery's armour. Awake ties the button to that same armour, and a
 * click buys first and then calls Show, so that the new layer appears.
 */
namespace Lamplight.Game.Defence;

/// <summary>The turret's plates: how many layers are on, what the next one holds, and its price.</summary>
public sealed class ArmourCard : Script
{
    public Grid layers = null!;
    public Label words = null!;
    public PriceLine coins = null!, ingots = null!;
    public Button boltOn = null!;

    static Armour Armour => GameInfo.Instance.battery!.armour;

    protected override void Awake()
    {
        boltOn.Click = () =>
        {
            Armour.BoltOn();
            Show();
        };
        // Obstacle has to be asked first: it is also filled when Next is null, so Next is touched
        // only while a layer is left.
        boltOn.Enabled = () => Armour.Obstacle.Length == 0 && Armour.Next!.Price.CanPay();
        boltOn.Why = () => Armour.Obstacle is { Length: > 0 } why ? why : Armour.Next!.Price.WhyInShort();
        boltOn.Lead = () => Armour.Obstacle.Length > 0 ? RoomPanel.LeadToCentre() : Armour.Next!.Price.LeadToLacking();
    }

    /// <summary>Nobody is shown plates before somebody knows how to cut them.</summary>
    public void Show()
    {
        Object.Active = Armour.IsKnown;
        if (!Object.Active) return;
        var worn = Armour.Worn;
        // With 2 of 5 layers worn, signs 0 and 1 are in full colour, 2 to 4 grey and faint.
        layers.Fill(Enumerable.Range(0, Armour.Most), (Sprite sign, int layer) => (sign.grey, sign.alpha) = (layer >= worn, layer < worn ? 1 : .4f));
        boltOn.about = worn;
        coins.Object.Active = ingots.Object.Active = boltOn.Object.Active = Armour.Next != null;
        words.text = Armour.Next is { } next ? string.Format(Text("armour_next"), Armour.HoldsMore(next)) : Text("armour_whole");
        if (Armour.Next is not { } layerToCome) return;
        coins.Show(layerToCome.Price.Parts[0]);
        ingots.Show(layerToCome.Price.Parts[1]);
    }
}
