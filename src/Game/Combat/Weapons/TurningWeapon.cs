namespace Lamplight.Game.Combat;

/// <summary>A gun whose base swings and whose barrel tilts towards what it shoots at, and back to rest a moment after.</summary>
public abstract class TurningWeapon : Weapon
{
    const float RestsAfter = 2;

    public SceneObject? gunBase; // swings round y
    public SceneObject? gunBarrelT; // tilts
    public bool tiltsRoundZ; // else round x
    public float rotSpeed = 5, minRot = -89, maxRot = 89; // degrees; up is negative

    float movesUntil;

    /// <summary>Looks along the field again.</summary>
    public override void Reset()
    {
        shotDir = Vector3.UnitX;
        movesUntil = Now + 1;
    }

    /// <summary>Keeps an eye on a place, whether it fires there or not.</summary>
    public void Watch(Vector3 place) => (shotDir, movesUntil) = (place - Muzzle, Now + RestsAfter);

    public override void DoShot() => movesUntil = Now + RestsAfter;

    protected override void Update()
    {
        base.Update();
        if (Now < movesUntil) TurnTo(shotDir);
        else if (shotDir != Vector3.UnitX && !InFire) Reset();
    }

    void TurnTo(Vector3 way)
    {
        var step = MathF.Min(1, Delta * rotSpeed);
        if (gunBase != null && way with { Y = 0 } is var flat && flat != Vector3.Zero)
            gunBase.WorldRotation = Quaternion.Lerp(gunBase.WorldRotation, Turn.Towards(flat), step);
        if (gunBarrelT == null) return;
        var pitch = Math.Clamp(-MathF.Atan2(way.Y, new Vector2(way.X, way.Z).Length()) * 180 / MathF.PI, minRot, maxRot);
        gunBarrelT.Rotation = Quaternion.Lerp(gunBarrelT.Rotation, Turn.FromAngles(tiltsRoundZ ? 0 : pitch, 0, tiltsRoundZ ? pitch : 0), step);
    }
}
