namespace Lamplight.Game.Buildings;

/// <summary>The day's gambling game of the living area, for those who have nothing to do.</summary>
public sealed class LiveAraaEventWin : Script
{
    public Frame eventG = null!;
    public Sprite gameIcon = null!;
    public Label eventName = null!, words = null!, capitalNum = null!, noEventTip = null!;
    public Grid players = null!;
    public Button eventBut = null!;

    int game; // whoever has seen the table may sit down, also after midnight

    static LiveArea Area => HomeFieldManager.Instance.liveArea!;

    protected override void Awake()
    {
        eventBut.Enabled = () => EveningOut.WhyNot() == null;
        eventBut.Why = () => Text(EveningOut.WhyNot() ?? "");
        eventBut.Click = OnEnterMiniGame;
    }

    public void FlashData()
    {
        game = Area.miniGameID;
        (noEventTip.Active, eventG.Active) = (game < 0, game >= 0);
        if (game < 0) return;
        (gameIcon.sprite, eventName.text, words.text) = ("miniGame/miniGame_" + game, Text("miniGame_" + game), Text("area_game_words"));
        var stake = EveningOut.CoinsFor(game);
        capitalNum.text = stake.ToString("N0");
        players.Fill(EveningOut.Guests(), (FaceUnit cell, ActorData guest) => cell.Show(guest.GetLook()));
    }

    void OnEnterMiniGame()
    {
        Area.EndGames();
        LiveAreaPanel.Instance.OnExit();
        EveningOut.Begin(game);
    }
}
