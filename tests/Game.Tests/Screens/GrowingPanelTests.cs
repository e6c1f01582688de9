/*
 * Tests the panels that greenhouse and sorting plant share through GrowingPanel, both rooms being
 * of type Greenhouse. Open furnishes the room and shows its panel; starting work by a card closes
 * the panel, so Reopen is needed before the next tap on it. The work in hand is
 * room.data.curProduceMat, which also holds the crew in curTeam, and most checks read it after a
 * tap. Since a Bunker starts with one crew, tests that replace work or start it again hire another
 * where a free one is needed.
 */
namespace Lamplight.Game.Tests.Screens;

/// <summary>Greenhouse and sorting plant: choosing, replacing, hurrying and stopping the work.</summary>
public sealed class GrowingPanelTests : IDisposable
{
    readonly Bunker bunker = new();
    GameInfo Game => bunker.Game;

    public void Dispose() => bunker.Dispose();

    (Greenhouse Room, T Panel) Open<T>(int id) where T : GrowingPanel
    {
        var room = (Greenhouse)bunker.Room(43, id);
        bunker.Room(42, Ids.foodFactoryID); // whose goods need more than the first material
        return (room, Reopen<T>(room));
    }

    /// <summary>
    /// Opens the panel by the name of its type and waits until it stands. Some callers drop the
    /// result and go on with the panel they already hold, which requires the same object to be
    /// opened again.
    /// </summary>
    T Reopen<T>(Greenhouse room) where T : GrowingPanel
    {
        Panels.Open(typeof(T).Name, room);
        bunker.Play.Run(.3f);
        return (T)Panels.Find(typeof(T).Name)!;
    }

    /// <summary>
    /// Finds the card by its material and not by its place. First throws if the panel shows no such
    /// card.
    /// </summary>
    static CropCard Card(GrowingPanel panel, int material) =>
        panel.uiUnitBG.Cells.Select(cell => cell.Get<CropCard>()!).First(card => card.obj.id == material);

    [Fact]
    public void One_tap_plants_and_only_an_empty_greenhouse_can_be_planted()
    {
        var (room, panel) = Open<GreenhousePanel>(Ids.greenHouseID);
        Assert.Contains(2, panel.canProduceMatList);
        bunker.Tap(Card(panel, 1).beginBut);
        Assert.Equal((1, false), (room.data.curProduceMat?.ID, panel.IsOpen));

        // A free crew is at hand, so what blocks the second crop can only be the one already
        // growing.
        bunker.HireAnotherCrew();
        Reopen<GreenhousePanel>(room);
        Assert.False(Card(panel, 2).beginBut.CanBeUsed);
        // The handlers are called past the disabled button and must refuse as well.
        panel.OnFlashProcessUnitById(2);
        panel.OnBeiginPlant();
        Assert.Equal(1, room.data.curProduceMat?.ID);

        GameBeginFlow.Instance.Object.Active = true;
        // The card cannot be used while something grows. With the beginner's flow active, the tap
        // makes the finger point to the stop button, which has to come first.
        bunker.Tap(Card(panel, 2).beginBut);
        Assert.Equal(panel.curPlant.stopBut.Object, GameBeginFlow.Instance.newfinger?.Target);
        bunker.Tap(panel.curPlant.stopBut);
        Assert.Null(room.data.curProduceMat);
        bunker.Tap(Card(panel, 2).beginBut);
        Assert.Equal(2, room.data.curProduceMat?.ID);
    }

    /// <summary>Better seeds cost coins once, grow more in every bed, and are still there when the game comes back.</summary>
    [Fact]
    public void Research_lets_crops_be_improved()
    {
        var research = Game.researchCenter!.data.scienceDataList.Find(research => research.ID == (int)scienceType.expansion_plant)!;
        // The Bunker starts with all research of the centre active, so this one is switched off to
        // see the button hidden.
        research.isActive = false;
        var (room, panel) = Open<GreenhousePanel>(Ids.greenHouseID);
        Assert.False(Card(panel, 1).improveBut.Object.IsShown);
        research.isActive = true;
        Reopen<GreenhousePanel>(room);
        var (potato, coins) = (Game.matDefData[1], Game.curCoinNum = 10_000);
        // Both are read before the tap, since the improvement changes what these methods give.
        var (harvest, price) = (potato.GetBatchNum(room), potato.GetUpgradeCost());
        bunker.Tap(Card(panel, 1).improveBut);
        Assert.Equal(coins - price, Game.curCoinNum);
        // One level is worth a tenth more: a harvest of 20 would become 22.
        Assert.Equal(1.1f * harvest, potato.GetBatchNum(room), .01f);
        Game.wareHouse.SaveData(ArchiveInfo.Slot);
        // Wiping the level after saving makes sure that the 1 below comes from the saved data and
        // not from memory.
        potato.level = 0;
        Game.wareHouse.LoadData();
        Assert.Equal(1, potato.level);
    }

    [Fact]
    public void Another_heap_replaces_the_present_one_only_when_a_crew_is_free()
    {
        var (room, panel) = Open<ScrapFactoryPanel>(Ids.scrapFactoyID);
        bunker.Tap(Card(panel, 11).beginBut);
        var first = room.data.curProduceMat!.curTeam!;

        Reopen<ScrapFactoryPanel>(room);
        panel.OnFlashProcessUnitById(12);
        // The only crew is at work on the first heap. Neither the button nor the handler may stop
        // that work for one nobody could begin.
        Assert.False(panel.beginBut.CanBeUsed);
        panel.OnBeiginPlant();
        Assert.Equal(11, room.data.curProduceMat?.ID);

        bunker.HireAnotherCrew();
        bunker.Tap(panel.beginBut);
        Assert.Equal(12, room.data.curProduceMat?.ID);
        // The free crew takes the new heap, and the first is released, which shows in its misType
        // of -1.
        Assert.NotSame(first, room.data.curProduceMat!.curTeam);
        Assert.Equal(-1, first.misType);
    }

    /// <summary>
    /// Without isAuto the crew stays with mineA. With it, it goes over to mineB, of which there is
    /// nothing in store. If mineB is taken out of the plan, mineA is all that is left.
    /// </summary>
    [Theory, InlineData(false, Ids.mineA), InlineData(true, Ids.mineB), InlineData(true, Ids.mineA, Ids.mineB)]
    public void Before_a_full_shelf_a_crew_goes_on_with_what_there_is_least_of_if_it_shall_begin_again(bool isAuto, int then, int notPlanned = 0)
    {
        var (room, panel) = Open<ScrapFactoryPanel>(Ids.scrapFactoyID);
        bunker.Tap(Card(panel, Ids.mineA).beginBut);
        var crew = room.data.curProduceMat!.curTeam;
        (room.data.isAuto, Game.wareHouse.warehouseObjDic[Ids.mineA], Game.wareHouse.warehouseObjDic[Ids.mineB]) = (isAuto, 1_000_000, 0);
        if (notPlanned > 0)
        {
            Reopen<ScrapFactoryPanel>(room);
            // Cards start out planned, so one tap takes the material out.
            bunker.Tap(Card(panel, notPlanned).planned);
        }
        bunker.Play.Run(125); // they look twice before they give up
        Assert.Equal((then, crew), (room.data.curProduceMat!.ID, room.data.curProduceMat.curTeam));
    }

    [Fact]
    public void What_is_taken_out_of_the_plan_is_finished_and_not_begun_again()
    {
        var (room, panel) = Open<ScrapFactoryPanel>(Ids.scrapFactoyID);
        bunker.Tap(Card(panel, Ids.mineA).beginBut);
        room.data.isAuto = true;
        Reopen<ScrapFactoryPanel>(room);
        bunker.Tap(Card(panel, Ids.mineA).planned);
        // Time passes with the plan already changed, to show that the work in hand is not broken
        // off.
        bunker.Play.Run(3);
        Assert.Equal(Ids.mineA, room.data.curProduceMat!.ID);
        // Brings the harvest forward. Only now is the plan asked, and it leads to mineB.
        room.SendHavestInfoAtOnce();
        bunker.Play.Run(10);
        Assert.Equal(Ids.mineB, room.data.curProduceMat.ID);
    }

    [Fact]
    public void Among_ten_pieces_of_scrap_iron_there_is_one_of_copper()
    {
        var (room, panel) = Open<ScrapFactoryPanel>(Ids.scrapFactoyID);
        bunker.Tap(Card(panel, Ids.mineA).beginBut);
        var (iron, copper) = (bunker.Stored(Ids.mineA), bunker.Stored(Ids.mineB));
        room.SendHavestInfoAtOnce();
        var sorted = bunker.Stored(Ids.mineA) - iron;
        // The division drops the remainder: 47 pieces of iron allow 4 or 5 of copper.
        Assert.InRange(bunker.Stored(Ids.mineB) - copper, sorted / 10, sorted / 10 + 1);
    }

    [Fact]
    public void A_helping_hand_makes_a_crop_grow()
    {
        var (room, panel) = Open<GreenhousePanel>(Ids.greenHouseID);
        bunker.Tap(Card(panel, 1).beginBut);
        (TimeSystem.Instance.manualClick, var grown) = (30, bunker.Stored(1) + room.produceV);
        // Clicks until one is refused, which must happen when the 30 manual clicks are used up;
        // the loop has no other end.
        while (room.display!.signUnit!.OnClick()) { }
        Assert.Equal(0, TimeSystem.Instance.manualClick);
        // Store and growing crop are added together, so a harvest during the clicks does not look
        // like a loss.
        Assert.True(bunker.Stored(1) + room.produceV > grown);
    }

    [Fact]
    public void Finishing_costs_what_the_button_says_and_a_gift_makes_it_free_once()
    {
        var (room, panel) = Open<GreenhousePanel>(Ids.greenHouseID);
        bunker.Tap(Card(panel, 1).beginBut);
        Reopen<GreenhousePanel>(room);
        // The price is read from the button's text, so the payment is measured against what the
        // player sees.
        var price = int.Parse(panel.atOnceBut.Get<HurryButton>()!.cost.text);
        var (water, potatoes) = (Game.curdiamond, bunker.Stored(1));
        bunker.Tap(panel.atOnceBut);
        bunker.SayYes();
        Assert.Equal((water - price, false), (Game.curdiamond, panel.IsOpen));
        Assert.True(bunker.Stored(1) > potatoes);
        Hurry.Finish(room); // ripe, and waiting for its harvest
        Assert.False(WarringPanel.Instance.warringWin.IsOpen);

        // The crop is set directly, without card or crew, to have something unripe to finish.
        room.data.curProduceMat = Game.matDefData[1].Clone();
        room.OrderPower(false); // by a click beside the room: a lesson asks for the harvest, and the dark would keep it from coming
        Hurry.Give(speedUps: 5);
        Assert.True(Hurry.IsFinishFree(room));
        // With the gift no question is asked and no water is taken. It is used up by this one
        // finish, and the power is switched on again so that the harvest can come.
        Hurry.Finish(room);
        Assert.Equal((water - price, false, true), (Game.curdiamond, Hurry.IsFinishFree(room), room.turnOnPower));
    }

    /// <summary>
    /// Levels count from 0, so level 2 is the third.
    /// </summary>
    [Theory, InlineData(1, false), InlineData(2, true)]
    public void From_the_third_level_it_can_be_told_to_start_over(int level, bool can)
    {
        var (room, panel) = Open<GreenhousePanel>(Ids.greenHouseID);
        room.data.level = level;
        // The level was changed by hand, so the panel has to be told to look at it again.
        panel.FlashTopAttrG();
        Assert.Equal(can, panel.continueBut.Active);
        if (!can) return;
        bunker.Tap(panel.continueBut);
        Assert.True(room.data.isAuto);
    }
}
