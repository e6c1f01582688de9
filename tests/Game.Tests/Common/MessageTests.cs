/*
 * Sends warnings through the stage's messages and asks questions in the window of a WarringPanel,
 * on a bare stage without a bunker. Warnings appear as TipLine objects that vanish by themselves,
 * while a question slows the clock until it ends in any of the ways tried here. The constructor
 * makes the panel anew for each test, and Dispose ends the stage with it.
 */
namespace Lamplight.Game.Tests.Common;

/// <summary>Warnings and questions, and the pace of the game while somebody is asked.</summary>
public class MessageTests : IDisposable
{
    readonly Stage stage = new();
    readonly WarringPanel panel;

    public MessageTests()
    {
        panel = stage.Resources.Make("Common/WarringPanel")!.Get<WarringPanel>()!;
        stage.Run(2.5f);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The panel's own tipLine is left out, as are lines already destroyed, so this counts just the
    /// warnings now on show. It searches again at each use.
    /// </summary>
    List<TipLine> Lines => stage.Objects.Every<TipLine>().Where(line => line != panel.tipLine && line.Exists()).ToList();

    [Fact]
    public void A_repeated_warning_shows_once_and_others_stand_above_each_other()
    {
        Warn("lackCoin");
        Warn("lackCoin");
        Assert.Single(Lines);
        Warn("lackDiamond");
        stage.Run(.9f);
        var heights = Lines.Select(line => line.Object.Position.Y).ToArray();
        // The first line found has to stand at least 49 higher than the second once both have had
        // .9 seconds to move.
        Assert.True(heights[0] - heights[1] >= 49, string.Join(" ", heights));
        stage.Run(2);
        Assert.Empty(Lines);
    }

    [Fact]
    public void What_was_got_is_named()
    {
        stage.Messages.Send(Notices.getItem, 0, 3, "");
        Assert.Equal(stage.Texts["get"] + stage.Texts["coin"] + " x 3", Assert.Single(Lines).content.text);
    }

    [Theory]
    [InlineData("yes", true)]
    [InlineData("no", false)]
    [InlineData("escape", false)]
    [InlineData("hidden", false)]
    [InlineData("scene", false)]
    public void The_game_goes_on_however_a_question_ends(string way, bool agrees)
    {
        // Stays 0 unless the question is confirmed, which hands over the price of 7.
        var agreed = 0;
        panel.warringWin.FlashData("建造", (int price) => agreed = price, 7);
        stage.Run(.2f);
        Assert.Equal(.01f, stage.Clock.Scale);
        switch (way)
        {
            case "yes": stage.Tap(panel.warringWin.confirmBut); break;
            case "no": stage.Tap(panel.warringWin.closeBut); break;
            case "escape": stage.Input.KeyDown(Key.Escape); break;
            case "hidden": panel.HideOrShow(false); break;
            case "scene": stage.Scenes.Load("login"); break;
        }
        stage.Run(.2f);
        Assert.Equal((1f, agrees ? 7 : 0), (stage.Clock.Scale, agreed));
    }

    [Fact]
    public void Who_is_gone_gets_no_answer_and_an_answer_may_ask_again()
    {
        var asker = new SceneObject("asker").Add<Asker>();
        panel.warringWin.FlashData("?", asker.Hear);
        asker.Object.Destroy();
        panel.warringWin.OnConfirm();
        // The destroyed asker can still be read as a plain object, and its count shows that the
        // answer was dropped.
        Assert.Equal(0, asker.Heard);

        // The answer asks its next question in the same window. Were the window closed after the
        // answer had run, the second question would vanish with it.
        panel.warringWin.FlashData("Really?", () => panel.warringWin.FlashData("Really really?", () => { }));
        panel.warringWin.OnConfirm();
        Assert.Equal((true, "Really really?"), (panel.warringWin.IsOpen, panel.warringWin.content.text));
    }

    void Warn(string key) => stage.Messages.Send(Notices.waringLine, key);

    sealed class Asker : Script
    {
        public int Heard;
        public void Hear() => Heard++;
    }
}
