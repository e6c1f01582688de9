namespace Lamplight.Game.Screens;

/// <summary>One of the two ways in which a kind of room can be reinforced: its words, its picture and what a step gives.</summary>
/// <param name="Title">On the card that offers the next step.</param>
/// <param name="Summary">In the room's own panel.</param>
/// <param name="Effect">What it gives a room now (false) or after the next step.</param>
public sealed record Reinforcement(bool IsTypeA, string Icon, string Title, string Summary, Func<BuildingData, bool, string> Effect)
{
    public static readonly Reinforcement
        Faster = new(true, "UIIcon/produceEff", "效率倍增", "效率倍增",
            (room, next) => next ? Plus(room.GetFactoryEffRate(true)) : $"x{100 + room.GetFactoryEffRate(false)}%"),
        MoreYield = new(true, "UIIcon/batchNum", "产出倍增", "产出倍增", (room, next) => Plus(room.BatchNumAddedRate(next))),
        MorePower = new(true, "UIIcon/powerAdd", "电能产出率", "电能产出", (room, next) => Plus(100 * room.AddedPowerRate(next))),
        LessFuel = new(false, "UIIcon/powerMatSub", "加速状态消耗优化", "加速状态消耗优化", (room, next) => Minus(100 * room.SubPowerMatUsedRate(next))),
        MoreSquads = new(true, "UIIcon/crew", "最大队伍数量", "队伍数量", (room, next) => next ? "+1" : "+" + room.strongTypeA),
        HomeSooner = new(false, "UIIcon/misTime", "缩短任务时间", "缩短任务时间", (room, next) => Minus(100 * room.GetSubMisTimeRate(next))),
        BetterSleep = new(false, "UIIcon/resetTire", "体力恢复效率", "体力恢复效率", (room, next) => Plus(room.GetRestPhysicalRate(next)));

    /// <summary>The one that works: A before B. Beds always show theirs.</summary>
    public static Reinforcement? InForce(Building room) =>
        room.Reinforcements.FirstOrDefault(way => way.StepOf(room) > 0) ?? (room is Greenhouse ? MoreYield : null);

    public int StepOf(Building room) => IsTypeA ? room.data.strongTypeA : room.data.strongTypeB;
    public int MostSteps(Building room) => room.data.GetMaxStrongLV(IsTypeA);
    /// <summary>There is one more step, and the smelter that makes its alloy is known.</summary>
    public bool HasNext(Building room) => StepOf(room) < MostSteps(room) && GameInfo.Instance.researchCenter?.ActiveBuilding(Ids.smelterID) == true;
    public string Now(Building room) => Effect(room.data, false);
    public string Next(Building room) => Effect(room.data, true);

    static string Plus(float percent) => $"+{Whole(percent)}%";
    static string Minus(float percent) => $"-{Whole(percent)}%";
    static string Whole(float percent) => MathF.Round(percent).ToString();
}
