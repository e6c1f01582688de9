/*
 * Shows how much of one thing can be stored and sells the next step. FlashData notes the card that
 * asked and passes its id to FlashCapcityG, which keeps the id and redraws every line. The
 * button's callbacks are set once in Start and read growCost and id when called, so a redraw has
 * to come before a purchase.
 */
namespace Lamplight.Game.Buildings;

/// <summary>Buys more room on the shelf of one thing.</summary>
public sealed class ExplosionCapcityWin : PanelBase<ExplosionCapcityWin>
{
    public Sprite objIcon = null!;
    public Label objName = null!, capcityLv = null!, overMaxTip = null!;
    public GainLine maxNum = null!;
    public PriceRow growCost = null!;
    public Button growBut = null!;

    public int id;
    public ItemUnit? curItemUnit; // the card that asked, refreshed after each step

    static GameInfo Game => GameInfo.Instance;

    int Present => Game.GetMaxStoreNumByObjId(id, false);
    /// <summary>
    /// The limit one step further; less Present it is the gain on show, so 200 now and 250 next
    /// give a gain of 50.
    /// </summary>
    int Next => Game.GetMaxStoreNumByObjId(id, true);

    protected override void Start()
    {
        growBut.Click = OnGrowCacity;
        growBut.Enabled = () => growCost.Price.CanPay();
        growBut.Why = () => growCost.Price.Why();
        growBut.Lead = () => growCost.Price.LeadToLacking();
    }

    public void FlashData(ItemUnit itemUnit)
    {
        curItemUnit = itemUnit;
        FlashCapcityG(itemUnit.id);
        base.FlashData();
    }

    public void FlashCapcityG(int id)
    {
        this.id = id;
        objIcon.sprite = id.ToString();
        // The sprite's name is the id in digits, which is also the key of the thing's name.
        objName.text = Text(objIcon.sprite);
        capcityLv.text = $"{Text("容量等级")}  {GUItool.Level(Game.GetGrowLvByObjId(id))}";
        var canGrow = Things.CanGrow(id);
        overMaxTip.Active = !canGrow;
        growBut.Active = growCost.Object.Active = canGrow;
        growBut.about = Present;
        maxNum.Show(new Gain(Text("容量上限"), Short(Present), canGrow ? $"+{Short(Next - Present)}" : ""));
        growCost.Show(Price.Coins(Game.GetGrowCostByObjId(id)));
    }

    public void OnGrowCacity()
    {
        // When nothing was bought, panel and card stay as they are.
        if (!Things.Grow(id)) return;
        FlashCapcityG(id);
        if (curItemUnit.Exists()) curItemUnit.FlashData(id);
    }

    public override void OnExit()
    {
        // The panel behind it stays open, and with it the game's pace.
        HideOrShow(false);
        // Otherwise a later FlashCapcityG with a bare id would leave this card to be refreshed
        // with another thing's id.
        curItemUnit = null;
    }
}
