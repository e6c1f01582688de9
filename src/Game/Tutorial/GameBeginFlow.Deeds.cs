/*
 * Connects what happens in the game with the tutorial through two tables. Hear takes a deed and a
 * number about it, starts the lessons that Begin yields and passes those from Spare to
 * ActiveStepByOutside as no longer needed. A new link between deed and lesson is a new row, not
 * new code.
 */
namespace Lamplight.Game.Tutorial;

// The lessons that a deed begins, and those that it makes needless.
public sealed partial class GameBeginFlow
{
    /// <summary>
    /// A row may stand alone, ask for one value of the number, or bring a condition. Conditions are
    /// lambdas because they depend on the state of the game when the deed happens, not when the
    /// table is built. Building the food factory, for example, yields firstAdminTip, and
    /// setAdminToWork as well if FactoryToRun finds a room.
    /// </summary>
    static readonly DeedTable<flowStep> Begin = new()
    {
        { Deed.BuiltRoom, flowStep.firstAdminTip, Ids.foodFactoryID },
        { Deed.BuiltRoom, flowStep.addAdmin, Ids.bulletFactoryID },
        { Deed.BuiltRoom, flowStep.drugAdd, Ids.drugFactoryID },
        { Deed.BuiltRoom, flowStep.setAdminToWork, _ => FactoryToRun != null },
        { Deed.BeganDay, flowStep.setAdminToWork, _ => FactoryToRun != null },
        { Deed.SetLine, flowStep.firstAdminTip },
        { Deed.OpenedCounter, flowStep.firstClientSale },
        { Deed.CentreShone, flowStep.callClientB, 2 },
        { Deed.FoundOre, flowStep.mineCave, _ => Instance.hasActivedStep(flowStep.drageCave) },
        { Deed.TiredCrews, flowStep.resetCrewPhyical },
        { Deed.ThievesCame, flowStep.showThief },
        { Deed.RobbersCame, flowStep.showRober },
        { Deed.DamagedTurret, flowStep.showBattery },
    };

    /// <summary>The player has found out alone.</summary>
    static readonly DeedTable<flowStep> Spare = new()
    {
        { Deed.GaveWork, flowStep.firstAdminTip },
        { Deed.GaveWork, flowStep.setAdminToWork, room => room != Ids.foodFactoryID }, // the first cook finds the kitchen herself
        { Deed.SentHome, flowStep.chengeAdmin },
        { Deed.PlacedRoom, flowStep.firstScrapFactoy, Ids.scrapFactoyID },
        { Deed.PlacedRoom, flowStep.firstFactory, Ids.foodFactoryID },
        { Deed.PlacedRoom, flowStep.firstGreenhouse, Ids.greenHouseID },
        { Deed.Planted, flowStep.firstMine, Ids.scrapFactoyID },
        { Deed.Planted, flowStep.firstPlant, Ids.greenHouseID },
        { Deed.HarvestedAtOnce, flowStep.atOnceProduce },
        { Deed.DugCave, flowStep.drageCave },
        { Deed.HiredCrew, flowStep.addCrew, _ => Staff.crewDataList.Count > 0 }, // a second one
        { Deed.WokeCentre, flowStep.activeRC },
        { Deed.Shelved, flowStep.firstClientSale },
        { Deed.Served, flowStep.firstClientSale },
        // From then on people breathe, eat and wash.
        { Deed.SawSupply, flowStep.oxygenAdd, MainUIInfoShowWin.Oxygen },
        { Deed.SawSupply, flowStep.foodAdd, MainUIInfoShowWin.Food },
        { Deed.SawSupply, flowStep.drugAdd, MainUIInfoShowWin.Drugs },
    };

    /// <summary>
    /// What the number means depends on the deed: a room's id for BuiltRoom, a kind of supply for
    /// SawSupply.
    /// </summary>
    internal void Hear(Deed deed, int about)
    {
        // No deed stands in both tables, so the order of the loops has no effect now; with one in
        // both, its lessons would begin before others are spared.
        foreach (var lesson in Begin.Read(deed, about)) ActiveGuildByFinishMis(lesson);
        foreach (var lesson in Spare.Read(deed, about)) ActiveStepByOutside(lesson);
    }
}
