/*
 * Receives the choices made in the research tree: a tab sends its type, a node itself.
 */
using Lamplight.Game.Common;

namespace Lamplight.Game.Screens;

/// <summary>The research tree.</summary>
public sealed partial class SciencePanel : PanelBase<SciencePanel>
{
    [NotBuilt] public void FlashRearcheUnitByType(int type) { }
    [NotBuilt] public void OnShowTechInfo(SCNodeUnit unit) { }
}
