/*
 * Fills one window either from a feed entry or from a bare title and text. Both ways pass through
 * ShowMonsters, which hides an empty text and an empty grid.
 */
namespace Lamplight.Game.Hud;

/// <summary>A notice at length, with the monsters of a coming attack.</summary>
public sealed class InfoDetailShowWin : Script, IClosesWithPanels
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
        FlashData(data.mis?.misContent ?? data.infoContent, data.mis?.Advice ?? data.infoDitailContent);
        // Has to follow the call above, which sets the title anew. With battleDay 7 on day 5 this
        // adds 2.6 days.
        if (data.DaysLeft > 0) infoContent.text += $"  {Days(data.DaysLeft)}";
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
        // Sums the waves by monster, in order of first appearance: {1: 2} and {1: 3, 4: 1} give 1
        // five times and 4 once.
        foreach (var (id, count) in waves.SelectMany(wave => wave))
            kinds[id] = (kinds.TryGetValue(id, out var known) ? known : 0) + count;
        infoDetailContent.Active = infoDetailContent.text != "";
        monBg.Active = kinds.Count > 0;
        monBg.Fill(kinds.Take(MostMonsters), (ObjUnit cell, KeyValuePair<int, int> kind) => cell.FlashData(kind.Key, kind.Value));
    }

    /// <summary>
    /// Also sets the clock's scale to 1, which CloseWithPanels leaves alone.
    /// </summary>
    void OnClose()
    {
        Object.Active = false;
        Clock.Scale = 1;
    }

    public void CloseWithPanels() => Object.Active = false;
}
