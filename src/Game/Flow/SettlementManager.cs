using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Flow;

/// <summary>The end of each week and what is told about it.</summary>
public sealed partial class SettlementManager : Manager<SettlementManager>
{
    [NotBuilt] public void TrigerLog(mLogType type, int value) { }
}
