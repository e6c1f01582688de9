/*
 * Fills the caravan trade with an invented partner and three rows of goods, handing each tuple to
 * DealUnit.ShowSample.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class DealPanel : IHasSample
{
    void IHasSample.ShowSample()
    {
        window.photo.sprite = "photo/tribe.2";
        (actorIcon.sprite, actorName.text, belongTribe.text) = ("actor/320", Text("320"), Text("tribe_2"));
        (tribePriceRate.text, dengerlevel.text, exploreName.text, hasedMoney.text, needCost.text) = ("35%", "1", Text("exploreLine") + " 2", "1240", "108");
        // Of the second thing 12 are chosen at 9 each, which makes the 108 shown as needCost.
        rows.Fill([(3, 460, 4, 35, 0), (9, 88, 9, 35, 12), (4, 210, 6, 35, 0)],
            (DealUnit unit, (int Id, int Offered, int Price, int Rate, int Chosen) of) => unit.ShowSample(of.Id, of.Offered, of.Price, of.Rate, of.Chosen));
    }
}
