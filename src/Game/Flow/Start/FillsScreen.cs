namespace Lamplight.Game.Flow;

/// <summary>Grows a picture, with all that stands on it, until no edge of the screen is left free.</summary>
public sealed class FillsScreen : Script
{
    protected override void OnEnable() => Fit();
    protected override void LateUpdate() => Fit();

    void Fit()
    {
        var ratio = Stage.Screen.Size / Get<Widget>()!.size;
        var scale = new Vector3(MathF.Max(ratio.X, ratio.Y));
        if (Object.Scale != scale) Object.Scale = scale;
    }
}
