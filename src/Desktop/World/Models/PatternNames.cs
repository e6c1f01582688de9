namespace Lamplight.Desktop.World.Models;

/// <summary>The surface patterns that a part can ask for with "t=", in the order of their tiles.</summary>
public static class PatternNames
{
    public static readonly string[] All =
    [
        "none", "brick", "plank", "tile", "plate", "corr", "concrete", "rock",
        "dirt", "crate", "grate", "panel", "cloth", "hazard", "moss", "road",
    ];
}
