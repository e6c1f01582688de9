using System.Diagnostics.CodeAnalysis;
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

// On the field before the turret: a post, whom it sees from there, and how it fights him on foot.
public partial class Soldier
{
    const float Lunge = 0.15f, Ahead = 2, Reaches = 10;
    const int AreaFighter = 703;
    const int WorthIt = 4; // so many enemies near him are worth a charge

    public Monster? target; // whom it fights
    public Vector3 attackIdlePos; // its post
    public Vector3 attackPos; // where it turns to the field
    public bool inAttack;

    protected Routine? DoAttackE;
    Routine? lastLeap;
    float refGetEnemyTime = -1;
    readonly List<Monster> neastMonList = [];

    /// <summary>How far before the others it stands: whoever strikes goes first, whoever shoots stays behind.</summary>
    public virtual float Line => Flies ? 1 : type == Strikes ? 9 : 4;

    float ViewWidth => !data.Flies ? 15 : inAir && type == Shoots ? 50 : 45;

    /// <summary>Nobody leaves his post for somebody who is too far from it; ahead one sees a little further.</summary>
    public bool IsOutView(SceneObject obj)
    {
        var place = obj.WorldPosition;
        return MathF.Abs(place.X - attackIdlePos.X) > ViewWidth + (place.X > Position.X ? 5 : 0);
    }

    bool CanHit(Monster monster) =>
        monster.motionType != 1 || monster.Position.Y <= Position.Y + 1 || weapon?.CanAttackAir() == true || ShootsUp;

    /// <summary>What one throws oneself with doesn't count.</summary>
    bool ShootsUp => type == Shoots && weapon?.data.attackRangeType >= 1;

    /// <summary>Somebody who stands in view and whom its arms can hit.</summary>
    bool CanFight([NotNullWhen(true)] Monster? foe) => foe is { IsAlive: true } && foe.Exists() && !IsOutView(foe.Object) && CanHit(foe);

    /// <summary>Chooses somebody to fight, or goes back to the post.</summary>
    public virtual void GetEnemy()
    {
        if (Now - refGetEnemyTime < 0.2f || HomeBattle.InstanceOrNull is not { } battle) return;
        refGetEnemyTime = Now;
        if (target.Exists()) return;
        neastMonList.Clear();
        Monster? flyer = null;
        var flyers = 0;
        foreach (var monster in battle.baseMonsList)
        {
            if (!CanFight(monster)) continue;
            if (((monster.Position - Position) with { Y = 0 }).LengthSquared() < Reaches * Reaches) neastMonList.Add(monster);
            // Everybody with a gun looks up first; one of them, each as likely as the others.
            if (monster.motionType == 1 && ShootsUp && Chance.Range(0, flyers++) == 0) flyer = monster;
        }
        // Nobody goes off for a straggler, unless he bites, nor where somebody else goes off anyway.
        if (Arm == Ids.TNTID) LeaveToOthers();
        if (Arm == Ids.TNTID && neastMonList.Count < WorthIt && data.curHp >= data.GetDefHP(team))
        {
            KeepPost();
            return;
        }
        if (neastMonList.Count > 0)
        {
            target = Arm == Ids.TNTID ? neastMonList.MaxBy(Neighbours) : Chance.Pick(neastMonList);
            if (!Flies) ShareOut();
        }
        target = flyer ?? target ?? FarOff(battle);
        if (target != null) DoAttack();
        else KeepPost();
    }

    /// <summary>Whoever has left it goes back there.</summary>
    void KeepPost()
    {
        if (inAir ? Vector3.Distance(Position, attackIdlePos) > 2 : aiPath != null && Vector3.Distance(aiPath.Destination, attackIdlePos) > 3)
            GoBattleIdlePos();
    }

    int Neighbours(Monster monster) => neastMonList.Count(other => GoesAlongWith(other, monster));

    void LeaveToOthers()
    {
        var goals = team?.GetTeamActor().OfType<Soldier>().Where(mate => mate != this && mate.target.Exists()).Select(mate => mate.target!).ToList();
        if (goals is { Count: > 0 }) neastMonList.RemoveAll(monster => goals.Exists(goal => GoesAlongWith(goal, monster)));
    }

    bool GoesAlongWith(Monster one, Monster other) => Vector3.Distance(one.Position, other.Position) < weapon!.data.GetBombRange();

    /// <summary>A gun reaches further than an arm: the nearest one in sight.</summary>
    Monster? FarOff(HomeBattle battle)
    {
        if (type != Shoots) return null;
        var (nearest, found) = (attackRange, default(Monster));
        foreach (var monster in battle.baseMonsList)
            if (CanFight(monster) && Vector3.Distance(monster.Position, Position) is var away && away < nearest)
                (nearest, found) = (away, monster);
        return found;
    }

    /// <summary>Whoever fights nobody yet gets one of the team before him, so that not all fall upon the same.</summary>
    void ShareOut()
    {
        if (team?.GetTeamActor().OfType<Soldier>().Where(mate => mate is { isDead: false, actionState: fight }).ToList() is not { Count: > 0 } mates)
            return;
        foreach (var monster in neastMonList)
            if (!monster.target.Exists()) monster.target = Chance.Pick(mates);
    }

    public virtual void DoAttack()
    {
        if (actionState != fight || isDead || data.curHp <= 0 || !target.Exists() || DoAttackE is { IsRunning: true }) return;
        DoAttackE = Run(Flies ? DoAttackInAir() : DoAttackOnGround());
    }

    protected void StopFighting()
    {
        DoAttackE?.Stop();
        DoAttackE = null;
        Release();
        inAttack = false;
        if (inAir) FlyOrLand(false);
    }

    /// <summary>Whom it held may walk again.</summary>
    void Release()
    {
        if (target.Exists() && target.target == this) target.beTrapped = false;
    }

    IEnumerable<Wait> DoAttackOnGround()
    {
        inAttack = true;
        if (Arm == Ids.TNTID) Say("为了地堡！");
        while (CanFight(target))
        {
            if (!IsInReach(target))
            {
                if (type == Strikes && SomebodyInReach() is { } nearer)
                {
                    Release();
                    target = nearer;
                    continue;
                }
                SetTarget(target.Position);
                yield return Seconds(0.1f);
                continue;
            }
            StandStill();
            if (type == Shoots)
                yield return ToEnd(DoShotInHomeE());
            else if (type == Strikes) DoAttackEnemyByNear();
            yield return Seconds(MathF.Max(0.1f, Pause - Lunge));
            break;
        }
        if (!CanFight(target)) target = null;
        inAttack = false;
    }

    /// <summary>In a crowd one can't always get through to whom one has chosen; then somebody else has to do.</summary>
    Monster? SomebodyInReach()
    {
        foreach (var monster in HomeBattle.InstanceOrNull?.baseMonsList ?? [])
            if (monster.Exists() && IsInReach(monster) && CanFight(monster)) return monster;
        return null;
    }

    bool IsInReach(Monster monster)
    {
        var way = (monster.Position - Position) with { Y = 0 };
        return way.Length() < attackRange || type == Shoots && way.X > Ahead;
    }

    /// <summary>Back to where it was put.</summary>
    public void GoBattleIdlePos()
    {
        if (inAir) FlyTo(attackIdlePos + new Vector3(0, Chance.Range(5f, 10), Chance.Range(-3f, 3)), 2);
        else if (actionState == fight && Position.Y < InsideTheBunker) TakeTheField(attackIdlePos);
        else SetTarget(attackIdlePos);
    }

    /// <summary>This is its post from now on.</summary>
    public void Hold(Vector3 post)
    {
        attackIdlePos = attackPos = post;
        SetAttackPos();
    }

    /// <summary>Called back: whatever it does, it goes to its post.</summary>
    public void SetAttackPos()
    {
        if (isFalling || isDead) return;
        StopFighting();
        StopRoutines();
        target = null;
        GoBattleIdlePos();
    }

    void WatchTheField()
    {
        if (!inAttack && Vector3.Distance(Position, attackPos) < 1) Object.TurnTo(new Vector3(0, 90, 0), 0.3f);
    }

    /// <summary>One round with whatever it has in its hands, at arm's length or at a throw's.</summary>
    public virtual void DoAttackEnemyByNear()
    {
        if (!target.Exists()) return;
        SetAttackAnim(2);
        Face(target.Position);
        if (IsThrown)
        {
            if (Arm == Ids.littleStoneId && Chance.Roll(0.1f)) Say("用石头砸死你们！");
            weapon!.target = target.Object;
            weapon.FireForce();
            return;
        }
        (target.beTrapped, target.target) = (true, this);
        target.SetTarget(Position);
        if (Arm == Ids.TNTID)
        {
            if (lastLeap is not { IsRunning: true }) lastLeap = Run(BlowItselfUp(target));
            return;
        }
        if (!Flies && data.attackInterval > 100) Run(SwingOn());
        Run(ShowBlow());
        Run(data.ID == AreaFighter ? HurtAround() : HurtLater(target));
    }

    IEnumerable<Wait> ShowBlow()
    {
        yield return Seconds(0.3f);
        EffectPool.Here.Play(VFX.fx_attack, Position + Object.Forward + Vector3.UnitY);
    }

    /// <summary>A heavy blow is seen as several.</summary>
    IEnumerable<Wait> SwingOn()
    {
        for (var i = 0; i < 2; i++)
        {
            yield return Seconds(0.4f);
            if (isDead || actionState != fight) yield break;
            SetAttackAnim(2);
            Run(ShowBlow());
        }
    }

    IEnumerable<Wait> HurtLater(Monster victim)
    {
        yield return Seconds(0.3f);
        if (victim.Exists()) Hurt(victim);
    }

    /// <summary>A wide swing meets everybody before it and throws them back.</summary>
    IEnumerable<Wait> HurtAround()
    {
        yield return Seconds(0.5f);
        var middle = Position + 1.2f * Object.Forward;
        foreach (Monster monster in Reach.Ball<Monster>(Stage, middle, 1.5f, Reach.Monsters))
        {
            if (monster.inFlyAndFall) continue;
            Hurt(monster);
            if (monster.IsAlive && monster.motionType == 0) monster.OnAttAckedAndFly(middle);
        }
    }

    /// <summary>It delivers itself: as much as so many blows, to everybody around.</summary>
    IEnumerable<Wait> BlowItselfUp(Monster victim)
    {
        const int blows = 5;
        StandStill();
        yield return ToEnd(Leap(Position, Chance.Range(6f, 8), seconds: 1, after: victim));
        EffectPool.Here.Play(VFX.fx_missileBomb, Position);
        foreach (Monster monster in Reach.Ball<Monster>(Stage, Position, weapon!.data.GetBombRange(), Reach.Monsters))
            monster.OnHurt(blows * GetActorAttack(), weapon);
        Fall();
    }
}
