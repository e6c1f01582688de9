namespace Lamplight.Game.Bunker;

/// <summary>Behind the figures of the display: what coins and popularity are, and where the supplies are set.</summary>
public sealed class MainUIInfoShowWin : PanelBase<MainUIInfoShowWin>
{
    public const int Food = 0, Drugs = 1, Oxygen = 3, Coins = 5, Popularity = 6, Water = 7;

    /// <summary>What is only explained. The supplies can be set, too.</summary>
    static readonly Dictionary<int, (string Name, string Icon, string About)> Figures = new()
    {
        [Popularity] = ("popularity", "zhan",
            "工厂售卖物品会获得人们的声望。声望值也是影响客流量很重要的一个指标。\n 声望500以下时，顾客到访量为50%，声望达到1000时，顾客到访量为100%，声望达到2000时，顾客到访量为150%。"),
        [Coins] = ("0", "coin",
            "因为大气核污染严重，纯净的氧气成为稀缺的资源。氧气罐即成为人们奢侈消费的物品，也成为大家进行商贸交易的货币，同时也是夜袭者垂涎的目标。"),
        [Water] = ("10000", "10000", "pure_water_info"),
    };

    /// <summary>Behind the title: who makes it, or who wants it.</summary>
    static readonly Dictionary<int, string> Pictures = new()
    {
        [Food] = "room/102", [Drugs] = "room/105", [Oxygen] = "room/109",
        [Coins] = "photo/merchant", [Popularity] = "photo/street", [Water] = "photo/store",
    };

    public Window window = null!;
    public OxygenSetWin oxygenInfoWinG = null!;
    public Label unitName = null!, unitInfo = null!;
    public Sprite unitIcon = null!;
    public int type;

    protected override bool KeepsPace => true;

    /// <summary>What makes the supply that is shown last longer; none for what is only made.</summary>
    public Widget? Remedy => !IsOpen ? null : type switch
    {
        Oxygen => GameInfo.Instance.WastesAir ? oxygenInfoWinG.addOxygenWin.refSlider : oxygenInfoWinG.addOxygenWin.addBut,
        Drugs => oxygenInfoWinG.addDrugUnit.addNumBut,
        _ => null,
    };

    public void FlashData(int type)
    {
        this.type = type;
        window.photo.sprite = Pictures[type];
        FlashData();
        oxygenInfoWinG.Object.Active = !Figures.TryGetValue(type, out var figure);
        oxygenInfoWinG.FlashData(type);
        if (figure.Name != null) (unitName.text, unitIcon.sprite, unitInfo.text) = (Text(figure.Name), figure.Icon, Text(figure.About));
    }
}
