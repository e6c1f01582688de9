namespace Lamplight.Game.Events;

/// <summary>The information centre: news, the market, missions and agreements, a page each.</summary>
public sealed partial class InfoPanel : PanelBase<InfoPanel>
{
    public Toggle eventInfoBut = null!, marketBut = null!, misBut = null!, agreementBut = null!;
    public List<SceneObject> signList = []; // one for each page that has something new
    public InfoShowWin infoShowWin = null!;
    public MisShowWin misShowWin = null!;
    public SceneObject marketWhowWin = null!, agreenmentShowWin = null!;

    /// <summary>Adds a line of news or a request.</summary>
    [NotBuilt] public void SetInfoMessage(EventData data) { }

    /// <summary>Lights the sign of a tab that has news.</summary>
    [NotBuilt] public void OnSignNewInfo(int type) { }
}
