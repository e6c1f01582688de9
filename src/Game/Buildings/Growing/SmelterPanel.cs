namespace Lamplight.Game.Buildings;

/// <summary>What the furnace makes, and of what. Another melt can be begun at any time.</summary>
public sealed class SmelterPanel : GrowingPanel
{
    public static SmelterPanel Instance => Only<SmelterPanel>.Instance;

    protected override bool CanReplace => true;

    protected override void Register() => Only<SmelterPanel>.Register(this);
}
