using Lamplight.Engine;
using Lamplight.Engine.Loading;

namespace Lamplight.Game.Tests;

public class LayoutTests
{
    /// <summary>Each panel, prefab and scene that exists, so that new ones are covered without anyone thinking of it.</summary>
    [Fact]
    public void Every_layout_is_built_without_a_mistake()
    {
        var problems = new List<string>();
        foreach (var file in LayoutFiles.All)
        {
            using var stage = new Stage();
            if (stage.Resources.Make(file.Path) == null) problems.Add($"{file.FileName} makes nothing");
            problems.AddRange(stage.Resources.Problems);
        }
        Assert.True(problems.Count == 0, string.Join("\n", problems.Distinct()));
    }
}
