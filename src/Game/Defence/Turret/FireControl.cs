namespace Lamplight.Game.Defence;

/// <summary>
/// Tells the guns when to fire. In battle the automatic ones shoot at anybody in their reach, or at the player's finger while
/// it aims; while there is peace the main gun looks after lone walkers.
/// </summary>
public sealed partial class FireControl : Script
{
    const float GateFrom = -5, GateTo = 11;

    /// <summary>Where the player aims.</summary>
    public SceneObject aimRef = null!;
    public bool inAimEnemy; // the player's finger leads all guns that aim

    readonly float[] usedAt = new float[GunRack.Kinds]; // when each kind last began a volley
    Every scan = new(0.5f);
    Monster? walker; // who has come to the gate by night

    Battery Turret => Get<Battery>()!;
    GunRack Guns => Turret.guns;
    static List<Monster> Attackers => HomeBattle.InstanceOrNull?.baseMonsList ?? Nobody;
    static readonly List<Monster> Nobody = [];

    protected override void Awake()
    {
        aimRef = new SceneObject("aimRef", Object);
        Array.Fill(usedAt, float.MinValue);
    }

    protected override void Update()
    {
        if (!Turret.HasData || !Turret.CanFight || !GameInfo.Instance.InHome) return;
        if (HomeBattle.IsOn) DoFight();
        else DoFighAsFindZombie();
    }

    /// <summary>One frame of battle for all automatic guns.</summary>
    public void DoFight()
    {
        if (!Turret.turnOnPower || Attackers.Count == 0) return;
        foreach (var gun in Guns.activedWeaponList)
        {
            var wanted = inAimEnemy ? aimRef : SomebodyPointedOut(gun);
            gun.isLed = wanted != null && !gun.data.IsDropWeapon();
            if (!gun.data.isAuto || (wanted ?? AnybodyFor(gun)) is not { } target) continue;
            BeginVolley(gun);
            gun.Fire(target);
        }
    }

    /// <summary>Automatic guns help, but don't choose well: anybody whom they can hit will do.</summary>
    SceneObject? AnybodyFor(Weapon gun)
    {
        const int tries = 4;
        for (var i = 0; i < tries; i++)
        {
            var monster = Chance.Pick(Attackers);
            if (monster.Exists() && monster.IsAlive && monster.Position.X - gun.Position.X < gun.data.GetRangeV()
                && TargetFinder.CanHit(gun.data, monster)) return monster.Object;
        }
        return null;
    }

    /// <summary>All guns of a kind load together: one piece of ammunition for each volley of the kind.</summary>
    void BeginVolley(Weapon gun)
    {
        if (Now - usedAt[gun.ID] < gun.data.GetCDV() || gun.IsLuckBulletByPlayer()) return;
        usedAt[gun.ID] = Now;
        gun.ConsumBullet();
        foreach (var other in Guns.GetWeapnListByWeaponId(gun.ID)) other.InitBefShot(isPaid: true);
    }

    /// <summary>The main gun drives off who comes to the gate alone, if the player lets it.</summary>
    void DoFighAsFindZombie()
    {
        if (Guns.Main is not { Object.IsShown: true } gun) return;
        if (scan.Due()) walker = Turret.data.isAuto ? FindWalker() : null;
        if (!walker.Exists() || !walker.IsAlive) return;
        aimRef.WorldPosition = walker.Position;
        BeginVolley(gun);
        gun.Fire(walker.Object);
    }

    static Monster? FindWalker()
    {
        Monster? nearest = null;
        foreach (var monster in Attackers)
            if (monster.Exists() && monster.IsAlive && monster.Position.X is > GateFrom and < GateTo && !(monster.Position.X >= nearest?.Position.X))
                nearest = monster;
        return nearest;
    }
}
