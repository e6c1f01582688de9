namespace Lamplight.Game.Buildings;

/// <summary>Where the soldiers live.</summary>
public sealed class Camp : Building
{
    public override unitClickType[] Menu => [unitClickType.upgrade, unitClickType.army, unitClickType.callActor];

    public override bool IsHome => true;
    protected override IEnumerable<Gain> OwnGains => [MoreBeds];
    public override (string A, string B)? StrengthSigns => ("crew", "misTime");
    public override IReadOnlyList<Reinforcement> Reinforcements => [Reinforcement.MoreSquads, Reinforcement.HomeSooner];

    const int PlainSoldier = 1703;

    protected override void PrepareTeam(ProjectTeamData team)
    {
        if (team.soldierId < 1) team.soldierId = PlainSoldier;
        team.InitBySoliderData();
    }

    public override bool ShowOnSign(BuildingSignUnit sign)
    {
        ShowFreeTeams(sign, "soldier");
        return true;
    }

    /// <summary>Whether soldiers of this kind walk about at night.</summary>
    public bool IsPatrolType(int soldierId) => data.patrolTypeList.Contains(soldierId);
    [NotBuilt] public void OnOrderSolderPatralOrRest(int soldierId, bool onPatrol) { }
    [NotBuilt] public void InitShowShodierByData() { }

    /// <summary>Patrols go for somebody who is ill, or who came to steal.</summary>
    [NotBuilt] public void FindIllActor(ActorBase actor) { }
    [NotBuilt] public void FindBadActor(ActorBase actor) { }
}
