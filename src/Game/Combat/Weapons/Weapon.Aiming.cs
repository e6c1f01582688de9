namespace Lamplight.Game.Combat;

// Whom it shoots at, and in which direction.
public partial class Weapon
{
    const float Sight = 45;
    const int CameraOverField = 200, BunkerEndsAt = 100;

    /// <summary>Hand weapons with which one can reach flyers.</summary>
    static readonly int[] canAttackAirWeaponIDList = [1045, 1055];

    public Vector3 shotDir = Vector3.UnitX; // of any length
    public float preOffset; // by how much it aims ahead of a target that walks
    public ActorBase? targetActor;

    public bool CanAttackAir() => canAttackAirWeaponIDList.Contains(data.ID);

    /// <summary>It strikes from the bunker into a battle far away.</summary>
    public bool IsEFSSState() => Position.X < BunkerEndsAt && CamContrallor.InstanceOrNull?.Position.X >= CameraOverField;

    /// <summary>Finds the direction of the next shot. The dead are let go.</summary>
    protected virtual void GetShotDir(SceneObject? shotTarget)
    {
        SetTarget(shotTarget);
        if (target == null) SetTarget(FindTarget());
        if (!belongPlayer && MyTool.InHome) shotDir = BeforeTheTurret() - Muzzle;
        else if (target == null) shotDir = Object.Right - Object.Up * Chance.Range(0.5f, 1);
        else shotDir = Chest(target) + new Vector3(preOffset, preOffset == 0 ? 0.5f + Chance.Range(-0.2f, 0.5f) : 0, 0) - Muzzle;
        if (ShotsFall) shotDir.Y += shotDir.Length() / speed * 9.8f * 0.4f;
    }

    protected void SetTarget(SceneObject? wanted)
    {
        targetActor = wanted.Exists() ? wanted.Get<ActorBase>() : null;
        target = wanted.Exists() && targetActor is not { isDead: true } ? wanted : null;
        if (target == null) targetActor = null;
    }

    static Vector3 Chest(SceneObject thing) => thing.WorldPosition + (thing.Get<SphereCollider>()?.centre ?? Vector3.Zero);

    /// <summary>The player's weapons take whoever is nearest; enemies at home come for the turret.</summary>
    protected SceneObject? FindTarget()
    {
        if (!belongPlayer)
            return MyTool.InHome
                ? GameInfo.InstanceOrNull?.battery?.Object
                : BattleFieldManager.InstanceOrNull?.heroList is [_, ..] heroes ? Chance.Pick(heroes).Object : null;
        foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, Sight, Reach.Monsters))
            if (!monster.isDead) return monster.Object;
        return null;
    }

    Vector3 BeforeTheTurret() => new(-5, 32 + Chance.Range(-0.5f, 1), 8 + Chance.Range(-2f, 2));
}
