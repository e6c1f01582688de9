using Lamplight.Game.Tests.Balance;

namespace Lamplight.Game.Tests;

/// <summary>
/// Plays the games that lie beside this file. "./play --look" goes on with them, and so do tests that need a bunker with a past.
/// </summary>
public class KeptGames
{
    const int Coins = 10_000, Water = 120, Guests = 8;

    /// <summary>
    /// <c>./test --keep</c> makes them anew. Somebody with a rich aunt plays: the rules are those of any game, only money is never what
    /// is missing, so there is more to see.
    /// </summary>
    [OnlyWhenAsked]
    [Trait("Category", "Keep")]
    public void Play_them_once_more()
    {
        using var game = new Fortnight(difficulty: 1, attention: 30);
        var met = new HashSet<int>();
        game.Keeper.Guests = Guests;
        game.Keeper.Looked += () =>
        {
            met.UnionWith(HomeBattle.Instance.monDicListList.SelectMany(wave => wave).SelectMany(group => group.Keys));
            game.Play.Game.AddOrSubCoin(Math.Max(0, Coins - game.Play.Game.curCoinNum));
            game.Play.Game.AddOrSubDiamond(Math.Max(0, Water - game.Play.Game.curdiamond));
        };
        PlayTo(4.23f, "week-1");
        PlayTo(9.23f, "week-2");
        PlayTo(20.4f, "week-3"); // the first raid comes tonight
        PlayTo(36);
        Household.Enlist(1710, 1703);
        PlayTo(37.23f, "week-6");
        PlayTo(77);
        Household.Enlist(1701, 1720, 1704);
        Household.RaiseStreet(8, 7, 5, 8, 7, 6, 5, 2, 0);
        Household.Hold(8, 5);
        Household.GoOut();
        PlayTo(79.23f, "week-12");
        Household.FinishEmber();
        Keep("launch");
        Assert.Empty(game.Faults);

        void PlayTo(float day, string? name = null)
        {
            while (TimeSystem.Instance.curDay < day) game.Keeper.Play(30);
            if (name == null) return;
            // A journey may have taken the day.
            TimeSystem.Instance.curDay = (int)TimeSystem.Instance.curDay + day % 1;
            Keep(name);
        }

        void Keep(string name)
        {
            Household.WakeUp();
            game.Play.Archive.SaveCurArchive(ArchiveInfo.Running);
            // The keeper knows all of the dead from the start; whoever goes on with this game only those who have come.
            var seen = game.Store.Text("hasShowedMonInfo");
            game.Store.Set("hasShowedMonInfo", string.Concat(met.Select(kind => kind + "_")));
            File.WriteAllText(KeptGame.FileOf(name),
                KeptGame.Write(game.Play.Stage, $"Day {TimeSystem.Instance.curDay:0.0} of a game that ./test --keep has played."));
            game.Store.Set("hasShowedMonInfo", seen);
        }
    }

    /// <summary>A test run that happens to reach this far must not change the games that all others go on with.</summary>
    sealed class OnlyWhenAsked : FactAttribute
    {
        public OnlyWhenAsked()
        {
            if (Environment.GetEnvironmentVariable("LAMPLIGHT_KEEP") == null) Skip = "./test --keep plays the kept games anew.";
        }
    }
}
