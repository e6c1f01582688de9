using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Flow;

/// <summary>The way out, and what is remembered of leaving.</summary>
public sealed partial class ExitPanel : Manager<ExitPanel>
{
    /// <summary>The note about the last leaving has been read by everybody.</summary>
    [NotBuilt] public void ClearData() { }

    /// <summary>Notes the time of leaving.</summary>
    [NotBuilt] public void OnExit() { }
}
