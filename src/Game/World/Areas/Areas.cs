namespace Lamplight.Game.World;

/// <summary>All areas round Lastlight. Time passes there while it passes at home, whether anybody looks at the map or not.</summary>
public sealed class Areas : Manager<Areas>, IStartsWithGame, ISaved
{
    const int LeastCrystals = 2, MostCrystals = 5;
    const int TipsFrom = 5; // the level of the research centre from which on it is worth telling us things
    const float TipRate = .05f; // in each round, and there are two a day

    /// <summary>Where people come together, and somebody hears of it.</summary>
    static readonly int[] Gatherings = [AreaUIUnit.Market, AreaUIUnit.Party, AreaUIUnit.UnderAttack];

    public readonly List<AreaUIUnit> All = [];

    Every round = new(300);

    readonly SortedDictionary<int, int> loads = []; // in the store already, and not told yet
    float tellsLoads;

    static GameInfo Game => GameInfo.Instance;

    public AreaUIUnit Get(int index) => All[index];

    StartStep IStartsWithGame.StartStep => StartStep.World;
    SaveStep ISaved.SaveStep => SaveStep.World;

    void IStartsWithGame.Init()
    {
        All.Clear();
        for (var index = 0; index < AreaUIUnit.Count; index++) All.Add(Load(index));
        round = new Every(TribeSystem.InstanceOrNull?.interval ?? 300);
        FlashAreaMap(All.Where(area => area.pepleMapData.goodsDic.Count == 0)); // elsewhere it is as it was left
    }

    static AreaUIUnit Load(int index)
    {
        var area = new AreaUIUnit(index);
        area.InitMapData(Json.Read<MapData>(Stage.Current.Store.Text(KeyOf(index, ArchiveInfo.Slot))) ?? Fresh(index));
        SavedText.ReadPairs(area.pepleMapData.goodsStr, area.pepleMapData.goodsDic);
        return area;
    }

    static MapData Fresh(int index)
    {
        var land = Game.mapDefData.Values.First(layer => layer.areaId == index && layer.mapType == 0).Clone();
        land.enengyBase = Stage.Current.Chance.Range(LeastCrystals, MostCrystals);
        return land;
    }

    void ISaved.Save(int slot, bool whole)
    {
        foreach (var area in All)
        {
            area.pepleMapData.goodsStr = SavedText.Pairs(area.pepleMapData.goodsDic);
            Stage.Store.Set(KeyOf(area.index, slot), Json.Write(area.pepleMapData));
        }
    }

    static string KeyOf(int index, int slot) => $"map_{index}_{slot}";

    protected override void Update()
    {
        if (!GameInfo.IsAtHome || HomeBattle.IsOn) return;
        if (round.Due())
        {
            FlashAreaMap(All);
            if (Game.ResearchLevel >= TipsFrom && Chance.Roll(TipRate)) Tipster.Send(Chance.Pick(Gatherings));
        }
        foreach (var area in All) area.UpdateFunction(Clock.Delta);
        if (loads.Count > 0 && Now > tellsLoads) TellLoads();
    }

    /// <summary>Part of the day's load of an area. All of them arrive within a minute or so.</summary>
    internal void BringHome(int thing, int num)
    {
        const float untilAllAreHere = 70;
        Game.AddObjToWareHouse(thing, num, true);
        if (loads.Count == 0) tellsLoads = Now + untilAllAreHere;
        loads[thing] = loads.GetValueOrDefault(thing) + num;
    }

    void TellLoads()
    {
        InfoTipManager.Tell(Text("areas_sent") + string.Join(Text("，"), loads.Select(load => GUItool.Amount(load.Key, load.Value))),
            infoTipType.gather, seconds: 18);
        loads.Clear();
    }

    /// <summary>Its owners' war, hunger and wealth change what an area yields, offers and costs.</summary>
    static void FlashAreaMap(IEnumerable<AreaUIUnit> areas)
    {
        foreach (var area in areas) TribeSystem.InstanceOrNull?.GetTibeByTribeId(area.pepleMapData.trideId)?.SetMapDataByTribe(area.pepleMapData);
    }
}
