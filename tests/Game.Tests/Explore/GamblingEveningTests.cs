/*
 * Plays whole evenings at the gambling tables by tapping what the screens show and letting game
 * time run in between. The constructor puts up the house, hires one manager and sets the coins;
 * SitDown then brings a party to a chosen table, and RunUntil waits for each button before it is
 * tapped. Money is checked in the running game as well as in the save that a killed process leaves
 * behind. Further tests follow the informant, the order in which people are asked to go, the game
 * offered in the streets, and the ranking of stud hands, which needs no table at all.
 */
namespace Lamplight.Game.Tests.Explore;

/// <summary>An evening at the gambling table, from the informant at the gate to the coins that come home.</summary>
public sealed class GamblingEveningTests : GameOnDisk
{
    /// <summary>
    /// Taken is the three stakes that SitDown asks for, 3 x 1000. One of them goes to the table and
    /// two stay in the purse.
    /// </summary>
    const int Stake = 1000, Taken = 3000, Chip = 100, Coins = 10_000;

    public GamblingEveningTests()
    {
        // The house has to stand before Hire runs, because Hire looks it up by its ID and counts
        // on finding it.
        Play.Furnish(41, Ids.adminHouseID);
        Hire(902);
        play.Game.curCoinNum = Coins;
    }

    void Hire(int kind)
    {
        // The definition is cloned because stamp, place and name are written into it, and the
        // entry in adminDefData serves for each later hire of that kind.
        var (manager, house) = (play.Game.adminDefData[kind].Clone(), HomeFieldManager.Instance.GetBuildingByID(Ids.adminHouseID)!);
        (manager.dateStamp, manager.pos) = (MyTool.GetTimeStamp(count: 3), house.GetRandomPos());
        manager.InitActorName();
        AdminstorManager.Instance.OnAddActor(manager, house, "");
    }

    static ExploreMiniGamePanel Host => ExploreMiniGamePanel.Instance;

    void RunUntil(Func<bool> isSo, string what)
    {
        // The limit is 1500 steps of .1, so 150 of game time. The condition is tested before a
        // step, so one that already holds costs no time.
        for (var tenths = 0; tenths < 1500; tenths++)
        {
            if (isSo()) return;
            play.Run(.1f);
        }
        throw new Xunit.Sdk.XunitException($"never came: {what}");
    }

    void SitDown(int game)
    {
        // Begin gets the list of those who are free at that moment, so somebody must be free
        // before it is called.
        RunUntil(() => EveningOut.Travellers().Any(), "somebody who is free");
        EveningOut.Begin(game, [.. EveningOut.Travellers()], stakes: 3);
        RunUntil(() => Host.starInfoWin.enterBut.Object.IsShown, "the entry");
        play.Run(.5f);
        play.Stage.Tap(Host.starInfoWin.enterBut);
        RunUntil(() => Host.actionWin.doors.beginGameBut.Object.IsShown, "the doors");
        play.Stage.Tap(Host.actionWin.doors.beginGameBut);
    }

    /// <summary>What somebody finds who loads the game after the process was killed now.</summary>
    int CoinsAfterKill()
    {
        // Coins on the table are saved apart from those of the house, so only the sum of both
        // tells what a player still owns after loading.
        using var store = Killed();
        var data = Json.Read<GameData>(store.Text("game_-1"))!;
        return data.curCoinNum + data.tableCoinNum;
    }

    [Fact]
    public void Whoever_leaves_in_the_middle_loses_the_stake_and_nothing_else_also_by_a_kill()
    {
        SitDown(game: 1);
        Assert.False(play.Game.InHome);
        RunUntil(() => Host.actionWin.turn.Object.IsShown, "the player's turn");
        play.Run(.5f);
        // One chip is gone before the player has decided anything: 10,000 - 100 = 9,900. The other
        // coins of the stake are still counted in the save.
        Assert.Equal(Coins - Chip, CoinsAfterKill());

        play.Stage.Tap(Host.actionWin.chipList[1].texture);
        play.Run(.1f);
        // The tap lays two more chips, so 9,700 are left, and the save knows it a tenth later.
        Assert.Equal(Coins - 3 * Chip, CoinsAfterKill());

        play.Stage.Tap(Host.backBut);
        play.Run(.1f);
        play.Stage.Tap(WarringPanel.Instance.warringWin.confirmBut);
        RunUntil(() => play.Game.InHome, "the way home");
        // At home the table holds nothing and the house has the 9,700 that the last save promised,
        // so leaving and being killed cost the same.
        Assert.Equal((Coins - 3 * Chip, 0), (play.Game.curCoinNum, play.Game.data.tableCoinNum));
    }

    /// <summary>The player never shoots, so it is the dealer who hits. Answers how fresh the victim was.</summary>
    float BeHit()
    {
        SitDown(game: 0);
        // Read before the shot, so that a caller can compare the victim's stamina with it
        // afterwards.
        var stamina = Host.playerGamblerData!.physicalV;
        var gun = Host.actionWin.gunLoad;
        RunUntil(() => gun.view.IsShown, "the revolver");
        play.Run(2);
        // The chambers are tapped where the camera shows them, so the window gets a fixed size,
        // and one step passes before the points are worked out.
        play.Stage.Screen.Window = new Vector2(1366, 768);
        play.Run(.1f);
        var den = play.Stage.Objects.Every<GamblingDen>().Single();
        // Each chamber is tapped once. The label must then read "x 0", which shows that the taps
        // met the chambers and no bullet is left over.
        for (var chamber = 0; chamber < Revolver.MostRounds; chamber++)
        {
            var seen = play.Stage.Screen.ToUi(den.ChamberAt(chamber), play.Stage.Shown.MainEye!);
            play.Stage.Tap(new Vector2(seen.X, seen.Y));
            play.Run(.2f);
        }
        Assert.Equal("x 0", gun.hasBulletNumLabel.text);
        play.Stage.Tap(gun.finishLoadBut);
        RunUntil(() => Host.actionWin.callers.Object.IsShown, "the onlookers");
        // The way back asks first. Closing the question instead of confirming it keeps the player
        // at the table, and the round runs on to the shot.
        play.Stage.Tap(Host.backBut);
        Assert.True(WarringPanel.Instance.warringWin.IsOpen);
        WarringPanel.Instance.warringWin.OnClose();
        // Returns as soon as the flash can be seen, so callers act right after the hit and before
        // anything is treated.
        RunUntil(() => Host.actionWin.gunShot.flash.alpha > 0, "the hit");
        return stamina;
    }

    [Fact]
    public void Whoever_was_hit_can_be_patched_up_at_the_table()
    {
        var stamina = BeHit();
        // 30 diamonds are given and 10 must remain, so the treatment costs 20. It brings stamina
        // back to the value from before the shot.
        play.Game.curdiamond = 30;
        var page = play.Stage.Objects.Every<GunGameCleanning>().Single();
        RunUntil(() => page.treatBut.Object.IsShown, "the doctor");
        page.treatBut.Click!();
        play.Run(.5f);
        WarringPanel.Instance.warringWin.OnConfirm();
        Assert.Equal((stamina, 10), (Host.playerGamblerData!.physicalV, play.Game.curdiamond));
        // The button goes away once it has been used, so the same wound can't be paid for twice.
        Assert.False(page.treatBut.Active);
    }

    [Fact]
    public void Nobody_runs_away_from_a_hit()
    {
        BeHit();
        // The victim is kept here because the stamina is read only after the way home.
        var victim = Host.playerGamblerData!;
        play.Stage.Tap(Host.backBut);
        play.Run(.1f);
        play.Stage.Tap(WarringPanel.Instance.warringWin.confirmBut);
        RunUntil(() => play.Game.InHome, "the way home");
        Assert.InRange(victim.physicalV, 5, 7); // of 1000, and the rest at home has begun
        // After a hit the whole stake of 1000 is lost, while somebody who leaves an ordinary round
        // loses just the chips laid.
        Assert.Equal(Coins - Stake, play.Game.curCoinNum);
    }

    [Fact]
    public void A_round_of_twenty_one_can_be_played_again_and_the_money_adds_up()
    {
        SitDown(game: 2);
        for (var round = 0; round < 2; round++)
        {
            RunUntil(() => Host.cleaningWin.view.IsShown || Host.actionWin.giveUpPukeForShowHand.Object.IsShown, "a choice");
            // Taps the same button whenever it is offered until the reckoning opens. The number of
            // turns depends on the cards, so it can't be fixed.
            while (!Host.cleaningWin.view.IsShown)
            {
                if (Host.actionWin.giveUpPukeForShowHand.Object.IsShown) play.Stage.Tap(Host.actionWin.giveUpPukeForShowHand);
                play.Run(.5f);
            }
            play.Run(.5f);
            // The purse holds 2000 in both rounds: the second one goes on with the capital from
            // the first and takes no new stake.
            Assert.Equal(Taken, Host.Purse + Stake);
            if (round > 0) continue;
            play.Stage.Tap(Host.cleaningWin.playAgeinBut);
            RunUntil(() => Host.actionWin.doors.beginGameBut.Object.IsShown, "the doors");
            play.Stage.Tap(Host.actionWin.doors.beginGameBut);
        }
        // What is left of the stake comes home together with the two untouched ones: 10,000 - 1000
        // + left.
        var left = Host.curCapital;
        play.Stage.Tap(Host.cleaningWin.leaveBut);
        RunUntil(() => play.Game.InHome, "the way home");
        Assert.Equal(Coins - Stake + left, play.Game.curCoinNum);
    }

    [Fact]
    public void An_informant_sells_the_address_and_the_chairs_are_kept()
    {
        RandomSystem.Instance.Run(RandomSystem.Instance.ActiveEventAction(new RandomEvent { curType = GamblingParty.Kind, actorId = 450 }));
        Client? informant = null;
        // The search assigns informant at each poll, so the visitor used below is the very one
        // whose state ended the wait.
        RunUntil(() => (informant = Visitors.Instance.allClientsList.Find(visitor =>
            visitor.Exists() && visitor.eventData?.plots != null)) is { actionState: ActionState.waitForEvent }, "the informant");
        Matter.Of(informant!.eventData).Open(informant, informant.eventData!);
        RunUntil(() => DialogPanel.Instance.yesBut.Object.IsShown, "the question");
        play.Stage.Tap(DialogPanel.Instance.yesBut);
        RunUntil(() => DialogPanel.Instance.skipBut.Object.IsShown, "the address");
        play.Stage.Tap(DialogPanel.Instance.skipBut);
        RunUntil(() => WarringPanel.Instance.warringWin.IsOpen, "the question who goes");
        // The address costs 200, paid before anybody sets out. The stakes are not missing from the
        // coins yet.
        Assert.Equal(Coins - 200, play.Game.curCoinNum);
        play.Stage.Tap(WarringPanel.Instance.warringWin.confirmBut);
        RunUntil(() => Host.starInfoWin.enterBut.Object.IsShown, "the entry");
        play.Run(.5f);
        // Closing the entry instead of going in brings everybody home, and the coins stay at
        // 9,800: only the address was paid.
        play.Stage.Tap(Host.starInfoWin.closeBut);
        RunUntil(() => play.Game.InHome, "the way home");
        Assert.Equal(Coins - 200, play.Game.curCoinNum);
    }

    [Fact]
    public void Nobody_sells_an_address_to_whoever_cant_pay_for_a_chair()
    {
        // Exactly one stake is too little, so the expected event stays in the queue. With 10,000
        // coins it has left the queue after the same time.
        play.Game.curCoinNum = Stake;
        RandomSystem.Instance.Expect(new RandomEvent { curType = GamblingParty.Kind });
        play.Run(5);
        Assert.True(RandomSystem.Instance.HasSameTypeEvent(GamblingParty.Kind));
        play.Game.curCoinNum = Coins;
        play.Run(5);
        Assert.False(RandomSystem.Instance.HasSameTypeEvent(GamblingParty.Kind));
    }

    [Fact]
    public void Heroes_who_have_just_come_home_may_sleep_while_others_can_go()
    {
        var home = (Barracks)Play.Furnish(33, Ids.barracksID);
        var (tired, fresh) = (home.AddNewHero(800)!, home.AddNewHero(806)!);
        tired.data.curRestV = 0;
        RunUntil(() => EveningOut.IdleManagers().Any(), "a free manager");
        // The order counts: the rested hero first, then the idle manager, and the hero without any
        // rest last.
        Assert.Equal([fresh, EveningOut.IdleManagers().First(), tired], EveningOut.Travellers());
    }

    [Fact]
    public void Three_who_have_nothing_to_do_go_to_the_streets_one_game_of_the_evening_with_one_stake()
    {
        // With the manager from the constructor there are five, enough to fill the seats after one
        // of them has been made busy below.
        foreach (var kind in new[] { 903, 904, 905, 906 }) Hire(kind);
        // Rate and day are set before FlashNewEvent, so that the game is drawn under them.
        var area = HomeFieldManager.Instance.liveArea!;
        (area.data.buildingRate, TimeSystem.Instance.curDay) = (100, 14.2f);
        area.FlashNewEvent();
        Assert.InRange(area.miniGameID, 0, 3);
        RunUntil(() => EveningOut.IdleManagers().Count() > EveningOut.Seats, "free managers");
        LiveAreaPanel.Instance.FlashData(3);
        play.Run(.5f);
        var busy = EveningOut.IdleManagers().First();
        // He becomes busy after the panel was filled and before the tap, so the party has to be
        // chosen at the tap.
        busy.actionState = ActionState.inAdmin;
        play.Stage.Tap(LiveAreaPanel.Instance.eventWin.eventBut);
        RunUntil(() => Host.starInfoWin.enterBut.Object.IsShown, "the entry");
        // The street game takes a single stake: 1000 in the purse and 9,000 at home, not the three
        // of SitDown.
        Assert.Equal((Stake, Coins - Stake), (Host.Purse, play.Game.curCoinNum));
        Assert.Equal(EveningOut.Seats, Host.curExplore!.data.actorDataList.Except([busy.data]).Count());
        Assert.False(Host.starInfoWin.addBut.Active);
        area.FlashNewEvent();
        // A second draw on the same evening finds no game, which is stored as -1.
        Assert.Equal(-1, area.miniGameID);
    }

    /// <summary>
    /// Each row holds two hands of five cards, and the first must be worth strictly more. In the
    /// last row the ranks are equal, and 1.11 beats 2.11, so the lower suit number wins.
    /// </summary>
    [Theory]
    [InlineData("1.5 2.5 3.5 4.5 1.9", "4.13 3.13 2.13 1.12 1.12")] // four over a full house
    [InlineData("1.13 2.13 3.9 4.9 1.2", "1.1 2.1 3.3 4.4 1.5")] // two pairs over a pair of aces
    [InlineData("4.1 2.2 3.3 4.4 1.5", "1.13 2.13 3.13 4.2 1.7")] // the ace counts one in a straight
    [InlineData("2.9 2.3 2.11 2.5 2.13", "1.4 2.5 3.6 4.7 1.8")] // flush over straight
    [InlineData("4.1 2.4 3.6 4.8 1.11", "3.1 1.4 2.6 3.8 2.11")] // all alike: the suit of the highest card
    public void The_better_hand_of_stud_wins(string better, string worse) =>
        Assert.True(StudHand.Worth(Cards(better)) > StudHand.Worth(Cards(worse)));

    /// <summary>
    /// A card is written as suit.rank: "4.13" is suit 4, rank 13, and an ace is rank 1.
    /// </summary>
    static PlayingCard[] Cards(string words) =>
        [.. words.Split(' ').Select(word => word.Split('.')).Select(card => new PlayingCard(int.Parse(card[0]), int.Parse(card[1])))];
}
