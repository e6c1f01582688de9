using System.Numerics;
using Lamplight.Desktop.World.Models;

namespace Lamplight.Desktop.World.Baking;

/// <summary>The game's cameras all look into the picture, so most rear sides are never seen.</summary>
public static class ViewSide
{
    /// <summary>True for a face that no camera sees while its model stands upright and unturned.</summary>
    public static bool IsTurnedAway(Face face)
    {
        if (face.Mover >= 0) return false;
        var normal = Vector3.Normalize(face.Facing);
        // The battle camera looks down at 30 degrees, and both see things at the picture's edge from the side.
        return normal.Z - .6f * MathF.Max(0, normal.Y) - .35f * MathF.Abs(normal.X) > .05f;
    }
}
