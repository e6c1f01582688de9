/*
 * Checks how a research centre counts a science towards its next step, keeps its knowledge in a
 * save, and changes other parts of the game when something is learnt. Centre builds the room in a
 * running game and Begin gives it a science to work on; the tests then drive time by hand through
 * BuildingProcess or LeaveOutputProduce. Later tests leave the counting aside and look at effects:
 * goods a factory knows, blueprint clips and their price, and the weapon tables that research
 * refers to.
 */
namespace Lamplight.Game.Tests.Goods;

/// <summary>Sciences, unlocked goods and blueprints of the research centre.</summary>
public class ResearchTests
{
    /// <summary>
    /// The data is replaced before LoadCurData fills it, so what a test finds there comes from
    /// loading. With the room disabled, progress depends on the test's own calls.
    /// </summary>
    static ResearchCenter Centre(Play play)
    {
        var centre = play.Build<ResearchCenter>(Ids.reseachCenterID);
        centre.data = new BuildingData();
        centre.LoadCurData();
        centre.Enabled = false;
        return centre;
    }

    /// <summary>
    /// The science must be in the centre's list before it is begun. Its progress starts at 1 by
    /// default, because one begun with 0 is dropped.
    /// </summary>
    static ScienceData Begin(ResearchCenter centre, float done = 1)
    {
        var science = new ScienceData { ID = 9000, type = 102, forItemId = 1001, scDefNum = 100, maxStep = 3, curScNum = done };
        centre.data.scienceDataList.Add(science);
        centre.BeginActiveSC(science);
        return science;
    }

    [Fact]
    public void A_research_is_done_in_its_time_and_the_next_step_takes_longer()
    {
        using var play = Play.Ready();
        var centre = Centre(play);
        var science = Begin(centre);
        // One call counts as one second, so a step of 100 is reached within these calls. Then
        // curScNum falls back to -1 and the next step needs 125 instead of 100.
        for (var second = 0; second < 100; second++) centre.BuildingProcess();
        Assert.Equal((true, 1, -1f), (science.isActive, science.curStep, science.curScNum));
        Assert.Null(centre.curScData);
        Assert.Equal(125, science.GetDefScNum());

        // What was never paid for is dropped.
        science.curScNum = 0;
        centre.BeginActiveSC(science);
        centre.BuildingProcess();
        Assert.Null(centre.curScData);
    }

    [Fact]
    public void Research_goes_on_while_the_player_is_away_but_not_beyond_its_end()
    {
        using var play = Play.Ready();
        var centre = Centre(play);
        var science = Begin(centre, done: 90);
        // 90 and 1000 would make 1090, but progress stops at 100. Being away only fills the
        // counter; the BuildingProcess call after it completes the step.
        centre.LeaveOutputProduce(1000);
        Assert.Equal((100, false), (science.curScNum, science.isActive));
        centre.BuildingProcess();
        Assert.True(centre.ScienceIsActievd(9000));
    }

    [Fact]
    public void What_is_known_comes_back_with_the_game()
    {
        using var store = new Store();
        using (var play = Play.Ready(store))
        {
            var centre = Centre(play);
            var first = centre.data.scienceDataList.Find(science => !science.isActive)!;
            first.curScNum = 12;
            centre.BeginActiveSC(first);
            // The negative id is booked as clips of 1001, which is how the loaded game is asked
            // for them below.
            centre.AddItemClip(-1001, 7);
            centre.SetBuildingExp(125, 5);
            centre.SaveCurData(ArchiveInfo.Running);
        }
        using var again = Play.Ready(store);
        var loaded = Centre(again);
        Assert.Equal((12, 7, 5), (loaded.curScData!.curScNum, loaded.GetReasarchData(1001)!.curClipNum, loaded.GetBuildingExp(125)));
        // Loading has to leave one entry per defined science, so saved entries must neither double
        // the defined ones nor replace the list.
        Assert.Equal(again.Game.scienceDefData.Count, loaded.data.scienceDataList.Count);
    }

    [Fact]
    public void A_learnt_recipe_reaches_its_factory_with_something_to_begin_with()
    {
        using var play = Play.Ready();
        var centre = Centre(play);
        var factory = play.Build<Building>(Ids.foodFactoryID);
        var (research, recipe) = (centre.GetScienceData(1002)!, play.Game.itemDefData[1002]);
        Assert.DoesNotContain(1002, factory.KnownGoods);
        // The stock is read before the activation, which brings material for ten pieces. A recipe
        // needing 3 of matA would add 30.
        var before = play.Game.GetObjStoredNum(recipe.matA);
        centre.ActiveScience(research);
        Assert.Contains(1002, factory.KnownGoods);
        Assert.Equal(before + 10 * recipe.matANum, play.Game.GetObjStoredNum(recipe.matA));
    }

    [Fact]
    public void A_blueprint_is_complete_once_and_its_goods_sell_dearer()
    {
        using var play = Play.Ready();
        var centre = Centre(play);
        var (full, price) = (play.Game.itemDefData[1001].defClipNum, MarketSystem.GetObjCurPrice(1001));
        // The second call would already go past the full number. The count stays at full, and the
        // tip is shown once although three more calls follow.
        for (var i = 0; i < 5; i++) centre.AddItemClip(1001, full - 1);
        Assert.Equal(full, centre.GetReasarchData(1001)!.curClipNum);
        Assert.Single(play.Said, said => said.StartsWith("showTip"));
        Assert.DoesNotContain(1001, centre.GetDropedItemClipIdList());
        // The cast cuts off the fraction, so a price of 25 would become 37.
        Assert.Equal((int)(1.5f * price), MarketSystem.GetObjCurPrice(1001));

        // One research point turns it to speed; without another one it stays so.
        centre.data.techPoint = 1;
        // The first switch spends the only point, which takes the price back to normal and gives a
        // rate of .5. The second finds no point and must change nothing.
        for (var i = 0; i < 2; i++) centre.SwitchSuperState(1001);
        Assert.Equal((0, price, .5f), (centre.data.techPoint, MarketSystem.GetObjCurPrice(1001), play.Game.itemDefData[1001].GetSuperStateRate(true)));
    }

    [Fact]
    public void The_first_rooms_of_each_kind_need_no_research()
    {
        using var play = Play.Ready();
        var centre = Centre(play);
        Assert.Equal(4, centre.data.scienceDataList.Find(science => science is { type: 104, forItemId: 125 })!.curStep);
        // Id 0 counts as researched, so a row that names no research is not held back.
        Assert.True(centre.ScienceIsActievd(0));
        Assert.False(centre.SaleUnitIsActived());
    }

    [Fact]
    public void What_is_learnt_about_a_gun_lets_something_rise_that_can_rise()
    {
        using var play = Play.Ready();
        foreach (var research in play.Game.scienceDefData.Values.Where(row => row.type == (int)scienceType.weaponLimit))
        {
            var (gun, attribute) = (play.Game.weaponDefData[research.forItemId], WeaponAttribute.Of(research.activeItem)!);
            // The weapon's present cap must lie below what the research allows, and its step must
            // be positive, or learning it would have no effect.
            Assert.True(attribute.Step(gun) > 0 && attribute.Cap(gun) < research.addedV, $"research {research.ID} changes nothing");
            Assert.Contains($" {research.addedV + 1}", Text($"SCAttr_{research.ID}"));
        }
    }
}
