namespace Lamplight.Game.Explore;

// What an event becomes on somebody's land: who stands there, and what it is about.
public sealed partial class ExploreEventData
{
    const int FirstOfTribe = 200, KindsInATribe = 50, FirstBruiser = 600, BruisersApart = 20;
    const float FindsBlueprint = .3f;

    static readonly int[] OddGoods = [1075, 1076, 1077, 1078, 1079];

    /// <summary>Who is met, counted from the first of the owner's people. Robbers belong to nobody.</summary>
    static readonly Dictionary<exploreEventType, int> Visitors = new()
    {
        [exploreEventType.get] = 0, [exploreEventType.lost] = 10, [exploreEventType.beg] = 0,
        [exploreEventType.scatteredDeal] = 40, [exploreEventType.deal] = 10,
        [exploreEventType.game] = 41, [exploreEventType.pepleAskforHelp] = 0, [exploreEventType.tellFindHold] = 0, [exploreEventType.pepleRob] = 0,
    };

    /// <summary>Which part of the robbers' fee it is about.</summary>
    static readonly Dictionary<exploreEventType, int> Fees = new()
    {
        [exploreEventType.get] = 5, [exploreEventType.lost] = 5, [exploreEventType.beg] = 10, [exploreEventType.pepleAskforHelp] = 5,
        [exploreEventType.tellFindHold] = 5, [exploreEventType.pepleRob] = 1,
    };

    static Chance Chance => Stage.Current.Chance;

    public bool IsRobbery => type is exploreEventType.rob or exploreEventType.pepleRob or exploreEventType.robAFExplore;

    /// <summary>Somebody waits for an answer; all else just happens.</summary>
    public bool NeedsAnswer => (int)type % 50 >= 10;

    /// <summary>Soldiers of the land's owner, who want a toll and not protection money.</summary>
    public bool IsToll => type == exploreEventType.rob && robType == 0;

    /// <summary>The words, the thing and the stakes of a row of the table. Soldiers stay soldiers.</summary>
    public void FlashByDef(ExploreEventData row)
    {
        (ID, contentA, contentB) = (row.ID, row.contentA, row.contentB);
        (yesResultInfo, noResultInfo, playerAgree, playerRefuse) = (row.yesResultInfo, row.noResultInfo, row.playerAgree, row.playerRefuse);
        (objId, objNum, friendliness) = (row.objId, row.objNum, row.friendliness);
        if (robType > 0) robType = row.robType;
    }

    public void FlashByTribe(Tribe owner)
    {
        tribe = owner.ID;
        meetActor = Visitors.TryGetValue(type, out var place) ? FirstOfTribe + KindsInATribe * tribe + place
            : IsToll ? FirstBruiser + BruisersApart * tribe
            : IsRobbery ? Ids.robID : -1;
        if (Fees.TryGetValue(type, out var part)) (objId, objNum) = (Ids.coinID, GetRobCostV() / part);
        else if (type == exploreEventType.scatteredDeal) (objId, objNum) = (Chance.Pick(OddGoods), Chance.Range(1, 4));
        else if (type == exploreEventType.expedition && !IsAboutSomebody) HideBlueprint();
    }

    /// <summary>Somebody waits there to be found, and would come along.</summary>
    public bool IsAboutSomebody => ExploreData.IsPerson(objId);

    /// <summary>In a ruin lies what its row says, or now and then part of a blueprint.</summary>
    void HideBlueprint()
    {
        if (!Chance.Roll(FindsBlueprint) || GameInfo.Instance.researchCenter?.GetLuckClipId() is not (> 0 and var clip)) return;
        (objId, objNum) = (-clip, Chance.Range(1, 2));
    }
}
