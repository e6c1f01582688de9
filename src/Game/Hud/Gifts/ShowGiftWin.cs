namespace Lamplight.Game.Hud;

/// <summary>
/// A gift pack from the shop is unpacked. It is paid for, so what is in it is there from the first
/// moment, however the window closes.
/// </summary>
public sealed class ShowGiftWin : PanelBase<ShowGiftWin>
{
    public Button confirmBut = null!;
    public Grid objUnitList = null!;

    IReadOnlyDictionary<int, int> outputDic = new Dictionary<int, int>();

    protected override void Start() => confirmBut.Click = view.Get<Widget>()!.Back = OnExit;

    public void FlashData(IReadOnlyDictionary<int, int> gift)
    {
        SevenDayGifWin.Grant(outputDic = gift);
        objUnitList.Fill(gift, (ObjUnit cell, KeyValuePair<int, int> thing) => cell.FlashData(thing.Key, thing.Value));
        FlashData();
    }

    public override void OnExit()
    {
        var gift = outputDic;
        outputDic = new Dictionary<int, int>();
        SevenDayGifWin.Fly(gift, objUnitList);
        base.OnExit();
    }

    public override void CloseWithAll() => OnExit();
}
