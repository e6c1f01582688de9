/*
 * Lets the player choose how many pieces of an offer to take, and shows the price, the total and
 * what stands in the way. FlashData takes the offer and sets the upper limit; after that the
 * slider and the two step buttons all go through Choose, which writes the number into the
 * EventData itself. The buttons for yes and no hand the decision to EventShowPanel.
 */
namespace Lamplight.Game.Events;

/// <summary>Somebody has goods to sell: how many of them the player takes, and what that costs.</summary>
public sealed class SaleGoodsWin : Script
{
    public Sprite objIcon = null!;
    public Label objName = null!, objNumLable = null!, totalNumLabel = null!, totalCoinNumLabel = null!, priceRate = null!, curPriceLabel = null!;
    public Slider objNumSlider = null!;
    public Button addBut = null!, subBut = null!, buyBut = null!, cancelBut = null!;
    public Label overStoreTip = null!;
    public TribeEffect effect = null!;

    EventData? eventData;
    /// <summary>
    /// Never below 1, because the slider's position is a number divided by it.
    /// </summary>
    int maxObjNum = 1;
    Handful handful = new();

    static GameInfo Game => GameInfo.Instance;

    protected override void Awake()
    {
        (addBut.Hold, subBut.Hold) = (() => OnAdd(true), () => OnAdd(false));
        (buyBut.Click, cancelBut.Click) =
            (() => EventShowPanel.Instance.OnAgreeOrRefuseDeal(true), () => EventShowPanel.Instance.OnAgreeOrRefuseDeal(false));
        // The fraction is cut off: .99 of 40 gives 39. At the far left comes 0, which Choose lifts
        // to 1.
        objNumSlider.Changed = value => Choose((int)(value * maxObjNum));
        buyBut.Enabled = () => eventData == null || CanPay;
        buyBut.Why = () => CanPay ? "" : Text(Notices.lackCoin);
    }

    /// <summary>
    /// Worked out at each use, so the button follows the number chosen and the money at hand.
    /// </summary>
    bool CanPay => eventData != null && Matter.Of(eventData).Lacks(eventData) == null;

    /// <summary>Traders can fetch more, up to what the warehouse holds; whoever has a story has only what they carry.</summary>
    public void FlashData(EventData eventData)
    {
        this.eventData = eventData;
        effect.FlashData(eventData);
        // A part is sold singly. A story's own number sets the limit, not the offer's objNum,
        // which Choose overwrites.
        maxObjNum = PartDealer.Sells(eventData.objId)
            ? 1
            : Math.Max(1, eventData.story?.objNum ?? Game.GetMaxStoreNumByObjId(eventData.objId, false));
        (objIcon.sprite, objName.text) = (eventData.objId.ToString(), GUItool.NameOf(eventData.objId));
        (priceRate.text, priceRate.colour) = ($"{eventData.priceRate:+0;-0;+0}%", eventData.priceRate < 0 ? Tones.Good : Tones.Bad);
        curPriceLabel.text = GatePrice.OfOne(eventData);
        totalNumLabel.text = "/ " + maxObjNum;
        // Choose comes before the slider because it clamps objNum: 50 offered with a limit of 40
        // becomes 40, and the slider stands at 1.
        Choose(eventData.objNum);
        objNumSlider.Show(eventData.objNum / (float)maxObjNum);
    }

    void OnAdd(bool isAdd)
    {
        var step = handful.Next(maxObjNum);
        // May overshoot either end; Choose clamps it, and the slider then shows the number that
        // was really taken.
        Choose(eventData!.objNum + (isAdd ? step : -step));
        objNumSlider.Show(eventData.objNum / (float)maxObjNum);
    }

    void Choose(int num)
    {
        // The slider can report a change before there is an offer.
        if (eventData is not { } offer) return;
        // Has to come first: the price, the room and CanPay below are read for the new number.
        offer.objNum = Math.Clamp(num, 1, maxObjNum);
        objNumLable.text = offer.objNum.ToString();
        var price = GatePrice.Of(offer);
        (totalCoinNumLabel.text, totalCoinNumLabel.colour) = (price.ToString(), price > Game.curCoinNum ? Tones.Bad : Colour.White);
        // With 30 stored and room for 40, 11 pieces are too many. This only warns, and its words
        // go before those about money; the buy button depends on CanPay alone.
        var isFull = Game.GetObjStoredNum(offer.objId) + offer.objNum > Game.GetMaxStoreNumByObjId(offer.objId, false);
        overStoreTip.Active = isFull || !CanPay;
        overStoreTip.text = Text(isFull ? "超出当前材料库存容量。" : "当前资金不足。");
    }
}
