using Lamplight.Engine;
using Lamplight.Game.Common;
using Lamplight.Game.People;

namespace Lamplight.Game.Screens;

/// <summary>The small bar over something that is being worked on: what, how long still, and the way to finish at once.</summary>
public sealed class BuildingActionUnit : Script
{
    public bool isUpgrade;

    /// <summary>Plain words in place of a bar.</summary>
    [NotBuilt] public void ShowTip(string text) { }

    /// <summary>An icon and a countdown of so many seconds.</summary>
    [NotBuilt] public void ShowActionMood(Mood mood, float timeRange) { }

    public void DoDestroy() => Object.Destroy();
}
