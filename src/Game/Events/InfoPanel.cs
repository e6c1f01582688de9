namespace Lamplight.Game.Events;

/// <summary>The information centre: news, the market, missions and agreements.</summary>
public sealed partial class InfoPanel : Manager<InfoPanel>
{
    /// <summary>Adds a line of news or a request.</summary>
    [NotBuilt] public void SetInfoMessage(EventData data) { }

    /// <summary>Lights the sign of a tab that has news.</summary>
    [NotBuilt] public void OnSignNewInfo(int type) { }
}
