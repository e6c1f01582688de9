namespace Lamplight.Game.World;

/// <summary>The layer on which the menus of armies and airships float. It is only there while the player looks at the map.</summary>
public sealed class WorldMoodManger : Manager<WorldMoodManger>
{
    public SceneObject layer = null!;

    protected override void Update() => layer.Active = GameInfo.InstanceOrNull is { InHome: false } && !TargetPick.IsOn;

    /// <summary>A menu for this unit; it is the unit's own from then on.</summary>
    public WorldArmyMood FlashMood(MapTraveller unit)
    {
        var menu = Stage.Resources.Make("World/Armies/WorldArmyMood", layer)!.Get<WorldArmyMood>()!;
        menu.unit = unit;
        var follow = menu.Object.GetOrAdd<FollowWorld>();
        (follow.target, follow.shift) = (unit.Object, new Vector2(0, 54));
        return menu;
    }
}
