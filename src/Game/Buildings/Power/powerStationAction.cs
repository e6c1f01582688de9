namespace Lamplight.Game.Buildings;

/// <summary>A rotor of a power station. It stands while the station is off and races during a speed-up.</summary>
public sealed class powerStationAction : Script
{
    public PowerStation? powerStation;
    public float speed = 360; // degrees a second

    protected override void Awake() => powerStation ??= Object.GetAbove<PowerStation>();

    protected override void Update()
    {
        if (powerStation is not { HasData: true }) return;
        var turn = speed * Delta * (powerStation.data.isMulSpeed ? 10 : 1);
        Object.Rotation *= Turn.FromAngles(new Vector3(0, 0, turn));
    }
}
