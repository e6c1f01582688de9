using Lamplight.Engine;
using Lamplight.Game.Buildings;
using Lamplight.Game.Common;
using Lamplight.Game.Flow;
using Lamplight.Game.People;
using Lamplight.Game.Screens;
using Lamplight.Game.State;

namespace Lamplight.Game.Tests.Balance;

// Who is hired, who works where, and who is paid.
public sealed partial class Keeper
{
    const int FirstApplicant = 933, WaterForAdmin = 5, WaterForSecondCrew = 50;
    const float Tired = 150, Fresh = 600;

    static AdminstorManager Roster => AdminstorManager.Instance;

    void Staff()
    {
        HireCrews();
        HireAdministrators();
        foreach (var admin in Roster.adminstorList.Where(admin => admin.mBuilding.Exists() && admin.data.physicalV < Tired).ToList())
            admin.mBuilding!.OnAddOrSubAdminForFactory(admin, false);
        foreach (var room in Workplaces().Where(room => !room.actorList.Exists(person => person.mBuilding == room)).ToList())
            if (Roster.adminstorList.Where(admin => !admin.mBuilding.Exists() && admin.data.physicalV > Fresh).MaxBy(admin => admin.data.physicalV) is { } free)
                room.OnAddOrSubAdminForFactory(free, true);
    }

    IEnumerable<Building> Workplaces() => Home.GetAllBuilding().Where(room => room.data.hasBuilded
        && (room.isFactory && room.data.lineProcessList[0] > 1 || room == Centre && Centre.curScData != null));

    void HireCrews()
    {
        var home = Home.GetActivedBuildingListByID(GameInfo.trainRoomID)
            .Find(room => room.teamList.Count < room.data.GetMaxCrewNum() && room.actorList.Count + 3 <= room.data.GetMaxActorNum());
        if (home == null || !Pay("crew", Price.Water(WaterForSecondCrew))) return;
        var leader = Game.clientDefData[GameInfo.stoneAndSteamWorkerID].Clone();
        (leader.dateStamp, leader.pos) = (MyTool.GetTimeStamp(count: 3), home.GetRandomPos());
        leader.InitActorName();
        Roster.OnAddActor(leader, home, ActorAttrManager.GetTeamName(Roster.crewDataList.Count / 3));
    }

    void HireAdministrators()
    {
        var isFirst = Roster.adminstorDataList.All(admin => admin.ID == 909);
        if (isFirst)
        {
            if (Home.GetActivedBuildingListByID(FoodFactory).Count > 0) Hire(FirstApplicant, Centre, stamina: 400);
            return;
        }
        if (Home.GetActivedBuildingListByID(GameInfo.adminHouseID) is not [var house, ..]) return;
        var wanted = Workplaces().Count() + 1;
        if (Roster.adminstorDataList.Count >= Math.Min(wanted, house.data.GetMaxActorNum())) return;
        if (Pay("administrator", Price.Water(WaterForAdmin))) Hire(play.Stage.Chance.Range(902, 907), house, stamina: 1000);
    }

    void Hire(int kind, Building home, float stamina)
    {
        var record = Game.adminDefData[kind].Clone();
        (record.dateStamp, record.pos, record.physicalV) = (MyTool.GetTimeStamp(3), home.GetRandomPos(), stamina);
        record.InitActorName();
        Roster.OnAddActor(record, home, "");
    }

    /// <summary>Everybody who says that a week is owed gets it.</summary>
    void PayWages()
    {
        foreach (var admin in Roster.adminstorList.Where(admin => admin.data.hasShowSalaryTip && admin.data.weekSalary > 0).ToList())
        {
            if (Game.curCoinNum < admin.data.weekSalary)
            {
                WaitsFor["wages"] = $"{admin.data.weekSalary - Game.curCoinNum} coins";
                return;
            }
            WagesPaid += admin.data.weekSalary;
            PayActorOrTeamWin.Instance.FlashData(admin);
            PayActorOrTeamWin.Instance.OnPay();
            PayActorOrTeamWin.Instance.OnExit();
        }
    }

    public int WagesPaid { get; private set; }
}
