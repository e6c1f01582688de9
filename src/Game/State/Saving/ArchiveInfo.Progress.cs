namespace Lamplight.Game.State;

// Missions and lessons note at once how far the player has come, under keys without a slot. Each kept game has a copy of them.
public sealed partial class ArchiveInfo
{
    static readonly string[] Progress = ["passedMisKey", "OnceMisKey", "guidKey", "beginFlow", "beginFlowWaits", "firstWeekDay"];

    void KeepProgress(int slot)
    {
        foreach (var key in Progress) Stage.Store.Copy(key, $"{slot}_{key}");
    }

    /// <summary>A kept game goes on with the missions and lessons it had. The oldest ones have no copy and take what there is.</summary>
    internal void TakeUpProgress()
    {
        if (curDay == Running || !Progress.Any(key => Stage.Store.Has($"{curDay}_{key}"))) return;
        foreach (var key in Progress) Stage.Store.Copy($"{curDay}_{key}", key);
    }
}
