namespace Lamplight.Game.Tests.Balance;

/// <summary>
/// A player who never sleeps: every few seconds it looks round the bunker and does what a sensible person would, with the
/// same operations as the panels. What it can't afford yet it remembers in <see cref="WaitsFor"/>.
/// </summary>
/// <param name="attention">Seconds between two looks: 5 is somebody who likes this game, 300 somebody who watches a film.</param>
public sealed partial class Keeper(Play play, float attention = 5)
{
    /// <summary>Pays nobody who can be sent away, and takes what he can carry.</summary>
    public bool IsCrooked { get; init; }

    /// <summary>What stood in the way at the last look, by what was wanted.</summary>
    public Dictionary<string, string> WaitsFor { get; } = [];

    /// <summary>Missions whose reward was taken since the diary was last written.</summary>
    public List<string> Done { get; } = [];

    GameInfo Game => play.Game;
    Stage Stage => play.Stage;
    static HomeFieldManager Home => HomeFieldManager.Instance;
    static ProjectTeamManager Crews => ProjectTeamManager.Instance;
    ResearchCenter Centre => Game.researchCenter!;

    public void Play(float seconds, float frame = 0.1f)
    {
        if (!knowsTheField) KnowsTheField();
        for (var left = seconds; left > 0 && !HasLeft; left -= attention)
        {
            Wait(attention, frame);
            LookRound();
        }
    }

    bool knowsTheField;

    /// <summary>However little somebody cares for the bunker, a siren brings them back.</summary>
    void Wait(float seconds, float frame)
    {
        for (var left = seconds; left > 0; left -= Doze)
        {
            Stage.Run(MathF.Min(Doze, left), frame);
            if (HomeBattle.Instance.IsFought) Fight();
            Waited?.Invoke();
        }
    }

    const float Doze = 5;

    void LookRound()
    {
        WaitsFor.Clear();
        savedFor.Clear();
        wishedFor.Clear();
        if (savesForJourney) savedFor.Add(Ids.coinID);
        IsBusy = true;
        foreach (var (name, deed) in deeds ??= Deeds())
        {
            var coins = Game.curCoinNum;
            deed();
            Booked[name] = Booked.GetValueOrDefault(name) + Game.curCoinNum - coins;
            if (HasLeft) return;
        }
        Stage.Clock.Scale = 1;
        IsBusy = false;
        Looked?.Invoke();
    }

    /// <summary>Looks round or is on a journey: what comes up now is the answer to what he does.</summary>
    public bool IsBusy { get; private set; }

    List<(string Name, Action Deed)>? deeds;

    List<(string Name, Action Deed)> Deeds() =>
    [
        ("week", EndWeek), ("rewards", TakeRewards), ("air", KeepSupplies), ("wages", PayWages), ("staff", Staff),
        ("missions", DoAsAsked), ("trouble", SeeToTrouble),
        ("rooms", Build), ("levels", Raise), ("guns", Arm), ("treaties", SignTreaties), ("street", CareForStreet), ("soldiers", Recruit),
        ("areas", HoldAreas), ("Ember", GoDown),
        ("beds", Grow), ("factories", Produce), ("gate", Answer), ("airships", FlyAround), ("research", Research), ("better", Improve), ("extras", FitExtras),
        ("shop", Sell), ("journeys", Explore), ("cards", PlayCards),
    ];

    /// <summary>What each kind of deed has cost or brought in coins.</summary>
    public Dictionary<string, int> Booked { get; } = [];

    /// <summary>Every few seconds, for those who only watch.</summary>
    public event Action? Waited;

    /// <summary>After each look round, for those who want to see or do more.</summary>
    public event Action? Looked;

    int Stock(int id) => Price.StockOf(id);

    /// <summary>Materials that something more important waits for; factories leave them alone.</summary>
    readonly HashSet<int> savedFor = [];

    /// <summary>Goods for which there is a use, but that nobody holds back others for.</summary>
    readonly Dictionary<int, int> wishedFor = [];

    /// <summary>At least so many; whoever wants more of it still gets that.</summary>
    void WishFor(int id, int num) => wishedFor[id] = Math.Max(wishedFor.GetValueOrDefault(id), num);

    /// <summary>Notes what is lacking, and saves it.</summary>
    bool CanPay(string what, Price price)
    {
        if (price.CanPay()) return true;
        WaitsFor[what] = price.Why();
        // Nobody keeps scrap for something that needs another week of sales.
        var isNear = price.Parts.All(part => part.Id != Ids.coinID || part.Stock > 0.7f * part.Num);
        savedFor.UnionWith(price.Parts.Where(part => !part.IsThere && (isNear || part.Id == Ids.coinID)).Select(part => part.Id));
        return false;
    }

    bool Pay(string what, Price price)
    {
        if (!CanPay(what, price)) return false;
        price.Pay();
        return true;
    }

    /// <summary>The week's settlement: three missions that can be done, and on.</summary>
    void EndWeek()
    {
        if (SettlementManager.Instance is not { logAndMisWin: { } window, view.Active: true }) return;
        foreach (var row in window.nextWeekMisUnitList.Where(row => row.Object.Active && row.isChoicet != null).OrderBy(Effort).Take(3))
            row.isChoicet!.on = true;
        window.confirmBut.Click?.Invoke();

        static int Effort(MisUnit row) => row.mis!.type is misType.createGoods or misType.saleGood or misType.createFood or misType.gather ? 0 : 1;
    }

    void TakeRewards()
    {
        var running = Missions.Instance.weekMissionList.Append(Missions.Instance.curMainMisData).OfType<MissionData>().ToList();
        foreach (var mission in running.Where(mission => !mission.hasGeted && mission.IsFinished()))
        {
            if (InfoTipManager.Instance.FindMission(mission)?.misUnit is not { } row) continue;
            row.FlashData(mission);
            row.OnGetMisReward();
            Done.Add($"{TimeSystem.Instance.curDay:0.00} {GUItool.LabeStrSet(mission.misContent)}");
            if (Enum.TryParse<flowStep>(mission.flowStep, true, out var lesson)) GameBeginFlow.InstanceOrNull?.ActiveStepByOutside(lesson);
        }
        if (InfoTipManager.Instance.dayGiftBut.Active) TakeGift();
    }

    void TakeGift()
    {
        InfoTipManager.Instance.dayGiftBut.Click?.Invoke();
        SevenDayGifWin.Instance.confirmBut.Click?.Invoke();
    }

    /// <summary>Air and medicine for the next days.</summary>
    void KeepSupplies()
    {
        var window = MainUIInfoShowWin.Instance.oxygenInfoWinG;
        // Half the air is enough for everybody, and costs a third.
        if (Game.ResearchLevel > 0 && Game.autoSetedOxygenRateV > 0.5f) Game.OnSetAutoAddOxygen(0.5f);
        while (Game.ResearchLevel > 0 && Game.GetOxygenLastDay() < 2 && Game.curCoinNum > 50)
            window.addOxygenWin.OnAdd();
        if (Game.GetDrugLastDay() < 1 && Stock(Game.curDrugId) > 0) window.addDrugUnit.OnAddNum();
        if (Game.GetDrugLastDay() < 0.1f) WaitsFor["medicine"] = "1 " + GUItool.LabeStrSet("1080");
    }
}
