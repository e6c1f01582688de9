namespace Lamplight.Game.Combat;

/// <summary>
/// The volley launcher: one order throws all shells of a volley into the zone that the player has marked. A kind that spreads
/// them in its own way replaces <see cref="Aim"/>.
/// </summary>
public class Weapon5 : Weapon
{
    const float LaunchDepth = 4.5f;

    public float scatter; // how far from the middle of the zone they land, as a part of its size
    public float along = 12; // units a second
    public float rotSpeed; // how fast they tumble
    public float shotInterval; // seconds between two shells; 0 as its record says

    public override void Init(WeaponData data)
    {
        base.Init(data);
        isMulShot = true;
    }

    /// <summary>Where this shell of so many lands, and how fast it goes there.</summary>
    protected virtual (Vector3 Place, float Along) Aim(int shell, int shells)
    {
        var aside = Chance.InSphere() * (data.dropRange * scatter);
        return (OnField(DropPlace + aside with { Y = 0 }), along);
    }

    protected override void GetShotDir(SceneObject? shotTarget)
    {
        if (belongPlayer) SetTarget(shotTarget);
        else base.GetShotDir(shotTarget);
    }

    public override void DoShot()
    {
        // The whole volley is this one shot of the cycle.
        shotNum = data.GetShowNumV();
        Run(DoShotAction());
    }

    IEnumerable<Wait> DoShotAction()
    {
        var shells = data.GetShowNumV();
        for (var shell = 0; shell < shells; shell++)
        {
            Throw(shell, shells);
            yield return Seconds(shotInterval > 0 ? shotInterval : data.interval * 0.01f);
        }
    }

    void Throw(int shell, int shells)
    {
        if (belongPlayer)
        {
            var (place, along) = Aim(shell, shells);
            shotDir = Lob.Velocity(Muzzle with { Z = LaunchDepth }, place, along);
            speed = shotDir.Length();
        }
        if (Launch(shotDir, GetBulletByPool()) is not { } thrown) return;
        if (belongPlayer) thrown.Position = Muzzle with { Z = LaunchDepth };
        thrown.Get<Body>()?.Spin = new Vector3(0, 0, rotSpeed);
        if (IsEFSSState()) Run(AutoDestroy(thrown));
        CreateFireFx();
    }

    /// <summary>A strike for a battle far away leaves the bunker's sky.</summary>
    IEnumerable<Wait> AutoDestroy(Bullet shell)
    {
        shell.Get<Body>()?.useGravity = false;
        yield return Seconds(5);
        if (shell.Exists()) ReturnBullet(shell);
    }
}
