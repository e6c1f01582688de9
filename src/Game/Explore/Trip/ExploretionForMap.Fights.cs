namespace Lamplight.Game.Explore;

// The party has to fight: against whom, and what it means for the way on.
public sealed partial class ExploretionForMap
{
    const int MostWaves = 3, MostInWave = 4, CaravanGuards = 3;
    const int FirstGuard = 550, GuardsApart = 10; // of the tribes, and the bandits who belong to none
    const float TooMuch = 3.6f; // health for each point of the party's: beyond that it loses most fights

    int strength; // of those whom it fights
    bool hasLost;
    (bool IsWin, FieldOutcome Outcome)? robbery; // of a caravan, whose leader has something to say about it

    /// <summary>Marks that a lost fight costs.</summary>
    public int Danger => Event.IsRobbery ? Math.Max(1, land.MetStrength) : 1;

    void OnBattle()
    {
        strength = Danger;
        SlotSetWin.Instance.FlashData(Opponents(), this, data.actorDataList, Event.type == exploreEventType.deal ? Trade : null);
    }

    /// <summary>Whoever robs a caravan fights for all that the land's traders have; other people on the road are fewer.</summary>
    BattleMapData Opponents()
    {
        var isCaravan = Event.type == exploreEventType.deal;
        var land = data.curMap.Clone();
        (land.beginNpc, land.endNpc, land.endMon, land.mapType) = (0, 0, 0, isCaravan ? 2 : 1);
        var guard = GuardOf(isCaravan || Event.IsToll ? land.trideId : Tribe.Gangs);
        if (isCaravan) return Against(guard, CaravanGuards, BattleMapData.GetExploreDataByRef(land, -1));
        var map = BattleMapData.GetExploreDataByRef(land, data.depth);
        (map.gridList, map.itemClip, map.depth) = ([.. map.gridList.Take(Math.Min(strength, MostWaves))], -1, data.depth);
        return Event.IsRobbery ? Against(guard, InWave(strength, map), map) : map;
    }

    static int GuardOf(int tribe) => FirstGuard + GuardsApart * tribe;

    static int InWave(int strength, BattleMapData map) => Math.Min(strength + 1, MostInWave) + map.Danger / 2;

    /// <summary>Whether the soldiers of the owners would beat them more often than not. In the first weeks nobody has to be told.</summary>
    public static bool LoseToSoldiers(List<ActorData> heroes, BattleMapData map)
    {
        if (heroes.Count == 0 || map.IsEarly) return false;
        return MostWaves * InWave(ExploreFieldUnit.Soldiers, map) * map.HealthOf(GuardOf(map.refMap.trideId))
            > TooMuch * heroes.Sum(hero => hero.GetDefHP());
    }

    /// <summary>People fight side by side, and each is worth several of the dead.</summary>
    static BattleMapData Against(int guard, int inWave, BattleMapData map)
    {
        foreach (var wave in map.gridList) wave.monList = [.. Enumerable.Repeat(guard, inWave)];
        return map;
    }

    /// <summary>What was won or paid has been settled. What their people think of it hasn't, nor how the party feels.</summary>
    public void OnCleaningByBattle(bool isWin, FieldOutcome outcome)
    {
        if (Event.type == exploreEventType.deal) robbery = (isWin, outcome);
        hasLost = !isWin;
        if (Event.type == exploreEventType.assisting) ChengeFriendliness(isWin);
        else if (Event.type == exploreEventType.deal && isWin) TellTheirPeople(-DealPanel.Grudge, "deed_robbed");
    }

    /// <summary>Back on the field, after a talk, a trade, a game or a fight.</summary>
    public override void GoOnExplore()
    {
        ExplorePanel.Instance.ShowField();
        if (robbery is var (isWin, outcome))
        {
            robbery = null;
            DealCleaningAfRob.Instance.FlashData(isWin, outcome, data.curMap.trideId, GoOnExplore);
            return;
        }
        land.BackToWin(curEventData, true);
        if (!hasLost) return;
        hasLost = false;
        foreach (var hero in data.actorDataList) hero.curHp = MathF.Max(0, hero.curHp);
        data.AddHpByBox();
        ChengeHP(-strength);
    }
}
