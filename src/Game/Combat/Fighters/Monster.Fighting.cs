using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

// Whom it fights on foot, and in which rhythm.
public sealed partial class Monster
{
    const float Lunge = 0.15f; // from the beginning of a blow until it lands
    const float AtTheTurret = 3;
    const int Strikes = 0, Shoots = 1, Walks = 0, Flies = 1;

    public Soldier? target; // whom it fights
    public float attackRange = 2;
    public Vector3 attackPos; // where it goes to fight
    public bool doAttack; // looks for a fight once a second
    public bool inAttack;

    Routine? attackE;

    /// <summary>Seconds between two blows.</summary>
    float Rest => MathF.Max(0, data.attackInterval * 0.01f - Lunge);

    /// <summary>It came with a raid and stands in its place: from now on it fights.</summary>
    public void DoAttackByHomefieldManager()
    {
        doAttack = true;
        if (motionType == Flies)
        {
            StandStill();
            Position += new Vector3(0, Chance.Range(2f, 15), 0);
        }
        DoAttack();
    }

    protected override void OnFight()
    {
        if (MyTool.InHome) DoAttack();
    }

    /// <summary>Begins to fight, unless it does so already or can't.</summary>
    public void DoAttack()
    {
        if (inAttack || !IsAlive || data.curHp <= 0 || actionState is leave or dizzy or death or trapped || isZombie && !IsNight) return;
        attackE?.Stop();
        attackE = motionType switch
        {
            _ when !MyTool.InHome => Run(StrikeHero()),
            Walks => Run(DoAttackBatteryOnGround()),
            Flies => Run(DoAttackBatteryInAir()),
            _ => null,
        };
    }

    void StopFighting()
    {
        attackE?.Stop();
        inAttack = false;
    }

    /// <summary>The nearest soldier it may reach; without one it keeps the one it had.</summary>
    public void GetEnemy()
    {
        if (!target.Lives()) target = null;
        if (type is not (Strikes or Shoots) || GameInfo.InstanceOrNull?.battery is not { } turret) return;
        var nearest = motionType == Flies ? attackRange + 8 : type == Shoots ? 13 : 6.5f;
        foreach (var soldier in turret.soliderList)
        {
            if (!soldier.Lives() || IsOutView(soldier)) continue;
            var distance = Vector3.Distance(soldier.Position, Position);
            if (distance < nearest) (nearest, target) = (distance, soldier);
        }
        if (target != null) Face(target.Position);
    }

    /// <summary>Walkers meet those who stand before the gate, flyers those on the turret.</summary>
    bool IsOutView(Soldier soldier) => motionType == Flies
        ? soldier.team?.fightPosIndex >= 0 || soldier.Position.X >= (type == Shoots ? 15 : 12)
        : soldier.team is not { fightPosIndex: >= 0 } || soldier.Position.X > Position.X + 1;

    /// <summary>One round: up to the enemy or the turret, a blow or a shot, a step back.</summary>
    IEnumerable<Wait> DoAttackBatteryOnGround()
    {
        inAttack = true;
        while (actionState == fight && IsAlive)
        {
            GetEnemy();
            attackPos = target?.Position ?? new Vector3(Chance.Range(-1f, 1), 30.5f, Chance.Range(3f, 5.5f));
            if (target == null) beTrapped = false;
            if (!beTrapped && !IsInReach())
            {
                if (!inRandomMove) SetTarget(attackPos);
                yield return Seconds(1.5f);
                continue;
            }
            inRandomMove = false;
            StandStill();
            Face(target?.Position ?? Position - 10 * Vector3.UnitX);
            PlayBlow();
            yield return Seconds(Lunge);
            Strike();
            yield return Seconds(Rest);
            HurtRepairCrew();
            break;
        }
        if (actionState == fight && target == null) StepBack();
        yield return Seconds(0.1f);
        beTrapped = inAttack = false;
    }

    /// <summary>Who stands at the wall already need not push to the middle of it.</summary>
    bool IsInReach()
    {
        var way = (attackPos - Position) with { Y = 0 };
        return way.Length() < attackRange || target == null && type == Strikes && Position.X < AtTheTurret;
    }

    /// <summary>Makes room for a moment, so that a crowd at the wall keeps moving.</summary>
    void StepBack()
    {
        if (type == Strikes)
        {
            SetMaxSpeed(MathF.Max(OwnPace, 4));
            SetTarget(new Vector3(MathF.Max(attackRange + Chance.Range(-2, 2.5f), -2), 30, 4.5f));
        }
        else SetTarget(Position with { X = MathF.Max(-2, Position.X + Chance.Range(-2f, 3)) });
    }

    /// <summary>Outside nobody waits at a wall: it runs up to the hero in front, strikes once and goes back.</summary>
    IEnumerable<Wait> StrikeHero()
    {
        if (BattleFieldManager.InstanceOrNull is not { } field || field.Standing.FirstOrDefault() is not { } hero) yield break;
        inAttack = true;
        var from = Position;
        SetMaxSpeed(10);
        SetTarget(hero.Position + Vector3.UnitX);
        for (var until = Now + 1; Now < until && hero.Exists() && Vector3.Distance(Position, hero.Position) > 1.5f;) yield return NextFrame;
        StandStill();
        PlayBlow();
        yield return Seconds(Lunge);
        if (hero.Exists()) hero.OnHurt(data.GetDefAttack() * LineUp.GetsThrough([.. field.Standing.Select(other => other.data)]));
        ShowBlow();
        yield return Seconds(0.3f);
        SetTarget(from);
        inAttack = false;
        yield return Seconds(Vector3.Distance(Position, from) / 10 + 0.1f);
        StandStill();
        if (IsAlive) Face(Position - Vector3.UnitX);
    }
}
