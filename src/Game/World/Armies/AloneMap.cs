namespace Lamplight.Game.World;

/// <summary>A map to put something on, for windows that are looked at alone.</summary>
static class AloneMap
{
    public static WorldScenceManager World => WorldScenceManager.InstanceOrNull ?? new SceneObject("world").Add<WorldScenceManager>();
}
