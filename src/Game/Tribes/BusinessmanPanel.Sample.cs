/*
 * Fills the merchant's panel with fixed values, as if the first row had been chosen, without a
 * visitor or an offer behind it.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class BusinessmanPanel : IHasSample
{
    void IHasSample.ShowSample()
    {
        window.Note = $"{Text("荒野商盟")} · {Text("merchant_stays")} 2:40";
        (words.text, face.sprite) = (Text("merchant_hello_0"), "actor/495");
        // The first row has 3 chosen at 60, which is the 180 and the "x3" written into the deal
        // below.
        rows.Fill([(94, 6, 60, 18, 3), (1041, 240, 4, -12, 0), (11, 320, 2, 9, 0), (1083, 18, 46, -20, 0), (1300, 4, 210, 35, 0)],
            (DealUnit unit, (int Id, int Offered, int Price, int Rate, int Chosen) of) => unit.ShowSample(of.Id, of.Offered, of.Price, of.Rate, of.Chosen));
        (giveNum.text, getIcon.sprite, getNum.text, friendliness.text) = ("180", "94", "x3", "+5");
        payByDiamondBut.text = "1";
        airship.cost.text = MyTool.GetNumMathStr(20_000, 1);
    }
}
