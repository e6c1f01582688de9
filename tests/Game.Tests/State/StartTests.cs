/*
 * Follows a game from its first frame to leaving the scene: the order of the start steps, the
 * tables that get filled, the faults logged on the way and what reaches the store at the end. Each
 * test makes its own play with Begin, Ready or InBunker, depending on how far the start should
 * have gone, and reads the outcome from the game, the log or the store.
 */
namespace Lamplight.Game.Tests.State;

public class StartTests
{
    sealed class Waker(string name, StartStep step, List<string> woken) : Script, IStartsWithGame
    {
        public StartStep StartStep => step;

        public void Init()
        {
            // Noted before the throw, so the rocket is in the list although its start fails.
            woken.Add($"{name} {Clock.Frame}");
            if (name == "rocket") throw new InvalidOperationException("out of order");
        }
    }

    [Fact]
    public void A_game_starts_frame_by_frame_in_its_order()
    {
        using var play = Play.Begin();
        var woken = new List<string>();
        // Added in another order than the one expected below, so the order of waking must come
        // from the step and not from the adding.
        foreach (var step in new[] { StartStep.World, StartStep.Rocket, StartStep.Bunker, StartStep.Tribes })
            new SceneObject().Add(new Waker(step.ToString().ToLower(), step, woken));

        // Keeps the first frame at which the game is ready; if that never comes it stays 0 and
        // fails the range check.
        var loaded = 0;
        for (var frame = 1; frame <= 40; frame++)
        {
            play.Stage.Step(.1f);
            if (frame == 8) Assert.True(play.Game is { loadDefDataTable: true, hasLoadUserData: false });
            if (frame == 9) Assert.True(play.Game.hasLoadUserData);
            if (play.Game.isInit && loaded == 0) loaded = frame;
        }

        // The rocket fails; nobody after it goes without.
        Assert.Equal(["bunker 11", "rocket 11", "tribes 13", "world 14"], woken);
        Assert.InRange(loaded, 25, 26);
        Assert.Contains(play.Stage.Log.Lines, line => line.Contains("out of order"));
    }

    [Fact]
    public void All_tables_are_filed_without_a_complaint()
    {
        using var play = Play.Ready();
        var game = play.Game;
        Assert.DoesNotContain(play.Stage.Log.Lines, line => line.Contains("data is wrong") || line.Contains(".csv"));
        // Tables are found by the ending of their field name, so a new one is checked without a
        // change here, but it must be a dictionary or the cast throws.
        foreach (var field in typeof(GameInfo).GetFields().Where(f => f.Name.EndsWith("DefData") || f.Name is "exploreEventData"))
            Assert.True(((System.Collections.IDictionary)field.GetValue(game)!).Count > 0, field.Name);
        Assert.All(game.guidMisDefData.Keys, id => Assert.InRange(id, 800, 899));
        Assert.DoesNotContain(game.misDefData.Keys, id => id is >= 800 and <= 899);
        Assert.All(game.itemDefData.Values, item => Assert.True(item.mass > 0));
    }

    [Fact]
    public void The_whole_bunker_wakes_without_a_fault()
    {
        using var play = Play.InBunker();
        play.Run(5);
        Assert.True(play.Stage.Log.Faults == 0, string.Join("\n", play.Stage.Log.Lines));
    }

    [Fact]
    public void Leaving_the_scene_saves_the_game_once_unless_it_is_lost()
    {
        var store = new Store();
        // The play is disposed at the end of this statement, and that is what saves: 3000 coins at
        // the start and 11 more make 3011.
        using (var play = Play.Ready(store)) play.Game.AddOrSubCoin(11);
        Assert.Contains("\"curCoinNum\":3011", store.Text("game_-1"));

        using (var play = Play.Ready(store))
        {
            play.Game.AddOrSubCoin(500);
            play.Game.AddOrSubDiamond(7);
            // A lost game is not written, so the 500 coins are gone and 3011 stays; the diamonds
            // lie under another key and are kept.
            play.Game.isLost = true;
        }
        Assert.Contains("\"curCoinNum\":3011", store.Text("game_-1"));
        Assert.Contains("\"curdiamond\":7", store.Text("userKey"));
    }
}
