namespace Lamplight.Game.State;

// Missions, lessons and steam pipes note at once how far the player has come, under keys without a slot. Each kept game has a copy of them.
public sealed partial class ArchiveInfo
{
    static readonly string[] Progress =
    [
        "passedMisKey", "OnceMisKey", "guidKey", "beginFlow", "beginFlowWaits", "firstWeekDay", "slotMisses",
        Missions.ScoreKey, Missions.ParcelKey + 1, Missions.ParcelKey + 2, Missions.ParcelKey + 3,
    ];
    static readonly string[] Pipes = ["steamKey", "costKey"];

    void KeepProgress(int slot)
    {
        foreach (var key in Progress.Concat(Pipes)) Stage.Store.Copy(key, $"{slot}_{key}");
    }

    /// <summary>A kept game goes on with the missions, lessons and pipes it had. The oldest ones have no copy and take what there is.</summary>
    internal void TakeUpProgress()
    {
        if (curDay == Running) return;
        TakeUp(Progress);
        TakeUp(Pipes);
    }

    void TakeUp(string[] keys)
    {
        if (!Array.Exists(keys, key => Stage.Store.Has($"{curDay}_{key}"))) return;
        foreach (var key in keys) Stage.Store.Copy($"{curDay}_{key}", key);
    }
}
