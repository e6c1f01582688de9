/*
 * Plays the home field through a real game started by Play.InBunker: routes on the walk map, loot
 * that flies and is picked up, clients at the door and on the road, remembered weapon sales,
 * attacks and background audio. The tests write state straight into the managers, let game time
 * pass with play.Run and then read what came of it. Home goes through a static instance, so a game
 * has to be started before it is used and is disposed at the end of the test.
 */
namespace Lamplight.Game.Tests.Bunker;

public class HomeFieldTests
{
    /// <summary>
    /// Looked up at each use instead of being kept, so that a test which starts two games in a row
    /// doesn't hold on to the manager of the first.
    /// </summary>
    static HomeFieldManager Home => HomeFieldManager.Instance;

    [Fact]
    public void Everybody_finds_a_way_from_the_road_to_every_storey()
    {
        using var play = Play.InBunker();
        var road = new Vector3(40, 30.1f, 2);
        foreach (var cave in Home.allCaveList)
        {
            var goal = cave.ground!.WorldPosition;
            var way = play.Stage.WalkMap.FindPath(road, goal);
            // A route that stops short of the cave is no route: its last corner must lie within
            // one unit of the goal. Count is asked first because way[^1] throws on an empty list.
            Assert.True(way.Count > 0 && Vector3.Distance(way[^1], goal) < 1, $"no way to cave {cave.index}");
            // Through the gate house and down its ladder, never through the ground.
            Assert.Contains(way, corner => Vector3.Distance(corner, new Vector3(-15.1f, 30.1f, 6.4f)) < 1);
        }
        Assert.True(play.Stage.WalkMap.FindPath(road, new Vector3(31, -3, 1)).Count > 0);
        Assert.True(play.Stage.WalkMap.FindPath(road, new Vector3(40, -45.8f, 2)).Count > 0);
    }

    /// <summary>
    /// The number of things doesn't simply grow with the amount: 300 gives 30 but 301 only 20. The
    /// rows stand on both sides of the steps at 15/16 and 300/301.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(4, 4)]
    [InlineData(5, 5)]
    [InlineData(15, 7)]
    [InlineData(16, 10)]
    [InlineData(300, 30)]
    [InlineData(301, 20)]
    [InlineData(1001, 30)]
    public void A_gain_is_shown_by_a_few_things(int amount, int things) => Assert.Equal(things, HomeFieldManager.ThingsFor(amount));

    [Fact]
    public void Loot_flies_out_and_waits_for_the_next_shower()
    {
        using var play = Play.InBunker();
        Home.ShowFlyGetedMat(21, 3, new Vector3(0, 33, 1), inBattle: false);
        Assert.Equal(3, play.Stage.Objects.Every<MatAction>().Count());
        play.Run(2.5f);
        var waiting = Home.matObjPool[21];
        Assert.Equal(3, waiting.Count);

        // The waiting thing is spoilt on purpose. GetMatObj must hand out this very object, the
        // first in the pool, and put both fields back to false and 1.
        var again = waiting[0];
        (again.isDropedItem, again.mulNum) = (true, 10);
        Assert.Same(again, Home.GetMatObj(21, Vector3.UnitY));
        Assert.True(again is { isDropedItem: false, mulNum: 1, Object.Active: true });
    }

    [Fact]
    public void Only_what_was_dropped_can_be_picked_up()
    {
        using var play = Play.InBunker();
        var held = play.Game.GetObjStoredNum(21);
        // Two clicks that must leave the stock of 21 alone: a thing of that id which wasn't
        // dropped, and a dropped one with littleStoneId.
        Drop(21, isDropped: false).OnClicked();
        Drop(Ids.littleStoneId, isDropped: true).OnClicked();
        Assert.Equal(held, play.Game.GetObjStoredNum(21));
        var dropped = Drop(21, isDropped: true);
        dropped.OnClicked();
        Assert.Equal(held + 4, play.Game.GetObjStoredNum(21));
        Assert.False(dropped.Exists());

        static MatAction Drop(int id, bool isDropped)
        {
            // The fields are set after GetMatObj, which resets them. The mulNum of 4 is what one
            // pick-up adds to the stock.
            var thing = Home.GetMatObj(id, new Vector3(5, 33, 1))!;
            (thing.isDropedItem, thing.mulNum) = (isDropped, 4);
            return thing;
        }
    }

    [Fact]
    public void Whoever_wants_to_leave_is_gone_at_the_end_of_the_road()
    {
        using var play = Play.InBunker();
        var person = Home.CreatClient(200, null)!;
        person.Position = Home.enterOrleaveArea[0].WorldPosition;
        person.StandStill();
        // Standing in the area at the road isn't enough to vanish. Only with the state leave does
        // the person go, within half a second.
        play.Run(1);
        Assert.True(person.Exists());
        person.actionState = ActionState.leave;
        play.Run(0.5f);
        Assert.False(person.Exists());
    }

    [Fact]
    public void Nobody_carries_a_virus_through_the_door_unnoticed()
    {
        using var play = Play.InBunker();
        var person = Home.CreatClient(200, null)!;
        person.Position = new Vector3(-8, 30.1f, 2);
        Infection.Begin(person, after: 100);
        person.TransState(ActionState.goToBuilding);
        person.SetTarget(Home.researchCenter!.GetRandomPos());
        play.Run(3);
        Assert.Contains("showTip " + play.Stage.Texts["有病毒携带者进入！"], play.Said);
        play.Run(11);
        // The person started at a height of 30.1, so below 24 means that the warning didn't keep
        // them from going down.
        Assert.True(person.Position.Y < 24);
    }

    [Fact]
    public void Sold_weapons_are_remembered_and_a_damaged_note_costs_only_itself()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            Home.OnSaleGoods(1043, 3);
            Home.OnSaleGoods(1043, 3);
            // Sales of one weapon add up, 3 and 3 to 6, while 1000 must not appear in the saved
            // text at all.
            Home.OnSaleGoods(1000, 5);
            Home.OnSaleGoods(1069, 1);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            Assert.Equal("1043_6,1069_1,", store.Text("saleWeaponKey_-1"));
        }
        // One entry has no count and one has a count that is no number. The good ones before and
        // behind them must still be read.
        store.Set("saleWeaponKey_-1", "1043_6,rust,1069_x,1071_2,");
        using (Play.InBunker(store)) Assert.Equal(new() { [1043] = 6, [1071] = 2 }, Home.saleWeaponDic);
    }

    [Fact]
    public void An_attack_is_over_when_the_turret_falls()
    {
        using var play = Play.InBunker();
        Assert.False(HomeBattle.IsOn);
        HomeBattle.Instance.curWave = 0;
        Assert.True(HomeBattle.IsOn);
        (play.Game.battery!.InBattleMode, play.Game.battery.data.hp) = (true, 0);
        Assert.False(HomeBattle.IsOn);
    }

    [Fact]
    public void Music_goes_on_until_its_time_is_over()
    {
        using var play = Play.InBunker();
        Home.PlayBgAudioByType(-1);
        var battle = Home.choiceBg!;
        Assert.True(battle.IsPlaying);
        // Another type is asked for while the first piece still plays, and that piece must stay
        // the chosen one.
        Home.PlayBgAudioByType(4);
        Assert.Same(battle, Home.choiceBg);
        Home.PlayBgAudio(false);
        Assert.True(battle.IsPaused);
        Home.PlayBgAudio(true);
        Assert.True(Home.choiceBg is { IsPlaying: true, IsPaused: false });
    }
}
