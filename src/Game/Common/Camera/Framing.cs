namespace Lamplight.Game.Common;

/// <summary>
/// Stands an eye so that a still picture fills every window: an upright one shows one part of the scene, a wide one another,
/// and those between them something between.
/// </summary>
public sealed class Framing : Script
{
    const float Tall = 9 / 16f, Broad = 16 / 9f;

    /// <summary>Middle of the part, and the width and height that must be in the picture.</summary>
    public Vector4 upright, wide;
    public float distance = 90;

    protected override void OnEnable() => Fit();
    protected override void LateUpdate() => Fit();

    void Fit()
    {
        var aspect = Stage.Screen.Aspect;
        var part = Vector4.Lerp(upright, wide, Math.Clamp((aspect - Tall) / (Broad - Tall), 0, 1));
        var height = MathF.Max(part.W, part.Z / aspect);
        Get<Eye>()!.fieldOfView = 2 * MathF.Atan(height / 2 / distance) * 180 / MathF.PI;
        Object.WorldPosition = new Vector3(part.X, part.Y, -distance);
    }
}
