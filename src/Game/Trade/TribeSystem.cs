using Lamplight.Engine;

namespace Lamplight.Game.Trade;

/// <summary>The peoples of the wasteland.</summary>
public sealed partial class TribeSystem : Manager<TribeSystem>
{
    public List<Tribe> tribeList = [];
}
