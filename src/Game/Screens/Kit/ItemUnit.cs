/*
 * Fills a goods card and keeps it current. The FlashData calls lead into each other: one remembers
 * the factory, the next looks the id up in itemDefData, and the last stores id, data and num
 * before it runs the Show methods, which read those fields and so depend on that order. Update
 * repeats the lookup whenever refresh is due, which brings in new stock and prices, and runs
 * FlashSuperState on each call for the pulse.
 */
namespace Lamplight.Game.Screens;

/// <summary>
/// A goods card: one kind of goods with its stock, price, ingredients and making time. It keeps itself up to date. A
/// layout may leave out what its screen doesn't need.
/// </summary>
public sealed partial class ItemUnit : Script
{
    public Sprite icon = null!;
    public Label itemName = null!;
    public Label? numLabel, defPrice, cycle, pointV, expV, capcityLv;
    public Sprite? typeSign, pointtype, quotationIcon, topLine, unActiveIcon, superState;
    public Bar? numSlider;
    public Grid? matG; // the ingredients
    public Button? infoBut, expansionBut;
    public Toggle? lockBut;

    public int id, num;
    public ItemData? data;
    /// <summary>
    /// Null on a card outside a factory, which then shows the table's making time and no lock.
    /// FlashData(id) alone keeps the one set earlier.
    /// </summary>
    public Building? factory;

    Every refresh = new(1);

    static GameInfo Game => GameInfo.Instance;

    protected override void Awake()
    {
        infoBut?.Click = OnShowInfo;
        expansionBut?.Click = OnShowGrowCapcity;
        lockBut?.Click = OnLock;
    }

    public void FlashData(int id, Building factory)
    {
        this.factory = factory;
        FlashData(id);
    }

    public void FlashData(int id)
    {
        // The out argument is the field itself: an unknown id leaves data null, which stops
        // FlashSuperState, while the old words stay on the card.
        if (!Game.itemDefData.TryGetValue(id, out data)) return;
        FlashData(data);
        // Goods with activeLevel 2 bear this sign in a factory of level 2 and lose it at level 3.
        unActiveIcon?.Active = factory.Exists() && data.activeLevel >= factory.data.level;
    }

    public void FlashData(ItemData data)
    {
        (id, this.data, num) = (data.ID, data, Game.GetObjStoredNum(data.ID));
        icon.sprite = id.ToString();
        (itemName.text, itemName.colour) = (Text(icon.sprite), Things.ToneOf(id));
        typeSign?.sprite = data.GetTypeName();
        topLine?.colour = Tones.Rarity(data.step);
        cycle?.text = GUItool.TimeDispley((int)MathF.Ceiling(SecondsForOne));
        expV?.Active = data.exp > 0;
        expV?.text = data.exp.ToString();
        ShowStock();
        ShowMarket();
        ShowPoints(data, pointV, pointtype);
        ShowMat();
        ShowShelf();
        ShowLock();
    }

    /// <summary>As fast as the factory works now; without one, as its table says.</summary>
    float SecondsForOne => (factory is { efficient: > 0 } ? new ItemData(data!) { belong = factory } : data!).GetDefCycleByFactory();

    protected override void Update()
    {
        if (id > 0 && refresh.Due()) FlashData(id);
        FlashSuperState();
    }

    void ShowStock()
    {
        var room = Game.GetMaxStoreNumByObjId(id, false);
        if (numLabel != null)
        {
            numLabel.text = $"{Short(num)}/{Short(room)}";
            numLabel.colour = num < 1 ? Tones.Bad : Tones.Text;
        }
        if (numSlider == null) return;
        // The cast keeps the fraction, 30 of 120 giving .25 where whole numbers would give 0; a
        // room of 0 is caught before the division.
        numSlider.value = room > 0 ? num / (float)room : 0;
        numSlider.colour = Tones.Shelf(num, data!.baseMaxNum, room);
    }

    /// <summary>What customers pay, and where the market is going.</summary>
    void ShowMarket()
    {
        if (defPrice == null) return;
        var trend = MarketSystem.InstanceOrNull?.GetMarketChenge(id) ?? 0;
        quotationIcon?.sprite = trend > 0 ? "up" : trend < 0 ? "down" : "";
        defPrice.text = Tones.InAmber(Short(MarketSystem.GetObjCurPrice(id)));
    }

    /// <summary>What using one gives the bunker; the last of power, food and medicine that applies.</summary>
    public static void ShowPoints(ItemData item, Label? label, Sprite? kind)
    {
        // Medicine is tested first, so drugPoint 5 beside foodPoint 20 shows +5 with type_drug.
        // With none above 0, label and sign are both hidden.
        var (value, sprite) = item.drugPoint > 0 ? (item.drugPoint, "type_drug")
            : item.foodPoint > 0 ? (item.foodPoint, "type_food")
            : (item.powerPoint, "power");
        label?.Active = value > 0;
        kind?.Active = value > 0;
        label?.text = "+" + Short(value);
        kind?.sprite = sprite;
    }

    public void ShowMat()
    {
        if (matG == null) return;
        var recipe = RecipeOf(data!);
        // An empty recipe still gets one column; a grid with rows set keeps its own columns.
        if (matG.rows == 0) matG.columns = Math.Max(1, recipe.Count);
        matG.Fill(recipe, (MatUnitForItemUnit cell, KeyValuePair<int, int> part) => cell.FlashData(part.Key, part.Value));
    }

    /// <summary>What one takes. A soldier's first ingredient is a person, who is no material.</summary>
    public static Dictionary<int, int> RecipeOf(ItemData item)
    {
        if (!SoldierKinds.IsSoldier(item.ID)) return item.GetMatDic();
        var withoutPerson = item.Clone();
        // Cleared on the clone, since item may be the shared record from itemDefData.
        withoutPerson.matA = 0;
        return withoutPerson.GetMatDic();
    }

    void ShowShelf()
    {
        // Growth counts from 0, so 0 reads lv.1.
        capcityLv?.text = "lv." + (Game.GetGrowLvByObjId(id) + 1).ToString();
        expansionBut?.Active = !SoldierKinds.IsSoldier(id) && ResearchCenter.Knows(scienceType.expansion_item) && Things.CanGrow(id);
    }

    public void OnShowInfo() => ItemInfoWin.InstanceOrNull?.FlashItemUnit(this);

    public void OnShowGrowCapcity() => ExplosionCapcityWin.InstanceOrNull?.FlashData(this);
}
