using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

/// <summary>
/// Whoever comes for the turret or for the people on the road: the dead, and living raiders. Its row says how it fights; how
/// it walks, strikes, suffers and leads has files of its own.
/// </summary>
public sealed partial class Monster : ActorBase
{
    const float FellOutOfTheWorld = 25, ZombiesAreGone = 50, RaidersAreGone = 35;

    // How it fights, as its row says
    public int type; // 0 strikes, 1 shoots, others only come along
    public int motionType; // 0 on foot, 1 flies

    // Set by whoever makes it
    public bool isZombie; // hates the light
    public bool isScatter; // wanders about by itself at night
    public bool isLeader;

    public float colliderOffset = 0.7f;
    public Shield? shield;
    public NightRaider? raider; // the manners of one that wanders about

    Every second = new(1);
    bool isFading;

    static TimeSystem? Calendar => TimeSystem.InstanceOrNull;
    static bool IsNight => Calendar?.IsNight() != false;

    static readonly Conduct Ways = new Conduct<Monster>(Basics)
        .In(doFindActor, enter: monster => monster.raider?.DoFindActor(), arrive: monster => monster.raider?.DoFindActor())
        .In(goFindActor, arrive: monster => monster.TransState(doFindActor));

    protected override Conduct Manners => Ways;

    /// <summary>Neither in its grave nor on the way there.</summary>
    public bool IsAlive => !isDead && !hasDeatroy;

    public override void Init()
    {
        base.Init();
        if (GameInfo.Instance.monsterDefData.TryGetValue(data.ID, out var row)) data.InitActorData(row);
        isBad = true;
        InitSpeed();
        mCollider?.centre = new Vector3(0, colliderOffset, 0);
        mCollider?.Reshape();
        if (data.defence > 0) shield = new Shield(data.defence);
        CleanBag();
    }

    /// <summary>
    /// The second step: whoever makes a monster first sets its level and what it is, then calls this, then places it.
    /// </summary>
    public void InitMonsByOutsideData()
    {
        (type, motionType) = (data.type, data.motionType);
        HP = data.GetDefHP();
        if (isScatter) raider = Object.GetOrAdd<NightRaider>();
        TakeUpArms();
        if (isZombie) LookDead();
    }

    /// <summary>They grow with the weeks since their kind first came; a light show draws the strong ones.</summary>
    public void SetMonLevel(int lightShowType)
    {
        var weeks = (Calendar?.curWeek ?? 0) - data.activeDay / 7;
        data.level = weeks >= 3 ? Math.Max(0, (weeks - 4) / 2) : 0;
        if (lightShowType > 0 && Chance.Roll(0.3f)) data.level += lightShowType;
    }

    /// <summary>A large placard with words on it, in place of the small one: about wages, or a battle cry.</summary>
    public void CarrySlogan(bool isBattleCry = false)
    {
        InitAdditons("bangzi");
        SetProtestPai(isBattleCry ? 1 : 0);
    }

    /// <summary>Nobody may take it for a customer.</summary>
    void LookDead()
    {
        if (Physique.Of(data.ID) != null || !mAnimator.Exists()) return; // drawn as one of the dead
        ChengeColor(new Colour(0.5f, 0.8f, 0.5f));
        if (Stage.Resources.Make("Prefabs/Monster/virus", mAnimator.Object) is { } sign) sign.Position = new Vector3(0, 1.5f, 0);
    }

    public override void UpdateFunction()
    {
        if (!second.Due()) return;
        WaitAction();
        if (Position.Y < FellOutOfTheWorld) base.DoDestroy();
        else if ((isZombie || isScatter) && !IsNight) FadeInTheLight();
        else if (doAttack && MyTool.InHome) DoAttack(); // else it would find the heroes outside
    }

    void FadeInTheLight()
    {
        if (isFading || !IsAlive) return;
        isFading = true;
        Say(isScatter ? "光！！！" : "光");
        TransState(leave, true);
        DoDestroyDelay(5);
    }

    public override void WaitAction()
    {
        if (actionState != leave) return;
        var away = MathF.Abs(Position.X);
        if (away > ZombiesAreGone || away > RaidersAreGone && Chance.Roll(0.5f)) DoDestroy();
    }

    public override void OnReached() => Manners.Arrive(this);

    protected override void OnLeave()
    {
        doAttack = false;
        StopFighting();
        SetMaxSpeed(MathF.Max(PathSpeed, 6));
        SetTarget(Position with { X = Position.X < 0 && isScatter ? -60 : 62 });
    }

    public override void BeClickedByPlayer()
    {
        if (raider == null || !IsAlive) return;
        MyTool.SetVFX(Object, VFX.fx_hitAdmin, Position + 0.6f * Vector3.UnitY);
        OnHitedByClient();
    }

    public override void OnHitedByClient()
    {
        if (raider == null || !IsAlive) return;
        Hop();
        raider.OnBeaten();
    }
}
