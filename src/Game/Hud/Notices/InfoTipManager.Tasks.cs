namespace Lamplight.Game.Hud;

// Tasks run for weeks. Once the first week is over they share one line that opens at a tap; a new one is read first, and one that
// is done comes out with its reward.
public sealed partial class InfoTipManager
{
    const float NewTaskStays = 15, AllAreBack = 20;

    public Frame tasks = null!;
    public Label taskCount = null!;
    public Sprite tasksArrow = null!;

    bool? wantsTasks; // as the player has left them
    float startedAt;

    bool ShowsTasks => wantsTasks ?? IsFirstWeek;
    static bool IsFirstWeek => TimeSystem.InstanceOrNull is not { curWeek: > 0 };

    /// <summary>What was running when the game began isn't.</summary>
    bool IsNew(InfoTipUnit unit) => Now - unit.cameAt < NewTaskStays && unit.cameAt - startedAt > AllAreBack;

    void OnTasks()
    {
        wantsTasks = !ShowsTasks;
        FoldTasks();
    }

    void FoldTasks()
    {
        var running = infoList.FindAll(unit => unit.data?.mis is { } mission && !mission.IsFinished());
        var hasChanged = tasks.Active != (tasks.Active = running.Count > 0 && !IsFirstWeek);
        taskCount.text = running.Count.ToString();
        tasksArrow.sprite = ShowsTasks ? "fold" : "unfold";
        foreach (var unit in infoList)
        {
            var isShown = ShowsTasks || !running.Contains(unit) || IsNew(unit);
            if (unit.Object.Active == isShown) continue;
            unit.Object.Active = isShown;
            hasChanged = true;
        }
        if (hasChanged) FlashUnitsPos();
    }
}
