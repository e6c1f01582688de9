/*
 * Builds up an army in a running bunker, as a coroutine that ShowSample starts. It waits for the
 * bunker samples and the camp, then raises the camp's level and stocks, recruits and fills one
 * squad for each entry of squads. The three switches then add patrols, the open panel or a raid;
 * without fights it ends before the battle is touched.
 */
namespace Lamplight.Game.Army;

/// <summary>Squads for the camp of a bunker that <see cref="BunkerSample"/> has filled; they patrol, or meet the raid.</summary>
public sealed class ArmySample : Script, IHasSample
{
    public List<int> squads = [1703, 1710]; // kinds of soldiers, as goods
    public int members = 8;
    public bool fights, patrols, shows; // before the gate; through the bunker; its panel opens

    void IHasSample.ShowSample() => Run(Enlist());

    IEnumerable<Wait> Enlist()
    {
        yield return Until(() => Stage.Objects.Every<BunkerSample>().All(sample => sample.IsReady) && GameInfo.Instance.camp.Exists());
        // Two squads of eight need level 2 * 8 / 2 = 8; a camp that is higher already keeps its
        // level.
        var (game, camp) = (GameInfo.Instance, GameInfo.Instance.camp!);
        (camp.data.level, camp.data.strongTypeA) = (Math.Max(camp.data.level, squads.Count * members / 2), squads.Count);
        foreach (var kind in squads)
        {
            var good = game.itemDefData[kind];
            game.AddObjToWareHouse(good.matA, good.matANum * members, true);
            game.AddObjToWareHouse(good.matB, good.matBNum * members, true);
            for (var i = 0; i < members; i++) AdminstorManager.Instance.OnAddActor(Recruit(game, camp), camp, "");
            var team = Muster.Found(camp, kind)!;
            // Add does the work in the condition; the loop also ends when it refuses, so a squad
            // may stay smaller than members.
            while (team.actorDateStampList.Count < members && Muster.Add(team, camp)) { }
            if (patrols) (team.misType, team.workTime) = (CrewMission.Patrol, 1800);
            if (patrols) ProjectTeamManager.Instance.SendSoldierTeamToPatral(team, CrewMission.Patrol);
        }
        if (shows) CampPanelB.Instance.FlashData(camp);
        if (!fights) yield break;
        // The smaller count keeps the index within the camp's teams and the squad slots.
        for (var i = 0; i < Math.Min(camp.teamList.Count, Squads.Count); i++) game.battery!.data.repairBattleList[Squads.First + i] = camp.teamList[i].dateStamp;
        // Hung on before the button below is clicked, so that it can hear the wave begin.
        HomeBattle.Instance.WaveBegan += () =>
        {
            foreach (var team in camp.teamList.Where(team => team.fightPosIndex < 0).ToArray()) game.battery!.SendBeforeTheGate(team);
        };
        yield return Until(() => RepairBattlePanel.Instance.IsOpen);
        RepairBattlePanel.Instance.begianBattleBut.Click!();
    }

    static ActorData Recruit(GameInfo game, Camp camp)
    {
        // A clone, so that stamp, place and name don't end up in the shared definition.
        var record = game.soldierDefData[Camp.Recruit].Clone();
        (record.dateStamp, record.pos) = (MyTool.GetTimeStamp(), camp.GetRandomPos());
        record.InitActorName();
        return record;
    }
}
