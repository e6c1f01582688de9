using Lamplight.Engine;
using Lamplight.Game.Buildings;
using Lamplight.Game.Bunker;
using Lamplight.Game.Common;
using Lamplight.Game.Explore;
using Lamplight.Game.People;
using Lamplight.Game.State;

namespace Lamplight.Game.Tests;

/// <summary>
/// The real bunker with rooms on every storey and eighty people in it: administrators who work and rest, crews who are sent
/// about, and as many customers as the shops can bear.
/// </summary>
public sealed class BusyBunker : IDisposable
{
    const int Administrators = 20, Crews = 10, Customers = 30;
    static readonly int[] Rooms = [111, 102, 125, 126, 103, 104, 125, 126, 105, 111, 106, 108, 125, 102];

    public Play Play { get; }
    public Lamplight.Engine.Stage Stage => Play.Stage;

    static HomeFieldManager Home => HomeFieldManager.Instance;

    public BusyBunker(int seed = 1)
    {
        Play = Play.InBunker(seed: seed);
        Furnish();
        Stock();
        for (var i = 0; i < Administrators; i++) Hire(902 + i % 5, 126);
        for (var i = 0; i < Crews; i++) Hire(484, 125);
        Play.Run(1);
        SendToWork();
        for (var i = 0; i < Customers; i++) CallCustomer();
    }

    /// <summary>Everybody who walks about.</summary>
    public List<ActorBase> People => [.. Stage.Objects.Every<ActorBase>().Where(person => person.Exists())];

    void Furnish()
    {
        foreach (var (cave, id) in Home.allCaveList.Where(cave => cave.index % 10 is not (7 or 8 or 9)).Zip(Rooms))
        {
            cave.BuildingForceById(id);
            cave.building!.MarkBuilt();
        }
        Play.Run(1);
        foreach (var room in Home.GetAllBuilding()) (room.data.isAuto, room.turnOnPower) = (true, true);
    }

    void Stock()
    {
        var goods = Play.Game.itemDefData.Values.Where(good => good.building is >= 102 and <= 106).Select(good => good.ID).Take(8).ToArray();
        foreach (var shop in Home.GetWarehouseList()) shop.data.saleItemList = [.. goods];
        foreach (var good in goods.Append(GameInfo.foodId)) Play.Game.AddObjToWareHouse(good, 1_000_000, true);
    }

    void Hire(int kind, int homeId)
    {
        var home = Home.GetBuildingsByID(homeId).MinBy(room => room.actorList.Count)!;
        var table = homeId == GameInfo.trainRoomID ? Play.Game.clientDefData : Play.Game.adminDefData;
        var record = table[kind].Clone();
        (record.dateStamp, record.actorName, record.pos) = (MyTool.GetTimeStamp(3), $"somebody {kind}", home.GetRandomPos());
        AdminstorManager.Instance.OnAddActor(record, home, "");
    }

    /// <summary>Half of the staff works, and every idle crew gets something to do.</summary>
    public void SendToWork()
    {
        Play.Game.powerStation!.AddOrSubCapcity(100_000);
        var factories = Home.GetAllBuilding().Where(room => room.isFactory && room.data.hasBuilded).ToList();
        foreach (var admin in AdminstorManager.Instance.adminstorList.Where(admin => admin.mBuilding == null && admin.data.physicalV > 300).Take(Administrators / 2))
            if (factories.Find(room => room.actorList.Count < 2) is { } room) room.OnAddOrSubAdminForFactory(admin, true);
        foreach (var team in ProjectTeamManager.Instance.GetAllTeamDataList().Where(team => !team.InWork)) GiveWork(team, Stage.Chance.Pick(factories));
    }

    void GiveWork(ProjectTeamData team, Building site)
    {
        const int upgrade = 5, gas = 3, plant = 10;
        team.physicalV = 2000;
        if (Home.GetActivedBuildingListByID(GameInfo.greenHouseID).Find(room => room.data.curProduceMat == null) is Greenhouse greenhouse)
        {
            greenhouse.BeginProduce(Play.Game.matDefData[1].Clone(), team);
            ProjectTeamManager.Instance.SendTeamCrewAndWork(greenhouse, team, plant);
        }
        else if (Stage.Chance.Roll(0.5f))
        {
            (site.data.upgradeCircyle, site.upgradeInterval) = (0, 60);
            ProjectTeamManager.Instance.SendTeamCrewAndWork(site, team, upgrade);
        }
        else
        {
            site.data.wastesGasV = 800;
            ProjectTeamManager.Instance.SendTeamCrewAndWork(site, team, gas);
        }
    }

    public void CallCustomer()
    {
        if (Home.GetCanDealBuildingList() is { Count: > 0 } shops)
            Home.Run(Home.CrateSysClientAgain(Stage.Chance.Pick(shops), -1, false));
    }

    /// <summary>Lets time pass; whoever leaves is replaced, whoever has finished gets new work.</summary>
    public void Run(float seconds, float frame, Action? eachSecond = null)
    {
        for (var second = 0; second < seconds; second++)
        {
            Stage.Clock.Scale = 1; // whatever opens by itself, the player closes
            Stage.Run(1, frame);
            if (Home.allClientsList.Count < Customers) CallCustomer();
            if (second % 60 == 0) SendToWork();
            eachSecond?.Invoke();
        }
    }

    public void Dispose() => Play.Dispose();
}
