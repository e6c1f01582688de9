/*
 * Shows how a round ended and offers the next step. Awake wires the buttons to the shared
 * ExploreMiniGamePanel, which holds the money, and FlashData fills the window anew for each
 * result. Going on hides the window and has the host play another round; a refill is left to the
 * host, after which only the money is drawn again.
 */
namespace Lamplight.Game.Explore;

/// <summary>After a round of cards: won or lost, and whether to go on.</summary>
public sealed class MiniGameCleaningWin : Script
{
    public SceneObject view = null!, winG = null!, failG = null!;
    public Label exploreCarriedMoney = null!, curCapital = null!, needAddedCoinNum = null!, gain = null!;
    public Button leaveBut = null!, playAgeinBut = null!, fillCaptial = null!;
    public Sprite rays = null!;
    /// <summary>The cards that won.</summary>
    public PukeAreaContraller hand = null!;

    static ExploreMiniGamePanel Host => ExploreMiniGamePanel.Instance;

    protected override void Awake()
    {
        leaveBut.Click = () => Host.OnLeave();
        playAgeinBut.Click = OnContinue;
        // WhyNotAgain is null while another round can be played; otherwise it is a text key, which
        // Why turns into words.
        playAgeinBut.Enabled = () => Host.WhyNotAgain == null;
        playAgeinBut.Why = () => Text(Host.WhyNotAgain!);
        fillCaptial.Click = OnFillCaptial;
    }

    public void FlashData(bool isWin, int result, IReadOnlyList<PlayingCard> cards)
    {
        view.Active = true;
        (winG.Active, failG.Active, rays.Active) = (isWin, !isWin, isWin);
        // The hand still holds the cards of the last result, and without this they would share one
        // fan with the new ones.
        hand.Clear();
        foreach (var card in cards) hand.AddPuke(card.Suit, card.Number, isFront: true);
        (gain.text, gain.colour) = (result >= 0 ? $"+{result}" : result.ToString(), result >= 0 ? Tones.Amber : Tones.Bad);
        MyTool.SetAudio(isWin ? Audio.win0 : Audio.goodBye);
        ShowMoney();
    }

    void ShowMoney()
    {
        (curCapital.text, exploreCarriedMoney.text, needAddedCoinNum.text) = (Host.curCapital.ToString(), Host.Purse.ToString(), $"+{Host.Refill}");
        // Runs again after a refill, so the button goes as soon as the host has nothing more to
        // add.
        fillCaptial.Active = Host.Refill > 0;
    }

    void OnFillCaptial()
    {
        Host.OnFillCaptial();
        MyTool.SetAudio(Audio.getClips);
        ShowMoney();
    }

    void OnContinue()
    {
        OnExit();
        Host.PlayRound();
    }

    public void OnExit() => view.Active = false;
}
