/*
 * Prefers a random monster from the marked zone to the target it was ordered to shoot at, then
 * launches a shell and kicks the barrel. GetShotDir sets shotDir, which DoShot flattens before
 * use. The inherited DoShot launches nothing, so Launch is called here.
 */
namespace Lamplight.Game.Combat;

/// <summary>The cannon: it looks for its targets in the zone that the player has marked, and never shoots upwards.</summary>
public sealed class Weapon1 : TurningWeapon
{
    const float TooHigh = 32, TooNear = 2;

    /// <summary>
    /// The zone is a box with its own half-width along x and z. Without a zone the list is empty
    /// and the ordered target counts.
    /// </summary>
    public override List<Monster> GetCanAttackMonList() => Where(monster => HasZone && monster.Position.Y <= TooHigh
        && MathF.Abs(monster.Position.X - curDorpPos.X) < data.GetDorpRange(true)
        && MathF.Abs(monster.Position.Z - curDorpPos.Z) < data.GetDorpRange(false));

    protected override void GetShotDir(SceneObject? shotTarget)
    {
        base.GetShotDir(GetCanAttackMonList() is [_, ..] marked ? Chance.Pick(marked).Object : shotTarget);
        var aim = target != null ? target.WorldPosition + new Vector3(0, 0.5f, 0)
            : HasZone ? curDorpPos
            : new Vector3(40, 30.5f + Chance.Range(-1.5f, 1), 5 + Chance.Range(-3f, 3));
        shotDir = aim - Position;
        if (shotDir.X < TooNear) SetTarget(null);
    }

    public override void DoShot()
    {
        if (shotDir.Y >= 1 && !forceFire) return;
        // A slight rise is levelled, 0.6 becoming 0; a forced shot is levelled however steep.
        shotDir.Y = MathF.Min(0, shotDir.Y);
        base.DoShot();
        Launch(shotDir, GetBulletByPool());
        Kick();
        CreateFireFx();
    }

    /// <summary>The barrel is thrown back and glides home.</summary>
    void Kick()
    {
        if (gunBarrelT == null) return;
        gunBarrelT.MoveTo(new Vector3(0.3f, 0, -0.1f), 0.08f);
        // Waits until the push back ends, so the barrel is home after 0.38 s.
        gunBarrelT.MoveTo(Vector3.Zero, 0.3f).After(0.08f);
    }
}
