namespace Lamplight.Game.Hud;

/// <summary>The board by the door: who is in, who is out, and what is left on the shelves. One of its lists is open at a time.</summary>
public sealed class TopUnitWin : Script
{
    public List<TopUnitTitle> topUnitTitleList = [];

    protected override void Start()
    {
        foreach (var title in topUnitTitleList) title.detailBut.Click = () => OnShowOrHideByUnit(title);
    }

    /// <summary>Who looks at the board wants to see names, and not only the numbers that have led here.</summary>
    protected override void OnEnable()
    {
        if (!topUnitTitleList.Exists(title => title.showDetail)) topUnitTitleList.FirstOrDefault()?.OnShowDetail(true);
    }

    /// <summary>Opens the list of stocks and answers the card of this one, if it hangs there.</summary>
    public TopUnitDetailUnit? OpenStocks(int id)
    {
        var stocks = topUnitTitleList[^1];
        if (!stocks.showDetail) OnShowOrHideByUnit(stocks);
        return stocks.unitList.Cells.Select(cell => cell.Get<TopUnitDetailUnit>()!).FirstOrDefault(card => card.title.text == GUItool.NameOf(id));
    }

    void OnShowOrHideByUnit(TopUnitTitle chosen)
    {
        var opens = !chosen.showDetail;
        foreach (var title in topUnitTitleList) title.OnShowDetail(opens && title == chosen);
    }
}
