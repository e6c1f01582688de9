using System.Globalization;

namespace Lamplight.Game.Tests.Balance;

/// <summary>A new game in the real bunker, played by a <see cref="Keeper"/>, with a diary of each day.</summary>
public sealed class Fortnight : IDisposable
{
    /// <summary>How things stood at the end of a day, and what was new in it.</summary>
    public sealed record Day(int Number, int Coins, int Earned, int Water, int Food, int AirDays, int Power, int People, int Rooms, int Level,
        List<string> News, List<string> Waits)
    {
        public override string ToString() => string.Create(CultureInfo.InvariantCulture,
            $"{Number,3} {Coins,7} {Earned,6} {Water,5} {Food,5} {AirDays,4} {Power,6} {People,6} {Rooms,5} {Level,5}  "
            + $"{string.Join(", ", News)}{(Waits.Count > 0 ? "  << " + string.Join("; ", Waits) : "")}");
    }

    public const string Header = "day   coins earned water  food  air  power people rooms level  what was new  << what it waited for";
    const float DayLength = 600;

    public Store Store { get; } = new();
    public Play Play { get; }
    public Keeper Keeper { get; }
    internal Interruptions Interruptions { get; }
    public List<Day> Days { get; } = [];

    /// <summary>Exceptions that the game has caught.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>Nothing that the player does lets time go on.</summary>
    public bool IsStuck { get; private set; }

    readonly float attention;
    readonly HashSet<string> known = [];

    public Fortnight(int difficulty, float attention = 5, int seed = 1, bool isCrooked = false)
    {
        Play = Play.InBunker(Store, seed: seed, difficulty: difficulty);
        Play.Stage.Texts.Language = Language.English;
        Play.Stage.Log.Written += line => Faults.AddRange(line.Contains("Exception") ? [line] : []);
        Play.Game.InitNewGameData();
        Play.Archive.Enabled = false; // each new day is saved, and nobody ends this program in between
        this.attention = attention;
        Keeper = new Keeper(Play, attention) { IsCrooked = isCrooked };
        Interruptions = Interruptions.Of(Play, Keeper);
        Play.Run(2);
        Play.HireFirstCrew();
        News();
    }

    int Parts => (int)MathF.Min(20, DayLength / attention);

    public void Live(int days)
    {
        for (var day = 0; day < days; day++)
        {
            earned = 0;
            var (began, looks) = (TimeSystem.Instance.curDay, 0);
            var today = (int)began;
            var waits = new Dictionary<string, (string What, int Times)>();
            // Battles and journeys take as long as they take; a lost one may end in the week before.
            for (; (int)TimeSystem.Instance.curDay == today && looks < 3 * Parts && !Keeper.HasLeft; looks++)
            {
                Keeper.Play(DayLength / Parts);
                CountSales();
                foreach (var (what, lack) in Keeper.WaitsFor) waits[what] = (lack, waits.GetValueOrDefault(what).Times + 1);
            }
            if (TimeSystem.Instance.curDay == began && !Keeper.HasLeft)
            {
                Faults.Add($"The clock stands still on day {began}: at home {Play.Game.InHome}, battle {HomeBattle.IsOn}, "
                    + $"field {BattleFieldManager.Instance.IsOpen}, talk {DialogPanel.SomebodyTalks}");
                IsStuck = true;
                return;
            }
            Write(today + 1, [.. waits.Where(wait => 4 * wait.Value.Times > looks)
                .Select(wait => $"{wait.Key}: {wait.Value.What} ({100 * wait.Value.Times / looks}%)")]);
        }
    }

    void Write(int number, List<string> waits)
    {
        var (game, roster) = (Play.Game, AdminstorManager.Instance);
        Days.Add(new Day(number, game.curCoinNum, earned, game.curdiamond, game.GetObjStoredNum(Ids.foodId), (int)game.GetOxygenLastDay(),
            (int)game.powerStation!.GetCurCapcity(), roster.adminstorDataList.Count + roster.crewDataList.Count + roster.soldierDataList.Count,
            HomeFieldManager.Instance.GetAllBuilding().Count(room => room.data.hasBuilded), game.ResearchLevel, News(), waits));
    }

    int earned, sold; // coins from sales today, and in this week up to the last look

    /// <summary>The game counts by weeks, and begins anew with each of them.</summary>
    void CountSales()
    {
        var now = TimeSystem.Instance.WeekTakings;
        earned += now >= sold ? now - sold : now;
        sold = now;
    }

    /// <summary>Rooms, goods, researches and missions that the player meets for the first time.</summary>
    List<string> News()
    {
        var game = Play.Game;
        var now = HomeFieldManager.Instance.GetAllBuilding().Where(room => room.data.hasBuilded).Select(room => "" + room.ID)
            .Concat(game.wareHouse.warehouseObjDic.Where(thing => thing.Value > 0).Select(thing => "" + thing.Key))
            .Concat(game.researchCenter!.data.scienceDataList.Where(research => research.isActive).Select(research => "SC_" + research.ID));
        var done = Keeper.Done.ToList();
        Keeper.Done.Clear();
        return [.. now.Where(known.Add).Select(name => Play.Stage.Texts[name]), .. done];
    }

    public void Dispose() => Play.Dispose();
}
