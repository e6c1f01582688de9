namespace Lamplight.Game.World;

/// <summary>
/// Chooses who and what goes along, from some stock, as far as it can be carried. Nothing is taken before they leave: then all of it
/// is, or nothing. Where they go is the next tap on the map.
/// </summary>
public abstract class LoadWin<T> : PanelBase<T>, IPicksFromStock where T : LoadWin<T>
{
    const int FirstGood = 1000, FirstNotCarried = 1100, LastMaterial = 99, AsksForMore = -1;
    const int LieReady = 4, FirstSavings = 90; // samples, honour coins and the like are wanted at home
    const int DaysSpared = 2, HungryBelow = 1; // days of food for those who stay

    public Sprite headIcon = null!, strengthIcon = null!;
    public Label title = null!, strengthV = null!, time = null!, loadV = null!;
    public Bar strength = null!, load = null!;
    public Toggle soldierTab = null!, supplyTab = null!, goodsTab = null!;
    public ScrollView list = null!;
    public Grid rows = null!;
    /// <summary>In a wide window there is room for what goes along, and for what that means.</summary>
    public Grid alongRows = null!, facts = null!;
    public Label nothingYet = null!;
    public Sprite photo = null!;
    public Button choicePosBut = null!, cross = null!;

    /// <summary>Also what is only being looked at, with none chosen yet.</summary>
    protected readonly Dictionary<int, int> chosen = [];

    /// <summary>What there is, in the order of the hour in which the window opened: nothing moves while somebody chooses.</summary>
    List<int> dearestFirst = [];

    protected static GameInfo Game => GameInfo.Instance;
    protected static WorldScenceManager World => WorldScenceManager.Instance;

    protected abstract int Capacity { get; }
    protected abstract int Load { get; }
    /// <summary>Where all of it comes from.</summary>
    protected abstract IReadOnlyDictionary<int, int> Stock { get; }
    protected virtual bool IsFromHome => true;
    protected abstract bool HasSupplies { get; }
    /// <summary>Why they can't leave like this; empty when they can.</summary>
    protected abstract string WhyNot { get; }

    protected abstract string Picture { get; }
    /// <summary>How far they get with it, and how strong they are.</summary>
    protected abstract IEnumerable<Gain> Facts { get; }
    /// <summary>Who goes along in any case.</summary>
    protected virtual IReadOnlyDictionary<int, int> Company => new Dictionary<int, int>();

    protected IEnumerable<KeyValuePair<int, int>> Loaded => chosen.Where(thing => thing.Value > 0);

    protected override void Start()
    {
        cross.Click = OnExit;
        foreach (var tab in new[] { soldierTab, supplyTab, goodsTab }) tab.Click = () => { Refresh(); list.Reset(); };
        supplyTab.Active = HasSupplies;
        (choicePosBut.Enabled, choicePosBut.Why, choicePosBut.Click) = (() => WhyNot == "", () => WhyNot, AskAndGo);
    }

    /// <param name="place">Where they leave from; it stays in sight.</param>
    protected void Open(Vector3 place)
    {
        WorldCamContral.InstanceOrNull?.ComeDownTo(place);
        dearestFirst = [.. Stock.Keys.OrderByDescending(ValueOf)];
        if (!chosen.Keys.Any(id => id != Ids.coinID)) LayOut();
        Refresh();
        list.Reset();
        FlashData();
    }

    /// <summary>The most valuable of what there is lies ready, with none of it chosen yet.</summary>
    void LayOut()
    {
        foreach (var id in dearestFirst.Where(id => ValueOf(id) > 0 && IsCargo(id)).Take(LieReady)) chosen[id] = 0;
    }

    long ValueOf(int id) => id is >= FirstSavings and <= LastMaterial ? 0 : (long)StockOf(id) * MarketSystem.GetObjCurPrice(id);

    /// <summary>
    /// All that was chosen leaves the bunker. If some of it has been used up meanwhile, nothing
    /// does, and the player chooses again.
    /// </summary>
    protected Dictionary<int, int>? TakeFromHome()
    {
        var all = Loaded.ToDictionary();
        if (FromHome.Take(all)) return all;
        Notices.ShowLine(Notices.lackItem);
        foreach (var id in all.Keys) chosen[id] = Math.Min(chosen[id], StockOf(id));
        Open(World.Home);
        return null;
    }

    protected int StockOf(int id) => Stock.GetValueOrDefault(id);

    /// <summary>How much of it could make sense, at most.</summary>
    protected virtual int MostOf(int id) => StockOf(id);
    protected virtual string NoteOf(int id) => "";

    public static bool IsEaten(int id) =>
        id == Ids.coinID || Game.itemDefData.GetValueOrDefault(id) is { } item && (item.foodPoint > 0 || item.drugPoint > 0);

    /// <summary>A wide window has room for all that could go along. In an upright one the player asks for what doesn't lie ready.</summary>
    static bool ShowsAll => Stage.Current.Screen.Breadth >= 1;

    bool IsShown(int id) => SoldierKinds.IsSoldier(id) ? soldierTab.on
        : HasSupplies && IsEaten(id) ? supplyTab.on
        : goodsTab.on && (chosen.ContainsKey(id) || ShowsAll && IsCargo(id));

    protected void Refresh()
    {
        var shown = Stock.Where(thing => (thing.Value > 0 || thing.Key == Ids.coinID) && IsShown(thing.Key))
            .Select(thing => thing.Key).OrderBy(id => id == Ids.coinID ? -1 : goodsTab.on && ShowsAll ? dearestFirst.IndexOf(id) : id).ToList();
        if (goodsTab.on && !ShowsAll) shown.Add(AsksForMore);
        rows.Fill(shown,
            (WorldSetObjUnit row, int id) => row.Show(id, chosen.GetValueOrDefault(id), MostOf(id), NoteOf(id), num => SetNum(id, num),
                () => TakeAll(id), AskForMore));
        (load.value, loadV.text) = (Capacity > 0 ? (float)Load / Capacity : 0, $"{Load}/{Capacity}");
        load.colour = Load > Capacity ? Tones.Bad : Tones.Amber;
        ShowHead();
        ShowAlong();
    }

    void ShowAlong()
    {
        alongRows.Fill(Company.Concat(Loaded).OrderByDescending(thing => SoldierKinds.IsSoldier(thing.Key)).ThenBy(thing => thing.Key),
            (CargoRow row, KeyValuePair<int, int> thing) =>
                row.Show(thing.Key, Short(thing.Value), Company.ContainsKey(thing.Key) ? null : () => SetNum(thing.Key, 0)));
        nothingYet.text = alongRows.Cells.Any() ? "" : Text("map_nothing_along");
        photo.sprite = Picture;
        facts.Fill(Facts, (GainLine line, Gain fact) => line.Show(fact, isPlain: true, facts.size.X));
    }

    protected abstract void ShowHead();

    /// <summary>Less is always possible, more as long as there is room.</summary>
    void SetNum(int id, int num)
    {
        var now = chosen.GetValueOrDefault(id);
        var most = (int)Math.Min(MostOf(id), (long)now + RoomFor(id)); // what weighs nothing has endless room
        if (num > now && most < num) Notices.ShowLine(Text("map_too_heavy"));
        chosen[id] = num <= now ? num : Math.Max(now, Math.Min(num, most));
        Refresh();
    }

    /// <summary>All of it or, at the next tap, none.</summary>
    void TakeAll(int id)
    {
        var all = SparedOf(id);
        var num = chosen.GetValueOrDefault(id) == all ? 0 : all;
        if (num == all && all < MostOf(id)) Notices.ShowLine(Text("map_home_eats"));
        SetNum(id, num);
    }

    /// <summary>Usual meals that those who stay will find on the shelves, beside one kind of food.</summary>
    float MealsLeft(int beside = -1) => Stock.Where(thing => thing.Key != beside)
        .Sum(thing => Game.MealsIn(thing.Key) * Math.Max(0, thing.Value - chosen.GetValueOrDefault(thing.Key))); // they eat while the player packs

    /// <summary>Those who stay keep something to eat: more than that has to be drawn with the slider.</summary>
    int SparedOf(int id)
    {
        if (!IsFromHome || Game.MealsIn(id) is not (> 0 and var meals)) return MostOf(id);
        var needed = MathF.Max(0, DaysSpared * Game.GetUseFoodNumPreDay() - MealsLeft(beside: id));
        return Math.Clamp(StockOf(id) - (int)MathF.Ceiling(needed / meals), 0, MostOf(id));
    }

    void AskAndGo()
    {
        var (left, eaten) = (MealsLeft(), Game.GetUseFoodNumPreDay());
        if (IsFromHome && Loaded.Any(thing => Game.MealsIn(thing.Key) > 0) && left < HungryBelow * eaten)
            WarringPanel.Instance.warringWin.FlashData(string.Format(Text("map_home_hungry"), Days(left / eaten)), OnChoiceTarget);
        else OnChoiceTarget();
    }

    protected virtual int RoomFor(int id) => Weight.Room(id, Capacity - Load);

    StockKind IPicksFromStock.Wants => StockKind.Anything;

    void AskForMore() => ChoiceTypeWinForGarrison.Instance.FlashData(this,
        Stock.Where(thing => IsCargo(thing.Key) && !chosen.ContainsKey(thing.Key)).ToDictionary());

    /// <summary>What one people is known for buys what another one is, so it can also go out again.</summary>
    bool IsCargo(int id) => (id is > Ids.coinID and <= LastMaterial or >= FirstGood and < FirstNotCarried || DealTable.IsSpecial(id))
        && !(HasSupplies && IsEaten(id));

    void IPicksFromStock.OnPicked(int id)
    {
        chosen[id] = 0;
        SetNum(id, Math.Min(SparedOf(id), RoomFor(id)));
    }

    protected abstract void OnChoiceTarget();
}
