namespace Lamplight.Game.Defence;

/// <summary>Something that the player can take into the battle: a kind of gun, a squad or a kind of barrier.</summary>
/// <param name="Id">How the turret remembers it.</param>
/// <param name="Icon">Its picture.</param>
/// <param name="Story">A sentence about it.</param>
public sealed record BattleChoice(int Id, string Icon, string Name, string Count, string Story, WeaponData? Gun = null)
{
    const int Guns = 0, Drops = 1, Teams = 2;

    static GameInfo Game => GameInfo.Instance;
    static Dictionary<int, WeaponData> Records => Game.battery!.data.weaponDataDic;

    static BattleChoice Of(WeaponData gun) =>
        new(gun.ID, "skillAtlas/" + gun.ID, Text("weapon_" + gun.ID), gun.Number, Text("weaponInfo_" + gun.ID), gun);

    static BattleChoice Of(ProjectTeamData team) =>
        new(team.dateStamp, team.soldierId.ToString(), team.teamName, $"{team.actorDateStampList.Count}/10", Things.About(team.soldierId));

    static BattleChoice OfBarrier(int id) => new(id, id.ToString(), Text(id.ToString()), "x" + Game.GetObjStoredNum(id), Things.About(id));

    /// <summary>What stands on one of the eighteen places; none for an empty one and for a squad that isn't there.</summary>
    public static BattleChoice? Of(int place, int id) => place switch
    {
        _ when id < 0 => null,
        < GunRack.ChosenKinds => OfGun(id),
        < Squads.First + Squads.Count => Squads.Find(id) is { InWork: false } team ? Of(team) : null,
        _ => id > 0 ? OfBarrier(id) : null,
    };

    /// <summary>Everything that could stand on a place of this kind.</summary>
    public static List<BattleChoice> Candidates(int kind) => kind switch
    {
        Guns or Drops => [.. Records.Values.Where(gun => gun.isActive && gun.IsDropWeapon() == (kind == Drops)).Select(Of)],
        Teams => Squads.AtHand().ConvertAll(Of),
        _ => Barriers.Known.ConvertAll(OfBarrier),
    };

    /// <summary>This kind of gun, if it has been built.</summary>
    public static BattleChoice? OfGun(int id) => Records.GetValueOrDefault(id) is { isActive: true } gun ? Of(gun) : null;

    public bool Equals(BattleChoice? other) => other != null && other.Id == Id && other.Icon == Icon;
    public override int GetHashCode() => Id;

    static string Text(string key) => Stage.Current.Texts[key];
}
