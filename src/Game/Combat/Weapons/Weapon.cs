namespace Lamplight.Game.Combat;

/// <summary>
/// A gun of the turret, or one that somebody carries. Its owner names a target with <see cref="Fire"/>; when a shot leaves,
/// where it goes and whether there is ammunition for it is the weapon's own affair. A kind that aims or shoots in its own way
/// replaces <see cref="GetShotDir"/> or <see cref="DoShot"/>.
/// </summary>
public partial class Weapon : Script
{
    const float Hurry = 0.1f;

    public int ID;
    public WeaponData data = new(); // shared with whoever owns it
    public bool belongPlayer = true;
    public bool isBatteryWeapon; // only the turret's guns use ammunition and power
    public bool isLed; // fires where the player points

    public SceneObject? target;
    public bool forceFire; // also without a target
    public bool isMulShot; // one order brings the whole volley
    public float interval = 0.1f; // seconds between two shots
    public int shotNum; // of the present volley
    public bool isPaid; // so is all of it
    public int together = 1; // so many stand on the turret for each one that is bought

    // Its parts
    public SceneObject? mizzleT; // where shots leave
    public SceneObject? fireVfx;
    public Sound? fireAudio;

    float refTime = -10; // of the last step of its cycle
    bool flashBurns; // as long as it fires; else there is one for each shot

    /// <summary>The next step of its cycle brings a shot.</summary>
    public bool InFire { get; set; }

    public Vector3 Muzzle => mizzleT?.WorldPosition ?? Position;

    /// <summary>Gives it the numbers of its kind.</summary>
    public virtual void Init(WeaponData data)
    {
        (this.data, ID, interval, InFire) = (data, data.ID, data.interval * 0.01f, false);
        if (fireVfx == null) return;
        flashBurns = fireVfx.GetBelow<UiFx>() == null;
        fireVfx.Active = false;
    }

    /// <summary>One shot at this target, or at whatever the weapon finds itself.</summary>
    public virtual void Fire(SceneObject? target) => (this.target, InFire) = (target, true);

    /// <summary>A new volley may begin, and its first shot leaves at once.</summary>
    /// <param name="isPaid">It is fired to its end, also with the last piece of ammunition.</param>
    public void InitBefShot(bool isPaid = false)
    {
        (shotNum, this.isPaid) = (0, isPaid);
        InitRefTime();
    }

    /// <summary>Begins a new volley at once, at the present target.</summary>
    public void FireForce()
    {
        InitBefShot();
        Fire(target);
    }

    public virtual void InitRefTime() => refTime = Now - interval - Hurry;

    /// <summary>Back to rest.</summary>
    public virtual void Reset() { }

    /// <summary>It is shot off its place. Whatever can still leave does, at this target.</summary>
    public virtual void LetGo(SceneObject? target) { }

    protected override void Update()
    {
        IntervalAction();
        ShowHunger();
    }

    /// <summary>One step each interval; an order brings one shot, until the volley is spent.</summary>
    protected virtual void IntervalAction()
    {
        if (Now - refTime <= interval) return;
        refTime = Now;
        if (InFire && shotNum < data.GetShowNumV())
        {
            InFire = false;
            shotNum++;
            DoFire();
        }
        else if (flashBurns) fireVfx?.Active = false;
    }

    protected virtual void DoFire()
    {
        if (!isPaid && IsLuckBulletByPlayer()) return;
        GetShotDir(target);
        DoShot();
    }

    /// <summary>A shot leaves in the direction found.</summary>
    public virtual void DoShot()
    {
        if (Launch(shotDir, GetBulletByPool()) != null) CreateFireFx();
    }

    /// <summary>What is seen and heard at the muzzle.</summary>
    public void CreateFireFx()
    {
        if (flashBurns) fireVfx?.Active = true;
        else if (fireVfx != null) EffectPool.Here.Leave(fireVfx);
        fireAudio?.Play();
    }
}
