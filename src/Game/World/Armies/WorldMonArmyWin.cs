/*
 * Builds its facts and lists from the group's present numbers, so losses in a fight lower them.
 * Whether a tribe stands behind the group decides note and picture.
 */
namespace Lamplight.Game.World;

/// <summary>Strangers on the map: who they are, how strong, and what whoever beats them would carry home.</summary>
public sealed class WorldMonArmyWin : FactsWin<WorldMonArmyWin, WorldMonArymyUnit>
{
    protected override string Title => Text(About.data.belong < 0 ? "游离夜袭者" : "部落军团");
    /// <summary>
    /// Friendliness shows its sign: 12 reads +12, 0 stays 0.
    /// </summary>
    protected override string Note => WorldScenceManager.Instance.WithAddress(About.Tribe is { } tribe ? $"{tribe.People}  {tribe.data.friendliness:+0;-0;0}" : "", About.Position);

    protected override string Picture => About.Tribe is { } tribe ? "photo/tribe." + tribe.ID : RaidHordeWin.Photo;

    protected override IEnumerable<Gain> Facts =>
    [
        new(Text("map_heads"), About.data.GetActorNum().ToString(), ""),
        new(Text("map_attack"), Short(About.GetTotalAttack()), ""),
        new(Text("map_health"), Short(About.GetTotalHp()), ""),
    ];

    /// <summary>
    /// Loot comes from the call that a fight makes before the first shot and again to pay the
    /// winner.
    /// </summary>
    protected override IEnumerable<ThingList> Lists =>
    [
        new(Text("map_who") + SoldierKinds.WaysOf(About.data.GetMonDic()), About.data.GetMonDic()),
        new(Text("map_loot"), About.GetOutputDic()),
    ];
}
