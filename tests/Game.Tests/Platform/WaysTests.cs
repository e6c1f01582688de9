namespace Lamplight.Game.Tests.Platform;

public class WaysTests
{
    /// <summary>Visitors need a while to walk up the road, and a raid to be beaten.</summary>
    const int Patience = 300;

    /// <summary>
    /// Each begins in a kept game, so this also says whether a game saved before can still be played. Every other window is read in Chinese.
    /// </summary>
    [Fact]
    public void Every_way_leads_to_its_window_or_moment()
    {
        var problems = new List<string>();
        foreach (var (place, name) in Ways.Known.Where(name => Ways.SceneFor(name) == "game").Index())
        {
            using var play = Play.GoOnWith(Ways.GameFor(name));
            play.Stage.Screen.Window = new Vector2(1080, 1920);
            play.Stage.Texts.Language = place % 2 == 0 ? Language.English : Language.Chinese;
            try
            {
                Ways.Take(name);
                play.Run(2);
                var window = Ways.WindowAt(name);
                for (var waited = 0; waited < Patience && window != null && !Ways.IsOpen(play.Stage, window); waited++) play.Run(1, .1f);
                if (window != null && !Ways.IsOpen(play.Stage, window)) problems.Add($"{name} doesn't open");
                else if (Panels.Find(window ?? "") is { } panel)
                    problems.AddRange(Reading.Problems(panel.Object).Select(problem => $"{name}: {problem}"));
            }
            catch (Exception fault) when (fault is InvalidOperationException or ArgumentException or NullReferenceException or KeyNotFoundException)
            {
                problems.Add($"{name}: {fault.Message} {fault.StackTrace!.Split('\n').FirstOrDefault(line => line.Contains("Lamplight"))}");
            }
            problems.AddRange(play.Stage.Log.Lines.Where(line => line.Contains("Exception")).Take(1).Select(line => $"{name}: {line}"));
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
    }
}
