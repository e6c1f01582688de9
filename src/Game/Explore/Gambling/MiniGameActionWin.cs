/*
 * Runs one round from opening to payment. FlashData stores table, den and kind, makes the game
 * with this window as its show, clears the last round and starts PlayRound, which lays the antes,
 * waits for the game to play and settles. After cards the result page follows; after the revolver
 * the visit ends. Taps go to the table only while it is asking, and the host is told to remember
 * the money after each step that moves it.
 */
namespace Lamplight.Game.Explore;

/// <summary>
/// The gambling table as the player sees it. It opens a round, hands the player's taps on to the <see cref="GamblingTable"/> and
/// settles at the end. What a round shows and how the revolver goes round stand in files of their own.
/// </summary>
public sealed partial class MiniGameActionWin : Script
{
    const int OnlookersChip = 3, Handful = 4;

    public SceneObject view = null!;
    public Button infoBut = null!, gengzhuBut = null!, giveUpPukeForShowHand = null!;
    public Label gameNameLabel = null!, curStakeLabel = null!, curCapitalLabel = null!, otherCapitalLabel = null!, gamblerName = null!,
        heroName = null!, playerNum = null!, otherNum = null!;
    public PukeAreaContraller playerArea = null!, otherArea = null!;
    public PukeFapaiArea fapaiArea = null!;
    public PukeStakeArea stakeArea = null!;
    public List<Chip> chipList = [];
    public Widget chipG = null!, cardG = null!, plates = null!, turn = null!;
    public Sprite gambler = null!, hero = null!;
    public ShowTipInMiniGame tipShow = null!;
    public TableDoors doors = null!;
    public TableRules infoG = null!;
    public Label remark = null!, hint = null!, discard = null!;

    GamblingTable table = null!;
    TableGame game = null!;
    GamblingDen den = null!;
    int kind;

    static ExploreMiniGamePanel Host => ExploreMiniGamePanel.Instance;

    protected override void Awake()
    {
        for (var i = 0; i < chipList.Count; i++)
        {
            // A copy for each handler: all of them would share the loop's own variable and pass
            // chipList.Count, one past the last chip.
            var chip = i;
            chipList[i].texture.Click = () => OnStakeByPlayer(chip);
        }
        gengzhuBut.Click = () => OnStakeByPlayer(table.curCallStakeIndex);
        giveUpPukeForShowHand.Click = OnGiveUpForShowHand;
        infoBut.Click = () => infoG.FlashData(kind);
        playerArea.Chosen = place => (game as Pairs)?.OnDiscardByPlayer(place);
        // An onlooker's stake puts one chip on the den's felt, any other a handful of four.
        stakeArea.Landed = chip => den.AddChips(chip, chip == OnlookersChip ? 1 : Handful);
    }

    /// <summary>A new round at the same table.</summary>
    public void FlashData(int game, GamblingTable table, GamblingDen den, ActorData player)
    {
        // Whatever still runs from the last round must end first, or it would go on with the new
        // table and game.
        StopRoutines();
        (kind, this.table, this.den) = (game, table, den);
        view.Active = true;
        // Comes before Clear, which writes the table's stakes and money on chips and labels; Clear
        // also needs kind, to hide the cards for the revolver.
        table.Prepare(Host.Capital);
        this.game = TableGame.Of(game, table, this);
        Clear();
        gameNameLabel.text = Text("miniGame_" + game);
        infoG.HangUp(game);
        hint.text = game == ExploreMiniGamePanel.Revolver ? "" : Text("gamble_chip_" + game);
        (gambler.sprite, gamblerName.text) = ($"miniGame/NPC{table.dealer.ID + 1}", table.dealer.Name);
        (hero.sprite, heroName.text) = ($"actor/{ActorData.KindOf(player.ID)}", player.actorName);
        Run(PlayRound());
    }

    void Clear()
    {
        fapaiArea.Clear();
        playerArea.Clear();
        otherArea.Clear();
        tipShow.Hide();
        den.ClearPot();
        den.Rest();
        playerNum.Object.Parent!.Active = otherNum.Object.Parent!.Active = false;
        cardG.Active = kind != ExploreMiniGamePanel.Revolver;
        gunLoad.view.Active = gunShot.view.Active = gunCleaning.self.Active = false;
        // A remark cut off by StopRoutines can't hide its bubble any more, so it is done here.
        remark.Object.Parent!.Active = false;
        for (var i = 0; i < chipList.Count; i++)
        {
            chipList[i].texture.sprite = $"miniGame/chip{i}";
            chipList[i].FlashData(table.stakeList[i]);
        }
        HideButs();
        Count();
    }

    IEnumerable<Wait> PlayRound()
    {
        MyTool.SetAudio(Audio.beginMiniGame);
        yield return ToEnd(doors.Open(kind, kind == ExploreMiniGamePanel.Revolver ? table.capital : table.stakeList[0]));
        Tip("开局！！");
        Remark("sits");
        yield return Seconds(1);
        game.LayAntes();
        Host.Remember();
        yield return Seconds(1);
        yield return ToEnd(game.Play());
        // A tuple is evaluated from left to right, and the order matters: the pot is read before
        // Settle, the winner after it.
        var (stake, gain, won) = (table.curStake, game.Settle(), table.Player.isWin);
        Host.Remember();
        Count();
        MyTool.SetAudio(Audio.getClips);
        if (won) Deeds.Tell(Deed.WonBet);
        yield return ToEnd(kind == ExploreMiniGamePanel.Revolver ? EndVisit(won, stake) : ShowResult(won, gain));
    }

    IEnumerable<Wait> ShowResult(bool won, int gain)
    {
        // Adds the gain to the dealer's losses, from which the host's WhyNotAgain is worked out:
        // with a capital of 1000 he is broke at 4000.
        Host.OnRoundOver(gain);
        PayPot(won);
        den.Show(won);
        // The occasion is the dealer's: he loses when the player has won.
        Remark(won ? "loses" : "wins"); // the page after it says who has won
        yield return Seconds(1.6f);
        tipShow.Hide();
        playerNum.Object.Parent!.Active = otherNum.Object.Parent!.Active = false;
        Host.cleaningWin.FlashData(won, gain, table.Player.hasedPaiList);
    }

    /// <summary>After the revolver nobody wants another round.</summary>
    IEnumerable<Wait> EndVisit(bool won, int stake)
    {
        yield return ToEnd(gunCleaning.FlashData(won, stake));
        // OnLeave stops this window's routines, this one among them, so nothing may come after it.
        // The host's own routine closes the view.
        Host.OnLeave();
    }

    static GameInfo Game => GameInfo.Instance;

    public void OnStakeByPlayer(int index)
    {
        if (!table.isAsked) return;
        if (table.WhyNot(index) is { } reason)
        {
            Notices.ShowLine(Text(reason));
            return;
        }
        // When the table refuses, the buttons stay and the player can choose again.
        if (!table.OnStakeByPlayer(index)) return;
        Host.Remember();
        HideButs();
    }

    public void OnGiveUpForShowHand()
    {
        if (!table.isAsked) return;
        Tip("玩家放弃了！");
        // Nothing is paid here; PlayRound settles once the game has ended.
        table.OnGiveUpByPlayer();
        HideButs();
    }
}
