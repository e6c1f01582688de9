/*
 * Fills one window with what is known of a single id. FlashDataById is the way in: it stores the
 * id and its stock in fields, opens the window, sends ids above 999 down the goods path and the
 * rest down the material path, then lays out the groups. Both paths share the helpers for head,
 * price and recipe, which read the stored id, so it has to be set first. Update repeats the whole
 * fill once a second, and a click on an ingredient or product starts it again with that id.
 */
namespace Lamplight.Game.Trade;

/// <summary>
/// Everything about one thing: stock, price and demand, where it comes from, what it is made of and what is made of it.
/// Many windows open it; it opens over them and leaves the pace of the game alone.
/// </summary>
public sealed partial class ItemInfoWin : PanelBase<ItemInfoWin>
{
    const int FirstFoundOnly = 90; // materials that no market trades

    public int id, num;

    public Label objName = null!, content = null!, curNum = null!, cycle = null!, popularity = null!, exp = null!, mass = null!, pointV = null!;
    public Label defPrice = null!, chengedPrice = null!, produceArea = null!, demandRate = null!;
    public Label recipeTitle = null!, matANum = null!, matBNum = null!, matCNum = null!;
    public Sprite icon = null!, typeSign = null!, superState = null!, pointtype = null!, quotationIcon = null!;
    public Sprite matAIcon = null!, matBIcon = null!, matCIcon = null!;
    public Bar rateSprite = null!;
    public Grid facts = null!, ways = null!;
    public SceneObject matG = null!, itemG = null!;
    public List<Sprite> itemIconList = [];
    public Button matABut = null!, matBBut = null!, matCBut = null!, growBut = null!;
    public BuildingInfoWin buildingInfoWin = null!;

    protected override bool KeepsPace => true;

    Every second = new(1);
    /// <summary>
    /// ShowRecipe replaces the list; the three ingredient buttons index into it by place.
    /// </summary>
    List<KeyValuePair<int, int>> recipe = []; // what one is made of, or what a people wants for it

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        (matABut.Click, matBBut.Click, matCBut.Click) = (() => OnClickMat(0), () => OnClickMat(1), () => OnClickMat(2));
        for (var i = 0; i < itemIconList.Count; i++)
        {
            // Each handler needs its own copy: a captured loop variable is shared, and by the time
            // of a click it would equal the count.
            var index = i;
            itemIconList[i].Click = () => OnClickItem(index);
        }
        growBut.Click = OnGrowCacity;
        WireWays();
        WireMessages();
        WireBlueprint();
    }

    public void FlashDataById(int id)
    {
        if (id < 1 || !Game.matDefData.ContainsKey(id) && !Game.itemDefData.ContainsKey(id)) return;
        // Has to run before the window is opened. Moving from one thing to another inside the open
        // window keeps the factory.
        if (!IsOpen) factory = null; // nobody comes from the one that was looked at before
        HideOrShow(true);
        (this.id, num) = (id, Game.GetObjStoredNum(id));
        // The same border as MarketSystem.IsGoods: 1000 and above are goods.
        if (id > 999) FlashByItemID(id);
        else FlashByMatID(id);
        ShowMessages();
        ShowBlueprint();
        // This and SpreadWays look at which children are active, so they come after the calls that
        // switch them.
        HideEmptyGroups();
        SpreadWays();
        second.Restart();
    }

    /// <summary>A group in which nothing is shown takes no room.</summary>
    void HideEmptyGroups()
    {
        foreach (var grid in (Grid[])[facts, ways]) grid.Active = grid.Object.Children.Any(child => child.Active);
    }

    /// <summary>However many ways there are, their rows are full.</summary>
    void SpreadWays()
    {
        var shown = ways.Object.Children.Where(way => way.Active).Select(way => way.Get<Widget>()!).ToList();
        // With none shown this gives three columns, but then the loop below has nothing to size.
        ways.columns = shown.Count switch { 1 => 1, 2 or 4 => 2, _ => 3 };
        // Solves columns * width + (columns - 1) * gap = total. A total of 640 with a gap of 20
        // and three columns gives 660 / 3 - 20 = 200.
        foreach (var way in shown) way.size.X = (ways.size.X + ways.gap.X) / ways.columns - ways.gap.X;
    }

    protected override void Update()
    {
        if (!IsOpen) return;
        // FlashDataById restarts the timer, so a click also puts off the next refresh by a full
        // second.
        if (second.Due() && id > 0) FlashDataById(id);
        PulseSuperState();
    }

    /// <summary>
    /// The parameter hides the field of the same name, while ShowHead and ShowPrice read the field;
    /// both must hold the same id.
    /// </summary>
    public void FlashByMatID(int id)
    {
        if (!Game.matDefData.TryGetValue(id, out var mat))
        {
            Log($"没有相关材料 {id}");
            return;
        }
        ShowHead(mat.mass);
        foreach (var label in (Label[])[cycle, popularity, exp, pointV]) ShowFact(label, false);
        typeSign.Active = false;
        // -1 stands for "no price" in ShowPrice; 0 would be printed as a price.
        ShowPrice(id < FirstFoundOnly ? mat.defPrice : -1);
        produceArea.text = Maker is Smelter smelter ? GUItool.NameOf(smelter.ID) : Text(Things.HomeOf(id));
        // Materials show ingredients only when the window's Maker is a greenhouse; otherwise the
        // empty list hides the group.
        ShowRecipe("配方", Maker is Greenhouse room ? room.ChargeFor(id).Parts.Select(part => KeyValuePair.Create(part.Id, part.Num)) : []);
    }

    public void FlashByItemID(int id)
    {
        if (Game.itemDefData.TryGetValue(id, out var item)) FlashByItemData(item);
    }

    public void FlashByItemData(ItemData item)
    {
        ShowHead(item.mass);
        (typeSign.Active, typeSign.sprite) = (true, item.GetTypeName());
        ShowFact(cycle, true);
        ShowFact(popularity, true);
        ShowFact(exp, item.exp > 0);
        ShowFact(pointV, Math.Max(item.powerPoint, Math.Max(item.foodPoint, item.drugPoint)) > 0);
        cycle.text = GUItool.TimeDispley((int)item.GetDefCycleByFactory());
        popularity.text = $"+{Game.GetpRateByDrug():0.0}";
        exp.text = $"+{item.exp}";
        ItemUnit.ShowPoints(item, pointV, pointtype);
        // Swapped goods get no coin price. Their recipe is a single entry instead: the thing
        // wanted in return and, from defPrice, how many of it.
        var isSwapped = DealTable.IsSpecial(item.ID);
        ShowPrice(isSwapped ? -1 : MarketSystem.GetObjCurPrice(item.ID));
        produceArea.text = item.building > 0 ? GUItool.NameOf(item.building) : MakersOutside(item.ID) ?? Text("野外");
        ShowRecipe(isSwapped ? "map_swaps" : "配方", isSwapped ? [new(item.moneyId, item.defPrice)] : item.GetMatDic());
    }

    void ShowRecipe(string title, IEnumerable<KeyValuePair<int, int>> parts)
    {
        // Must be filled before ShowPart runs, as that reads it by place. There are three places,
        // so a fourth ingredient would not appear.
        recipe = [.. parts];
        recipeTitle.text = Text(title);
        matG.Active = recipe.Count > 0;
        ShowPart(0, matABut, matAIcon, matANum);
        ShowPart(1, matBBut, matBIcon, matBNum);
        ShowPart(2, matCBut, matCIcon, matCNum);
    }

    /// <summary>
    /// Null when there is no world scene or no stronghold for this item; the caller then falls back
    /// to a fixed text.
    /// </summary>
    static string? MakersOutside(int speciality) => WorldScenceManager.InstanceOrNull?.GetTribeStrongpointBySpecialItem(speciality)?.Tribe.People;

    /// <summary>
    /// Switches the label's parent rather than the label, so the whole entry goes.
    /// </summary>
    static void ShowFact(Label label, bool isShown) => label.Parent!.Active = isShown;

    void ShowHead(int weight)
    {
        (icon.sprite, objName.text, objName.colour) = (id.ToString(), GUItool.NameOf(id), Things.ToneOf(id));
        content.text = Things.About(id);
        mass.text = weight.ToString();
        var made = Things.MadeFrom(id);
        itemG.Active = made.Count > 0;
        Things.ShowIcons(itemIconList, made);
        FlashCapcityG();
    }

    /// <summary>What customers pay, what the market says today, and how much the world wants it.</summary>
    void ShowPrice(int price)
    {
        // May be null, in which case the price change stays blank, the arrow is hidden and demand
        // reads 0%.
        var market = MarketSystem.InstanceOrNull;
        defPrice.text = price < 0 ? "-" : price.ToString();
        chengedPrice.text = price < 0 || market == null ? "" : market.GetPriceChange(id);
        var trend = price < 0 ? 0 : market?.GetMarketChenge(id) ?? 0;
        (quotationIcon.Active, quotationIcon.sprite) = (trend != 0, trend > 0 ? "up" : "down");
        // Demand is shown even where the price is "-": the market sets it to 1 for materials from
        // 90 up, which reads +100%.
        var demand = market?.GetDemandRate(id) ?? 0;
        demandRate.text = $"{100 * demand:+0;-0;0}%";
        // The limit matches the rounding above: up to half a percent the text still says 0%, so it
        // isn't amber.
        demandRate.colour = demand > 0.005f ? Tones.Amber : Tones.Good;
    }

    void ShowPart(int place, Button button, Sprite picture, Label count)
    {
        button.Active = place < recipe.Count;
        if (!button.Active) return;
        var (part, needed) = recipe[place];
        (picture.sprite, count.text) = (part.ToString(), $"x{needed}");
        // A swap needs the full amount in stock. For a recipe the amount needed plays no part: the
        // stock is measured against half the storage limit.
        count.colour = (DealTable.IsSpecial(id) ? Game.GetObjStoredNum(part) >= needed : HasEnoughMat(part)) ? Tones.Text : Tones.Bad;
    }

    /// <summary>Half of what fits in is a comfortable stock.</summary>
    static bool HasEnoughMat(int part) => Game.GetObjStoredNum(part) >= Game.GetMaxStoreNumByObjId(part, false) / 2;

    void FlashCapcityG()
    {
        growBut.Active = Things.CanStackHigher && Things.CanGrow(id);
        num = Game.GetObjStoredNum(id);
        // At least 1, because the bar's value is divided by it.
        var cap = Math.Max(Game.GetMaxStoreNumByObjId(id, false), 1);
        curNum.text = $"{num} / {cap}";
        rateSprite.value = (float)num / cap;
        // Integer limits: with room for 50, 40 and more is good, 11 to 39 is blue, 10 and less is
        // bad.
        rateSprite.colour = num >= cap * 4 / 5 ? Tones.Good : num > cap / 5 ? Colour.Parse("7FD0E8") : Tones.Bad;
        if (growBut.Active) growBut.text = Short(Game.GetGrowCostByObjId(id));
    }

    public void OnGrowCacity()
    {
        // Only the stock group is redrawn, and only if the growth went through.
        if (Things.Grow(id)) FlashCapcityG();
    }

    /// <summary>Goods with a full blueprint glow: green when they are made faster, yellow when they sell dearer.</summary>
    void PulseSuperState()
    {
        var item = Game.itemDefData.GetValueOrDefault(id);
        // A factor below 1 means less time, one above 1 a higher price. If both hold, the colour
        // below goes by the time.
        superState.Active = item != null && (item.GetSuperStateRate(true) < 1 || item.GetSuperStateRate(false) > 1);
        if (!superState.Active) return;
        superState.colour = item!.GetSuperStateRate(true) < 1 ? Tones.Good : Tones.Amber;
        // Swings between 0.5 and 1; the id shifts the phase.
        superState.alpha = 0.75f + 0.25f * MathF.Sin(5 * Clock.RealNow + id);
    }

    /// <summary>
    /// The index is in range because ShowPart hides the buttons beyond the end of the recipe.
    /// </summary>
    void OnClickMat(int index) => FlashDataById(recipe[index].Key);

    void OnClickItem(int index)
    {
        // The sprite's name doubles as the product's id; a name that isn't a number is ignored.
        if (int.TryParse(itemIconList[index].sprite, out var made)) FlashDataById(made);
    }

    public void ShowBuildingInfo(int buildingId) => buildingInfoWin.FlashData(buildingId);
}
