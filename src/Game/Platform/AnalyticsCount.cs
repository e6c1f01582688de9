namespace Lamplight.Game.Platform;

/// <summary>What the bunker tells about its days, one operation for each kind of news. Who listens is <see cref="listener"/>.</summary>
public sealed class AnalyticsCount : Manager<AnalyticsCount>
{
    const string Page = "game";
    const int FirstRoomNumber = 10000; // rooms come as their number × 100

    public IAnalytics listener = new NoAnalytics();

    protected override void OnEnable() => listener.BeginPage(Page);
    protected override void OnDisable() => listener.EndPage(Page);

    public void Buy(string storeName) => Tell("商城购买", 0, (storeName, 1));

    public void OverDay(int curDay) => Tell("生存天数", curDay, ("天数", curDay));

    /// <param name="countDic">How many of each kind of ammunition were fired.</param>
    public void OverBattle(bool isWin, Dictionary<int, int> countDic) => Tell("战斗结算", isWin ? 1 : -1,
        [.. countDic.Select(fired => (GUItool.NameOf(fired.Key), (object)fired.Value)), ("info", Written(countDic))]);

    public void DoubleGetMat(int week, int cost) => Tell("双倍材料获取", 0, ($"第{week}周", cost));

    public void WeekEndStatis(Dictionary<string, int> countDic) => Tell("周结情况", 0,
        [.. countDic.Select(deed => (deed.Key, (object)deed.Value)), ("info", Written(countDic))]);

    /// <summary>A deal with a merchant, paid in coins or else in pure water.</summary>
    public void DealAction(int objId, int num, int coinNum, int dimandNum) => Tell("商人交易", 0, (GUItool.NameOf(objId), num),
        ("info", $"{GUItool.NameOf(objId)}:{num}{(coinNum > 0 ? $"花费金币：{coinNum}" : $"花费钻石：{dimandNum}")}"));

    public void MulSpeed(int actionObjId) => Tell("加速操作", 0, ("加速物件", actionObjId));

    public void AtOnce(int actionID) => Tell("立即完成", 0,
        ("行为对象", actionID < FirstRoomNumber ? GUItool.NameOf(actionID) : "升级" + GUItool.NameOf(actionID / 100)));

    public void SendMsg(string msgStr, int type) => Tell("建议及bug", 0, (type == 0 ? "建议" : "bug", msgStr));

    /// <summary>Two things of one name are counted together.</summary>
    void Tell(string what, double value, params (string Name, object Value)[] details)
    {
        var map = new Dictionary<string, object>();
        foreach (var (name, detail) in details)
            map[name] = detail is int more && map.TryGetValue(name, out var known) && known is int count ? count + more : detail;
        listener.Count(what, value, map);
    }

    static string Written<T>(Dictionary<T, int> counts) where T : notnull => string.Concat(counts.Select(entry => $"{entry.Key}:{entry.Value},"));
}
