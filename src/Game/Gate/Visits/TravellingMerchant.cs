namespace Lamplight.Game.Gate;

/// <summary>A man with a cart, a little of everything in it. In the fog he may miss the bunker.</summary>
public sealed class TravellingMerchant : GateVisit
{
    const int Merchant = 495, KnowsTheTribes = 31;

    public override int CurType => (int)infoType.askForSale;

    public override InfoTipData Announce(RandomEvent coming) =>
        TopTip("云游商人降至", "在世界中，周期性在四处零流动的商人，通过售卖各类物资生存。", "businessman", coming.delayTime + 5);

    protected override EventData? Wish()
    {
        if (HomeWeatherManager.InstanceOrNull?.curDisaster?.disaster == Disaster.inFog && Chance.Roll(.5f))
        {
            InfoTipManager.Tell(Text("商人五天迷路，无法到达！"), infoTipType.warning);
            return null;
        }
        (coming!.actorId, coming.actorName) = (Merchant, MyTool.GetRandomName(Merchant));
        var wish = new EventData(coming) { type = infoType.dealEvent };
        wish.InitContentByType();
        if (TribeSystem.InstanceOrNull is { tribeList.Count: >= 4 } tribes && Game.researchCenter?.ScienceIsActievd(KnowsTheTribes) == true && Chance.Roll(.3f))
            wish.tribe = tribes.tribeList[Chance.Range(0, 3)];
        return wish;
    }
}
