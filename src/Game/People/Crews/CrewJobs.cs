/*
 * Describes each kind of site work as a row of data and functions, and ties the rows to the states
 * of a person. WithCrewJobs registers GoToWork and ReachWork for a row's Go state and BeginWork
 * for its Do state; from then on Client runs the work and calls back into the row for the place,
 * the blow and the end. Where two kinds of work share a state, the choice falls when the state is
 * handled, by what the person has as cave or building. Work without a row, such as planting or
 * breaking boulders, is registered beside them with methods of its own.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.People;

/// <summary>All kinds of work on a site. What grows is planted and harvested by <see cref="Client"/> in its own way.</summary>
static class CrewJobs
{
    /// <summary>
    /// Counted from BeginWork. A pass at the turret takes 0.4 + 1 + 0.1 = 1.5 seconds, so a crew
    /// member gives up after about 120 blows.
    /// </summary>
    public const float TurretPatience = 180;

    static Battery? Turret => GameInfo.Instance.battery;

    /// <summary>
    /// Work asks Place before IsOver and again before the blow, and WorkSpot answers null without a
    /// building. The functions here and in the rows below lean on that order when they use
    /// curBuilding without a check.
    /// </summary>
    public static readonly CrewJob Wreck = new(goDestroy, ActionState.DoDestroy)
    {
        Tool = "held.bangzi", IsStubborn = true, Hop = 1.2f, Effect = VFX.fx_destroyBuilding, Pride = (0.5f, Mood.happy), Remark = (0.1f, "最爱拆家"),
        Place = client => client.WorkSpot(),
        IsOver = client => client.curBuilding!.IsBroken(),
        Work = client => client.curBuilding!.OnDestoring(client.Dice(2, 6)),
        Finish = client => client.EscapeWithLoot(),
    };

    /// <summary>
    /// As IsOver never answers yes, Finish is not reached from here. The digging ends when the
    /// state changes or the cave is gone.
    /// </summary>
    public static readonly CrewJob Dig = new(goDemolish, ActionState.DoDemolish)
    {
        Tool = "pick", Hop = 0.8f, Effect = VFX.fx_destroyBuilding, Pride = (0.3f, Mood.cool), Remark = (0.2f, "好难啃的地块"), Pause = 0,
        Place = client => client.curCave?.GetRandomPos(),
        IsOver = _ => false, // the cave sends the crew home
        Work = client => client.curCave!.OnDraging(client),
    };

    /// <summary>
    /// Shares both states with Dig, and DigOrTearDown picks between them.
    /// </summary>
    public static readonly CrewJob TearDown = new(goDemolish, ActionState.DoDemolish)
    {
        Hop = 0.8f, Effect = VFX.fx_destroyBuilding, Pride = (0.3f, Mood.cool), Remark = (0.3f, "最爱拆家"), Pause = 0,
        Place = client => client.WorkSpot(),
        IsOver = client => client.curBuilding!.BuildingIsDemolished(),
        Work = client => client.curBuilding!.OnDemolishing(),
        Finish = client => client.FinishDemolition(),
    };

    /// <summary>
    /// Over as soon as the factory is whole or the chosen part is in place, whoever put it there.
    /// FinishRepair then resets the index to -1, so the next repair needs a new one.
    /// </summary>
    public static readonly CrewJob Repair = new(goRepair, doRepair)
    {
        Tool = "wrench", IsStubborn = true,
        Place = client => client.WorkSpot(),
        IsOver = client => client.curBuilding!.FactoryIsRePaired() || client.curBuilding.HasPart(client.rePairedPartIndex),
        Work = client => client.curBuilding!.OnReapirFactory(client.rePairedPartIndex, client.Dice(2, 6)),
        Finish = client => client.FinishRepair(),
    };

    /// <summary>
    /// ReachWork also looks for this very row, to send home whoever arrives at a building that is
    /// already complete.
    /// </summary>
    public static readonly CrewJob Construct = new(goBuildingUnit, doBuilding)
    {
        Remark = (0.05f, "crew_builds"),
        Place = client => client.WorkSpot(),
        IsOver = client => client.curBuilding!.BuildingIsOver(),
        Work = client => client.curBuilding!.OnBuildingUnit(client.team),
        Finish = client => client.FinishConstruction(),
    };

    /// <summary>
    /// Only a value below 0 ends it; at 0 one more blow is struck.
    /// </summary>
    public static readonly CrewJob Upgrade = new(goUpgrade, doUpgrade)
    {
        Tool = "wrench",
        Place = client => client.WorkSpot(),
        IsOver = client => client.curBuilding!.data.upgradeCircyle < 0,
        Work = client => client.curBuilding!.OnUpgradeAction(client.team),
        Finish = client => client.FinishUpgrade(),
    };

    /// <summary>
    /// Lost patience ends in FinishTurret just as a completed repair does, so the battery is told
    /// in both cases. A missing turret is noticed earlier, by Place, and the person goes home
    /// without that call.
    /// </summary>
    public static readonly CrewJob RepairTurret = new(goRepairBattery, doRepairBattery)
    {
        Tool = "wrench", Blow = "attackNear", Rest = (0, 0),
        Place = _ => Turret?.GetCheckRandomPos(),
        IsThere = client => client.IsNear(Turret, 12),
        IsOver = client => Turret is not { } turret || turret.RepairIsOver() || client.WorkedFor > TurretPatience,
        Work = client => Turret!.OnRepair(client.team),
        Finish = client => client.FinishTurret(),
    };

    /// <summary>They walk there from the turret; it has no way of its own.</summary>
    public static readonly CrewJob LivingArea = new(doBuilding, doBuilding)
    {
        Blow = "attackNear", Rest = (0, 0),
        Place = _ => HomeFieldManager.Instance.liveArea?.GetRandomPos(),
        IsThere = client => client.IsNear(HomeFieldManager.Instance.liveArea, 9),
        IsOver = _ => HomeFieldManager.Instance.liveArea is not { data.buildingRate: <= 99 },
        Work = client => HomeFieldManager.Instance.liveArea!.OnBuilding(client.team),
    };

    /// <summary>
    /// Being stubborn, this work does not heed a change of state, so the comparison of buildings is
    /// what stops it once the team has another site. Somebody without a team is done at the first
    /// asking.
    /// </summary>
    public static readonly CrewJob CollectGas = new(goGetGas, doGetGas)
    {
        Tool = "", IsStubborn = true, Blow = "attackShot", Effect = VFX.fx_gatherGas, Rest = (0.1f, 0.5f),
        Place = client => client.WorkSpot(),
        IsOver = client => client.team?.workBuilding != client.curBuilding || client.curBuilding!.WasteIsClean(),
        Work = client => client.curBuilding!.OnCleanWaste(client.team),
        Finish = client => client.FinishGas(),
    };

    /// <summary>
    /// Static fields are set in the order of the text, so this has to stay below the rows, or it
    /// would hold nulls. TearDown and LivingArea are left out because they share states with Dig
    /// and Construct; ToolFor therefore finds the pick for goDemolish in either case.
    /// </summary>
    public static readonly CrewJob[] All = [Wreck, Dig, Repair, Construct, Upgrade, RepairTurret, CollectGas];

    /// <summary>
    /// A cave goes before a building. This is asked afresh on setting out, on arrival and at the
    /// start of work, so if the cave vanishes on the way, TearDown takes over, and without a
    /// building that leads home.
    /// </summary>
    static CrewJob DigOrTearDown(Client client) => client.curCave.Exists() ? Dig : TearDown;

    /// <summary>What somebody takes along who sets out to do this.</summary>
    public static string? ToolFor(ActionState state) => state switch
    {
        goPlant => "held.chanzi",
        goHaverest => "held.liandao",
        _ => Array.Find(All, job => job.Go == state)?.Tool,
    };

    /// <summary>The way to each kind of work, and the work itself.</summary>
    public static Conduct<Client> WithCrewJobs(this Conduct<Client> conduct)
    {
        // Each turn of the loop has its own job variable, so the functions keep the row they were
        // made for. The rows after the loop name goDemolish, DoDemolish, doBuilding and doRepair
        // once more and have to stay behind it.
        foreach (var job in All)
            conduct.In(job.Go, client => client.GoToWork(job), client => client.ReachWork(job))
                .In(job.Do, client => client.BeginWork(job));
        return conduct
            // The same hammers for a rock and for a room.
            .In(goDemolish, client => client.GoToWork(DigOrTearDown(client)), client => client.ReachWork(DigOrTearDown(client)))
            .In(ActionState.DoDemolish, client => client.BeginWork(DigOrTearDown(client)))
            // Whoever builds and has no room to build has been sent to the living area.
            .In(doBuilding, client => client.BeginWork(client.curBuilding.Exists() ? Construct : LivingArea))
            .In(goPlant, client => client.OnGoPlant(), client => client.ReachField(doPlant))
            .In(doPlant, client => client.Run(client.OnDoPlantActin()))
            .In(goHaverest, client => client.OnGoHaverest(), client => client.ReachField(doHaverest), client => client.SingOnTheWay())
            .In(doHaverest, client => client.Run(client.OnDoHaverestActin()), eachSecond: client => client.StopWithTeam())
            .In(doRepair, client => client.OnDoRepairBuilding())
            .In(goDestoyStone, client => client.OnGoDestoyStone(), client => client.TransState(reachRockEnter))
            .In(reachRockEnter, eachSecond: client => client.CallForLift())
            .In(doDestroyStone, client => client.Run(client.OnDoDestroyStoneAction()))
            .In(doGetLittleStone, client => client.Run(client.OnDoGetLittleStoneAction()))
            .In(goBackAndRest, arrive: client => client.ReachHome(), eachSecond: client => client.StrollIn(client.belongHouse, 0.3f))
            .In(idle, eachSecond: client => client.BeReady());
    }
}
