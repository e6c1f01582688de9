namespace Lamplight.Game.Weather;

/// <summary>What a kind of weather changes: how many customers come, what is said about it, and what it does each second.</summary>
/// <param name="ClientRate">To the stream of customers; 1 changes nothing.</param>
/// <param name="CustomersPerCall">So many follow one call over the radio.</param>
/// <param name="Info">The key of its description, like that of its effects.</param>
public sealed record Climate(Disaster Kind, float ClientRate, int CustomersPerCall, string Info, string Effects)
{
    static readonly Climate[] All =
    [
        new(Disaster.fine, 1, 7, "天气晴朗，世界充满生机，一切都都有可能!", "人群活动较多。"),
        new(Disaster.inWind, .4f, 2, "狂风会严重影响人们的外出，强大的气流不时会把人高高卷走！", "超级求购者增多。")
            { Sound = "wind", EachSecond = Strikes.Gale, DrivesPeopleIn = true },
        new(Disaster.inRain, .3f, 2, "持续的阴雨天，让地面非常泥泞，影响人们的行动速度，特别是夜袭者们。充分的的降水也可提升大大地下水储量。",
            "商人部分物件采购价格上涨！农作物生长效率提升50%") { Sound = "rain", EachSecond = Strikes.Rust, DrivesPeopleIn = true },
        new(Disaster.inFlash, .4f, 3, "暴躁的闪电会伤害行人，炮台特殊的装置能避免雷电的攻击，同时可以采集大量的免费电能!闪电产生的空气负离子也有效的提升地堡内作物的生长。",
            "电场效率提升50%") { Sound = "rain", EachSecond = Strikes.Lightning, DrivesPeopleIn = true },
        new(Disaster.inSGS, .2f, 1, "极大影响各类电子设备，严重影响设备运作效率，同时强烈的电磁干扰甚至会让地下的金属矿闪所蓝光。", "工厂效率降低50%，矿石产出加倍")
            { Sound = "sandstorm" },
        new(Disaster.inFog, 0, 3, "能见度极低，夜袭者嗅觉异常灵敏，这种天气的郊外是他们最好的猎场，所以为了安全，人们都躲在自己的避难所里等待雾霾散去!。",
            "商人可能会因为迷路而错过地堡"),
        new(Disaster.inDry, 1.5f, 5, "空气里没有丝毫的水汽，即便是地堡内部的植物，也深受影响!", "商人部分物件采购价格上涨!农作物生长效率降低50%"),
    ];

    /// <summary>The loop that is heard under the open sky.</summary>
    public string Sound { get; init; } = "";
    public Action EachSecond { get; init; } = () => { };
    /// <summary>Whoever has no roof looks for one.</summary>
    public bool DrivesPeopleIn { get; init; }

    /// <summary>What a wise keeper does while there is still time.</summary>
    public string Advice => Text($"weather_advice_{Kind}");

    public static Climate Of(Disaster kind) => Array.Find(All, climate => climate.Kind == kind) ?? All[0];

    /// <summary>Whatever the calendar may draw.</summary>
    public static readonly Disaster[] Bad = [.. All.Select(climate => climate.Kind).Where(kind => kind != Disaster.fine)];
}
