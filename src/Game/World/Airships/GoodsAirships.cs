namespace Lamplight.Game.World;

/// <summary>The bunker's cargo airships: how many fly, and whether there is room for another.</summary>
public static class GoodsAirships
{
    public static int InService => 0;

    public static bool HasRoom => false;

    /// <summary>One more enters service and flies home by itself.</summary>
    [NotBuilt] public static void ActiveOneFeiting() { }
}
