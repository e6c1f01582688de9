/*
 * Shows and changes one entry of luggage.carriedGoodList. A change from buttons, slider or picker
 * goes through Pack, which writes the entry, redraws the row and tells the window through changed.
 * An entry with an id of zero or less is an empty place. FlashData must come before any of it, as
 * luggage is null until then.
 */
namespace Lamplight.Game.Explore;

/// <summary>A place in the cart for one kind of goods: which, how many, and what they weigh.</summary>
public sealed class CarriedGoodUnit : Script, IPicksFromStock
{
    public SceneObject noneG = null!, goodsG = null!;
    public Sprite objIcon = null!;
    public Label objName = null!, objCurNum = null!, totalMass = null!, maxNumLabel = null!;
    public Slider numSlider = null!;
    public Button addBut = null!, subBut = null!, cleanBut = null!, choiceItemBut = null!;

    Luggage luggage = null!;
    int index;
    Action changed = () => { };
    Handful handful = new();

    StockKind IPicksFromStock.Wants => StockKind.Anything;

    int Id => luggage.carriedGoodList[index].Id;
    int Num => luggage.carriedGoodList[index].Num;
    int Stock => GameInfo.Instance.GetObjStoredNum(Id);

    protected override void Awake()
    {
        (addBut.Hold, subBut.Hold) = (() => Set(Num + handful.Next(Stock)), () => Set(Num - handful.Next(Stock)));
        numSlider.Changed = part => Set((int)MathF.Round(part * Stock));
        cleanBut.Click = () => Pack(-1, -1);
        choiceItemBut.Click = () => ChoiceTypeWinForGarrison.Instance.FlashData(this, luggage.Choice);
        choiceItemBut.Enabled = () => luggage.Choice.Count > 0;
        choiceItemBut.Why = () => Text("库存太少");
    }

    public void FlashData(Luggage luggage, int index, Action changed)
    {
        (this.luggage, this.index, this.changed) = (luggage, index, changed);
        Show();
    }

    /// <summary>Half of the stock, or as many as they can still carry.</summary>
    void IPicksFromStock.OnPicked(int id)
    {
        // How many more fit by weight: 60 free at a mass of 7 give 8. The inner Max keeps a mass
        // of zero from being divided by.
        var free = Math.Max(0, luggage.Capacity - luggage.Load) / Math.Max(1, GameInfo.Instance.itemDefData[id].mass);
        // With 11 in stock half is 6, so 8 becomes 6; with no room left it is still 1. The stock
        // must be at least 1, or the upper bound falls below the lower and Clamp throws.
        Pack(id, Math.Clamp(free, 1, (GameInfo.Instance.GetObjStoredNum(id) + 1) / 2));
    }

    /// <summary>
    /// Going down to zero keeps the goods in their place; cleanBut is what empties it.
    /// </summary>
    void Set(int num) => Pack(Id, Math.Clamp(num, 0, Stock));

    void Pack(int id, int num)
    {
        luggage.carriedGoodList[index] = (id, num);
        Show();
        changed();
    }

    void Show()
    {
        (goodsG.Active, noneG.Active, Get<Frame>()!.style) = (Id > 0, Id <= 0, Id > 0 ? "card" : "slot");
        if (Id <= 0) return;
        (objIcon.sprite, objName.text, objCurNum.text) = (Id.ToString(), GUItool.NameOf(Id), Num.ToString());
        (maxNumLabel.text, totalMass.text) = ($"{Text("库存")} {Stock}", (Num * GameInfo.Instance.itemDefData[Id].mass).ToString());
        numSlider.Show(Stock > 0 ? (float)Num / Stock : 0);
    }
}
