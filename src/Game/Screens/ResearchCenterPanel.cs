using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Screens;

/// <summary>Opens the research centre and shows what its levels bring.</summary>
public sealed partial class ResearchCenterPanel : Manager<ResearchCenterPanel>
{
    [NotBuilt] public void ShowUpgrade() { }
    [NotBuilt] public void OnExit() { }
}
