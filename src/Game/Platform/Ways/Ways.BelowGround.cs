/*
 * Stages scenes in the shaft and at the rocket, in three tables from names to actions. Most
 * entries put the stores or a rocket part into the needed state, then open a panel or move the
 * view, in that order so the result is what gets shown. Break does the work for the shaft entries:
 * it makes the shaft active, stocks charges and sends crews to the boulders.
 */
namespace Lamplight.Game.Platform;

// The shaft and the rocket in it.
public static partial class Ways
{
    /// <summary>
    /// The first three are the ways of breaking that Break hands to the crews; Plenty is a quantity
    /// for the store.
    /// </summary>
    const int Hand = 0, Grenades = 1, Bombs = 2, Plenty = 60;
    static readonly Vector3 Shaft = new(43, -40, 0);

    static RocketManager Ember => RocketManager.Instance;

    static Dictionary<string, Action> BelowGround => new()
    {
        ["ember-buried"] = () => ComeNear(Shaft),
        ["shaft-work"] = () => Break(Hand, Hand),
        ["shaft-blast"] = () => Break(Bombs, Hand),
        ["shaft-floor"] = () => Break(Grenades, Hand),
        ["CallStoneWorkerWin"] = () => CallStoneWorkerWin.Instance.FlashData(Ember.stoneManager.Next!),
        ["ShowGetBuildingPartWin"] = () => ShowGetBuildingPartWin.Instance.FlashData(Ember.rockPartList[3].GetPartItemID(1)),
    };

    static Dictionary<string, Action> NearlyThere => new()
    {
        ["ember-panel-early"] = () => RocketPanel.Of(RocketPart.ControlRoom)!.FlashData(),
    };

    static Dictionary<string, Action> LastDay => new()
    {
        ["ember-whole"] = () => ComeNear(Shaft),
        ["ember-beside"] = LookFromAfar,
        ["ember-panel-ready"] = () =>
        {
            // The spread copies the sizes, so later changes to the tanks' list leave
            // RocketTanks.Sizes alone.
            Readiness.Tanks.data.fuelCapcityList = [.. RocketTanks.Sizes];
            RocketPanel.Of(RocketPart.ControlRoom)!.FlashData();
        },
        ["LoggingUnit"] = () =>
        {
            ((RockSpaceWarehouse)Ember.GetRockpartByID(RocketPart.Hold)!).LoginingList = [new MarkedGoods { ID = 1001, curCycle = 60 }];
            RocketPanel.Of(RocketPart.Hold)!.FlashData();
        },
        ["ember-leaves"] = Launch.Begin,
        ["shaft-fit"] = () =>
        {
            var archive = Ember.GetRockpartByID(RocketPart.Archive)!;
            // Part 1 is taken out of the archive and one of it put in store before the crew is
            // called, so there is both a gap to fill and a part to fill it with.
            archive.data.partNumList[1] = 0;
            Game.AddObjToWareHouse(archive.GetPartItemID(1), 1, true);
            Ember.CallWorkerToRepairRocket(archive.GetPartItemID(1));
            ComeNear(archive.Position);
        },
    };

    /// <summary>A crew for each boulder, with what it breaks it.</summary>
    static void Break(params int[] ways)
    {
        if (!Ember.IsActive()) Ember.DoBombDoor();
        foreach (var charge in new[] { Ids.grenadeID, Ids.bombID }) Game.AddObjToWareHouse(charge, Plenty, true);
        // Next is read again for each crew and once more for the view, and must not be null at any
        // of these reads. Break(Bombs, Hand) reads it three times: for way 2, for way 0, then for
        // the position.
        foreach (var way in ways) Ember.CallWorkerToDesotyStone(Ember.stoneManager.Next!, way);
        ComeNear(Ember.stoneManager.Next!.Position);
    }
}
