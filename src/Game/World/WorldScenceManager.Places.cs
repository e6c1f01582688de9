namespace Lamplight.Game.World;

// What stands where it is: the player's outposts, the tribes and theirs.
public sealed partial class WorldScenceManager
{
    const float BetweenPosts = 30;

    public List<StrongpointData> worldStrongpointDataList = [];
    public List<WorldStrongpointUnit> worldStrongpointUnitList = [];
    public List<TribeStrongpointData> tribeStrongpointDataList = [];
    public List<WorldTribeStrongpointUnit> tribeStrongpointUnitList = [];
    /// <summary>The homes of the tribes, in the order of the tribes.</summary>
    public List<WorldTribeUnit> worldTribeList = [];

    /// <summary>Why this army can't dig in where it stands; empty if it can.</summary>
    public string WhyNoStrongpoint(WorldArmyUnit army) =>
        army.PlaceBeside != null
            || worldStrongpointUnitList.Exists(post => Vector3.Distance(post.Position, army.Position) < BetweenPosts) ? Text("距离附近其他据点太近！")
        : Vector3.Distance(Home, army.Position) < BetweenPosts ? Text("距离当前位置太近！")
        : army.data.HasAllSupplies ? "" : Text("map_no_supplies");

    /// <summary>The army digs in where it stands, and holds the ground round it.</summary>
    public void FoundStrongpoint(WorldArmyUnit army)
    {
        if (WhyNoStrongpoint(army) is { Length: > 0 } why)
        {
            Notices.ShowLine(why);
            return;
        }
        army.ShowOrHideMood(false);
        var (row, line) = CellAt(army.Position);
        var post = InsetOneStrongpoint(new StrongpointData { pos = GetAreaPos(row, line) });
        post.JoinOneArmy(army);
        post.ShowFounding();
    }

    public WorldStrongpointUnit InsetOneStrongpoint(StrongpointData data)
    {
        AddOnce(worldStrongpointDataList, data);
        var post = Make<WorldStrongpointUnit>("Strongpoint");
        worldStrongpointUnitList.Add(post);
        Places.Add(post);
        post.Init(data);
        TakeGround(data.pos);
        return post;
    }

    public void DelOneStrongpoint(WorldStrongpointUnit unit)
    {
        if (!worldStrongpointUnitList.Remove(unit)) return;
        worldStrongpointDataList.Remove(unit.data);
        Places.Remove(unit);
        ShowGround(unit.Position, true);
        FindFreeCells(); // the wind may uncover something here again
        unit.Object.Destroy();
        SentInfoTip(Text("一个据点取消了"));
    }

    public WorldTribeStrongpointUnit InsetOneTribeStrongpoint(TribeStrongpointData data)
    {
        AddOnce(tribeStrongpointDataList, data);
        var post = Make<WorldTribeStrongpointUnit>("TribeStrongpoint");
        tribeStrongpointUnitList.Add(post);
        Places.Add(post);
        post.Init(data);
        TakeGround(data.pos);
        return post;
    }

    /// <summary>What lies under somebody's tents can still be dug up, but nobody sees it.</summary>
    void TakeGround(Vector3 place)
    {
        JudgeNoDataArea(place);
        ShowGround(place, false);
        foreach (var band in Strangers) band.Heading = null; // whoever prowls here thinks again
    }

    void ShowGround(Vector3 place, bool show)
    {
        foreach (var cell in worldGridUnitList)
            if (Vector3.Distance(cell.Middle, place) < gridWight) cell.Object.Active = show;
    }

    /// <summary>Who makes this speciality?</summary>
    public WorldTribeStrongpointUnit? GetTribeStrongpointBySpecialItem(int specailItemId) =>
        tribeStrongpointUnitList.Find(post => post.data.specailItemIdList.Contains(specailItemId));

    /// <summary>There is ground for a tribe's outpost: on the map, and nobody else's garden.</summary>
    internal bool HasRoomForOutpost(Vector3 place) =>
        CellAt(place) is (>= 0, >= 0) cell && cell.Row < maxIndex && cell.Line < maxIndex && !IsTaken(place - Position)
        && tribeStrongpointDataList.TrueForAll(post => Vector3.Distance(post.pos, place) > BetweenPosts);

    void SavePlaces(int slot)
    {
        Stage.Store.Set("worldStroingpointKey_" + slot, SavedText.Records(worldStrongpointDataList));
        Stage.Store.Set("tribeStroingpointKey_" + slot, SavedText.Records(tribeStrongpointDataList));
        Stage.Store.Set("tribeArmyKey_" + slot, SavedText.Records(worldTribeArmyDataList));
    }

    void LoadPlaces(int slot)
    {
        foreach (var post in SavedText.ReadRecords<StrongpointData>(Stage.Store.Text("worldStroingpointKey_" + slot))) InsetOneStrongpoint(post);
        foreach (var post in SavedText.ReadRecords<TribeStrongpointData>(Stage.Store.Text("tribeStroingpointKey_" + slot)))
            InsetOneTribeStrongpoint(post);
        foreach (var army in SavedText.ReadRecords<WorldMonArmyData>(Stage.Store.Text("tribeArmyKey_" + slot))) AddOneTribeArmy(army);
        foreach (var (home, tribe) in worldTribeList.Zip(TribeSystem.InstanceOrNull?.tribeList ?? []))
        {
            Places.Add(home);
            home.Init(tribe, isNew: !Stage.Store.Has("tribeArmyKey_" + slot));
        }
        foreach (var post in tribeStrongpointDataList.Where(post => post.monIdList.Count == 0))
            if (worldTribeArmyDataList.Find(army => army.belong == post.belong) is { } army) post.JoinOneArmy(army);
    }
}
