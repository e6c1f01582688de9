/*
 * Yields rows that pair a present value with what one more level adds: first the power row, which
 * is there for any room, then the rows of the room's kind. The sequence is lazy, so the values are
 * read when the caller walks through it.
 */
namespace Lamplight.Game.Buildings;

/// <summary>What the next level of a room brings, by its kind.</summary>
public static class LevelGains
{
    public static IEnumerable<Gain> Of(Building room)
    {
        var isPlant = room.ID == Ids.powerStationID;
        yield return new Gain(Text(isPlant ? "单位时间电能产出" : "powerBurn"), room.data.GetCurDefPower(false).ToString(), Plus(room.data.stepPower), isPlant);
        foreach (var gain in OwnOf(room, room.data)) yield return gain;
    }

    /// <summary>
    /// Named kinds are matched before isFactory is asked, so a greenhouse gets its one row even if
    /// it counts as a factory. The battery's factor is the gap between two squares: at level 2 it
    /// is 2 * 2 + 1 = 5, which is 9 - 4, so a stepHp of 10 shows "+50".
    /// </summary>
    static IEnumerable<Gain> OwnOf(Building room, BuildingData data) => room.ID switch
    {
        Ids.batteryID => [new(Text("hp"), data.GetDefHP().ToString(), Plus((2 * data.level + 1) * data.stepHp))],
        Ids.reseachCenterID => [new(Text("其他建筑上限"), GUItool.Level(data.level), "+1")],
        Ids.powerStationID => [new(Text("电能储存"), data.GetDefHP().ToString(), Plus(data.stepHp))],
        Ids.campID => [new(Text("人员数量"), data.GetMaxActorNum().ToString(), "+2")],
        Ids.trainRoomID or Ids.adminHouseID => [new(Text("人员数量"), data.GetMaxActorNum().ToString(), "+1")],
        Ids.wareHouseID => [new(Text("容量"), data.GetStoreV(false).ToString(), Plus(data.GetStoreV(true) - data.GetStoreV(false)))],
        Ids.greenHouseID or Ids.scrapFactoyID => [new(Text("生产效率"), $"{data.GetLevelEffectRate(false)}%", $"+{data.levelRate}%")],
        _ => room.isFactory ? OfFactory(room, data) : [],
    };

    static IEnumerable<Gain> OfFactory(Building room, BuildingData data) =>
    [
        new(Text("额定效率"), $"{data.GetLevelEffectRate(false)}%", $"+{data.levelRate}%"),
        new(Text("加速时长"), GUItool.TimeDispley(room.GetMulSpeedTimeRange()), ""),
        new(Text("经验"), $"{data.GetExpRate()}%", "+5%"),
    ];

    /// <summary>
    /// Zero or less gives an empty text, so a row never promises "+0".
    /// </summary>
    static string Plus(int value) => value > 0 ? "+" + value : "";
}
