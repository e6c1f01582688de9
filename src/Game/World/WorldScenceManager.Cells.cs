namespace Lamplight.Game.World;

// The squares of the map: what a new country is strewn with, what is dug up, and what each week brings to light.
public sealed partial class WorldScenceManager
{
    /// <summary>How many squares of each kind the country has.</summary>
    static readonly Dictionary<int, int> Quotas = new() { [WorldGridData.Ground] = 150, [WorldGridData.Wall] = 50, [WorldGridData.Deposit] = 200 };

    const int LooksOfGround = 7, LooksOfWall = 3;
    /// <summary>What a deposit holds, and how much faster it gives than a room at home.</summary>
    const float Richness = 1.5f;
    const int StartReserve = 7000;
    /// <summary>Deposits that drift away in a week where nobody of ours digs, and appear elsewhere.</summary>
    const int Drift = 20;

    /// <summary>The farther from the lamp, the rarer what lies there.</summary>
    static readonly (float Within, int From, int To)[] MaterialRings = [(150, 10, 15), (200, 14, 19), (float.PositiveInfinity, 17, 25)];

    /// <summary>Where houses, mountains and water leave no room for anything: x, how far it reaches, z.</summary>
    public List<Vector3> taken = [];

    /// <summary>Parent of all squares; only shown with the map.</summary>
    public SceneObject? gridsG;

    /// <summary>Squares on which nothing lies and nobody stands.</summary>
    public List<(int Row, int Line)> areaList = [];
    public List<WorldGridData> worldGrideDataList = [];
    public List<WorldGrid> worldGridUnitList = [];

    public int GetAreaNumByType(int type) => worldGrideDataList.Count(cell => cell.type / 10 == type);

    public WorldGrid? GetGridByIndex(int rowNum, int lineNum) =>
        worldGridUnitList.Find(cell => cell.data.rowIndex == rowNum && cell.data.lineIndex == lineNum);

    /// <summary>In whose reach this ground lies.</summary>
    public string OwnerOf(Vector3 ground) => worldTribeList.Find(home => home.Reaches(ground))?.Tribe.People ?? Text("map_nobodys");

    /// <summary>Where somebody can still dig within so much of a place.</summary>
    public IEnumerable<WorldGrid> DepositsWithin(Vector3 place, float range) =>
        worldGridUnitList.Where(cell => cell.data.HasMaterial && Vector3.DistanceSquared(cell.Middle, place) < range * range);

    /// <summary>What was saved lies where it lay; only what is missing is made anew.</summary>
    void LoadCells(int slot)
    {
        worldGrideDataList = SavedText.ReadRecords<WorldGridData>(Stage.Store.Text("worldGridKey_" + slot));
        FindFreeCells();
        foreach (var cell in worldGrideDataList.ToArray()) InsertOneMatArea(cell);
        InitWorldGridData();
    }

    void FindFreeCells()
    {
        var used = worldGrideDataList.Select(cell => (cell.rowIndex, cell.lineIndex)).ToHashSet();
        areaList = [.. from row in Enumerable.Range(0, maxIndex) from line in Enumerable.Range(0, maxIndex)
            where !used.Contains((row, line)) && !IsTaken(GetAreaLocalPos(row, line)) select (row, line)];
        Chance.Shuffle(areaList);
        foreach (var post in Places) JudgeNoDataArea(post.Position);
    }

    bool IsTaken(Vector3 local) => taken.Exists(place => Vector3.Distance(local, place with { Y = 0 }) < place.Y);

    /// <summary>Whoever stands on the map takes the squares under his feet.</summary>
    void JudgeNoDataArea(Vector3 place) => areaList.RemoveAll(cell => Vector3.Distance(GetAreaPos(cell.Row, cell.Line), place) < gridWight);

    /// <summary>Brings each kind up to its number.</summary>
    void InitWorldGridData()
    {
        foreach (var (kind, quota) in Quotas)
            for (var missing = quota - GetAreaNumByType(kind / 10); missing > 0 && areaList.Count > 0; missing--)
                InsertOneMatArea(NewCell(kind, TakeFreeCell()));
    }

    (int Row, int Line) TakeFreeCell()
    {
        var place = areaList[^1];
        areaList.RemoveAt(areaList.Count - 1);
        return place;
    }

    WorldGridData NewCell(int kind, (int Row, int Line) place)
    {
        var looks = kind == WorldGridData.Ground ? LooksOfGround : kind == WorldGridData.Wall ? LooksOfWall : 1;
        var cell = new WorldGridData(kind + Chance.Range(0, looks - 1), place.Row, place.Line);
        if (kind != WorldGridData.Deposit) return cell;
        var distance = Vector3.Distance(GetAreaPos(place.Row, place.Line), Home);
        var ring = MaterialRings.First(ring => distance < ring.Within);
        cell.matId = Chance.Range(ring.From, ring.To);
        cell.level = Chance.Roll(.5f) ? Chance.Range(1, 2) : 0;
        var aDay = (int)(Richness * TimeSystem.Instance.oneDayTime / GameInfo.Instance.matDefData[cell.matId].defCycle);
        cell.preDayOutput = aDay + cell.level * (aDay / 2);
        cell.lastV = cell.totalV = StartReserve;
        HideThings(cell);
        return cell;
    }

    /// <summary>Crystals in some deposits, and in a few what no market sells: the things for which the neighbours are known.</summary>
    void HideThings(WorldGridData cell)
    {
        // By the place and what is dug there: the rest of the country doesn't depend on it.
        var luck = new Chance((cell.matId * maxIndex + cell.rowIndex) * maxIndex + cell.lineIndex);
        if (luck.Roll(.15f)) cell.enengyOutput = 1 + cell.level;
        if (!luck.Roll(.06f)) return;
        cell.specialObjId = luck.Pick(GameInfo.Instance.itemDefData.Keys.Where(DealTable.IsSpecial).ToList());
        cell.specailObjRate = .05f * luck.Range(1, 4);
    }

    public void InsertOneMatArea(WorldGridData data)
    {
        AddOnce(worldGrideDataList, data);
        var cell = Stage.Resources.Make("Prefabs/World/Cell", gridsG ?? Object)!.Get<WorldGrid>()!;
        worldGridUnitList.Add(cell);
        cell.Init(data);
    }

    void Remove(WorldGrid cell)
    {
        worldGridUnitList.Remove(cell);
        worldGrideDataList.Remove(cell.data);
        if (!Places.Exists(post => Vector3.Distance(post.Position, cell.Middle) < gridWight))
            areaList.Insert(Chance.Range(0, areaList.Count), (cell.data.rowIndex, cell.data.lineIndex));
        cell.Object.Destroy();
    }

    /// <summary>A deposit is empty. Somewhere else something falls down and lies in the way.</summary>
    public void DelOneMatArea(WorldGrid unit)
    {
        Remove(unit);
        InsertOneMatArea(NewCell(WorldGridData.Wall, TakeFreeCell()));
    }

    /// <summary>
    /// Old ruins crumble, and the wind covers one thing and uncovers another: whatever was dug up, the country goes on, and an outpost
    /// finds something new now and then.
    /// </summary>
    void RenewCells()
    {
        var unused = worldGridUnitList.FindAll(cell => cell.data.HasMaterial && !worldStrongpointUnitList.Exists(post => post.Digs(cell)));
        Chance.Shuffle(unused);
        foreach (var covered in unused.Take(Drift)) Remove(covered);
        foreach (var ruin in worldGridUnitList.Where(cell => cell.data.Kind == WorldGridData.Wall).SkipLast(Quotas[WorldGridData.Wall]).ToList())
            Remove(ruin);
        InitWorldGridData();
    }

    /// <summary>
    /// Digs for a second in all these places. What comes up is given by material; <paramref name="isOver"/> says that one of them is empty now.
    /// </summary>
    public Dictionary<int, float> Dig(IEnumerable<WorldGrid> cells, float rate, out bool isOver)
    {
        var found = new Dictionary<int, float>();
        isOver = false;
        foreach (var cell in cells.ToList())
        {
            var amount = cell.GetMatOutput(rate);
            found[cell.data.matId] = found.GetValueOrDefault(cell.data.matId) + amount;
            cell.data.lastV -= amount;
            if (cell.data.lastV > 0) continue;
            isOver = true;
            DelOneMatArea(cell);
        }
        return found;
    }
}
