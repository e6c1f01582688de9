namespace Lamplight.Game.Platform;

/// <summary>How long the lamp has burned and what was fought off, in chalk, and how earlier games have done.</summary>
public sealed class RankPanel : PanelBase<RankPanel>
{
    const string Days = "survivalDay", Battles = "battleRank";
    const int ForOneSkull = 1000, AskAgainAfter = 600; // points, seconds

    public Toggle survivalDayBut = null!, battleRankBut = null!;
    public Button flashRank = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!;
    public RankUIUnit selfUnit = null!;
    public ChalkMarks chalk = null!;
    public Label curRank = null!, record = null!;
    public Widget others = null!;
    public bool isSurvivalDay;

    /// <summary>Whoever keeps the boards of many players takes the place of the one at home.</summary>
    static readonly ILeaderboard Leaderboard = new HomeSlate();

    readonly Dictionary<string, IReadOnlyList<RankData>> known = [];
    float updataTime = float.NegativeInfinity;

    string Board => isSurvivalDay ? Days : Battles;

    /// <summary>Writes down the days of this game, or adds what a battle has earned.</summary>
    public static void OnSetRank(bool isSurvivalDay, int value)
    {
        var game = GameInfo.Instance;
        if (!isSurvivalDay) value = game.data.battleRank += value;
        Leaderboard.Report(isSurvivalDay ? Days : Battles, game.UserData.nickName, value);
        InstanceOrNull?.updataTime = float.NegativeInfinity; // this may have been a step up
    }

    /// <summary>What a new game takes over from this one, by its keys in the store.</summary>
    public static Dictionary<string, string> ForNewGame() => HomeSlate.ForNewGame(Days, Battles);

    protected override void Start()
    {
        survivalDayBut.Click = () => ShowBoard(true);
        battleRankBut.Click = () => ShowBoard(false);
        flashRank.Click = FlashRank;
    }

    public override void FlashData()
    {
        base.FlashData();
        FlashRank();
    }

    void ShowBoard(bool ofDays)
    {
        isSurvivalDay = ofDays;
        FlashScrollview();
    }

    /// <summary>Nobody's place changes by the minute.</summary>
    void FlashRank()
    {
        if (Now - updataTime > AskAgainAfter || known.Values.All(board => board.Count == 0))
        {
            foreach (var board in new[] { Days, Battles }) known[board] = Leaderboard.Top(board);
            updataTime = Now;
        }
        FlashScrollview();
    }

    void FlashScrollview()
    {
        (survivalDayBut.on, battleRankBut.on) = (isSurvivalDay, !isSurvivalDay);
        var own = Leaderboard.Own(Board) ?? new RankData { order = -1, isSelf = true };
        own.actorName = GameInfo.Instance.UserData.nickName; // it was entered under the name of that day
        curRank.text = string.Format(Text(isSurvivalDay ? "board_days" : "board_battles"), own.value);
        record.text = Text(isSurvivalDay ? "board_days_record" : "board_battles_record");
        if (isSurvivalDay) chalk.Count(own.value);
        else chalk.Count(own.value, ForOneSkull, "chalk.skull");
        selfUnit.FlashData(own, isSurvivalDay);
        var rows = known[Board].Where(row => !row.isSelf).ToList();
        others.Active = mScrollView.Active = rows.Count > 0;
        uiUnitBG.Fill(rows, (RankUIUnit row, RankData data) => row.FlashData(data, isSurvivalDay));
        mScrollView.Reset();
    }
}
