/*
 * Holds the day count and day length that paydays and contracts reckon with.
 */
using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Flow;

/// <summary>The game's clock.</summary>
public sealed partial class TimeSystem : Manager<TimeSystem>
{
    public float oneDayTime = 600; // seconds
    /// <summary>
    /// Payday takes its whole part modulo 7: 9.5 gives 2.
    /// </summary>
    public float curDay;
    public int zombieBattleDay;

    [NotBuilt] public void SetWeekEndAction(string name, int value) { }
}
