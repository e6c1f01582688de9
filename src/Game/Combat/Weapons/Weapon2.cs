namespace Lamplight.Game.Combat;

/// <summary>
/// The missile rack: three stand on their rails and go one after the other, each after somebody of its own. In a longer volley the next one
/// slides onto the rail at once.
/// </summary>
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
        foreach (var rail in mizzleTList.FindAll(rail => !hasedBulletList.Exists(missile => missile.Object.Parent == rail)))
        {
            Load(rail);
            yield return Seconds(Between);
        }
        inShot = false;
    }

    void Load(SceneObject rail)
    {
        if (GetBulletByPool() is not { } missile) return;
        missile.belongPlayer = belongPlayer;
        missile.FlashData(Attack, this);
        missile.Object.SetParent(rail, keepPlace: false);
        (missile.Object.Position, missile.Object.Rotation) = (Behind, Quaternion.Identity);
        missile.Object.MoveTo(Vector3.Zero, Slides);
        hasedBulletList.Add(missile);
    }

    /// <summary>Those that are still on their rails.</summary>
    public override void LetGo(SceneObject? target)
    {
        foreach (var missile in hasedBulletList)
        {
            missile.Object.StopTweens(); // it may still slide onto its rail
            missile.Get<Missile>()!.DoShot(target);
        }
        hasedBulletList.Clear();
    }

    public override void DoShot()
    {
        // All of them are this one shot of the cycle.
        shotNum = data.GetShowNumV();
        if (!inShot && hasedBulletList.Count > 0) Run(DoShowE());
    }

    IEnumerable<Wait> DoShowE()
    {
        inShot = true;
        for (var left = data.GetShowNumV(); left > 0 && hasedBulletList is [var missile, ..]; left--)
        {
            var (rail, reached) = (missile.Parent!, GetCanAttackMonList());
            hasedBulletList.RemoveAt(0);
            missile.Get<Missile>()!.DoShot(reached.Count > 0 ? Chance.Pick(reached).Object : target);
            CreateFireFx();
            if (left > mizzleTList.Count) Load(rail);
            yield return Seconds(Between);
        }
        inShot = false;
    }
}
