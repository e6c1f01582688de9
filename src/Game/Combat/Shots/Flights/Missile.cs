namespace Lamplight.Game.Combat;

/// <summary>
/// Hangs on its rail until it is sent off, jumps up, and steers at its target, faster and faster. Where
/// that falls, it looks for another.
/// </summary>
public sealed class Missile : ShotPart
{
    const float Jumps = 0.5f, Safe = 1, Longest = 7, Close = 3, Sees = 20, SetsOff = 3;

    public float speed = 10, rotSpeed = 3;
    public SceneObject? target;

    float flytime = -1;
    Vector3 targetPos, velocity;

    public bool IsActive => flytime >= 0;

    public override void Arm()
    {
        (flytime, target) = (-1, null);
        Shot.lives = float.MaxValue;
        Body.isKinematic = true;
        Shot.DropTrail();
    }

    /// <summary>Off it goes, at this target or at whom it finds.</summary>
    public void DoShot(SceneObject? target)
    {
        (this.target, flytime, velocity) = (target, Now, Vector3.UnitY);
        Object.SetParent(null);
        Shot.LightTrail();
    }

    public override bool Fly()
    {
        if (!IsActive) return true;
        var age = Now - flytime;
        if (age < Jumps)
        {
            var push = 8 - 15 * age;
            velocity = new Vector3((2 + Chance.Range(-1f, 1)) * push, (3 + Chance.Range(-1f, 2)) * push, 0);
        }
        else Steer(age);
        Position += velocity * Delta;
        Shot.Face(velocity);
        if (age > Longest || Position.Y < Floor) Shot.DoBomb();
        return true;
    }

    void Steer(float age)
    {
        if (!target.Exists() || target.Layer == Layers.deathLayer) target = GetNeastTargetAround();
        if (target != null) targetPos = target.WorldPosition + Vector3.UnitY;
        else targetPos = Position + new Vector3(10, Chance.Roll(0.05f) ? 100 : -2, 0);
        // It weaves on its way.
        var aim = targetPos.X - Position.X > 10 && Chance.Roll(0.1f) ? targetPos + new Vector3(10, Chance.Roll(0.5f) ? 100 : -100, 0) : targetPos;
        var turns = rotSpeed * Delta * (Vector3.Distance(targetPos, Position) < Close ? 3 : 1);
        var heading = Vector3.Lerp(Vector3.Normalize(velocity), Vector3.Normalize(aim - Position), MathF.Min(1, turns));
        velocity = Vector3.Normalize(heading) * (age + speed);
    }

    /// <summary>Anybody whom its launcher reaches, else the nearest.</summary>
    SceneObject? GetNeastTargetAround()
    {
        if (Shot.weapon.Exists() && Shot.weapon.GetCanAttackMonList() is { Count: > 0 } reached) return Chance.Pick(reached).Object;
        foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, Sees, Reach.Monsters)) return monster.Object;
        return null;
    }

    public override bool Touch(SceneObject thing)
    {
        if (IsActive && Now - flytime > Safe && thing.Layer != Layers.deathLayer) Shot.DoBomb();
        return true;
    }

    /// <summary>What lies near its burst goes off, too.</summary>
    public override bool Burst()
    {
        foreach (Bullet other in Reach.Ball<Bullet>(Stage, Position, SetsOff, Reach.Shots)) other.SetOffByFire();
        return false;
    }
}
