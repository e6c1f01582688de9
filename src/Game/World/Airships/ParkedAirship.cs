namespace Lamplight.Game.World;

/// <summary>Beside the lamp on the map lies an airship as long as there is one at home to be sent.</summary>
public sealed class ParkedAirship : Script
{
    public SceneObject seen = null!;

    Every second = new(1);

    protected override void OnEnable() => Show();

    protected override void Update()
    {
        if (second.Due()) Show();
    }

    void Show() => seen.Active = Airships.InstanceOrNull is { AtHome.Count: > 0 };
}
