/*
 * Opens the merchant's panel in a sample room with an invented offer, then takes the same steps as
 * a real visit: airship, rows, choice.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class BusinessmanPanel : IHasSample
{
    void IHasSample.ShowSample() => SampleRoom.Show(this, Ids.wareHouseID, _ =>
    {
        offer = new MerchantOffer { diamondLeft = 100 };
        foreach (var (id, num, rate) in new[] { (94, 6, 18), (1041, 120, -12), (11, 32, 9), (1083, 8, -20), (1052, 4, 35) })
            offer.sells.Add(new MerchantOffer.Lot { id = id, num = num, rate = rate });
        // Refresh leaves this note alone as long as there is no actor, since ShowTime then returns
        // at once.
        window.Note = $"{Text("荒野商盟")} · {Text("merchant_stays")} 2:40";
        (words.text, face.sprite) = (Text("merchant_hello_0"), "actor/495");
        HideOrShow(true);
        airship.FlashData();
        Refresh();
        var first = rows.Cells[0].Get<DealUnit>()!;
        // The count has to come before OnChoiceObj, which takes a row with 0 for no choice.
        first.ShowCount(3);
        OnChoiceObj(first);
    });
}
