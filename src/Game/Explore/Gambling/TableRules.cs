namespace Lamplight.Game.Explore;

/// <summary>The rules of a game in a few lines, and what it pays in the long run.</summary>
public sealed class TableRules : Script
{
    public Label gameNameLabel = null!, ruleLabel = null!, odds = null!;
    public Button closeInfoBut = null!;

    protected override void Awake()
    {
        closeInfoBut.Click = () => Object.Active = false;
        Get<Widget>()!.Back = () => Object.Active = false;
    }

    public void FlashData(int game)
    {
        Object.Active = true;
        (gameNameLabel.text, ruleLabel.text, odds.text) = (Text($"miniGame_{game}"), Text($"miniGameRules_{game}"), OddsOf(game));
    }

    public static string OddsOf(int game) => Odds.Of(game) is { back: var back } ? string.Format(Text("gamble_odds"), back) : "";
}
