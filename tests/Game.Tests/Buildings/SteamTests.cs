/*
 * Follows the steam pipes from the order through the laying to their use: faster factories, the
 * heaviest bomb, pressure in the boiler and leaks. Each test begins in a new bunker held in the
 * field play. Order goes the whole way of learning, hiring and paying, while other tests set
 * steamLevel directly because they care about the effect and not the work. Tests about leaving
 * save the game, take the store, dispose of play and open another one on the same store. The
 * static shortcuts look up the current instances at each use, so they hold for the new game too.
 */
namespace Lamplight.Game.Tests.Buildings;

/// <summary>Crews lay the pipes, steam makes factories faster, and somebody has to look at the dial now and then.</summary>
public sealed class SteamTests : IDisposable
{
    /// <summary>
    /// Not readonly, because a test that leaves and comes back puts the new game here. Dispose then
    /// closes whichever one is current.
    /// </summary>
    Play play = Play.InBunker();

    public void Dispose() => play.Dispose();

    static GameInfo Game => GameInfo.Instance;
    static SteamManager Pipes => SteamManager.Instance;
    static Boiler Boiler => Boiler.Here!;

    /// <summary>
    /// Switches the science on in the research centre's list without time or cost. It fails if the
    /// list has no entry for that science.
    /// </summary>
    static void Learn(scienceType science) => Game.researchCenter!.data.scienceDataList.Find(known => known.ID == (int)science)!.isActive = true;

    Building Kitchen()
    {
        var room = Play.Furnish(42, Ids.foodFactoryID);
        Learn(scienceType.superProduce_102);
        return room;
    }

    /// <summary>
    /// Leaves the game with the pipes paid for and being laid, 1000 coins and no alloy. The tests
    /// that call it rely on these numbers.
    /// </summary>
    void Order()
    {
        Learn(scienceType.powerSteam);
        play.HireFirstCrew();
        // Gives the first crew time to finish its own home before it is needed for the pipes.
        play.Run(60);
        Game.curCoinNum = 0;
        Game.AddObjToWareHouse(SteamManager.Alloy, 50, true);
        // An order that can't be paid in full must take nothing: the 50 pieces of alloy stay where
        // they are while the coins are missing.
        Assert.False(Pipes.UpGradeSteamSys());
        Assert.Equal((50, 0), (Game.GetObjStoredNum(SteamManager.Alloy), Game.curCoinNum));
        Game.curCoinNum = 6000;
        Assert.True(Pipes.UpGradeSteamSys());
        // A second order is refused while the first is being carried out. The price, 50 alloy and
        // 5000 of the 6000 coins, is therefore taken once.
        Assert.False(Pipes.UpGradeSteamSys());
        Assert.Equal((0, 1000), (Game.GetObjStoredNum(SteamManager.Alloy), Game.curCoinNum));
    }

    [Fact]
    public void A_crew_lays_the_pipes_storey_by_storey_and_goes_home()
    {
        Order();
        play.Run(40);
        // Some pipes are done and some are not, which shows that they are laid one after another
        // and not in one go.
        Assert.InRange(Pipes.steamPipeList.Count(pipe => pipe.IsRepairIsOver()), 1, Pipes.steamPipeList.Count - 1);
        play.Run(300);
        Assert.Equal((1, false), (Pipes.steamLevel, Pipes.inBuilding));
        // The work is over before the crew is back, so the way home gets its own time.
        play.Run(90);
        Assert.All(ProjectTeamManager.Instance.Crews, crew => Assert.False(crew.InWork));
        Assert.Equal(3, AdminstorManager.Instance.crewList.Count(member => member.Exists()));

        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        // The store has to be taken before Dispose; it carries the saved game over to the next
        // one.
        var store = play.Stage.Store;
        play.Dispose();
        play = Play.InBunker(store);
        play.Run(2);
        Assert.Equal((1, 0), (Pipes.steamLevel, Game.GetObjStoredNum(SteamManager.Alloy)));
        Assert.All(Pipes.steamPipeList, pipe => Assert.True(pipe.lowSteamSys!.Active));
    }

    [Fact]
    public void Those_who_have_been_at_the_Ember_climb_along_the_pipes_like_everybody_else()
    {
        const int component = 20101;
        var ember = RocketManager.Instance;
        play.HireFirstCrew();
        play.Run(60);
        Game.curCoinNum = 100_000;
        Game.AddObjToWareHouse(component, 1, true);
        Game.AddObjToWareHouse(SteamManager.Alloy, 50, true);
        // Sends the crew into the rocket's shaft first, since the test is about what that visit
        // may leave behind in its members.
        Assert.True(ember.CallWorkerToRepairRocket(component));
        var crew = ProjectTeamManager.Instance.Crews.Single();
        play.RunUntil(() => !crew.InWork, most: 600);
        play.Run(60);

        Learn(scienceType.powerSteam);
        Assert.True(Pipes.UpGradeSteamSys());
        play.Run(45);
        // In the middle of the laying, each member must be repairing and must not be taken for
        // somebody in the shaft.
        Assert.All(crew.GetTeamClint(), member => Assert.Equal((ActionState.doRepair, false), (member.actionState, ember.IsInShaft(member))));
    }

    [Fact]
    public void A_test_fire_of_the_engine_heats_the_boiler_up_to_the_red_line()
    {
        Pipes.steamLevel = 1;
        play.Run(12);
        // Without a fire there is almost no pressure, though the pipes are there. The same 12
        // seconds after the test fire bring it above 90.
        Assert.InRange(Boiler.curPressure, 0, 2);
        ((RocketEnginie)RocketManager.Instance.GetRockpartByID(RocketPart.Engine)!).FireBelowObjs();
        play.Run(12);
        Assert.InRange(Boiler.curPressure, 90, 100);
    }

    [Fact]
    public void Whoever_leaves_before_they_are_laid_gets_everything_back()
    {
        Order();
        play.Run(20);
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        var store = play.Stage.Store;
        play.Dispose();
        play = Play.InBunker(store);
        play.Run(2);
        // The 6000 coins are the 1000 left after paying plus the 5000 given back. An order that
        // isn't finished is undone as a whole, so the level is 0 as well.
        Assert.Equal((0, 50, 6000), (Pipes.steamLevel, Game.GetObjStoredNum(SteamManager.Alloy), Game.purse.AllCoins));
    }

    [Fact]
    public void A_game_that_was_kept_before_has_neither_the_pipes_nor_their_price()
    {
        const int slot = 2000;
        // Saved before the order, so neither the pipes nor a refund for them may turn up in this
        // slot.
        ArchiveInfo.Instance.SaveCurArchive(slot);
        Order();
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        var store = play.Stage.Store;
        play.Dispose();
        play = Play.InBunker(store, slot);
        play.Run(2);
        Assert.Equal((0, 0), (Pipes.steamLevel, Game.GetObjStoredNum(SteamManager.Alloy)));

        // Set under a key without a slot number. A game loaded from the older slot must not take
        // its level from there.
        play.Stage.Store.Set("steamKey", 1); // laid later
        play.Dispose();
        play = Play.InBunker(store, slot);
        play.Run(2);
        Assert.Equal(0, Pipes.steamLevel);
    }

    /// <summary>
    /// Strong pipes without steam are not enough, nor is steam in pipes of level 1. While the
    /// player is away the pipes alone decide: the second case gives false at home but true on
    /// leave.
    /// </summary>
    [Theory, InlineData(1, 1e7f, false), InlineData(2, 0, false), InlineData(2, 1e7f, true)]
    public void The_heaviest_bomb_is_pressed_by_hot_steam_from_strong_pipes(int pipes, float steam, bool can)
    {
        const int bomb = 1087;
        var factory = Play.Furnish(42, Game.itemDefData[bomb].building);
        // With the materials for the bomb in stock, a refusal can come from the steam alone.
        foreach (var (part, num) in Game.itemDefData[bomb].GetMatDic()) Game.AddObjToWareHouse(part, num, true);
        (Pipes.steamLevel, HomeFieldManager.Instance.powerStation!.data.totalSteam) = (pipes, steam);
        play.Run(1.5f);
        Assert.Equal(can, factory.CanProduce(Game.itemDefData[bomb]));
        Assert.Equal(pipes > 1, factory.CanProduceOnLeaveLine(Game.itemDefData[bomb])); // while the player is away
    }

    [Fact]
    public void A_room_that_waits_for_steam_doesnt_ask_for_materials()
    {
        const int bomb = 1087;
        var factory = Play.Furnish(42, Game.itemDefData[bomb].building);
        foreach (var (part, num) in Game.itemDefData[bomb].GetMatDic()) Game.AddObjToWareHouse(part, num, true);
        Pipes.steamLevel = 2;
        // The list entry and the item given to BeginLine must name the same thing, as the line is
        // described in both places.
        factory.data.lineProcessList[0] = bomb;
        factory.BeginLine(new ItemData(Game.itemDefData[bomb]) { belong = factory }, 0);
        play.Run(3);
        ProcessDisplayPanel.Instance.FlashData(factory);
        play.Run(.1f);
        var line = ProcessDisplayPanel.Instance.view.All<ProcessUnit>().First();
        var words = GUItool.LabeStrSet("steam_short");
        // The sign on the room and the line in the panel must give the same reason. The materials
        // are in stock, so asking for them would mislead the player.
        Assert.Equal((words, words), (factory.display!.displayText!.text, line.lackMat.text));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_leak_that_is_tapped_in_time_keeps_the_factories_fast(bool isTapped)
    {
        var kitchen = Kitchen();
        Pipes.steamLevel = 1;
        // Measured before there is any steam, as the measure for the doubled speed below.
        var slow = kitchen.GetCurEffectV();
        HomeFieldManager.Instance.powerStation!.data.totalSteam = 1e7f;
        play.Run(3);
        Assert.Equal(2 * slow, kitchen.GetCurEffectV(), 0.001f);
        var leak = play.Find<SteamLeak>();
        if (isTapped) leak.OnTapped();
        // A tapped leak needs a moment to close. One that is left alone gets the time until it
        // bursts and 9 seconds more, enough for the speed to drop and the power station to go out.
        play.Run(isTapped ? 2 : Boiler.SecondsToBurst + 9);
        Assert.Equal(isTapped ? 2 * slow : slow, kitchen.GetCurEffectV(), 0.001f);
        Assert.Equal(isTapped, HomeFieldManager.Instance.powerStation.turnOnPower);
        // After a burst the station comes back by itself within a minute, and the leak is gone in
        // both cases.
        play.Run(60);
        Assert.True(HomeFieldManager.Instance.powerStation.turnOnPower);
        Assert.False(leak.Exists());
    }
}
