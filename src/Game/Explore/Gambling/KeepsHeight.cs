namespace Lamplight.Game.Explore;

/// <summary>Shows an upright layout as high as the window, whatever its shape, so that it fits a scene behind it that does the same.</summary>
public sealed class KeepsHeight : Script
{
    const float Height = 1920;

    protected override void OnEnable() => Fit();
    protected override void LateUpdate() => Fit();

    void Fit() => Object.Scale = new Vector3(MathF.Min(1, Stage.Screen.Height / Height));
}
