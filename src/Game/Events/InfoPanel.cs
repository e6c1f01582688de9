namespace Lamplight.Game.Events;

/// <summary>The information centre: news, the market, missions and agreements, a page each.</summary>
public sealed class InfoPanel : PanelBase<InfoPanel>, ISaved
{
    const int MostNews = 50;
    public const int News = 0, Market = 1, Tasks = 2, Treaties = 3;
    const string NewsKey = "newsKey_";

    public Toggle eventInfoBut = null!, marketBut = null!, misBut = null!, agreementBut = null!;
    public List<SceneObject> signList = []; // one for each page that has something new
    public InfoShowWin infoShowWin = null!;
    public MisShowWin misShowWin = null!;
    public MarketWin marketWhowWin = null!;
    public AgreementShowWin agreenmentShowWin = null!;

    /// <summary>What has happened, the oldest first.</summary>
    public readonly List<EventData> infoList = [];

    protected override void Start()
    {
        (eventInfoBut.Click, misBut.Click, marketBut.Click, agreementBut.Click) = (ShowInfoWin, ShowMissions, ShowMarket, ShowTreaties);
        foreach (var sign in signList) sign.Active = false;
        infoList.InsertRange(0, SavedText.ReadRecords<Line>(Stage.Store.Text(NewsKey + ArchiveInfo.Slot))
            .Select(line => new EventData(line.content) { date = SavedText.Date(line.date) }));
    }

    /// <summary>A line of news as it is kept. Who stood at the gate has gone by then.</summary>
    sealed class Line
    {
        public string content = "";
        public string date = "";
    }

    SaveStep ISaved.SaveStep => SaveStep.Events;

    void ISaved.Save(int slot, bool whole) => Stage.Store.Set(NewsKey + slot, SavedText.Records(
        infoList.Where(line => line.isNormalInfo).Select(line => new Line { content = line.content, date = SavedText.Date(line.date) })));

    public override void FlashData()
    {
        base.FlashData();
        // Before prices move there is nothing to read from them, and nobody signs with people one can't tell apart.
        marketBut.Active = MarketSystem.Moves;
        agreementBut.Active = Tribe.AreKnown;
        // It opens on the page on which it was left.
        if (marketBut is { Active: true, on: true }) ShowMarket();
        else if (agreementBut is { Active: true, on: true }) ShowTreaties();
        else if (misBut.on) ShowMissions();
        else ShowInfoWin();
    }

    void ShowInfoWin()
    {
        Show(infoShowWin.Object, eventInfoBut, News);
        ListNews();
    }

    void ListNews() => infoShowWin.FlashData(infoList.FindAll(line => line.CanBeRead));

    void ShowMissions()
    {
        Show(misShowWin.Object, misBut, Tasks);
        misShowWin.FlashData();
    }

    void ShowMarket()
    {
        Show(marketWhowWin.Object, marketBut, Market);
        marketWhowWin.FlashData();
    }

    void ShowTreaties()
    {
        Show(agreenmentShowWin.Object, agreementBut, Treaties);
        agreenmentShowWin.FlashData();
    }

    void Show(SceneObject page, Toggle tab, int sign)
    {
        signList[sign].Active = false;
        foreach (var other in (SceneObject[])[infoShowWin.Object, misShowWin.Object, marketWhowWin.Object, agreenmentShowWin.Object])
            other.Active = other == page;
        tab.Choose();
    }

    /// <summary>
    /// Adds a line of news or a request. What was told before is told once, as of now, and who came and left unheard is forgotten when
    /// the next one asks for the same.
    /// </summary>
    public void SetInfoMessage(EventData data)
    {
        infoList.RemoveAll(line => line.content == data.content && line.isNormalInfo == data.isNormalInfo && !line.actor.Exists());
        infoList.Add(data);
        if (infoList.Count > MostNews) infoList.RemoveAt(0);
        if (IsOpen && infoShowWin.Object.IsShown) ListNews();
        else signList[News].Active = true;
    }

    /// <summary>Something waits on a tab: marks it, and the way here.</summary>
    public void OnSignNewInfo(int type)
    {
        signList[type].Active = true;
        MainUIPanel.InstanceOrNull?.OnSignNewInfo(1);
    }
}
