namespace Lamplight.Game.Defence;

/// <summary>Fills the bunker's power store in the middle of a battle, for pure water; who has too little gets his share of it.</summary>
public sealed class LackPowerInBattleWin : Script
{
    const int Cell = 1020; // what a full store is worth is counted in these
    const float Dearer = 1.5f;

    public Widget view = null!;
    public Label cost = null!;
    public Button confirmbut = null!, closeBut = null!;

    static GameInfo Game => GameInfo.Instance;
    static PowerStationCenter? Power => GameInfo.InstanceOrNull?.powerStation;

    public bool IsOpen => view.Active;

    protected override void Awake()
    {
        view.Active = false;
        closeBut.Click = view.Back = OnClose;
        confirmbut.Click = OnConfirm;
    }

    public void FlashData()
    {
        view.Active = true;
        cost.text = GetCostV().ToString();
    }

    public void OnClose() => view.Active = false;

    /// <summary>The price of a whole store, in round numbers.</summary>
    public static int GetCostV()
    {
        if (Power == null || Game.itemDefData.GetValueOrDefault(Cell) is not { powerPoint: > 0 } cell) return 5;
        return BulletPack.InWater((int)(Power.GetMaxCapcity() / cell.powerPoint * cell.defPrice * Dearer)) switch
        {
            < 5 => 5, < 10 => 10, var worth => worth / 10 * 10 + 5,
        };
    }

    public void OnConfirm()
    {
        if (Power is not { } power) return;
        var (price, held, room) = (GetCostV(), Game.curdiamond, power.GetMaxCapcity());
        if (held < 1)
        {
            Notices.ShowLine("没有任何钻石，无法补充电能！");
            return;
        }
        var isWhole = held >= price;
        power.AddOrSubCapcity(isWhole ? room - power.GetCurCapcity() : room * held / price);
        Game.AddOrSubDiamond(-Math.Min(held, price));
        Notices.ShowLine(isWhole ? "电能补满！" : "补充了部分电能。");
        OnClose();
    }
}
