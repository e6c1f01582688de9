using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Events;

/// <summary>The information centre: news, the market, missions and agreements.</summary>
public sealed partial class InfoPanel : Manager<InfoPanel>
{
    /// <summary>Lights the sign of a tab that has news.</summary>
    [NotBuilt] public void OnSignNewInfo(int type) { }
}
