/*
 * Takes the panels from the game's own list, so a newly listed one is tested without a change
 * here, provided it has a close button and Ways.IsShort accepts its type name. Each is opened
 * twice in one shared game, closed once by its button and once by Escape. Problems are gathered
 * instead of asserted, so one run can name several panels.
 */
namespace Lamplight.Game.Tests.Common;

/// <summary>Each panel of the bunker, so that new ones are covered without anyone thinking of it.</summary>
public class EveryPanelTests
{
    [Theory]
    [InlineData(Language.Chinese, 1080, 1920)]
    [InlineData(Language.English, 1080, 1920)]
    [InlineData(Language.English, 1366, 768)]
    public void Every_panel_opens_can_be_read_and_closes(Language language, int width, int height)
    {
        using var play = Play.GoOnWith("week-12");
        play.Stage.Screen.Window = new Vector2(width, height);
        play.Stage.Texts.Language = language;
        var problems = new List<string>();
        var panels = UICameraManager.Instance.panleList.Where(panel => panel.closeBut != null && Ways.IsShort(panel.GetType().Name)).ToArray();
        Assert.NotEmpty(panels);
        foreach (var panel in panels)
        {
            // The log covers the whole run, so only faults beyond this count belong to the panel
            // at hand.
            var faults = play.Stage.Log.Faults;
            Open(panel);
            play.Run(.3f);
            if (!panel.IsOpen) problems.Add($"{panel.Name} doesn't open");
            if (height > width) problems.AddRange(Reading.Problems(panel.Object));
            // The scale after .3 seconds must still hold .1 seconds later, or the opening movement
            // has not ended.
            var size = panel.view.Scale;
            play.Run(.1f);
            if (panel.view.Scale != size) problems.Add($"{panel.Name} doesn't come to rest");
            play.Stage.Tap(panel.closeBut!);
            play.Run(.2f);
            if (panel.IsOpen) problems.Add($"{panel.Name} doesn't close by its button");
            Open(panel);
            play.Run(.1f);
            play.Stage.Input.KeyDown(Key.Escape);
            play.Run(.1f);
            play.Stage.Input.KeyUp(Key.Escape);
            if (panel.IsOpen) problems.Add($"{panel.Name} doesn't close by Escape");
            if (play.Stage.Clock.Scale != 1) problems.Add($"{panel.Name} leaves the game at {play.Stage.Clock.Scale}");
            if (play.Stage.Log.Faults > faults) problems.Add($"{panel.Name}: {play.Stage.Log.Lines.Last(line => line.Contains("Exception"))}");
            // A panel that failed to close must not lie over the next one.
            UICameraManager.Instance.HidePanels();
        }
        Assert.True(problems.Count == 0, string.Join("\n", problems));
    }

    static void Open(PanelBase panel)
    {
        Ways.Take(panel.GetType().Name);
        panel.HideOrShow(true);
    }
}
