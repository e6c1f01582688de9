namespace Lamplight.Game.Defence;

/// <summary>The lamps of the turret: on at night while it has power and stands. Its searchlight grows with the dark.</summary>
public sealed class TurretLamps : Script
{
    public Model body = null!, searchlight = null!;
    public SceneObject beam = null!;

    Every looks = new(0.5f);
    Battery? turret;

    protected override void Update()
    {
        if (!looks.Due() || TimeSystem.InstanceOrNull == null) return;
        turret ??= Object.GetAbove<Battery>();
        var works = turret is { HasData: true, CanFight: true };
        body.power = works && TimeSystem.Instance.IsNight() ? 1 : 0;
        searchlight.power = works ? TimeSystem.Instance.Darkness : 0;
        searchlight.working = beam.Active = searchlight.power > 0;
    }
}
