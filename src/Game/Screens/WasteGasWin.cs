using Lamplight.Game.Buildings;
using Lamplight.Game.Common;

namespace Lamplight.Game.Screens;

/// <summary>How bad the air in a factory is, and who cleans it.</summary>
public sealed partial class WasteGasWin : PanelBase<WasteGasWin>
{
    [NotBuilt] public void FlashData(Building building) { }
}
