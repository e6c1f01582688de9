namespace Lamplight.Game.Tests.World;

/// <summary>The country round the bunker: what lies there, who holds it, and that it is the same after a pause.</summary>
public sealed class CountryTests : IDisposable
{
    const int Fighter = 1701, PotatoCake = 1000, Bandage = 1080;

    Play play = Play.InBunker();

    public void Dispose() => play.Dispose();

    static WorldScenceManager World => WorldScenceManager.Instance;

    void SaveAndLoad()
    {
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        var next = Play.InBunker(play.Stage.Store);
        play.Dispose();
        play = next;
        play.Stage.Enter();
    }

    static WorldArmyUnit March(Vector3 place, int soldiers = 30, float coins = 1000)
    {
        var army = new WorldArmyData { pos = World.Position + place, foodId = PotatoCake, drugId = Bandage };
        army.SetSoldierList(new() { [Fighter] = soldiers });
        army.SetCarriedList(new() { [Ids.coinID] = coins, [PotatoCake] = 100, [Bandage] = 100 });
        return World.InsertOneArmy(army);
    }

    static WorldStrongpointUnit DigIn(WorldArmyUnit army)
    {
        World.FoundStrongpoint(army);
        return World.worldStrongpointUnitList[^1];
    }

    /// <summary>A deposit of scrap beside a place, the only one there.</summary>
    static WorldGrid OnlyDeposit(WorldStrongpointUnit post, float left, int aDay = 60)
    {
        foreach (var other in post.GetMatGridList()) other.data.lastV = 0;
        var (row, line) = World.CellAt(post.Position);
        World.InsertOneMatArea(new WorldGridData(WorldGridData.Deposit, row + 1, line) { matId = 10, preDayOutput = aDay, lastV = left });
        return World.worldGridUnitList[^1];
    }

    /// <summary>All that doesn't change from one second to the next.</summary>
    static List<string> Everything() =>
    [
        .. World.worldGrideDataList.Select(cell => $"{cell.rowIndex} {cell.lineIndex} {cell.type} {cell.matId} {cell.level} {cell.preDayOutput}").Order(),
        .. World.tribeStrongpointDataList.Select(post => $"{post.belong} {post.pos} {post.specailItemIdList[0]}"),
        .. World.worldStrongpointDataList.Select(post => $"{post.pos} {post.armyIdList[0]} {string.Join(' ', post.objIdList)}"),
        .. World.worldTribeArmyDataList.Concat(World.worldMonArmyDataList).Select(band => $"{band.belong} {band.lv} {string.Join(' ', band.actorIdList.Zip(band.actorNumList))}"),
    ];

    [Fact]
    public void A_new_country_has_something_everywhere_and_nothing_twice_and_is_the_same_after_a_pause()
    {
        Assert.Equal((150, 50, 200), (World.GetAreaNumByType(0), World.GetAreaNumByType(1), World.GetAreaNumByType(2)));
        var places = World.worldGrideDataList.Select(cell => (cell.rowIndex, cell.lineIndex)).Concat(World.areaList).ToList();
        Assert.Equal(places.Count, places.Distinct().Count());
        Assert.All(World.worldTribeList, tribe =>
        {
            Assert.Equal(3, World.tribeStrongpointDataList.Count(post => post.belong == tribe.tribe.ID));
            Assert.Equal(tribe.data.military + 1, World.worldTribeArmyDataList.Count(army => army.belong == tribe.tribe.ID));
        });
        DigIn(March(new(70, 0, 0)));
        play.Run(5);
        World.SetDisaster(new DisasterData(Disaster.inFog, 1500, 0) { curPos = new(30, 0, 30) });
        var before = Everything();
        SaveAndLoad();
        Assert.Equal(before, Everything());
        Assert.Equal((Disaster.inFog, Disaster.fine), (World.WeatherAt(World.Position + new Vector3(100, 0, 30)), World.WeatherAt(World.Position + new Vector3(131, 0, 30))));
        Assert.Equal(World.worldStrongpointUnitList.Single().Position, World.worldArmyList.Single().Position);
        Assert.True(World.worldArmyList[0].data.inGarrison);
        play.HasNoFaults();
    }
}
