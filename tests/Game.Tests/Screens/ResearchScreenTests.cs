/*
 * Checks how research is chosen, paid for, put aside, finished and learnt, and how other windows
 * lead into the science tree. Research puts one entry into a known state, and Show walks through
 * the tree to its card as a player would. From there the tests press the card's buttons and look
 * at curScData, the research that the centre is working on. Several of them raise the centre's
 * level or the station's charge first, so that just the condition under test can stand in the way.
 */
namespace Lamplight.Game.Tests.Screens;

public sealed class ResearchScreenTests : IDisposable
{
    readonly Bunker bunker = new();
    GameInfo Game => bunker.Game;
    static SciencePanel Tree => SciencePanel.Instance;

    public void Dispose() => bunker.Dispose();

    /// <summary>
    /// Resets the shared entry to no steps and no progress, so a test does not depend on what the
    /// game starts with. The change is made to the centre's own data, and the id must exist there.
    /// </summary>
    ScienceData Research(int id, bool known = false)
    {
        var research = Game.researchCenter!.GetScienceData(id)!;
        (research.isActive, research.curStep, research.curScNum) = (known, 0, -1);
        return research;
    }

    /// <summary>
    /// Needs a research that has a node in the tree. The tab for its type comes first, then the
    /// node is scrolled into view so that the tap can reach it. The last check makes sure that the
    /// card shows this research and not a neighbour.
    /// </summary>
    void Show(ScienceData research)
    {
        Panels.Open(nameof(SciencePanel));
        bunker.Tap(Tree.typeList.Find(tab => tab.scType == research.type)!.Tab);
        var node = Tree.stepUnitList.SelectMany(branch => branch.unitList).First(unit => unit.data == research);
        Tree.mScrollView.Reveal(node.Object);
        bunker.Tap(node.Get<Widget>()!);
        Assert.Same(research, Tree.techeInfoWinB.data);
    }

    [Fact]
    public void The_price_on_the_card_is_paid_once_and_a_research_put_aside_goes_on_for_free()
    {
        var (energy, moreKitchens) = (Research(4303), Research(4352));
        // Two steps are done, so the third is for sale at three times the basic price.
        moreKitchens.curStep = 2;
        Show(energy);
        var before = Price.StockOf(Ids.electricID);
        bunker.Tap(Tree.techeInfoWinB.activeBut);
        Assert.Same(energy, Game.researchCenter!.curScData);
        // The margin of 50 is there because the stock of power also changes while the game runs
        // between the two readings.
        Assert.InRange(before - Price.StockOf(Ids.electricID), energy.matNum - 50, energy.matNum + 50);

        Show(moreKitchens);
        Assert.Equal(3 * moreKitchens.matNum, Tree.techeInfoWinB.price.Part.Num);
        bunker.Tap(Tree.techeInfoWinB.activeBut);
        Assert.Same(moreKitchens, Game.researchCenter.curScData);
        // Starting another research pushes this one aside but keeps it begun, and so taking it up
        // again below costs nothing beyond the same margin.
        Assert.True(energy.IsBegun);

        Show(energy);
        before = Price.StockOf(Ids.electricID);
        bunker.Tap(Tree.techeInfoWinB.activeBut);
        Assert.Same(energy, Game.researchCenter.curScData);
        Assert.InRange(before - Price.StockOf(Ids.electricID), -50, 50);
    }

    [Fact]
    public void What_is_finished_for_pure_water_is_learnt_and_the_window_closes()
    {
        var energy = Research(4303);
        Show(energy);
        bunker.Tap(Tree.techeInfoWinB.activeBut);
        bunker.Tap(Tree.techeInfoWinB.atOnceBut.Button);
        Assert.True(energy.IsDone);
        Assert.False(Tree.techeInfoWinB.Object.Active);
        // Finishing at once must also free the centre, or the finished research would still count
        // as the current one.
        Assert.Null(Game.researchCenter!.curScData);
    }

    [Fact]
    public void Nobody_pays_for_the_hotel_of_the_Ember_while_it_lies_under_boulders()
    {
        var hotel = Research(Ids.hotelKnown);
        // Level and power are made sufficient, so that the boulders alone can keep the button
        // disabled.
        Game.researchCenter!.data.level = hotel.activeLevel;
        var station = HomeFieldManager.Instance.powerStation!;
        (station.data.baseHp, station.data.curCapacityV) = (100_000, 50_000);
        Show(hotel);
        Assert.False(Tree.techeInfoWinB.activeBut.CanBeUsed);
        foreach (var boulder in RocketManager.Instance.stoneManager.stoneList) boulder.Object.Active = false;
        // The button catches up with the cleared boulders while the game runs, not at the moment
        // they vanish.
        bunker.Play.Run(.5f);
        bunker.Tap(Tree.techeInfoWinB.activeBut);
        Assert.Same(hotel, Game.researchCenter.curScData);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Nobody_is_asked_to_study_what_lies_under_boulders(bool isDugOut)
    {
        var (centre, hotel) = (Game.researchCenter!, Research(Ids.hotelKnown));
        centre.data.level = hotel.activeLevel;
        var station = HomeFieldManager.Instance.powerStation!;
        (station.data.baseHp, station.data.curCapacityV) = (100_000, 50_000);
        // With everything else learnt, the hotel is the one candidate left: one step once it is
        // dug out, nothing before that.
        foreach (var known in centre.data.scienceDataList.Where(known => known != hotel)) (known.isActive, known.curStep) = (true, known.maxStep);
        if (isDugOut)
            foreach (var boulder in RocketManager.Instance.stoneManager.stoneList) boulder.Object.Active = false;
        Assert.Equal(isDugOut ? (hotel, 1) : (null, 0), (centre.NextToLearn, centre.StepsToLearn));
    }

    [Fact]
    public void Practice_and_building_teach_as_well_as_books_and_the_foreman_gets_quicker()
    {
        var centre = Game.researchCenter!;
        (centre.data.level, centre.data.techPoint) = (6, 0);
        // Everything is marked as known first and a few entries are reset after it, so Single
        // below also proves that nothing else is offered.
        foreach (var known in centre.data.scienceDataList) (known.isActive, known.curStep) = (true, known.maxStep);
        var (tea, medicine) = (Research(1003), Research(4305));
        var practice = Game.itemDefData[1003].activeExp;
        // The method adds to the experience, so the difference is passed to arrive at practice +
        // 7. Learning the tea spends the practice, and 7 must be left.
        centre.SetBuildingExp(Ids.foodFactoryID, practice + 7 - centre.GetBuildingExp(Ids.foodFactoryID));
        // The division assumes twenty points for each level built. A science that needs 90 gets 90
        // / 20 + 1 = 5 levels, or 100 points, and 10 are left over. The remainder lies between 0
        // and 20 in any case.
        centre.AddTechPointByUpgradeBuilding(medicine.GetDefScNum() / 20 + 1);
        centre.data.level = Research((int)scienceType.superProduce_102).activeLevel; // worth nothing before pipes are laid, so nobody offers it
        Panels.Open(nameof(ResearchNotesPanel));
        var notes = ResearchNotesPanel.Instance;
        bunker.Play.Run(.5f);
        bunker.Tap(notes.goods.Cells.Single().Get<ResearchUnitB>()!.activeBut);
        bunker.Tap(notes.sciences.Cells.Single().Get<ResearchUnitC>()!.activeBut);
        Assert.Equal((true, true), (tea.IsDone, medicine.IsDone));
        Assert.Equal(7, centre.GetBuildingExp(Ids.foodFactoryID));
        Assert.InRange(centre.data.techPoint, 0, 20);

        var (coins, work) = (Game.curCoinNum, centre.GetUpgradeInterval());
        bunker.Tap(notes.centre.upgradeBut);
        Assert.Equal(coins - 2100, Game.curCoinNum);
        // One second short of a step changes nothing yet. The single BuildingProcess that follows
        // completes it, and an interval of 100 would become 90.
        centre.LeaveOutputProduce(UpgradeLessons.StepSeconds - 1); // the foreman learns on while the player is away
        Assert.Equal(work, centre.GetUpgradeInterval());
        centre.BuildingProcess();
        Assert.Equal(work * 9 / 10, centre.GetUpgradeInterval());
    }

    [Theory, InlineData(Language.Chinese), InlineData(Language.English)]
    public void A_research_above_the_centres_level_leads_to_the_centres_upgrade_and_back(Language language)
    {
        bunker.Stage.Texts.Language = language;
        var medicine = Research(4305);
        // One level too low, which swaps the button that starts the research for the one that
        // leads to the upgrade.
        Game.researchCenter!.data.level = medicine.activeLevel - 1;
        Show(medicine);
        Assert.False(Tree.techeInfoWinB.activeBut.Active);
        // Levels are stored from 0 but shown from 1, so a stored 3 reads as 4 in the tip.
        Assert.Contains((medicine.activeLevel + 1).ToString(), Tree.techeInfoWinB.inScTip.text);
        bunker.Tap(Tree.techeInfoWinB.upgradeBut);
        Assert.True(BuildingUpgradeWin.Instance.IsOpen);
        bunker.Tap(BuildingUpgradeWin.Instance.closeBut!);
        Assert.True(Tree.IsOpen);
    }

    [Fact]
    public void A_room_that_nobody_can_build_yet_leads_to_its_research()
    {
        var energy = Research(4303);
        var cave = Bunker.Cave(42);
        cave.ActiveCave();
        cave.CancelMine();
        BuildingChoiceWin.Instance.FlashData(cave);
        var window = BuildingChoiceWin.Instance.factoryBuildWin;
        // The research names the building that it opens up in forItemId, and the research button
        // has to find the way back from that building.
        window.OnChoiceBuilding(energy.forItemId);
        bunker.Tap(window.researchBut);
        Assert.Same(energy, Tree.techeInfoWinB.data);
        bunker.Tap(Tree.techeInfoWinB.activeBut);
        Assert.Same(energy, Game.researchCenter!.curScData);
    }

    [Fact]
    public void The_news_of_the_centres_new_level_lead_into_the_tree()
    {
        ResearchCenterPanel.Instance.ShowUpgrade();
        var node = ResearchCenterPanel.Instance.RCUpgradeWin.nodes.Cells[0].Get<SCNodeUnit>()!;
        bunker.Tap(node.Get<Widget>()!);
        // The centre's panel has to give way to the tree, which opens with the card of the very
        // node that was tapped.
        Assert.Equal((true, false), (Tree.IsOpen, ResearchCenterPanel.Instance.IsOpen));
        Assert.Same(node.data, Tree.techeInfoWinB.data);
    }
}
