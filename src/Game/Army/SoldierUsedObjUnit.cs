namespace Lamplight.Game.Army;

/// <summary>
/// One of the supplies of a garrison: food, medicine or air, and how long it lasts. It can be filled up for two weeks
/// from the bunker's stock, air from its coins. Whoever keeps the stock hears of it through <see cref="Changed"/>.
/// </summary>
public sealed class SoldierUsedObjUnit : Script, IPicksFromStock
{
    const int Medicine = 1, Air = 2; // 0: food
    const int FullAfter = 14, AirPerCoin = 100;

    public Sprite itemIcon = null!, addIcon = null!;
    public Label objNum = null!, itemName = null!, lastDayNum = null!;
    public Bar objSlider = null!;
    public Button switchBut = null!, addNumBut = null!;

    public int type;
    public int itemId = -1; // -1 nothing chosen yet, 0 air
    public float itemNum; // air in coins

    /// <summary>How much there is now.</summary>
    public Action<float>? Changed;
    /// <summary>The player wants something else here.</summary>
    public Action<int>? Picked;

    float perDay, carry; // carry: of what was paid for or is still owed, less than a piece

    static GameInfo Game => GameInfo.Instance;

    float Target => FullAfter * perDay;
    bool IsFull => itemNum >= Target;
    int Source => type == Air ? Ids.coinID : itemId;

    protected override void Awake()
    {
        switchBut.Click = OnSwitch;
        if (type == Air) (switchBut.icon, switchBut.tip) = ("home", "army_tip_air_back");
        addNumBut.Hold = OnAddNum;
        addNumBut.Enabled = () => !IsFull && Price.StockOf(Source) > 0;
        addNumBut.Why = () => Text(IsFull ? "fill" : type == Air ? Notices.lackCoin : Notices.lackItem);
        addNumBut.Lead = () => !IsFull && Price.Of(Source, 1).LeadToLacking();
    }

    StockKind IPicksFromStock.Wants => type == Medicine ? StockKind.Medicine : StockKind.Food;
    void IPicksFromStock.OnPicked(int id) => Picked?.Invoke(id);

    /// <summary>The stock of a garrison.</summary>
    /// <param name="perDay">How much of it they use in a day.</param>
    public void FlashData(int itemId, float itemNum, float perDay) => Show(itemId, itemNum, perDay);

    public void FlashDataOxygen(float oxygenNum, float perDay) => Show(0, oxygenNum, perDay);

    void Show(int id, float num, float perDay)
    {
        if (id != itemId) carry = 0;
        (itemId, itemNum, this.perDay) = (id, num, perDay);
        (itemIcon.Active, addIcon.Active, switchBut.Active) = (id >= 0, id < 0, id != 0 || num >= 1);
        itemIcon.sprite = id == 0 ? "oxygen" : id.ToString();
        objNum.text = $"{(id == 0 ? num * AirPerCoin : num):#,0}";
        itemName.text = id < 0 ? "" : id == 0 ? Text("地堡氧气指数") : GUItool.NameOf(id);
        var days = perDay > 0 ? num / perDay : 0;
        var need = id == 0 ? perDay * AirPerCoin : perDay;
        lastDayNum.text = id < 0 ? "-" : $"{Days(days)}  ·  {ADay(need < 10 ? $"{need:0.#}" : $"{need:#,0}")}";
        (objSlider.value, objSlider.colour) = (days / FullAfter, Tones.Stamina(days / FullAfter));
        addNumBut.Active = id >= 0;
    }

    /// <summary>There is only one kind of air: its cans go home.</summary>
    void OnSwitch()
    {
        if (type != Air) ChoiceTypeWinForGarrison.Instance.FlashData(this, Game.wareHouse.warehouseObjDic);
        else
        {
            carry = 0;
            Picked?.Invoke(Ids.coinID);
        }
    }

    /// <summary>Enough for one more day, if there is so much. Only whole pieces move; what is left over waits for the next time.</summary>
    public void OnAddNum()
    {
        if (IsFull) return;
        carry += MathF.Min(perDay, Target - itemNum);
        var whole = Math.Min((int)MathF.Ceiling(carry), Price.StockOf(Source));
        if (whole < 1) return;
        carry -= whole;
        Game.SubObjFormWareHouse(Source, whole);
        Show(itemId, itemNum + whole, perDay);
        Changed?.Invoke(itemNum);
    }
}
