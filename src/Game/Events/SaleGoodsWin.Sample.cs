/*
 * Puts fixed figures into the offer window without an EventData, to show its look: 18 pieces at 24
 * make 432.
 */
namespace Lamplight.Game.Events;

public sealed partial class SaleGoodsWin : IHasSample
{
    void IHasSample.ShowSample() => ShowOffer();

    internal void ShowOffer()
    {
        (objIcon.sprite, objName.text) = ("4", GUItool.NameOf(4));
        (curPriceLabel.text, priceRate.text, priceRate.colour) = ("24", "-15%", Tones.Good);
        (objNumLable.text, totalNumLabel.text) = ("18", "/ 40");
        objNumSlider.value = .45f;
        totalCoinNumLabel.text = "432";
    }
}
