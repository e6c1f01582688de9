/*
 * Takes in the administrators when the building is first completed, moving each one who doesn't
 * yet belong to a house of this type. Afterwards its actor list decides whether power is wanted
 * and what the sign counts.
 */
namespace Lamplight.Game.Buildings;

/// <summary>Where the administrators live. When it is finished they all move in.</summary>
public sealed class AdminHouse : Building
{
    public override unitClickType[] Menu => [unitClickType.upgrade, unitClickType.admin, unitClickType.callActor];
    public override string? PanelOf(unitClickType button) => button == unitClickType.admin ? "AdminHousePanel" : null;

    public override bool IsHome => true;
    protected override IEnumerable<Gain> OwnGains => [MoreBeds];
    public override (string A, string B)? StrengthSigns => ("actorNum", "resetTire");
    public override IReadOnlyList<Reinforcement> Reinforcements => [Reinforcement.BetterSleep];

    public override void UpdateFunctionPreSec()
    {
        base.UpdateFunctionPreSec();
        ShowHideActor();
        // One person who isn't at work is enough to want power; an empty list wants none.
        TurnOnPower = actorList.Exists(person => !person.InWork());
    }

    public override void FinishBuilding()
    {
        // Read before the base call, which may change the flag, so that finishing an upgrade moves
        // nobody.
        var isNew = !data.hasBuilded;
        base.FinishBuilding();
        if (isNew) TakeInAdministrators();
    }

    /// <summary>They leave the research centre, but for those who do research there.</summary>
    void TakeInAdministrators()
    {
        foreach (var admin in AdminstorManager.Instance.adminstorList)
        {
            if (admin.belongHouse is AdminHouse) continue;
            (admin.data.belongDataStamp, admin.belongHouse) = (data.dateStamp, this);
            if (!actorList.Contains(admin)) actorList.Add(admin);
        }
        // Whoever is in the centre right now stays on its list as well as on this one.
        if (GameInfo.Instance.researchCenter is { } centre) centre.actorList.RemoveAll(person => person.mBuilding != centre);
    }

    public override bool ShowOnSign(BuildingSignUnit sign)
    {
        // Free are those who are in no building at the moment, out of all who live here.
        ShowFree(sign, "admin", actorList.Count(person => person.mBuilding == null), actorList.Count);
        return true;
    }
}
