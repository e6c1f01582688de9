/*
 * Fills one row of goods with invented values; the samples of the trading panels call the public
 * ShowSample for their rows.
 */
namespace Lamplight.Game.Tribes;

public sealed partial class DealUnit : IHasSample
{
    void IHasSample.ShowSample() => ShowSample(94, 12, 60, 18, 2);

    /// <summary>
    /// The slider stands at chosen / offered, 2 of 12 here, so offered has to be above 0.
    /// </summary>
    public void ShowSample(int id, int offered, int price, int rate, int chosen)
    {
        (objId, maxNum, priceRate, curNum) = (id, offered, rate, chosen);
        (icon.sprite, objName.text, maxNumLabel.text) = (id.ToString(), GUItool.NameOf(id), $"x{offered}");
        (unitPrice.text, rateLabel.text) = (price.ToString(), $"{rate:+0;-0}%");
        // A surcharge is bad and a discount good while isBuy is false; with isBuy set it is the
        // other way round.
        rateLabel.colour = rate > 0 != isBuy ? Tones.Bad : Tones.Good;
        (curNumLabel.text, totalPrice.text, numSlider.value) = (chosen.ToString(), (price * chosen).ToString(), (float)chosen / offered);
        hasdLabel.text = $"{Text("库存")} {Math.Min(offered * 3, 380)}/400";
        rare.Active = id == 94;
        Get<Frame>()!.selected = chosen > 0;
    }
}
