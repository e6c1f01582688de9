/*
 * Tells the base class how the store behaves and writes its state on the sign. Once built it
 * counts as having work, whether or not it sells.
 */
using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Buildings;

/// <summary>Stores what the bunker owns and sells it to customers.</summary>
public sealed class WareHouse : Building
{
    protected override bool SwitchesItself => true;
    protected override bool HasWork => data.hasBuilded;
    protected override bool SendsCustomersAwayWhenOff => true;

    [NotBuilt] public void SetSaleGoods(int index, int itemId) { }
    [NotBuilt] public int GetCallCost() => 0;

    public override bool ShowOnSign(BuildingSignUnit sign)
    {
        // Power is asked first: without it the sign says closed even if data.isSale is set.
        var (state, colour) = !turnOnPower ? ("关闭", Faint) : data.isSale ? ("售卖", Yellow) : ("禁售", Faint);
        sign.FlashIcon("shop");
        sign.FlashTip(GUItool.LabeStrSet(state), colour);
        return true;
    }

    static readonly Colour Faint = new(0.8f, 0.8f, 0.8f, 0.7f);
}
