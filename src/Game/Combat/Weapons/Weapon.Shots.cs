namespace Lamplight.Game.Combat;

// Its shots: they come home and are used again.
public partial class Weapon
{
    const int MostKept = 20;
    const float LedStrikes = 1.5f; // as hard: somebody who looks chooses better than a sentry

    public string bullet = ""; // the kind of its shots; empty for its own number
    public float speed = 50; // with which they leave
    public Soldier? soldier; // who carries it; strikes with his own strength

    readonly List<Bullet> bulletPool = [];

    string ShotPath => "Prefabs/Shot/" + (bullet == "" ? ID : bullet);

    /// <summary>Its shots are thrown and come down.</summary>
    protected virtual bool ShotsFall => shotsFall ??= DoShotsFall();

    bool? shotsFall; // asked once: to find out, a shot is made

    bool DoShotsFall()
    {
        if (bulletPool.Count == 0 && NewBullet() is { } first) ReturnBullet(first);
        return bulletPool is [var one, ..] && one.Get<Body>() is { useGravity: true };
    }

    /// <summary>What one of its hits does.</summary>
    public float Attack => soldier.Exists() ? soldier.GetActorAttack() : data.GetAttack() * (isLed ? LedStrikes : 1);

    /// <summary>A shot that waits here, or a new one; none if this kind has no shots.</summary>
    protected Bullet? GetBulletByPool()
    {
        while (bulletPool.Count > 0)
        {
            var idle = bulletPool[^1];
            bulletPool.RemoveAt(bulletPool.Count - 1);
            if (!idle.Exists()) continue;
            idle.Object.Active = true;
            return idle;
        }
        return NewBullet();
    }

    protected Bullet? NewBullet()
    {
        var thing = Stage.Resources.Make(ShotPath);
        if (thing?.Get<Bullet>() is { } shot) return shot;
        thing?.Destroy(); // a streak of light, for instance
        Log($"{Name}  {ID} no bullet for weapon {ID}");
        return null;
    }

    /// <summary>A shot that has done its work.</summary>
    public void ReturnBullet(Bullet bullet)
    {
        if (bulletPool.Contains(bullet)) return;
        if (bulletPool.Count > MostKept)
        {
            bullet.Dodestroy();
            return;
        }
        bullet.Object.Active = false;
        bulletPool.Add(bullet);
    }

    /// <summary>Sends a shot from the muzzle this way, with the weapon's own speed.</summary>
    protected Bullet? Launch(Vector3 way, Bullet? shot)
    {
        if (shot == null) return null;
        shot.Position = Muzzle;
        shot.belongPlayer = belongPlayer;
        shot.FlashData(Attack, this);
        if (way.LengthSquared() < 1e-10f) return shot;
        way = Vector3.Normalize(way);
        shot.Object.WorldRotation = Turn.Towards(way);
        shot.Get<Body>()?.Velocity = way * speed;
        return shot;
    }

    protected override void OnDestroy()
    {
        foreach (var shot in bulletPool)
            if (shot.Exists()) shot.Object.Destroy();
    }
}
