/*
 * Plays eight weeks at each difficulty, once with somebody who deals with trouble and once with
 * somebody who looks away, and prints a table for each game. PlayOne hooks a Diary to the keeper's
 * looks; the Diary notes each new trouble, acts on it if careful, and reads losses by theft from
 * the game's log. Raiders are struck down in both kinds of game, so raids don't decide the
 * comparison. The test itself fails only on faults that the games noted.
 */
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Balance;

/// <summary>Eight weeks of bad luck: what comes when, what it costs, and what somebody saves who looks up in time.</summary>
public sealed class TroubleWeeksTests
{
    const int Weeks = 8;

    /// <summary>Printed by <c>./test --balance</c>.</summary>
    [Fact, Trait("Category", "Balance")]
    public void Eight_weeks_of_trouble()
    {
        // Three difficulties by two habits make six games, played side by side.
        var games = from difficulty in Enum.GetValues<Difficulty>() from isCareful in new[] { true, false } select (difficulty, isCareful);
        Assert.Empty(games.AsParallel().SelectMany(game => PlayOne(game.difficulty, game.isCareful)).ToList());
    }

    static List<string> PlayOne(Difficulty difficulty, bool isCareful)
    {
        using var game = new Fortnight((int)difficulty);
        var diary = new Diary(game.Play, isCareful);
        // The diary has to listen before Live starts, or the first troubles would be missed.
        game.Keeper.Looked += diary.LookRound;
        game.Live(7 * Weeks);
        Figures.Note([$"{difficulty}, {(isCareful ? "careful" : "looks away")}", .. diary.Lines(), .. game.Faults.Take(5), ""]);
        return game.Faults;
    }

    /// <summary>
    /// The order counts: the values 0, 1 and 2 are handed to Fortnight as its difficulty.
    /// </summary>
    enum Difficulty { Easy, Normal, Hard }

    sealed class Diary
    {
        readonly Play play;
        readonly bool isCareful;
        /// <summary>
        /// Troubles already noted. One that lasts over many looks is entered only on the day it was
        /// first seen.
        /// </summary>
        readonly HashSet<object> known = [];
        readonly List<(int Day, string What)> happened = [];
        readonly Dictionary<int, int> stolen = []; // coins' worth by week
        int caught, coinsOfTaps, most;

        public Diary(Play play, bool isCareful)
        {
            (this.play, this.isCareful) = (play, isCareful);
            play.Stage.Log.Written += line =>
            {
                // After the marker and its space, three characters in all, come numbers parted by
                // spaces: first what was taken, then how many. A 0 stands for coins, so "0 250"
                // adds 250, while five of a thing that sells at 12 add 60. A line with anything
                // but numbers there makes Parse throw.
                if (!line.Contains("被盗 ")) return;
                var loss = line[(line.IndexOf("被盗 ", StringComparison.Ordinal) + 3)..].Split(' ').Select(int.Parse).ToList();
                stolen[Day / 7] = stolen.GetValueOrDefault(Day / 7) + loss[1] * (loss[0] == 0 ? 1 : MarketSystem.GetObjCurPrice(loss[0]));
            };
        }

        /// <summary>
        /// Whole days counted from 0; divided by seven they give the week, so day 13 belongs to
        /// week 1, the second column.
        /// </summary>
        static int Day => (int)TimeSystem.Instance.curDay;

        /// <summary>
        /// Troubles are noted and counted before Care gets rid of them; the other way round, a
        /// careful player would seem to have had fewer.
        /// </summary>
        public void LookRound()
        {
            foreach (var raider in HomeBattle.Instance.baseMonsList.ToList()) // the turret does its work
                if (raider.Exists() && raider.IsAlive) raider.OnHurt(10_000_000);
            if (HomeBattle.Instance.IsFought) HomeBattle.Instance.enterBattle = true;
            foreach (var thing in play.Stage.Objects.Every<Visit>()
                .Where(visit => visit is Envoy or TributeCollector or Unpaid or PartDealer).Concat<Script>(
                         play.Stage.Objects.Every<Intruder>().Where(one => !one.IsGuest)).Concat(play.Stage.Objects.Every<Infection>())
                         .Concat(play.Stage.Objects.Every<SteamLeak>()).ToList())
                if (thing.Exists() && known.Add(thing)) happened.Add((Day, thing.GetType().Name));
            // Weather is kept in the same set as the visitors, so each disaster object is entered
            // once, under the name of its kind.
            if (HomeWeatherManager.Instance.curDisaster is { disaster: not Disaster.fine } weather && known.Add(weather))
                happened.Add((Day, weather.disaster.ToString()));
            most = Math.Max(most, Worries.Count);
            if (isCareful) Care();
            // Protesters and collectors get an answer in either kind of game: yes from the careful
            // player, no from the other. A visitor without event data doesn't match.
            foreach (var visitor in Visitors.Instance.allClientsList.ToList())
                if (visitor.Exists() && visitor.actionState == ActionState.waitForEvent
                    && visitor.eventData?.type is infoType.protest or infoType.protestWages or infoType.protectionFee)
                {
                    visitor.OnResPonseEvent(isCareful);
                }
        }

        void Care()
        {
            // Only thieves who aren't being driven off yet are tapped, which keeps one from being
            // counted as caught twice.
            foreach (var thief in play.Stage.Objects.Every<Intruder>()
                .Where(thief => thief.Exists() && thief is { beDrived: false, IsGuest: false }).ToList())
            {
                // The purse is read before and after the two taps; the difference is what the
                // thief dropped.
                var coins = play.Game.purse.AllCoins;
                for (var tap = 0; tap < 2; tap++) thief.BeClickedByPlayer();
                coinsOfTaps += play.Game.purse.AllCoins - coins;
                if (thief.beDrived) caught++;
            }
            foreach (var ill in play.Stage.Objects.Every<Infection>().ToList()) ill.Treat();
            foreach (var leak in play.Stage.Objects.Every<SteamLeak>().ToList()) leak.OnTapped();
        }

        public IEnumerable<string> Lines()
        {
            yield return "".PadRight(20) + string.Concat(Enumerable.Range(1, Weeks).Select(week => $"{week,6}"));
            // Kinds are listed by the day they first came. Days are printed from 1, so something
            // on day 7 stands in the second week's column and is listed as day 8.
            foreach (var kind in happened.GroupBy(one => one.What).OrderBy(kind => kind.Min(one => one.Day)))
                yield return kind.Key.PadRight(20)
                    + string.Concat(Enumerable.Range(0, Weeks).Select(week => $"{kind.Count(one => one.Day / 7 == week),6}"))
                    + "   days " + string.Join(" ", kind.Select(one => one.Day + 1).Distinct());
            yield return "stolen, coins' worth".PadRight(20)
                + string.Concat(Enumerable.Range(0, Weeks).Select(week => $"{stolen.GetValueOrDefault(week),6}"));
            yield return $"caught {caught}, coins shaken out {coinsOfTaps}, at most {most} worries at once";
        }
    }
}
