/*
 * Finds new homes for administrators, crews and soldiers when their room is pulled down, and takes
 * them along when it is moved. Both entry points walk the three rosters and match people to the
 * room by its date stamp, which MoveHome then replaces on the person. Demolition looks for another
 * room of the same ID with space, and without one the people leave; a move is given its new room
 * and checks no space. A team moves as a whole on the turn of its first matching member, so later
 * turns have to recognise that it has already gone.
 */
using Lamplight.Engine;
using Lamplight.Game.Buildings;
using Lamplight.Game.Bunker;
using Lamplight.Game.Common;
using Lamplight.Game.Explore;
using Lamplight.Game.People;

namespace Lamplight.Game.State;

// What becomes of people when the room where they live or work is pulled down or moved.
public sealed partial class AdminstorManager
{
    /// <summary>
    /// Given to administrators, crews and soldiers alike when a room is moved, even to those who
    /// neither live nor work in it; demolition doesn't set it.
    /// </summary>
    const float HurriedSpeed = 6;

    public void OnBuildingDemolish(Building building)
    {
        var stamp = building.data.dateStamp;
        // The loops walk copies, because a list that changes during its own foreach throws, should
        // sending somebody away alter the roster.
        foreach (var admin in adminstorList.ToArray()) RehouseAdmin(admin, building, stamp);
        foreach (var crew in crewList.ToArray()) RehouseCrew(crew, building, stamp);
        // The stamp is read afresh on each turn: once a team has moved, its other members carry
        // the new room's stamp and are passed over.
        foreach (var soldier in soldierList.ToArray())
            if (soldier.Exists() && soldier.data.belongDataStamp == stamp && building.ID == GameInfo.campID)
                RehouseSoldier(soldier, building);
    }

    void RehouseAdmin(Administrator admin, Building lost, int stamp)
    {
        if (admin.data.belongDataStamp == stamp && lost.ID == GameInfo.adminHouseID)
        {
            // The count is taken anew for each administrator, and the Add below raises it: with a
            // limit of 4 and 3 inside, one more fits and the next must look further or leave.
            var home = OtherRooms(lost).Find(room => room.actorList.Count < room.data.GetMaxActorNum());
            if (home == null) admin.TransState(ActionState.leave);
            else
            {
                MoveHome(admin, home);
                home.actorList.Add(admin);
                admin.TransState(ActionState.goBackAndRest);
            }
        }
        // This also reaches administrators who live elsewhere but are at work in the lost room.
        if (admin.data.curBuildingDateStamp == stamp) admin.TransState(ActionState.goBackAndRest);
        if (admin.mBuilding != lost) return;
        admin.TransState(ActionState.leave);
        ShowTip("管理员休息室拆除， 管理员离开了！");
    }

    void RehouseCrew(Client crew, Building lost, int stamp)
    {
        // Only crews in a team are rehoused here; one without a team gets no further than the
        // check at the end.
        if (crew.data.belongDataStamp == stamp && lost.ID == GameInfo.trainRoomID && crew.team is { } team)
        {
            if (RoomForTeam(lost, team) is { } home) MoveTeam(team, home, sendsHome: true);
            else
            {
                foreach (var member in team.GetTeamActor()) member.TransState(ActionState.leave);
                ShowTip("工程队休息室拆除， 工程队离开了！");
            }
        }
        if (crew.data.curBuildingDateStamp == stamp || crew.mBuilding == lost) crew.TransState(ActionState.goBackAndRest);
    }

    void RehouseSoldier(ActorBase soldier, Building lost)
    {
        var team = soldier.team;
        if (RoomForTeam(lost, team) is { } home)
        {
            if (team != null) MoveTeam(team, home, sendsHome: false);
            else
            {
                MoveHome(soldier, home);
                soldier.SetTarget(home.GetRandomPos());
            }
            return;
        }
        if (team == null)
        {
            soldier.TransState(ActionState.leave);
            return;
        }
        // When no other camp can take the team, whoever else is in the lost camp's actorList
        // leaves with it.
        foreach (var member in team.GetTeamActor()) member.TransState(ActionState.leave);
        foreach (var person in lost.actorList.ToArray()) person.TransState(ActionState.leave);
        ShowTip("兵营拆除， 战队人员离开了！");
    }

    static List<Building> OtherRooms(Building lost) =>
        [.. HomeFieldManager.Instance.GetBuildingsByID(lost.ID).Where(room => room != lost)];

    /// <summary>
    /// Gives the first other room with space for one more team, or null. With a limit of 2, a room
    /// with one team passes and a room with two doesn't. A room that already lists this team is
    /// refused; for a soldier without a team only the limit counts.
    /// </summary>
    static Building? RoomForTeam(Building lost, ProjectTeamData? team) => OtherRooms(lost).Find(room =>
        room.teamList.Count < room.data.GetMaxCrewNum() && (team == null || !room.teamList.Contains(team)));

    /// <summary>
    /// Reference and stamp change together, since the rosters are matched by the stamp. The room's
    /// own lists aren't touched here.
    /// </summary>
    static void MoveHome(ActorBase person, Building home)
    {
        person.belongHouse = home;
        person.data.belongDataStamp = home.data.dateStamp;
    }

    /// <summary>
    /// With sendsHome the members break off what they do and go to rest; otherwise they keep their
    /// state and only get a new target. The room takes the team itself once, after all its members.
    /// </summary>
    static void MoveTeam(ProjectTeamData team, Building home, bool sendsHome)
    {
        foreach (var member in team.GetTeamActor())
        {
            home.OnHiringOrFiringOnActorByRoom(member, true);
            MoveHome(member, home);
            if (sendsHome) member.TransState(ActionState.goBackAndRest);
            member.SetTarget(home.GetRandomPos());
        }
        home.OnAddOneTeam(team);
    }

    void ShowTip(string key) => Stage.Messages.Send(GameInfo.showTip, GUItool.LabeStrSet(key));

    public void OnMoveBuilding(Building oriBuilding, Building newBuilding)
    {
        var stamp = oriBuilding.data.dateStamp;
        foreach (var admin in adminstorList.ToArray()) MoveAdmin(admin, oriBuilding, newBuilding, stamp);
        foreach (var crew in crewList.ToArray()) MoveCrew(crew, oriBuilding, newBuilding, stamp);
        foreach (var soldier in soldierList.ToArray())
            if (soldier.Exists()) MoveSoldier(soldier, newBuilding, stamp);
    }

    static void MoveAdmin(Administrator admin, Building from, Building to, int stamp)
    {
        if (admin.data.belongDataStamp == stamp)
        {
            MoveHome(admin, to);
            to.OnHiringOrFiringOnActorByRoom(admin, true);
            // Whoever is at work keeps his target, unless the next test finds that he works in the
            // moved room.
            if (!admin.InWork()) admin.SetTarget(to.GetRandomPos());
        }
        if (WorksIn(admin, from, stamp)) admin.TransState(ActionState.goBackAndRest);
        admin.SetMaxSpeed(HurriedSpeed);
    }

    static void MoveCrew(Client crew, Building from, Building to, int stamp)
    {
        if (crew.team is { } team)
        {
            // A team that lives elsewhere is only called back, and only if this member works in
            // the moved room. One that lives here moves along, unless the new room already lists
            // it from an earlier member's turn.
            if (team.belongDataStamp != stamp)
            {
                if (WorksIn(crew, from, stamp)) ProjectTeamManager.Instance.GoBackHouse(team);
            }
            else if (!to.teamList.Contains(team)) MoveTeam(team, to, sendsHome: false);
        }
        crew.SetMaxSpeed(HurriedSpeed);
    }

    static void MoveSoldier(ActorBase soldier, Building to, int stamp)
    {
        if (soldier.team is not { } team)
        {
            if (soldier.data.belongDataStamp == stamp)
            {
                MoveHome(soldier, to);
                to.OnHiringOrFiringOnActorByRoom(soldier, true);
                soldier.SetTarget(to.GetRandomPos());
            }
        }
        else if (team.belongDataStamp == stamp && !to.teamList.Contains(team))
        {
            // Read once before the loop, so that all members are treated alike whatever the calls
            // below change. A team that is out gets its new home but keeps its targets.
            var isOut = team.InWork;
            foreach (var member in team.GetTeamActor())
            {
                MoveHome(member, to);
                to.OnHiringOrFiringOnActorByRoom(member, true);
                if (!isOut) member.SetTarget(to.GetRandomPos());
            }
            to.OnAddOneTeam(team);
        }
        soldier.SetMaxSpeed(HurriedSpeed);
    }

    /// <summary>
    /// Either sign is enough: the stamp in the person's data or the direct reference to the room.
    /// </summary>
    static bool WorksIn(ActorBase person, Building room, int stamp) =>
        person.data.curBuildingDateStamp == stamp || person.mBuilding == room;
}
