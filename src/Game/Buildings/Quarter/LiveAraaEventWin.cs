namespace Lamplight.Game.Buildings;

/// <summary>The day's gambling game of the living area, with up to three idle managers.</summary>
public sealed class LiveAraaEventWin : Script
{
    const int Seats = 3;

    public Frame eventG = null!;
    public Sprite gameIcon = null!;
    public Label eventName = null!, words = null!, capitalNum = null!, noEventTip = null!;
    public Grid players = null!;
    public Button eventBut = null!;
    public int coinNum = 1000;

    static LiveArea Area => HomeFieldManager.Instance.liveArea!;
    static List<Administrator> Free => AdminstorManager.Instance.adminstorList.FindAll(admin => !admin.InWork());

    string? Obstacle => Free.Count == 0 ? Text("暂无空闲管理员") : Price.Coins(coinNum).Why() is { Length: > 0 } lacking ? lacking : null;

    protected override void Awake()
    {
        eventBut.Enabled = () => Obstacle == null;
        eventBut.Why = () => Obstacle ?? "";
        eventBut.Click = OnEnterMiniGame;
    }

    public void FlashData()
    {
        var game = Area.miniGameID;
        (noEventTip.Active, eventG.Active) = (game < 0, game >= 0);
        if (game < 0) return;
        (gameIcon.sprite, eventName.text, words.text) = ("miniGame/miniGame_" + game, Text("miniGame_" + game), Text("area_game_words"));
        coinNum = GameInfo.Instance.GetMiniGameCapital();
        capitalNum.text = coinNum.ToString("N0");
        capitalNum.colour = Price.Coins(coinNum).CanPay() ? Tones.Amber : Tones.Bad;
        players.Fill(Free.Take(Seats), (FaceUnit cell, Administrator admin) => cell.Show(admin.data.GetLook()));
    }

    [NotBuilt] void OnEnterMiniGame() { }
}
