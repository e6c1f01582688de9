/*
 * Checks that a crowd of burning effects is merged into few drawn ones without leaving any place
 * far from a flame.
 */
using System.Numerics;
using Lamplight.Desktop.World.Drawing;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.Tests.World;

public class EffectCrowdTests
{
    static readonly EffectRecipe Flames = new([new ParticleKind(SpriteShape.Flame) { Rate = 40, Life = new Vector2(.5f) }], []);

    [Theory]
    [InlineData(5, 5)]
    [InlineData(400, 150)]
    public void Many_flames_become_few_larger_ones_and_nobody_burns_far_from_one(int burning, int most)
    {
        var crowd = new EffectCrowd();
        // Rows of 25, 1.1 apart: number 30 stands at (5.5, 0, 1.1), and 400 make 16 rows.
        var places = Enumerable.Range(0, burning).Select(i => new Vector3(i % 25 * 1.1f, 0, i / 25 * 1.1f)).ToList();
        foreach (var place in places) crowd.Add(new Effect { age = 2 }, Flames, place);
        var drawn = crowd.Merged(now: 10).ToList();
        Assert.InRange(drawn.Count, 1, most);
        // With 5 flames nothing needs merging, so none may grow.
        Assert.Equal(burning > most, drawn.Exists(one => one.Size > 1));
        Assert.All(places, place => Assert.Contains(drawn, one => Vector3.Distance(one.Place, place) < 4));
    }
}
