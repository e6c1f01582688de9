namespace Lamplight.Game.Buildings;

/// <summary>What grows in a greenhouse, and what could. A crop stays in the beds until somebody takes it out.</summary>
public sealed class GreenhousePanel : GrowingPanel
{
    public static readonly int[] Crops = [1, 2, 3];

    public static GreenhousePanel Instance => Only<GreenhousePanel>.Instance;
    public static GreenhousePanel? InstanceOrNull => Only<GreenhousePanel>.OrNull;

    protected override bool CanReplace => false;

    protected override void Register() => Only<GreenhousePanel>.Register(this);
}
