namespace Lamplight.Game.Explore;

/// <summary>
/// Shows an upright layout as high as the window, whatever its shape, so that it fits a scene behind it that does the same. In a
/// wide window both are seen from nearer, and what would stand too low stands at the side.
/// </summary>
public sealed class KeepsHeight : Script
{
    const float Upright = 1920, Near = 1440;

    /// <summary>So many units of the layout are as high as a wide window.</summary>
    public float wide = Near;

    protected override void OnEnable() => Fit();
    protected override void LateUpdate() => Fit();

    void Fit() => Object.Scale = new Vector3(MathF.Min(1, Stage.Screen.Height / float.Lerp(Upright, wide, Stage.Screen.Breadth)));

    /// <summary>The angle of an eye that sees as much as the layout shows.</summary>
    public static float ViewFor(float upright) =>
        2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(upright / 2))
            * float.Lerp(1, Near / Upright, Stage.Current.Screen.Breadth)));
}
