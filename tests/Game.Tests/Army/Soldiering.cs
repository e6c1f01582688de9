/*
 * Puts a finished camp with a stocked warehouse into the bunker, and raises soldiers there for
 * tests. BuildCamp has to run first, because Recruit and Squad work on the camp that it returns.
 * Squad recruits its own people before it founds a team, and that team can then be sent on patrol
 * or placed before the turret.
 */
namespace Lamplight.Game.Tests.Army;

/// <summary>A bunker with a camp, and squads to send.</summary>
static class Soldiering
{
    const int CampCave = 41;

    public static Camp BuildCamp(this Play play, int level = 3, int squads = 3)
    {
        var cave = HomeFieldManager.Instance.GetCaveByIndex(CampCave)!;
        cave.BuildingForceById(Ids.campID);
        var camp = (Camp)cave.building!;
        (camp.data.level, camp.data.strongTypeA) = (level, squads);
        camp.FinishBuilding();
        play.Run(1);
        foreach (var supply in new[] { 1000, 1001, 1044, 1060, 1061, 1063, 1065, 1066, 1083, 1043, 1045, 1048, 1069, 1071 })
            play.Game.AddObjToWareHouse(supply, 500, true);
        return camp;
    }

    public static void Recruit(this Play play, Camp camp, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var record = play.Game.soldierDefData[Camp.Recruit].Clone();
            (record.dateStamp, record.pos) = (MyTool.GetTimeStamp(), camp.GetRandomPos());
            record.InitActorName();
            AdminstorManager.Instance.OnAddActor(record, camp, "");
        }
    }

    /// <summary>A squad of this kind, from people who were hired for it.</summary>
    public static ProjectTeamData Squad(this Play play, Camp camp, int soldierId, int members)
    {
        play.Recruit(camp, members);
        var team = Muster.Found(camp, soldierId)!;
        // Stops as soon as Muster.Add refuses somebody, so the squad may come out smaller than
        // asked for.
        while (team.actorDateStampList.Count < members && Muster.Add(team, camp)) { }
        return team;
    }

    public static void SendOnPatrol(this ProjectTeamData team)
    {
        (team.misType, team.workTime) = (CrewMission.Patrol, 1000);
        ProjectTeamManager.Instance.SendSoldierTeamToPatral(team, CrewMission.Patrol);
    }

    /// <summary>They stand before the turret, beside each other.</summary>
    public static void TakePosts(this ProjectTeamData team, float x)
    {
        team.fightPosIndex = 0;
        var place = 0;
        // Spreads the members along z from 1 to just under 8: three of them stand at 1, 3.33 and
        // 5.67.
        foreach (var member in team.GetTeamActor())
            GameInfo.Instance.battery!.OnSendSodierB(member, new Vector3(x, 30.5f, 1 + 7f * place++ / team.actorDateStampList.Count));
    }
}
