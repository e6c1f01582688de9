using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Screens;

/// <summary>What grows in a greenhouse, and what could.</summary>
public sealed partial class GreenhousePanel : Manager<GreenhousePanel>
{
    [NotBuilt] public void OnExit() { }
}
