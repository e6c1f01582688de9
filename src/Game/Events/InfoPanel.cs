namespace Lamplight.Game.Events;

/// <summary>The information centre: news, the market, missions and agreements, a page each.</summary>
public sealed partial class InfoPanel : PanelBase<InfoPanel>
{
    const int MostNews = 50;
    const int News = 0;

    public Toggle eventInfoBut = null!, marketBut = null!, misBut = null!, agreementBut = null!;
    public List<SceneObject> signList = []; // one for each page that has something new
    public InfoShowWin infoShowWin = null!;
    public MisShowWin misShowWin = null!;
    public SceneObject marketWhowWin = null!, agreenmentShowWin = null!;

    /// <summary>What has happened, the oldest first.</summary>
    public readonly List<EventData> infoList = [];

    protected override void Start()
    {
        (eventInfoBut.Click, misBut.Click) = (ShowInfoWin, ShowMissions);
        // These pages wait for those who trade and sign.
        marketBut.Active = agreementBut.Active = false;
        foreach (var sign in signList) sign.Active = false;
    }

    public override void FlashData()
    {
        base.FlashData();
        ShowInfoWin();
    }

    void ShowInfoWin()
    {
        Show(infoShowWin.Object, eventInfoBut);
        infoShowWin.FlashData(infoList);
        signList[News].Active = false;
    }

    void ShowMissions()
    {
        Show(misShowWin.Object, misBut);
        misShowWin.FlashData();
    }

    void Show(SceneObject page, Toggle tab)
    {
        foreach (var other in (SceneObject[])[infoShowWin.Object, misShowWin.Object, marketWhowWin, agreenmentShowWin]) other.Active = other == page;
        tab.on = true;
    }

    /// <summary>Adds a line of news or a request.</summary>
    public void SetInfoMessage(EventData data)
    {
        infoList.Add(data);
        if (infoList.Count > MostNews) infoList.RemoveAt(0);
        if (IsOpen && infoShowWin.Object.IsShown) infoShowWin.FlashData(infoList);
        else OnSignNewInfo(News);
    }

    /// <summary>Lights the sign of a tab that has news.</summary>
    public void OnSignNewInfo(int type)
    {
        if (type >= 0 && type < signList.Count) signList[type].Active = true;
    }
}
