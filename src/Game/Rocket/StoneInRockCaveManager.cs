namespace Lamplight.Game.Rocket;

/// <summary>The boulders that fill the shaft.</summary>
public sealed class StoneInRockCaveManager : Script
{
    public IReadOnlyList<SceneObject> stoneList => Object.Children;
}
