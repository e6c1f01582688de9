namespace Lamplight.Game.Buildings;

/// <summary>How long upgrades of a kind of room take. The foreman gets quicker at them step by step, for coins and ten minutes each.</summary>
public static class UpgradeLessons
{
    public const int StepSeconds = 600;
    const int FirstKind = 100;
    /// <summary>Of the usual work, after each step.</summary>
    static readonly int[] Percents = [100, 90, 80, 70, 60, 50, 40, 30, 20, 10, 5, 2, 1];

    static BuildingData? Notes => GameInfo.InstanceOrNull?.researchCenter is { } centre && centre.Exists() ? centre.data : null;

    static int LevelOf(int kind) => Notes?.buildingUpgradeTimeLvList.ElementAtOrDefault(kind - FirstKind) ?? 0;

    public static int PercentOf(int kind) => Percents[Math.Min(LevelOf(kind), Percents.Length - 1)];

    /// <summary>By how much the next step would shorten them; 0 when there is none.</summary>
    public static int NextGain(int kind) => IsLast(kind) ? 0 : PercentOf(kind) - Percents[LevelOf(kind) + 1];

    public static bool IsLast(int kind) => LevelOf(kind) >= Percents.Length - 1;

    public static Price PriceOf(int kind)
    {
        var level = LevelOf(kind);
        return Price.Coins(kind % 10 * 100 + (level < 10 ? 5000 * level + 2000 : 25_000 * level - 198_000));
    }

    public static void Begin(Building room) => (room.data.upgradeTimeCurCircle, room.needSave) = (1, true);

    /// <summary>So many seconds of the step under way.</summary>
    public static void Study(Building room, int seconds = 1)
    {
        if (room.data.upgradeTimeCurCircle < 1 || (room.data.upgradeTimeCurCircle += seconds) <= StepSeconds) return;
        (room.data.upgradeTimeCurCircle, room.needSave) = (0, true);
        if (Notes is not { } notes) return;
        var levels = notes.buildingUpgradeTimeLvList;
        while (levels.Count <= room.ID - FirstKind) levels.Add(0);
        levels[room.ID - FirstKind]++;
        InfoTipManager.Tell(GUItool.NameOf(room.ID) + Text("强化升级效率!"));
    }
}
