namespace Lamplight.Game.Hud;

/// <summary>A notice at length, with the monsters of a coming attack.</summary>
public sealed class InfoDetailShowWin : Script, IClosesWithPanels, IHasSample
{
    const int MostMonsters = 5;

    public Label infoContent = null!, infoDetailContent = null!;
    public Grid monBg = null!;
    public Button closeBut = null!;

    protected override void Awake()
    {
        closeBut.Click = OnClose;
        if (Get<Widget>() is { } widget) widget.Back = OnClose;
    }

    public void FlashData(InfoTipUnit unit)
    {
        var data = unit.data!;
        FlashData(data.mis?.misContent ?? data.infoContent, data.mis?.misInfo ?? data.infoDitailContent);
        if (data.lastTime > 0)
            infoContent.text += $"  {Days(data.lastTime / TimeSystem.Instance.oneDayTime)}";
        ShowMonsters(unit.zombieFloorList);
    }

    public void FlashData(string titleStr, string infoStr)
    {
        infoContent.text = Text(titleStr);
        infoDetailContent.text = Text(infoStr);
        ShowMonsters([]);
    }

    void ShowMonsters(List<Dictionary<int, int>> waves)
    {
        var kinds = new OrderedDictionary<int, int>();
        foreach (var (id, count) in waves.SelectMany(wave => wave))
            kinds[id] = (kinds.TryGetValue(id, out var known) ? known : 0) + count;
        infoDetailContent.Active = infoDetailContent.text != "";
        monBg.Active = kinds.Count > 0;
        monBg.Fill(kinds.Take(MostMonsters), (ObjUnit cell, KeyValuePair<int, int> kind) => cell.FlashData(kind.Key, kind.Value));
    }

    void OnClose()
    {
        Object.Active = false;
        Clock.Scale = 1;
    }

    public void CloseWithPanels() => Object.Active = false;

    void IHasSample.ShowSample()
    {
        FlashData("手动点击", "对于正在生产或工作的建筑，有时候也可以通过手动点击的方式加速相关的进程。\n各类工厂：点击一次减少一秒生产时间。\n"
            + "种植场：作物生长时点击一次减少一秒生长时间。成熟后，点击一次进行一些收割\n分拣厂，熔炼场：点击一次减少一秒生产时间。\n"
            + "科研中心：点击一次减少一秒研究时间。");
        ShowMonsters([new() { [500] = 12, [502] = 3 }]);
    }
}
