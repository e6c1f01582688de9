/*
 * Shows the coming raid as days left, heads, strength and kinds, read from RaidHorde and
 * RaidCalendar whenever the properties are asked.
 */
namespace Lamplight.Game.World;

/// <summary>Who comes to the bunker this week, and when.</summary>
public sealed class RaidHordeWin : FactsWin<RaidHordeWin>
{
    public const string Photo = "photo/near/horde";

    public override void FlashData() => Open();

    /// <summary>
    /// DaysLeft runs to half a day past the start of the battle day: on day 13, with the battle on
    /// 14, it is 1.5.
    /// </summary>
    protected override bool Exists => RaidHorde.DaysLeft > 0;
    protected override string Title => Text("夜袭者预警");
    protected override string Note => Text("raid_too_many");

    protected override string Picture => Photo;

    protected override IEnumerable<Gain> Facts =>
    [
        new(Text("raid_here_in"), Days(RaidHorde.DaysLeft), ""),
        new(Text("map_heads"), RaidHorde.Members.Values.Sum().ToString(), ""),
        new(Text("map_health"), Short((int)RaidCalendar.Strength), ""),
    ];

    protected override IEnumerable<ThingList> Lists => [new(Text("map_who"), RaidHorde.Members)];
}
