using Lamplight.Engine;
using Lamplight.Game.State;

namespace Lamplight.Game.Buildings;

/// <summary>The quarter of the survivors.</summary>
public sealed partial class LiveArea : Script
{
    public LiveAreaData data = new();
}
