namespace Lamplight.Game.Hud;

/// <summary>The gift of the day: what is in it, and the button that takes it.</summary>
public sealed class SevenDayGifWin : PanelBase<SevenDayGifWin>
{
    public Button confirmBut = null!;
    public Label dayGiftTitle = null!;
    public Grid objUnitList = null!;

    IReadOnlyDictionary<int, int> outputDic = new Dictionary<int, int>();

    protected override void Start() => confirmBut.Click = OnConfirm;

    public void FlashData(IReadOnlyDictionary<int, int> gift)
    {
        outputDic = gift;
        var notices = InfoTipManager.Instance;
        notices.dayGiftBut.Active = false;
        Fill(InfoTipManager.dayTitle[notices.dayGift_GetedIndex]);
        FlashData();
    }

    void Fill(string title)
    {
        dayGiftTitle.text = Text(title);
        objUnitList.Fill(outputDic, (ObjUnit cell, KeyValuePair<int, int> thing) => cell.FlashData(thing.Key, thing.Value));
    }

    void OnConfirm()
    {
        Grant(outputDic);
        Fly(outputDic, objUnitList);
        InfoTipManager.Instance.SaveCurDayGif();
        OnExit();
    }

    /// <summary>Whoever closes it without taking the gift finds the button again.</summary>
    public override void OnExit()
    {
        base.OnExit();
        InfoTipManager.Instance.FlashDayGif();
    }

    public override void CloseWithAll()
    {
        if (IsOpen) OnExit();
    }

    /// <summary>Gives the whole gift, also what a full warehouse would refuse.</summary>
    public static void Grant(IReadOnlyDictionary<int, int> gift)
    {
        foreach (var (id, count) in gift) GameInfo.Instance.AddObjToWareHouse(id, count, true);
    }

    /// <summary>Each thing flies from its cell to where it is counted.</summary>
    public static void Fly(IReadOnlyDictionary<int, int> gift, Grid cells)
    {
        if (MainUIPanel.InstanceOrNull is not { } display) return;
        foreach (var ((id, count), cell) in gift.Zip(cells.Cells, (thing, cell) => (thing, cell.Get<Widget>()!)))
        {
            if (id == Ids.diamondID) display.GetDiamondAction(count, cell);
            else if (id == Ids.coinID) display.GetCoinAction(count, cell);
            else display.AddMatToWarehouse(id, count, cell);
        }
    }
}
