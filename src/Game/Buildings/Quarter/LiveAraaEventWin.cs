/*
 * Shows tonight's game and seats idle managers at its table. FlashData takes the game from the
 * area and draws a fresh party; Update then lets Invite keep that party up to date each second.
 * Entering closes the living area panel and begins the game with the guests seated at that moment.
 */
namespace Lamplight.Game.Buildings;

/// <summary>The day's gambling game of the living area, for those who have nothing to do.</summary>
public sealed class LiveAraaEventWin : Script
{
    public Frame eventG = null!;
    public Sprite gameIcon = null!;
    public Label eventName = null!, words = null!, capitalNum = null!, noEventTip = null!;
    public Grid players = null!;
    public Button eventBut = null!;

    readonly List<ActorBase> guests = [];
    int game; // whoever has seen the table may sit down, also after midnight
    Every second = new(1);

    static LiveArea Area => HomeFieldManager.Instance.liveArea!;
    static int Stake => GameInfo.Instance.GetMiniGameCapital();

    protected override void Awake()
    {
        eventBut.Enabled = () => EveningOut.WhyNot(guests) == null;
        eventBut.Why = () => Text(EveningOut.WhyNot(guests) ?? "");
        eventBut.Click = OnEnterMiniGame;
    }

    public void FlashData()
    {
        game = Area.miniGameID;
        (noEventTip.Active, eventG.Active) = (game < 0, game >= 0);
        if (game < 0) return;
        (gameIcon.sprite, eventName.text, words.text) = ("miniGame/miniGame_" + game, Text("miniGame_" + game), Text("area_game_words"));
        guests.Clear();
        Invite();
    }

    /// <summary>Whoever has to work again gives the chair to somebody else.</summary>
    void Invite()
    {
        var idle = EveningOut.IdleManagers().ToList();
        // Guests who are still idle keep their seats and only free ones are drawn anew, so the
        // faces don't change each second.
        guests.RemoveAll(guest => !idle.Contains(guest));
        idle.RemoveAll(guests.Contains);
        Chance.Shuffle(idle);
        // A full table leaves zero to take, and nobody is added.
        guests.AddRange(idle.Take(EveningOut.Seats - guests.Count));
        players.Fill(guests, (FaceUnit cell, ActorBase guest) => cell.Show(guest.data.GetLook()));
        (capitalNum.text, capitalNum.colour) = (Stake.ToString("N0"), GameInfo.Instance.curCoinNum < Stake ? Tones.Bad : Tones.Amber);
    }

    protected override void Update()
    {
        if (eventG.Active && second.Due()) Invite();
    }

    void OnEnterMiniGame()
    {
        // The party can be a second old, so it is renewed before the check.
        Invite();
        if (EveningOut.WhyNot(guests) != null) return;
        // This sets the area's miniGameID to -1 and marks today as played; Begin therefore gets
        // the number kept in game.
        Area.EndGames();
        LiveAreaPanel.Instance.OnExit();
        EveningOut.Begin(game, guests, stakes: 1);
    }
}
