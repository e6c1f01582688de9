namespace Lamplight.Game.Flow;

/// <summary>Grows a picture, with all that stands on it, until no edge of the screen is left free.</summary>
public sealed class FillsScreen : Script
{
    /// <summary>Stands on the picture and keeps its own size.</summary>
    public SceneObject? except;

    protected override void OnEnable() => Fit();
    protected override void LateUpdate() => Fit();

    void Fit()
    {
        var ratio = Stage.Screen.Size / Get<Widget>()!.size;
        var scale = new Vector3(MathF.Max(ratio.X, ratio.Y));
        if (Object.Scale == scale) return;
        Object.Scale = scale;
        if (except.Exists()) except.Scale = Vector3.One / scale;
    }
}
