/*
 * Furnishes a room with three squads and some recruits, so that camp windows have something to
 * show. MoveIn sets the room's level, resets the counter and builds the squads, two of them
 * already out on a mission. Squad and Resident share that counter, which ties each member to a
 * hired person.
 */
namespace Lamplight.Game.Army;

/// <summary>A camp with some squads, for windows that are looked at alone.</summary>
static class SquadSample
{
    static int stamps;

    public static void MoveIn(Building room)
    {
        (room.data.level, room.data.strongTypeA) = (6, 3);
        // Starting again from 0 gives the same numbers each time: 1 to 7, 8 to 16 and 17 to 19 for
        // the squads, 20 to 22 for the recruits.
        stamps = 0;
        Squad(room, 1704, 7, 420);
        var scouts = Squad(room, 1703, 9, 130);
        (scouts.state, scouts.misType, scouts.outputId, scouts.workTime) = (ActionState.goExplore, CrewMission.HardExpedition, 21, 700);
        var patrol = Squad(room, 1720, 3, 260);
        (patrol.state, patrol.misType, patrol.workTime) = (ActionState.patrol, CrewMission.Patrol, 900);
        for (var i = 0; i < 3; i++) Resident(room, Camp.Recruit);
    }

    static ProjectTeamData Squad(Building room, int soldierId, int members, float exp)
    {
        var team = new ProjectTeamData { soldierId = soldierId, teamName = Text("armyType_" + soldierId), exp = exp, attackLv = 2, hpLv = 1, belongBuilding = room };
        // The squad keeps only the stamps of its members; the people themselves are hired into the
        // room.
        for (var i = 0; i < members; i++) team.actorDateStampList.Add(Resident(room, soldierId % 1000));
        team.InitBySoliderData();
        room.teamList.Add(team);
        return team;
    }

    static int Resident(Building room, int kind)
    {
        var person = SampleRoom.Hire(room, kind).data;
        (person.dateStamp, person.actorName) = (++stamps, ActorAttrManager.GetActorName(kind));
        return stamps;
    }
}
