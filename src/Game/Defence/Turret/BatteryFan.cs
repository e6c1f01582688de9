namespace Lamplight.Game.Defence;

/// <summary>A fan in the wall of the turret: it idles, hurries in battle, and stands still without power.</summary>
public sealed class BatteryFan : Script
{
    public SceneObject fanT = null!; // its blades
    public float rotSpeed = 180; // degrees a second for each step

    Battery? turret;
    float angle;

    protected override void Start() => (turret, angle) = (Object.GetAbove<Battery>(), 47 * Position.X % 360);

    int Step => turret is not { HasData: true, CanFight: true } ? 0 : turret.InBattleMode ? 2 : 1;

    protected override void Update()
    {
        if (Step is var step && step == 0) return;
        angle = (angle + rotSpeed * step * Delta) % 360;
        fanT.Angles = new Vector3(0, 0, angle);
    }
}
