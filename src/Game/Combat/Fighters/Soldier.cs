using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

/// <summary>
/// A soldier of the camp. Its row says how it fights; its arms, its fights on the ground and in the air, its wounds, its life
/// at home and its rounds through the bunker have files of their own.
/// </summary>
public partial class Soldier : ActorBase
{
    protected const int Strikes = 0, Shoots = 1; // other types have ways of their own
    const float InsideTheBunker = 28;

    public int type;
    public int motionType; // 0 on foot, 1 with a jet pack

    Every second = new(1);

    static readonly Conduct Ways = new Conduct<Soldier>(Basics)
        .In(idle, soldier => soldier.Rest(), soldier => soldier.StrollOn())
        .In(rest, soldier => soldier.Rest(), soldier => soldier.StrollOn())
        .In(goBackAndRest, arrive: soldier => soldier.ComeHome())
        .In(fight, soldier => soldier.DoAttack(), soldier => soldier.WatchTheField())
        .In(patrol, soldier => soldier.DoPatrol(), soldier => soldier.OnReachBuildingOnpatral())
        .In(goExplore, soldier => soldier.OnGoExplore(), soldier => soldier.SetOutForGood());

    protected override Conduct Manners => Ways;
    protected override string[] SmallTalk => Barks.InCamp;

    /// <summary>What its row has in defence stands before its chest.</summary>
    protected virtual bool CarriesShield => data.defence > 0;

    bool Flies => motionType == 1;

    public override void Init()
    {
        base.Init();
        if (GameInfo.Instance.soldierDefData.TryGetValue(data.ID, out var row)) data.InitActorData(row);
        Object.Name = data.actorName;
        SetMaxSpeed(data.speed * 0.01f);
        maxSpeed = data.speed / 100;
        (type, motionType) = (data.type, data.motionType);
        attackRange = data.attackRange * 0.01f * (1 + 0.3f * Chance.Range(-1f, 1));
        shield = CarriesShield ? new Shield(data.defence) : null;
        CleanBag();
        TakeUpArms();
    }

    /// <summary>Begins to serve as what the record says: with the strength and the health of that kind.</summary>
    public void InitSoldierDataByDef()
    {
        if (!GameInfo.Instance.soldierDefData.TryGetValue(data.ID, out var row)) return;
        data.InitActorData(row);
        HP = row.GetDefHP(team);
    }

    public override void UpdateFunction()
    {
        FlashMoodAction();
        if (actionState == fight) Fight();
        if (second.Due()) PassSecond();
    }

    void PassSecond()
    {
        Heal();
        if (HasTime && belongHouse.Exists()) SpendFreeTime(belongHouse);
    }

    /// <summary>Looks for somebody to fight, and fights him.</summary>
    protected virtual void Fight()
    {
        if (target is not { IsAlive: true } || !target.Exists())
        {
            target = null;
            GetEnemy();
        }
        else if (!inAttack) DoAttack();
    }

    /// <summary>What a soldier eats and breathes is packed before the way out.</summary>
    public override void UseRes() { }

    public override void OnReached() => Manners.Arrive(this);

    /// <summary>On the field everybody goes straight on; inside, people keep places free for each other.</summary>
    public override void SetTarget(Vector3 target)
    {
        if (!IsOnField) base.SetTarget(target);
        else if (!isDead && aiPath != null)
        {
            aiPath.Destination = target;
            WalkOn();
        }
    }

    bool IsOnField => aiPath is FieldPath { onField: true };

    public override void TransState(ActionState state, bool force = false)
    {
        base.TransState(state, force);
        if (actionState == patrol) return;
        (inIdle, inFindIllActor) = (false, false); // whoever is sent on at once never finishes its watch or its chase
        WearArmband(false);
        if (actionState is not (fight or dizzy or death or leave)) LeaveTheField();
    }

    /// <summary>Back on the floors and ladders of the bunker.</summary>
    void LeaveTheField()
    {
        if (!IsOnField) return;
        StopFighting();
        ((FieldPath)aiPath!).OnField = false;
        Position = Stage.WalkMap.Clamp(Position with { Y = MathF.Min(Position.Y, Surface + 0.5f) });
        WalkOn();
    }

    /// <summary>Puts it down on the field, where it will fight.</summary>
    public void TakeTheField(Vector3 post)
    {
        if (isFalling || isDead) return;
        LeaveLadder();
        StopRoutines();
        ShowOrHide(true);
        (inAttack, inAir, inFindIllActor, inIdle, target) = (false, false, false, false, null);
        (attackIdlePos, attackPos) = (post, post);
        Sharpen();
        if (aiPath is FieldPath path) path.OnField = true;
        Position = post;
        SetTarget(post);
    }
}
