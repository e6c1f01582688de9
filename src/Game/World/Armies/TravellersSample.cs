/*
 * Fills the running map with a camp, stock, two airships and raiders beside an army, then opens
 * the window or starts the scene that shows names. It needs a country that is already there: three
 * goods airships, three tribes, an army and a band of raiders, all taken by index or as the last.
 * The steps run in order with waits between them, and an unknown word leaves just the map.
 */
namespace Lamplight.Game.World;

/// <summary>
/// Adds airships and a meeting to the country that <see cref="CountrySample"/> shows, and opens one of the windows about them.
/// </summary>
public sealed class TravellersSample : Script, IHasSample
{
    /// <summary>army, airship, raiders, home, square, load, send, trade, fight, raid, or nothing.</summary>
    public string shows = "";

    static WorldScenceManager World => WorldScenceManager.Instance;

    void IHasSample.ShowSample() => Run(Fill());

    IEnumerable<Wait> Fill()
    {
        yield return Until(() => MapWin.InstanceOrNull is { IsOpen: true });
        var cave = HomeFieldManager.Instance.GetCaveByIndex(41)!;
        cave.BuildingForceById(Ids.campID);
        cave.building!.FinishBuilding();
        yield return NextFrame;
        foreach (var kind in new[] { 1701, 1710, 1720, 1001, 1081 }) GameInfo.Instance.AddObjToWareHouse(kind, 24, true);
        GameInfo.Instance.curCoinNum = 12_480;
        foreach (var airship in Airships.Instance.goodsFeitingList.Take(3)) (airship.data.isActive, airship.data.curPower) = (true, 1600);
        var flying = Fly(0, new Vector3(-6, 0, 86), new Vector3(120, 0, 120));
        // Fly adds World.Position, so it is taken off here. The airship ends 6 units from the
        // tribe, inside the 10 in which PlaceBeside finds a partner, and without a target it stays
        // there.
        var trading = Fly(1, World.worldTribeList[2].Position - World.Position - new Vector3(6, 0, 0), default);
        var army = World.worldArmyList.Last();
        var raiders = World.worldMonArymyUnitList[0];
        // The offset is about 4.8 units long, just within MapTraveller.Meeting, which is 5. Unit
        // and record are both set so that they agree.
        raiders.Position = raiders.data.pos = army.Position + new Vector3(4.4f, 0, -2);
        yield return Seconds(1.5f);
        // LookAt is given places relative to the world, hence the subtraction.
        WorldCamContral.Instance.LookAt((shows is "trade" ? trading : shows is "airship" ? flying : (MapUnit)army).Position - World.Position, WorldCamContral.Near);
        switch (shows)
        {
            case "army": WorldArmyWin.Instance.FlashData(army); break;
            case "airship": WorldFeitingWin.Instance.FlashData(flying); break;
            case "raiders": WorldMonArmyWin.Instance.FlashData(raiders); break;
            case "home": WorldBatteryWin.Instance.FlashData(); break;
            case "square": WorldMapInfoWin.Instance.FlashData(World.worldGridUnitList.Find(cell => cell.data.HasMaterial)); break;
            // The third airship is the one that was not sent out above, so its load can be shown.
            case "load": WorldSetFetingWin.Instance.FlashData(Airships.Instance.goodsFeitingList[2].data); break;
            case "send": WorldSetSodierWin.Instance.FlashData(null, null); break;
            case "fight":
                yield return Seconds(1.5f);
                army.DoFight();
                break;
            case "raid":
                RaidCalendar.Instance.Prepare();
                WorldCamContral.Instance.LookAt(default, 530);
                break;
            case "trade": WorldDealWin.Instance.FlashData(trading); break;
        }
    }

    static WorldFeitingUnit Fly(int index, Vector3 place, Vector3 target)
    {
        var data = Airships.Instance.goodsFeitingList[index].data;
        data.SetAllObj(new() { [0] = 1860, [1004] = 60, [28] = 16, [1020] = 24, [11] = 320, [26] = 9 });
        (data.pos, data.inFly) = (World.Position + place, true);
        var unit = World.InsetOneFeiting(data);
        if (target != default) unit.DoChengePos(World.Position + target);
        return unit;
    }
}
