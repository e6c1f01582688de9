/*
 * Tests how texts become living objects: XML files into scene objects with filled scripts, scenes
 * that replace each other, and tables of words. MakeStage registers a panel and a card under
 * resource names, and Make builds objects from them, collecting what doesn't fit in Problems and
 * not throwing. LampPanel and LampCard exist only to be filled, with a field for each kind of
 * value the loader has to convert or connect.
 */
using System.Numerics;
using Lamplight.Engine.Loading;
using Lamplight.Engine.Show;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine.Tests;

public class LampPanel : Script
{
    public SceneObject view = null!;
    public Label title = null!;
    public List<Label> rows = [];
    public List<int> prices = [];
    public LampCard[] cards = [];
    public Vector3 place;
    public Colour light;
    public int closed;
    public string[] heard = [];

    /// <summary>
    /// Notes what is already connected when Awake runs. If references were filled in later, title
    /// would still be null here.
    /// </summary>
    protected override void Awake() => heard = [$"{title.key} {rows.Count}"];
    /// <summary>
    /// Private, and reached only by its name in the click attribute.
    /// </summary>
    void Close() => closed++;
}

public class LampCard : Script
{
    public int oil;
    public Sprite icon = null!;
    /// <summary>
    /// No file sets this; the test of copies connects it by hand.
    /// </summary>
    public LampPanel? panel;
}

public class LoadingTests
{
    const string Panel = """
        <Object name="LampPanel">
          <LampPanel view="view" title="title" rows="view/list/*" prices="3, 5" place="1 2 3" light="FF0000" cards="first, second"/>
          <Widget name="view" active="false" at="10 20" alpha="0.5">
            <Button name="close" click="Close" size="80 80" style="button.red"/>
            <Widget name="list">
              <Label name="title" key="lamps" align="right"/>
              <Label fontSize="30"/>
            </Widget>
            <Use prefab="Test/LampCard" name="first" at="0 100" oil="7"/>
            <Use prefab="Test/LampCard" name="second"/>
          </Widget>
          <Model use="lamp" at="0 1 2" turn="0 90 0" scale="2"/>
        </Object>
        """;

    const string Card = """
        <Object>
          <LampCard icon="icon" oil="1"/>
          <Sprite name="icon" sprite="oil"/>
        </Object>
        """;

    static Stage MakeStage(string panel = Panel)
    {
        var stage = new Stage();
        stage.Resources.Add("Test/LampPanel", panel);
        stage.Resources.Add("Test/LampCard", Card);
        return stage;
    }

    [Fact]
    public void A_file_becomes_objects_with_filled_and_connected_scripts()
    {
        using var stage = MakeStage();
        // The name is written in lower case on purpose: resources are found whatever the case.
        var root = stage.Resources.Make("test/lamppanel")!;
        Assert.Empty(stage.Resources.Problems);
        var panel = root.Get<LampPanel>()!;
        Assert.Equal(["lamps 2"], panel.heard);
        Assert.Equal("view", panel.view.Name);
        Assert.Equal((new Vector3(10, 20, 0), .5f, false), (panel.view.Position, panel.view.Get<Widget>()!.alpha, panel.view.Active));
        Assert.Equal(Align.Right, panel.title.align);
        Assert.Equal([3, 5], panel.prices);
        Assert.Equal((new Vector3(1, 2, 3), new Colour(1, 0, 0)), (panel.place, panel.light));
        // The 7 given where the prefab is used wins over the prefab's own 1, which the second card
        // keeps.
        Assert.Equal([7, 1], panel.cards.Select(card => card.oil));
        Assert.Equal("oil", panel.cards[1].icon.sprite);
        Assert.Equal(new Vector3(2), root.Find("Model")!.Get<Model>()!.Object.Scale);

        root.Find("view/close")!.Get<Button>()!.Click!();
        Assert.Equal(1, panel.closed);
    }

    [Theory]
    [InlineData("<Object>\n<LampPanel title=\"view/list\"/></Object>", "LampPanel.xml line 2: title: no object \"view/list\"")]
    [InlineData("<Object>\n<LampPanel title=\"x\"/>\n<Sprite name=\"x\"/></Object>", "LampPanel.xml line 2: title: \"x\" has no Label")]
    [InlineData("<Object>\n<Buton name=\"x\"/></Object>", "LampPanel.xml line 2: no script is called \"Buton\"")]
    [InlineData("<Object><Label\nfontsiz=\"3\"/></Object>", "LampPanel.xml line 2: fontsiz: Label has no such field")]
    [InlineData("<Object><Label\nfontSize=\"big\"/></Object>", "LampPanel.xml line 2: fontSize: \"big\" is no number")]
    [InlineData("<Object>\n<Use prefab=\"Nowhere\"/></Object>", "LampPanel.xml line 2: no prefab \"Nowhere\"")]
    [InlineData("<Object><Button click=\"Explode\"/></Object>", "LampPanel.xml line 1: Click: no script here or above has an operation \"Explode\"")]
    [InlineData("<Object>\n<Use prefab=\"Test/LampPanel\"/></Object>", "Test/LampPanel contains itself")]
    public void What_does_not_fit_is_told_with_its_line_and_the_rest_stands(string file, string problem)
    {
        // Puts one more widget before the closing tag of each faulty text. Finding it afterwards
        // shows that loading went on past the problem.
        using var stage = MakeStage(file.Replace("</Object>", "<Widget name=\"rest\"/></Object>"));
        var root = stage.Resources.Make("Test/LampPanel");
        Assert.Contains(problem, stage.Resources.Problems);
        Assert.NotNull(root!.Find("rest"));
    }

    [Fact]
    public void A_copy_points_into_itself_and_calls_its_own_scripts()
    {
        using var stage = MakeStage();
        var root = stage.Resources.Make("Test/LampPanel")!;
        var panel = root.Get<LampPanel>()!;
        var outside = new SceneObject("outside");
        panel.cards[0].panel = panel;
        // The source is inactive, yet its copy under the outside object must be shown.
        root.Active = false;
        var copy = root.Copy(outside).Get<LampPanel>()!;

        Assert.True(copy.Object.IsShown);
        Assert.Equal(copy.Object, copy.view.Parent);
        // The reference from the card back to its panel lies within what is copied, so it has to
        // lead to the new panel.
        Assert.Equal(copy, copy.cards[0].panel);
        Assert.NotSame(panel.prices, copy.prices);
        copy.view.Find("close")!.Get<Button>()!.Click!();
        // The click on the copy must reach the copy's Close and leave the count of the first panel
        // at 0.
        Assert.Equal((0, 1), (panel.closed, copy.closed));

        // A card alone still belongs to the panel outside of it.
        Assert.Equal(panel, panel.cards[0].Object.Copy().Get<LampCard>()!.panel);
    }

    /// <summary>
    /// Asks for yet another scene while the old one is being taken down. The test expects "cellar"
    /// to be the current scene all the same, so this request must not win.
    /// </summary>
    sealed class Farewell : Script
    {
        public List<string> words = [];
        protected override void OnDisable()
        {
            words.Add("bye");
            Stage.Scenes.Load("another one");
        }
    }

    [Fact]
    public void A_scene_change_says_goodbye_to_all_but_the_survivors()
    {
        using var stage = MakeStage();
        stage.Resources.Add("scenes/cellar", "<Scene><Object name=\"a\"><LampCard icon=\"lamp\"/></Object><Sprite name=\"lamp\"/></Scene>");
        var words = new SceneObject("old").Add<Farewell>().words;
        var archive = new SceneObject("archive") { Survives = true };

        stage.Scenes.Load("cellar");
        // Load only makes a note of the change; nobody is disabled until the stage runs.
        Assert.Empty(words);
        stage.Run(1);
        Assert.Equal(["bye"], words);
        Assert.Equal("cellar", stage.Scenes.Current);
        // The survivor stays in front, the new roots follow in the order of the file, and "old" is
        // gone.
        Assert.Equal(["archive", "a", "lamp"], stage.Objects.Roots.Select(r => r.Name));
        Assert.Equal("lamp", stage.Objects.Find("a")!.Get<LampCard>()!.icon.Name);

        var load = stage.Scenes.LoadSlowly("cellar");
        // Holds the slow load back: it stops at .9 and isn't done, however long the stage runs.
        // Once allowed, a single step completes it.
        load.MayActivate = false;
        stage.Run(2);
        Assert.Equal((.9f, false), (load.Progress, load.IsDone));
        load.MayActivate = true;
        stage.Step(.1f);
        Assert.True(load.IsDone && archive.Exists());
    }

    [Fact]
    public void Words_come_in_the_players_language_and_unknown_keys_as_they_are()
    {
        // The table is read as comma-separated text: a doubled quote stands for one, a comma
        // within quotes belongs to the word, and a backslash followed by n becomes a line break,
        // in keys as well as in words.
        var texts = new TextTable(new StringReader("key,Chinese,English\nlamp,灯,\"a \"\"lamp\"\", lit\\nat night\"\non\\noff,开关,switch\n"));
        Assert.Equal("灯", texts["lamp"]);
        texts.Language = Language.English;
        Assert.Equal("a \"lamp\", lit\nat night", texts["lamp"]);
        Assert.Equal("switch", texts["on\noff"]);
        // A key that isn't in the table comes back unchanged.
        Assert.Equal("没有这个词", texts["没有这个词"]);
        Assert.True(new TextTable().Has("1000"));
    }

    [Fact]
    public void A_broken_line_of_words_names_itself_and_costs_no_other_line()
    {
        const string words = "key,Chinese,English\nlamp,灯,\"lamp\ndoor,门\nbed,床,\nstove,炉,warm stove\nlamp,\uFFFD\uFFFD,lamp\n";
        var texts = new TextTable(new StringReader(words)) { Language = Language.English };

        Assert.Equal(["lamp", "door", "bed", "warm stove"], new[] { "lamp", "door", "bed", "stove" }.Select(key => texts[key]));
        Assert.Equal(["words line 2: a quote isn't closed", "words line 3: needs a key, Chinese and English", "words line 6: isn't saved as UTF-8"],
            texts.Problems);
    }
}
