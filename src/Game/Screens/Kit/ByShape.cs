namespace Lamplight.Game.Screens;

/// <summary>What stands only in a wide window, and what only in an upright one. All else finds its place with <see cref="InWide"/>.</summary>
public sealed class ByShape : Script
{
    public List<SceneObject> wide = [], upright = [];

    protected override void OnEnable() => Choose();
    protected override void LateUpdate() => Choose();

    void Choose()
    {
        var isWide = Stage.Screen.Breadth >= 1;
        foreach (var thing in wide) thing.Active = isWide;
        foreach (var thing in upright) thing.Active = !isWide;
    }
}
