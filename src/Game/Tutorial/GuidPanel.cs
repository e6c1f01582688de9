using Lamplight.Engine;
using Lamplight.Game.Common;
using Lamplight.Game.Flow;

namespace Lamplight.Game.Tutorial;

/// <summary>Bubbles that explain something once.</summary>
public sealed partial class GuidPanel : Manager<GuidPanel>
{
    /// <summary>Shows the bubble and marks it as seen, unless another one is open.</summary>
    [NotBuilt] public void FlashData(GuidData data) { }

    /// <summary>What the finger points at has been tapped.</summary>
    [NotBuilt] public void JudgePoint(SceneObject pointObj) { }
}
