namespace Lamplight.Game.Army;

/// <summary>One quality of a squad: by its number, how it is written, and the material that teaches it (0: coins).</summary>
public sealed record SquadAttr(int Type, string Name, Func<ProjectTeamData, float> Value, string Format = "0", int Material = 0)
{
    /// <summary>In the order in which they are shown.</summary>
    static readonly SquadAttr[] All =
    [
        new(0, "attack", team => team.GetAttack()),
        new(1, "brokenShield", team => team.GetBrokenShieldV(), Material: Ids.weaponMatAId),
        new(2, "bombRange", team => team.GetBombRange(), "0.0", Ids.weaponMatBId),
        new(9, "hp", team => team.GetHPV(), Material: Ids.weaponMatDId),
        new(12, "killRate", team => team.GetKillRateV(), "0'%'", Ids.weaponMatBId),
        new(13, "critRate", team => team.GetCritRateV(), "0'%'", Ids.weaponMatDId),
        new(14, "bloodBack", team => team.GetBloodBackV(), "0'%'", Ids.weaponMatAId),
        new(15, "gather", team => team.GetGatherRate(), "0'%'"),
    ];

    public static IEnumerable<SquadAttr> Of(ProjectTeamData team)
    {
        var known = team.GetUpgradeAttrList();
        return All.Where(attr => known.Contains(attr.Type));
    }

    public string Written(ProjectTeamData team) => Value(team).ToString(Format, System.Globalization.CultureInfo.InvariantCulture);

    public Price PriceFor(ProjectTeamData team) => Price.Of(Material, team.GetUpgradeCost(Type, Material == 0));

    /// <summary>What is still lacking for the next level: experience, or something to pay with; none when it can be learnt.</summary>
    public string? WhyNot(ProjectTeamData team) =>
        team.LevelOf(Type) >= team.MostLevel(Type) ? "army_knows_all"
        : team.exp < team.GetExpCost(team.LevelOf(Type)) ? "经验值不足"
        : null;

    public bool Learn(ProjectTeamData team)
    {
        var price = PriceFor(team);
        if (WhyNot(team) != null || !price.Ask()) return false;
        price.Pay();
        team.exp = MathF.Max(0, team.exp - team.GetExpCost(team.LevelOf(Type)));
        team.level++;
        team.LevelOf(Type)++;
        foreach (var member in team.GetTeamActor()) member.FlashHP();
        return true;
    }
}
