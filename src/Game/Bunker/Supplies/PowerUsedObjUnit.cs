/*
 * Turns the stock of the fuel that a power station burns now into energy and days, reckoned anew
 * only when FlashData is called.
 */
namespace Lamplight.Game.Bunker;

/// <summary>How much fuel is in store, and for how many days of all power stations it holds the power.</summary>
public sealed class PowerUsedObjUnit : Script
{
    const float FullAfter = 14; // days

    public Sprite itemIcon = null!;
    public Label objNum = null!, lastDayNum = null!, totalPoint = null!;
    public Bar objSlider = null!;
    public int itemId = -1;
    public float itemNum = -1;
    public PowerStation? building;

    public void FlashData(PowerStation building)
    {
        var game = GameInfo.Instance;
        (this.building, itemId, itemNum) = (building, building.data.curPowerItem, game.GetObjStoredNum(building.data.curPowerItem));
        var daily = game.powerStation?.GetUseItemNumPreDay(itemId) ?? 0;
        itemIcon.sprite = itemId.ToString();
        objNum.text = itemNum.ToString("0");
        totalPoint.text = Short((int)(itemNum * (game.itemDefData.GetValueOrDefault(itemId)?.powerPoint ?? 0))) + "MJ";
        // Without daily use there is nothing to divide by, hence the dashes here and the empty bar
        // below. With 70 in store and 10 used a day, it lasts 7 days and the bar stands at 70 /
        // 140, half full.
        lastDayNum.text = daily > 0 ? Days(itemNum / daily) : "--";
        objSlider.value = daily > 0 ? itemNum / (daily * FullAfter) : 0;
    }
}
