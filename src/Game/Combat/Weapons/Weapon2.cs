namespace Lamplight.Game.Combat;

/// <summary>The missile rack: three stand on their rails, go one after the other, each after somebody of its own, and are replaced.</summary>
public sealed class Weapon2 : Weapon
{
    const float Between = 0.3f, Slides = 0.3f;
    static readonly Vector3 Behind = new(-0.6f, 0, 0);

    public List<SceneObject> mizzleTList = []; // the rails

    readonly List<Bullet> hasedBulletList = [];
    bool inShot;

    public override void Init(WeaponData data)
    {
        base.Init(data);
        isMulShot = true;
    }

    protected override void OnEnable() => inShot = false;

    protected override void Update()
    {
        if (!inShot && hasedBulletList.Count < mizzleTList.Count && data.ID == ID) Run(ResetMissile());
        base.Update();
    }

    IEnumerable<Wait> ResetMissile()
    {
        inShot = true;
        foreach (var rail in mizzleTList.Skip(hasedBulletList.Count))
        {
            if (GetBulletByPool() is not { } missile) yield break;
            missile.belongPlayer = belongPlayer;
            missile.FlashData(Attack, this);
            missile.Object.SetParent(rail, keepPlace: false);
            (missile.Object.Position, missile.Object.Rotation) = (Behind, Quaternion.Identity);
            missile.Object.MoveTo(Vector3.Zero, Slides);
            hasedBulletList.Add(missile);
            yield return Seconds(Between);
        }
        inShot = false;
    }

    public override void DoShot()
    {
        // All three are this one shot of the cycle.
        shotNum = data.GetShowNumV();
        if (!inShot && hasedBulletList.Count > 0) Run(DoShowE());
    }

    IEnumerable<Wait> DoShowE()
    {
        inShot = true;
        foreach (var missile in hasedBulletList)
        {
            var reached = GetCanAttackMonList();
            if (missile.Exists()) missile.Get<Missile>()!.DoShot(reached.Count > 0 ? Chance.Pick(reached).Object : target);
            CreateFireFx();
            yield return Seconds(Between);
        }
        hasedBulletList.Clear();
        inShot = false;
    }
}
