namespace Lamplight.Game.Combat;

/// <summary>The mortar: each shell comes down on the point marked, however far that is.</summary>
public sealed class Weapon3 : Weapon
{
    protected override void GetShotDir(SceneObject? shotTarget)
    {
        SetTarget(shotTarget);
        shotDir = Lob.Velocity(Muzzle, DropPlace, Vector3.Distance(Muzzle, DropPlace) * 0.1f + 10);
        speed = shotDir.Length();
    }
}
