namespace Lamplight.Game.Gate;

/// <summary>
/// Five people with their own tools. While the research centre is being enlarged they offer to build along for half a day,
/// otherwise to bring in a day's harvest at once. Where there is neither work nobody comes.
/// </summary>
public sealed class HandsForHire : GateVisit
{
    public const int Kind = 74;
    const int Mates = 4, LongWork = 300; // pieces; less isn't worth the way
    const float Shift = .5f; // of a day
    const float FindTheWay = 90, Pick = 6;

    Client? leader;

    public override int CurType => Kind;

    protected override EventData? Wish()
    {
        if (Game.researchCenter is { data.inUpgrade: true } centre && centre.GetUpgradeInterval() - centre.data.upgradeCircyle > LongWork)
            return Offer(infoType.buildingUnit, Ids.workerID, centre, 100 * centre.data.level);
        var beds = Home.GetBuildingsByID(Ids.greenHouseID).OfType<Greenhouse>().MaxBy(Worth);
        return beds == null || Worth(beds) == 0 ? null : Offer(infoType.haveRest, Ids.farmmerID, beds, Worth(beds) / 2);
    }

    static int Worth(Greenhouse beds) => beds.data.curProduceMat is { } crop ? MarketSystem.GetObjCurPrice(crop.ID) * beds.PiecesAtOnce : 0;

    EventData Offer(infoType type, int kind, Building site, int coins) => new()
    {
        type = type, isNormalInfo = false, content = type == infoType.haveRest ? "hire_harvest" : "hire_builders",
        actorId = kind, building = site, coinNum = coins, priceRate = Chance.Range(-20, 30),
    };

    protected override void BringAlong(Client visitor)
    {
        leader = visitor;
        visitor.SetMaxSpeed(Chance.Range(3f, 5));
        for (var i = 0; i < Mates; i++) Follow(visitor, visitor.data.ID + Chance.Range(0, 1), 3, 5);
    }

    protected override IEnumerable<Wait> Come()
    {
        yield return ToEnd(base.Come());
        if (coming is not { curFeedBack: true } deal) yield break;
        yield return ToEnd(leader?.eventData?.building is ResearchCenter centre ? Build(centre, deal) : Harvest(deal));
        foreach (var member in leader?.mCrew.Append(leader).Where(member => member.Lives()).ToList() ?? []) member.TransState(ActionState.leave);
    }

    /// <summary>For half a day, or until it is done. What isn't earned yet comes back to whoever leaves the game meanwhile.</summary>
    IEnumerable<Wait> Build(ResearchCenter centre, RandomEvent deal)
    {
        var (wage, began, shift) = (deal.itemNum, Now, Shift * TimeSystem.Instance.oneDayTime);
        while (centre.data.inUpgrade && Now - began < shift)
        {
            deal.itemNum = (int)(wage * (1 - (Now - began) / shift));
            yield return Seconds(1);
        }
        deal.itemNum = 0;
    }

    /// <summary>Whoever finds nothing left to pick, or never arrives, gives the money back.</summary>
    IEnumerable<Wait> Harvest(RandomEvent deal)
    {
        var beds = leader?.eventData?.building as Greenhouse;
        for (var began = Now; leader.Lives() && leader.actionState == ActionState.goPlant && Now - began < FindTheWay;) yield return Seconds(.5f);
        yield return Seconds(Pick);
        var wage = deal.itemNum;
        deal.itemNum = 0;
        if (leader.Lives() && beds.Exists() && beds.PiecesAtOnce > 0) beds.SendHavestInfoAtOnce();
        else Game.AddOrSubCoin(wage);
    }
}
