namespace Lamplight.Game.Defence;

/// <summary>The lamps of the turret: on at night while it has power and stands. Its searchlight grows with the dark.</summary>
public sealed class TurretLamps : Script
{
    const float DuskLasts = 0.05f; // of a day

    public Model body = null!, searchlight = null!;
    public SceneObject beam = null!;

    Every looks = new(0.5f);
    Battery? turret;

    /// <summary>From 0 by day to 1 at night.</summary>
    static float Darkness
    {
        get
        {
            var hour = TimeSystem.Instance.GetDayRate();
            return hour < 0.5f ? Math.Clamp((hour - 0.5f + DuskLasts) / DuskLasts, 0, 1) : Math.Clamp((1 - hour) / DuskLasts, 0, 1);
        }
    }

    protected override void Update()
    {
        if (!looks.Due() || TimeSystem.InstanceOrNull == null) return;
        turret ??= Object.GetAbove<Battery>();
        var works = turret is { HasData: true, CanFight: true };
        body.power = works && TimeSystem.Instance.IsNight() ? 1 : 0;
        searchlight.power = works ? Darkness : 0;
        searchlight.working = beam.Active = searchlight.power > 0;
    }
}
