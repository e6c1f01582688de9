using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Tutorial;

/// <summary>The lessons of the first days.</summary>
public sealed partial class GameBeginFlow : Manager<GameBeginFlow>
{
    [NotBuilt] public bool hasActivedStep(flowStep step) => false;
}
