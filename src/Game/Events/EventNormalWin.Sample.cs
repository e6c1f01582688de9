/*
 * Fills the window with fixed texts for one kind of matter, without any EventData or terms of
 * barter. ShowMatter opens the barter row and picks a case by type; Take then writes the goods on
 * one side, and Expect puts words on the other side where a price would stand.
 */
namespace Lamplight.Game.Events;

public sealed partial class EventNormalWin : IHasSample
{
    void IHasSample.ShowSample() => ShowMatter(infoType.askForBuy);

    internal void ShowMatter(infoType type)
    {
        barter.Active = true;
        switch (type)
        {
            // The figures agree with each other: 12 pieces at 33 each make 396. The rate of 110%
            // is coloured as good, as Show does from 100 upwards.
            case infoType.askForBuy:
                Take("1000", GUItool.NameOf(1000), "x12", "41/60");
                (totalPrice.text, onePrice.text, priceRate.text, priceRate.colour) = ("396", string.Format(Text("gate_each"), 33), "110%", Tones.Good);
                (effect.Active, tribeEffLabel.text) = (true, Text("friendliness") + " +10");
                ((IHasSample)tribeUnit).ShowSample();
                break;
            case infoType.askForAHandout:
                Take("1000", GUItool.NameOf(1000), "x5", "41/60");
                Expect("gate_you_get", "chat", Text("reportByAskForAHandout"));
                break;
            case infoType.protectionFee:
                Take("coin", Text("coin"), "900", "");
                Expect("gate_if_not", "warning", Text("可能引发战争或者对方的好感度大幅降低"));
                force.Active = true;
                break;
            default:
                Take("zzz", Text("gate_shelter"), "x15", "");
                Expect("gate_you_get", "star", Text("gate_reputation") + " +5");
                break;
        }
    }

    void Take(string icon, string what, string amount, string stock)
    {
        (itemIcon.sprite, itemName.text, itemNum.text) = (icon, what, amount);
        // An empty stock means that there is nothing to look up in the warehouse, as with coins,
        // so both the button and the stock label go.
        wareHouseBut.Object.Active = stock != "";
        warehouseCapcity.text = stock == "" ? "" : Text("hased") + " " + stock;
    }

    /// <summary>
    /// Price and words share one place, so showing the label hides the price group.
    /// </summary>
    void Expect(string title, string icon, string words)
    {
        (priceG.Active, priceLabel.Active) = (false, true);
        (worthTitle.key, priceIcon.sprite, priceLabel.text) = (title, icon, words);
    }
}
