/*
 * Measures the processor time of baking one model's light at each fineness. The plan is built once
 * beforehand, so reading and shaping the model don't count; the work is spread over two cores, but
 * their times are added up.
 */
using Lamplight.Desktop.World.Baking;
using Lamplight.Desktop.World.Models;
using Lamplight.Engine.Loading;
using Lamplight.Tests;

namespace Lamplight.Desktop.Tests.World;

/// <summary>What the first start on a machine has to do for each room.</summary>
[Trait("Category", "Speed")]
public class LightSpeedTests
{
    [Theory, InlineData("room.102"), InlineData("start.town")]
    public void The_light_of_a_model(string name)
    {
        var plan = new BakePlan(ShapeBuilder.Build(ModelText.Load(ContentFolder.File("models"), Assert.Fail), name));
        foreach (var fineness in Enum.GetValues<Fineness>())
            Figures.Say($"working out {fineness.ToString().ToLowerInvariant()} light for \"{name}\", processor time of all cores",
                Figures.ProcessorTime(() => Baker.Bake(plan, cores: 2, fineness), times: 3, warmUp: 1));
    }
}
