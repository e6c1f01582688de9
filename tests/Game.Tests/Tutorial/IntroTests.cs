/*
 * Plays the opening scene "cg", in which the pod writes its log and asks for a name, until the
 * scene "game" takes over. Begin loads the scene and hands over its single log; the tests then
 * type, tap or skip.
 */
namespace Lamplight.Game.Tests.Tutorial;

public sealed class IntroTests
{
    [Theory]
    [InlineData("", "大壮", "身份信息已确认...")] // the offered name
    [InlineData("τ阿灯:", ".阿灯:", "???")]
    [InlineData("hero", "hero", "???")] // a key of the texts, but here it is somebody's name
    public void The_pod_asks_for_a_name_and_has_doubts_about_a_new_one(string typed, string saved, string answer)
    {
        using var stage = new Stage();
        var intro = Begin(stage);
        while (!intro.chengeNameG.Object.IsShown) stage.Run(1);
        // The first row taps confirm with the offered name untouched. The others first try an
        // empty name, which has to leave the question standing.
        if (typed.Length > 0)
        {
            intro.nameInput.text = "";
            stage.Tap(intro.chengeNameBut);
            stage.Run(1);
            Assert.True(intro.chengeNameG.Object.IsShown); // nobody drops without a name
            intro.nameInput.text = typed;
        }
        stage.Tap(intro.chengeNameBut);
        stage.Run(14);
        // The line break in front makes sure that the answer starts a line of its own. In the
        // second row the saved name also differs from the typed one: its first character has
        // become a dot.
        Assert.Contains("\n" + answer, intro.text.text);
        Assert.Contains("\n" + saved, intro.text.text);
        for (var i = 0; i < 60 && stage.Scenes.Current == "cg"; i++) stage.Run(1);
        Assert.Equal("game", stage.Scenes.Current);
        Assert.Equal(saved, UserData.Load(stage.Store)!.nickName);
    }

    [Fact]
    public void Who_is_in_a_hurry_drops_at_once()
    {
        using var stage = new Stage();
        stage.Tap(Begin(stage).skipBut);
        stage.Run(2);
        Assert.Equal("game", stage.Scenes.Current);
    }

    [Fact]
    public void A_tap_writes_the_rest_of_an_entry_at_once()
    {
        using var stage = new Stage();
        var intro = Begin(stage);
        // The dots end the entry, so their absence shows that it is still being written. A tenth
        // of a second after the tap the full line must be there.
        Assert.DoesNotContain("...", intro.text.text);
        stage.Tap(new Vector2(0, -400));
        stage.Run(.1f);
        Assert.Contains("行动机体激活中...", intro.text.text);
    }

    static ShowCGLog Begin(Stage stage)
    {
        stage.Scenes.Load("cg");
        stage.Run(3);
        return stage.Objects.Every<ShowCGLog>().Single();
    }
}
