/*
 * Builds what LayoutFiles.All lists, split by whether a path begins with the scene folder. Paths
 * outside it go through Resources.Make, while those inside are reduced to scene names and loaded.
 * Both tests hand Check their names and a build step, and it gathers the problems of all names
 * before it asserts once.
 */
namespace Lamplight.Game.Tests;

/// <summary>Each panel, prefab and scene that exists, so that new ones are covered without anyone thinking of it.</summary>
public class LayoutTests
{
    const string SceneFolder = "scenes/";

    static bool BelongsToScene(LayoutFile file) => file.Path.StartsWith(SceneFolder, StringComparison.OrdinalIgnoreCase);

    [Fact]
    public void Every_panel_and_prefab_is_built_without_a_mistake() =>
        Check(LayoutFiles.All.Where(file => !BelongsToScene(file)).Select(file => NameFor(file.Path)), (stage, path) => stage.Resources.Make(path));

    /// <summary>What serves any name is mostly asked for by a number.</summary>
    static string NameFor(string path) =>
        path.EndsWith("/" + LayoutFiles.ForAnyName, StringComparison.OrdinalIgnoreCase) ? path[..^LayoutFiles.ForAnyName.Length] + "1" : path;

    /// <summary>
    /// The second part of the path is the scene's name, so "scenes/a/x" and "scenes/a/y" both give
    /// "a", and Distinct loads it once.
    /// </summary>
    [Fact]
    public void Every_scene_is_built_without_a_mistake() =>
        Check(LayoutFiles.All.Where(BelongsToScene).Select(file => file.Path.Split('/')[1]).Distinct(), (stage, name) =>
        {
            stage.Scenes.Load(name);
            stage.Step(.01f);
        });

    static void Check(IEnumerable<string> names, Action<Stage, string> build)
    {
        var problems = new SortedSet<string>();
        foreach (var name in names)
        {
            // A new stage for each name keeps one layout's problems and objects out of the next.
            using var stage = new Stage();
            build(stage, name);
            problems.UnionWith(stage.Resources.Problems);
            problems.UnionWith(from thing in stage.Objects.All
                               where thing.Get<Widget>() is { tip.Length: > 0 } widget && !stage.Texts.Has(widget.tip)
                               select $"{thing.Path}: no words for its tip");
        }
        Assert.True(problems.Count == 0, string.Join("\n", problems));
    }
}
