/*
 * Fills the world with ready-made data and opens the map on it. ShowSample runs Open, which waits
 * until the game is set up, then sets day, tribes and weather, and places outposts and armies
 * through DigIn and March. The world is moved on before the map opens, so the window finds that
 * later state.
 */
namespace Lamplight.Game.World;

/// <summary>
/// Opens the map over a country in which the player has held his own for some weeks: outposts, an army on its way, a storm.
/// "./play --look world-now --wait 4" shows it.
/// </summary>
public sealed class CountrySample : Script, IHasSample
{
    public float day = 24.56f;
    public Disaster weather = Disaster.inFlash;

    static WorldScenceManager World => WorldScenceManager.Instance;

    void IHasSample.ShowSample() => Run(Open());

    IEnumerable<Wait> Open()
    {
        GameBeginFlow.InstanceOrNull?.Object.Active = false;
        yield return Until(() => GameInfo.InstanceOrNull is { isInit: true });
        yield return NextFrame;
        foreach (var lesson in Enum.GetValues<flowStep>()) GameBeginFlow.InstanceOrNull?.ActiveStepByOutside(lesson);
        foreach (var guide in GameInfo.Instance.guidDefData.Keys) Guides.Instance.MarkSeen(guide);
        TimeSystem.Instance.curDay = day;
        foreach (var (tribe, friendliness, military) in new[] { (0, 34, 2), (1, 12, 3), (2, 61, 0), (3, -18, 1) })
        {
            var data = TribeSystem.Instance.tribeList[tribe].data;
            (data.friendliness, data.military) = (friendliness, military);
        }
        foreach (var tribe in World.worldTribeList) tribe.FlashData();
        World.SetDisaster(new DisasterData(weather, 1500, 0) { curPos = new Vector3(-176, 0, 10) });
        DigIn(new Vector3(78, 0, 10), 46);
        // The second army is made on the outpost's own spot, then joins it.
        DigIn(new Vector3(-46, 0, -70), 30).JoinOneArmy(March(new Vector3(-46, 0, -70), 18));
        March(new Vector3(26, 0, -90), 48).DoChengePos(World.Position + new Vector3(76, 0, -28));
        // All these steps run within one frame, as nothing yields between them.
        for (var second = 0; second < 300; second++) World.FlashData();
        MapWin.Instance.FlashData();
    }

    /// <summary>
    /// The place counts from World.Position. Both shares are rounded down, so 46 soldiers become 30
    /// and 15, together 45.
    /// </summary>
    static WorldArmyUnit March(Vector3 place, int soldiers)
    {
        var army = new WorldArmyData { pos = World.Position + place, foodId = 1001, drugId = 1080 };
        army.SetSoldierList(new() { [1711] = soldiers * 2 / 3, [1701] = soldiers / 3 });
        army.SetCarriedList(new() { [Ids.coinID] = 900, [1001] = 120, [1080] = 60 });
        return World.InsertOneArmy(army);
    }

    static WorldStrongpointUnit DigIn(Vector3 place, int soldiers)
    {
        var army = March(place, soldiers);
        World.FoundStrongpoint(army);
        // Relies on the new outpost standing last in the list, so it has to be read before another
        // is founded.
        return World.worldStrongpointUnitList[^1];
    }
}
