namespace Lamplight.Game.Explore;

/// <summary>
/// A visit to a gambling table: from the door over the stake and as many rounds as the money lasts to the way home. All money
/// moves between the purse of the party and the table; whatever way the player leaves, what is left goes back to the purse once.
/// </summary>
public sealed class ExploreMiniGamePanel : Manager<ExploreMiniGamePanel>
{
    public const int Revolver = 0;
    const int MostTimes = 10, DealersPurse = 4; // times the stake: what the dealer can lose in an evening
    const int Wounded = 5; // strength left after a hit
    const int OutsideMusic = 1, HomeMusic = 0, CardMusic = 2, RevolverMusic = 3;

    public Widget view = null!;
    public MiniGameTranslatePanel translatePanel = null!;
    public MiniGameStarInfoWin starInfoWin = null!;
    public MiniGameActionWin actionWin = null!;
    public MiniGameCleaningWin cleaningWin = null!;
    public Button backBut = null!;

    public Outing? curExplore;
    public int miniGameType; // 0 revolver, 1 stud, 2 twenty-one, 3 pairs
    public int gamblerIndex;
    public ActorData? playerGamblerData;

    GamblingTable? table;
    GamblingDen? den;
    int dealerLost;
    bool isLeaving;

    public bool IsOpen => view.Active;

    static GameInfo Game => GameInfo.Instance;

    /// <summary>What each side brings to a round.</summary>
    public int Capital => Game.GetMiniGameCapital() * Game.capitalMulRate;

    public int curCapital => table?.curCapital ?? 0;
    public int Purse => curExplore!.data.carrieddMoney;

    /// <summary>What the purse can add, so that the player has the full stake again.</summary>
    public int Refill => Math.Min(Capital - curCapital, Purse);

    protected override void Awake() => backBut.Click = view.Back = AskToLeave;

    protected override void Start()
    {
        if (curExplore == null) view.Active = false;
    }

    /// <summary>Opens one of the four games for people who are outside.</summary>
    public void FlashData(Outing explore, int gameType)
    {
        (curExplore, miniGameType, table, dealerLost, isLeaving) = (explore, gameType, null, 0, false);
        Game.capitalMulRate = 1;
        gamblerIndex = Chance.Range(0, Dealer.All.Count - 1);
        UICameraManager.InstanceOrNull?.HidePanels();
        MainUIPanel.InstanceOrNull?.ShowOrHide(false);
        HomeFieldManager.InstanceOrNull?.PlayBgAudio(false);
        Run(Enter());
    }

    IEnumerable<Wait> Enter()
    {
        yield return Seconds(.2f);
        translatePanel.Flash(true);
        yield return Seconds(.5f);
        den = GamblingDen.Open(Dealer.All[gamblerIndex].ID);
        view.Active = true;
        HomeFieldManager.InstanceOrNull?.PlayBgAudioByType(miniGameType == Revolver ? RevolverMusic : CardMusic);
        starInfoWin.FlashData(miniGameType, Dealer.All[gamblerIndex]);
    }

    public void SetHero(int index) => playerGamblerData = curExplore!.data.actorDataList[index];

    /// <summary>The purse holds one usual stake more.</summary>
    public bool CanRaiseStake => curExplore != null && Game.capitalMulRate < MostTimes && Capital + Game.GetMiniGameCapital() <= Purse;

    public void ChangeStake(int step) => Game.capitalMulRate = Math.Clamp(Game.capitalMulRate + step, 1, MostTimes);

    /// <summary>The stake goes from the purse to the table. False, and a warning, when the purse is too light.</summary>
    public bool EnterTable()
    {
        if (isLeaving) return false;
        if (Purse < Capital)
        {
            Notices.ShowLine(Text(Notices.lackCoin));
            return false;
        }
        table = new GamblingTable(Chance, Dealer.All[gamblerIndex], actionWin);
        Move(Capital);
        PlayRound();
        return true;
    }

    void Move(int coins)
    {
        curExplore!.data.carrieddMoney -= coins;
        table!.curCapital += coins;
        Remember();
    }

    public void OnFillCaptial()
    {
        if (!isLeaving && Refill > 0) Move(Refill);
    }

    public void PlayRound() => actionWin.FlashData(miniGameType, table!, den!, playerGamblerData!);

    /// <summary>Dealers aren't rich: whoever has lost too much stakes his hat and goes.</summary>
    public void OnRoundOver(int playersGain) => dealerLost += playersGain;

    /// <summary>The key of what keeps the player from another round; none if there can be one.</summary>
    public string? WhyNotAgain =>
        curCapital < GamblingTable.ChipOf(Capital, 0) ? Notices.lackCoin
        : dealerLost >= DealersPurse * Capital ? "gamble_dealer_broke" : null;

    /// <summary>Money has moved: whoever ends the program now has lost what lies in the pot, and nothing else.</summary>
    public void Remember() => curExplore?.Remember(curCapital + Purse);

    (float Stamina, float Sleep) beforeTheShot;

    /// <summary>A hit is no joke for whoever sat there.</summary>
    public void SomeOneIsHurt()
    {
        beforeTheShot = (playerGamblerData!.physicalV, playerGamblerData.curRestV);
        Lay(Wounded, 0);
        Remember();
    }

    /// <summary>Somebody at the table is a doctor, or was one: he is as he was before the shot.</summary>
    public void Treat() => Lay(beforeTheShot.Stamina, beforeTheShot.Sleep);

    void Lay(float stamina, float rest)
    {
        (playerGamblerData!.physicalV, playerGamblerData.curRestV) = (stamina, rest);
        Game.barracks?.needSave = true;
    }

    void AskToLeave()
    {
        if (isLeaving) return;
        if (table is { curStake: > 0 }) WarringPanel.Instance.warringWin.FlashData(Text("gamble_leave_pot"), OnLeave);
        else OnLeave();
    }

    public void GoBack() => OnLeave();

    /// <summary>What is left goes back to the purse, and the party goes on.</summary>
    public void OnLeave()
    {
        if (isLeaving) return;
        isLeaving = true;
        if (table != null) Move(-curCapital);
        actionWin.StopRoutines();
        Run(Leave());
    }

    IEnumerable<Wait> Leave()
    {
        translatePanel.Flash(false);
        yield return Seconds(.4f);
        view.Active = starInfoWin.view.Active = actionWin.view.Active = cleaningWin.view.Active = false;
        den?.Object.Destroy();
        var party = curExplore!;
        (curExplore, table, den) = (null, null, null);
        party.GoOnExplore();
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
        HomeFieldManager.InstanceOrNull?.PlayBgAudioByType(Game.InHome ? HomeMusic : OutsideMusic);
    }
}
