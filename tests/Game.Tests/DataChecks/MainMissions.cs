namespace Lamplight.Game.Tests.DataChecks;

/// <summary>The chain of main missions, each of which may start a lesson when its reward is taken.</summary>
public static class MainMissions
{
    public static List<TableRow> Of(ContentFiles content) =>
        content["misDefData"].Rows.Where(row => row["isActiveOnce"] == 1 && row.Id < 800).ToList();

    /// <summary>The missions up to the one that starts the lesson, itself included.</summary>
    public static List<TableRow> UpTo(ContentFiles content, string lesson)
    {
        var chain = Of(content);
        var last = chain.FindIndex(row => row.Text("flowStep") == lesson);
        return chain.Take(last + 1).ToList();
    }
}
