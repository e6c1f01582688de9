/*
 * Opens windows in running games and measures their words at 1366 by 768, once for each language.
 * Ways tells which saved game a window needs and how to get there, and Reading finds letters that
 * are too small or collide. Findings are collected by window, so one failure lists them all.
 */
namespace Lamplight.Game.Tests;

/// <summary>Each window on a small laptop, as far as a game leads there: whoever leans back can still read it.</summary>
public class LetterTests
{
    const float Smallest = 12; // pixels
    const int Patience = 300;

    [Theory, InlineData(Language.English), InlineData(Language.Chinese)]
    public void Nothing_on_a_laptop_is_written_in_tiny_letters(Language language)
    {
        var small = new SortedDictionary<string, string>();
        var windows = Ways.Known.Where(name => Ways.SceneFor(name) == "game" && Ways.WindowAt(name) != null).ToHashSet();
        using (Play.GoOnWith(Ways.UsualGame)) windows.UnionWith(UICameraManager.Instance.panleList.Select(panel => panel.GetType().Name));
        // Short ways follow one another in the same game.
        foreach (var game in windows.GroupBy(name => (Kept: Ways.GameFor(name), Alone: Ways.IsShort(name) ? "" : name)))
        {
            using var play = Play.GoOnWith(game.Key.Kept);
            play.Stage.Screen.Window = new Vector2(1366, 768);
            play.Stage.Texts.Language = language;
            foreach (var name in game)
            {
                var window = Ways.WindowAt(name)!;
                Ways.Take(name);
                play.Run(.5f);
                // Just the longer ways wait here, at most 300 runs, until their window opens.
                for (var waited = 0; waited < Patience && game.Key.Alone != "" && !Ways.IsOpen(play.Stage, window); waited++) play.Run(1, .1f);
                play.Run(.5f);
                if (play.Stage.Objects.Every<Script>().FirstOrDefault(script => script.GetType().Name == window) is { } panel
                    && Reading.SmallerThan(Smallest, panel.Object).Concat(Reading.Collisions(panel.Object)).ToList() is { Count: > 0 } words) small[window] = string.Join("\n  ", words);
                UICameraManager.Instance.HidePanels();
            }
        }
        Assert.True(small.Count == 0, string.Join("\n", small.Select(window => $"{window.Key}\n  {window.Value}")));
    }
}
