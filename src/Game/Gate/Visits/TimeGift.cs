/*
 * Draws one kind of loot and an amount, shows both in a tip and puts them into the warehouse at
 * once, so nothing is left to collect.
 */
namespace Lamplight.Game.Gate;

/// <summary>Somebody has left a parcel at the gate, for whoever is still alive.</summary>
public sealed class TimeGift : Visit
{
    public override int CurType => 21;

    public override InfoTipData Announce(RandomEvent coming) => TopTip("生存礼包",
        "在这纷乱的世界，生存不易，顽强的斗志需要积极的褒奖。\n 礼包2 随机一些生存物资  ", "timeGift", coming.delayTime + 5);

    protected override IEnumerable<Wait> Come()
    {
        // Drawn once, so tip and warehouse agree.
        var (goods, num) = (Chance.Pick(Monster.Loot(common: 30, better: 50)), Chance.Range(10, 39));
        Notices.ShowTip($"{Text("生存礼包")}\n{GUItool.Amount(goods, num)}");
        Game.AddObjToWareHouse(goods, num, true);
        MainUIPanel.InstanceOrNull?.InitMainUiUnits();
        yield break;
    }
}
