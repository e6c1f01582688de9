namespace Lamplight.Game.Explore;

/// <summary>The rules of a game in a few lines, and what it pays in the long run. Where there is room they hang beside the table.</summary>
public sealed class TableRules : Script
{
    public Label gameNameLabel = null!, ruleLabel = null!, odds = null!;
    public Button closeInfoBut = null!;

    bool isKnown;

    protected override void Awake()
    {
        closeInfoBut.Click = Close;
        Get<Widget>()!.Back = Close;
    }

    void Close() => (isKnown, Object.Active) = (true, false);

    /// <summary>Unless somebody has put them away before.</summary>
    public void HangUp(int game)
    {
        if (!isKnown && Stage.Screen.Breadth >= 1) FlashData(game);
        else Object.Active = false;
    }

    public void FlashData(int game)
    {
        Object.Active = true;
        (gameNameLabel.text, ruleLabel.text, odds.text) = (Text($"miniGame_{game}"), Text($"miniGameRules_{game}"), OddsOf(game));
    }

    public static string OddsOf(int game) => Odds.Of(game) is { back: var back } ? string.Format(Text("gamble_odds"), back) : "";
}
