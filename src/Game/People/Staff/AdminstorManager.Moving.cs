/*
 * Finds new homes for the staff when a room is demolished, and carries them over when a room is
 * moved. OnBuildingDemolish looks for another room of the same kind with space, and hands whoever
 * finds none to OnSubActor. OnMoveBuilding already has the new room, so it looks for no bed and
 * dismisses nobody. Both tell by the old room's dateStamp who lives there, and MoveHome replaces
 * that stamp in each person's record.
 */
namespace Lamplight.Game.People;

// What becomes of people when the room where they live or work is pulled down or moved.
public sealed partial class AdminstorManager
{
    /// <summary>
    /// Given to the staff after a room has moved. Administrators start at 1 to 3 in Init, and
    /// BeginWork puts them at 2 again.
    /// </summary>
    const float HurriedSpeed = 6;

    public void OnBuildingDemolish(Building building)
    {
        var stamp = building.data.dateStamp;
        // Counted before anyone is rehoused: a smaller number afterwards means that somebody found
        // no place, and only then is the notice shown.
        var (admins, crews, soldiers) = (adminstorList.Count, crewList.Count, soldierList.Count);
        // The loops run over copies, because OnSubActor takes people out of these very lists.
        foreach (var admin in adminstorList.ToArray()) RehouseAdmin(admin, building, stamp);
        foreach (var crew in crewList.ToArray()) RehouseCrew(crew, building, stamp);
        // The stamp is read afresh for each soldier: once a squad has moved along with one member,
        // the others carry the new home's stamp and are passed over.
        foreach (var soldier in soldierList.ToArray())
            if (soldier.Exists() && soldier.data.belongDataStamp == stamp && building.ID == Ids.campID)
                RehouseSoldier(soldier, building);
        if (adminstorList.Count < admins) ShowTip("管理员休息室拆除， 管理员离开了！");
        if (crewList.Count < crews) ShowTip("工程队休息室拆除， 工程队离开了！");
        if (soldierList.Count < soldiers) ShowTip("兵营拆除， 战队人员离开了！");
    }

    /// <summary>Whoever loses only the workplace goes home and waits for the next one.</summary>
    void RehouseAdmin(Administrator admin, Building lost, int stamp)
    {
        if (WorksIn(admin, lost, stamp)) lost.OnAddOrSubAdminForFactory(admin, false);
        if (admin.data.belongDataStamp != stamp || lost.ID != Ids.adminHouseID) return;
        if (OtherRooms(lost).Find(room => room.actorList.Count < room.data.GetMaxActorNum()) is { } home)
        {
            // With isOut true they are only listed in the new room, even if they have no work; the
            // next line sends those without a workplace there.
            MoveHome(admin, home, isOut: true);
            if (!admin.mBuilding.Exists()) admin.TransState(ActionState.goBackAndRest, true);
            return;
        }
        // No bed is left, so a job in a room that still stands is given up before they leave the
        // staff.
        if (admin.mBuilding.Exists()) admin.mBuilding.OnAddOrSubAdminForFactory(admin, false);
        OnSubActor(admin);
    }

    void RehouseCrew(Client crew, Building lost, int stamp)
    {
        if (crew.data.belongDataStamp == stamp && lost.ID == Ids.trainRoomID && crew.team is { } team)
        {
            if (RoomForTeam(lost, team) is { } home)
            {
                MoveTeam(team, home);
                ProjectTeamManager.Instance.GoBackHouse(team);
            }
            else team.GetTeamActor().ForEach(OnSubActor);
        }
        // This also reaches crews that live elsewhere and only worked here.
        if (crew.data.curBuildingDateStamp == stamp || crew.mBuilding == lost) crew.TransState(ActionState.goBackAndRest);
    }

    /// <summary>How many live there, and how many of them would find no other bed.</summary>
    public (int All, int Leaving) ResidentsOf(Building home)
    {
        var others = OtherRooms(home);
        if (home.ID == Ids.adminHouseID)
        {
            var all = adminstorList.Count(admin => admin.data.belongDataStamp == home.data.dateStamp);
            // With 5 residents and 2 free beds elsewhere, 3 would leave. An overfull room counts
            // as 0, so it can't use up another room's free beds.
            return (all, Math.Max(0, all - others.Sum(room => Math.Max(0, room.data.GetMaxActorNum() - room.actorList.Count))));
        }
        var teams = home.teamList.ConvertAll(team => team.actorDateStampList.Count);
        var places = others.Sum(room => Math.Max(0, room.data.GetMaxCrewNum() - room.teamList.Count));
        var alone = Muster.Idle(home); // a camp's soldiers without a squad
        // Teams take the places in list order, and people without a squad need one place beyond
        // those. Teams of 3, 3 and 3 with 2 people alone give (11, 5) for 2 places; with 3 places
        // only the 2 would leave, with 4 nobody.
        return (teams.Sum() + alone, teams.Skip(places).Sum() + (places > teams.Count ? 0 : alone));
    }

    void RehouseSoldier(ActorBase soldier, Building lost)
    {
        var team = soldier.team;
        if (RoomForTeam(lost, team) is { } home)
        {
            if (team != null) MoveTeam(team, home);
            else MoveHome(soldier, home, isOut: false);
        }
        else if (team == null) OnSubActor(soldier);
        else team.GetTeamActor().ForEach(OnSubActor);
    }

    static List<Building> OtherRooms(Building lost) =>
        [.. HomeFieldManager.Instance.GetBuildingsByID(lost.ID).Where(room => room != lost)];

    /// <summary>
    /// A null team means a single soldier, who needs a room with a team place free as well.
    /// </summary>
    static Building? RoomForTeam(Building lost, ProjectTeamData? team) => OtherRooms(lost).Find(room =>
        room.teamList.Count < room.data.GetMaxCrewNum() && (team == null || !room.teamList.Contains(team)));

    /// <summary>Whoever is out goes on with their work and finds the new door in the evening.</summary>
    static void MoveHome(ActorBase person, Building home, bool isOut)
    {
        (person.belongHouse, person.data.belongDataStamp) = (home, home.data.dateStamp);
        if (!isOut) home.OnHiringOrFiringOnActorByRoom(person, true);
        else if (!home.actorList.Contains(person)) home.actorList.Add(person);
    }

    static void MoveTeam(ProjectTeamData team, Building home)
    {
        // Whether the team is at work decides for all its members alike.
        foreach (var member in team.GetTeamActor()) MoveHome(member, home, team.InWork);
        home.OnAddOneTeam(team);
    }

    void ShowTip(string key) => Notices.ShowTip(Text(key));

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
        if (WorksIn(admin, from, stamp)) from.OnAddOrSubAdminForFactory(admin, false);
        if (admin.data.belongDataStamp == stamp) MoveHome(admin, to, isOut: admin.mBuilding.Exists());
        admin.SetMaxSpeed(HurriedSpeed);
    }

    static void MoveCrew(Client crew, Building from, Building to, int stamp)
    {
        if (crew.team is { } team)
        {
            // A team that lives elsewhere but works here is sent home. One that lives here moves
            // as a whole, and is left alone once the new room lists it.
            if (team.belongDataStamp != stamp)
            {
                if (WorksIn(crew, from, stamp)) ProjectTeamManager.Instance.GoBackHouse(team);
            }
            else if (!to.teamList.Contains(team)) MoveTeam(team, to);
        }
        crew.SetMaxSpeed(HurriedSpeed);
    }

    static void MoveSoldier(ActorBase soldier, Building to, int stamp)
    {
        if (soldier.team is { } team)
        {
            if (team.belongDataStamp == stamp && !to.teamList.Contains(team)) MoveTeam(team, to);
        }
        else if (soldier.data.belongDataStamp == stamp) MoveHome(soldier, to, isOut: false);
        soldier.SetMaxSpeed(HurriedSpeed);
    }

    /// <summary>
    /// Either the stamp in the record or the live reference is enough.
    /// </summary>
    static bool WorksIn(ActorBase person, Building room, int stamp) =>
        person.data.curBuildingDateStamp == stamp || person.mBuilding == room;
}
