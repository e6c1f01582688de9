/*
 * Moves a hero on the battlefield and plays out one attack. Movement and attack are split: GoTo,
 * Run and DoAttackE only set goal and pace, and MoveInField, called from UpdateFunction outside
 * the home, takes the steps and clears the goal on arrival. DoAttackE waits for that through Run,
 * then strikes, shoots or frees the captive, and finally sets the post as the new goal. Damage to
 * the hero is passed on to BattlePanel.
 */
namespace Lamplight.Game.Combat;

// Outside: up to somebody, a blow or a few shots, and back into line.
public sealed partial class Hero
{
    /// <summary>
    /// Any type other than these two fights hand to hand as well, but sweeps.
    /// </summary>
    public const int Strikes = 0, Shoots = 1;
    const float Walks = 4, Runs = 11, SweepReach = 2.6f, ShootsFrom = 6, LongestRun = 1.2f, Blow = .35f, After = .35f;
    const int Shots = 3;

    public int type;

    /// <summary>
    /// Null means standing still; Run takes it as the sign of arrival.
    /// </summary>
    Vector3? goal;
    float pace = Walks;
    float hitRefTime;
    bool isAway; // with an enemy
    HeroBar? bar;

    static BattleFieldManager Field => BattleFieldManager.Instance;

    /// <summary>
    /// The first in heroList counts as the front, so the same hero's attack can change with the
    /// order of that list.
    /// </summary>
    int Attack => (int)(LineUp.AttackOf(data, isFront: Field.heroList.FirstOrDefault() == this) * (1 + Field.Stacked(BattleFieldManager.GoodSpirits)));

    void TakeUpArms()
    {
        type = data.type;
        if (MyTool.InHome) return;
        StandStill();
        TransState(ActionState.fight);
        Object.Angles = new Vector3(0, 90, 0);
        bar = Stage.Resources.Make("Combat/Marks/HeroBar", Object)?.Get<HeroBar>();
    }

    public void GoTo(Vector3 place) => (goal, pace) = (place, Walks);

    void MoveInField()
    {
        if (goal is not { } place) return;
        var way = (place - Position) with { Y = 0 };
        var step = pace * Delta;
        // Whoever is within one step is put right on the spot, which prevents overshooting; the
        // minimum of .05 also keeps a zero way from being normalized below. Only X and Z count,
        // the hero's own height stays.
        if (way.Length() <= MathF.Max(step, .05f))
        {
            (Position, goal) = (place with { Y = Position.Y }, null);
            // Only back in line, since the figure was hidden for the run to the enemy.
            if (!isAway) bar?.ShowFigure(true);
            Face(Position + Vector3.UnitX);
            return;
        }
        Position += Vector3.Normalize(way) * step;
        Object.WorldRotation = Turn.Towards(way);
    }

    IEnumerable<Wait> Run(Vector3 place)
    {
        (goal, pace, isAway) = (place, Runs, true);
        bar?.ShowFigure(false); // it would lie on the enemy's
        // The time limit keeps a turn from hanging on a goal that isn't reached: at pace 11 a run
        // covers about 13 units at most. Clearing the goal afterwards stops the hero there, and
        // the attack follows all the same.
        for (var began = Now; goal != null && Now - began < LongestRun;) yield return NextFrame;
        goal = null;
    }

    /// <summary>Anybody of this wave; when all have fallen, the captive whose chains are left.</summary>
    public ActorBase? GetEnemy() =>
        Field.Enemies.ToList() is { Count: > 0 } enemies ? Chance.Pick(enemies) : Field.npc is { data.curHp: <= 0 } captive ? captive : null;

    /// <summary>One turn.</summary>
    /// <param name="post">Where this hero belongs.</param>
    public IEnumerable<Wait> DoAttackE(Vector3 post)
    {
        if (GetEnemy() is not { } enemy || !enemy.Exists()) yield break;
        var isCaptive = enemy == Field.npc;
        // A shooter keeps 6 units away from enemies but goes right up to the captive, whose chains
        // are struck by hand.
        var distance = type == Shoots && !isCaptive ? ShootsFrom : 1.4f;
        // Only the lead in X counts; an enemy who is nearer or already behind is attacked from
        // where the hero stands.
        if (enemy.Position.X - Position.X > distance)
            yield return ToEnd(Run(enemy.Position - new Vector3(distance, 0, .1f)));
        Face(enemy.Position, .1f);
        if (isCaptive)
        {
            mAnimator?.Play("attack");
            yield return Seconds(Blow);
            enemy.OnSave(Attack);
        }
        else if (type == Shoots)
            yield return ToEnd(Shoot(enemy));
        else
        {
            mAnimator?.Play("attack");
            yield return Seconds(Blow);
            Strike(enemy);
        }
        // The turn ends as soon as the way back is set, without waiting for the arrival.
        yield return Seconds(After);
        (goal, pace, isAway) = (post, Runs, false);
    }

    /// <summary>Most reach one; who swings something long reaches everybody around.</summary>
    void Strike(ActorBase enemy)
    {
        MyTool.HearAt("fight0" + Chance.Range(1, 4), Position);
        // The sweep is measured from the enemy struck, not from the hero. The array is a copy, so
        // hits may change the list of enemies meanwhile.
        if (type == Strikes) Hit(enemy);
        else
            foreach (var other in Field.Enemies.Where(other => Vector3.Distance(other.Position, enemy.Position) < SweepReach).ToArray()) Hit(other);
    }

    void Hit(ActorBase enemy)
    {
        // The enemy may have gone during the wait before the blow.
        if (!enemy.Exists()) return;
        MyTool.SetVFX(null, VFX.fx_attack, enemy.Position + Vector3.UnitY);
        enemy.HitBack();
        enemy.OnHurt(Attack);
    }

    IEnumerable<Wait> Shoot(ActorBase enemy)
    {
        mAnimator?.Play("attackShot");
        yield return Seconds(.2f);
        for (var i = 0; i < Shots; i++)
        {
            // If the target falls between shots, the rest go to another enemy; with nobody or only
            // the captive left, the shooting ends early.
            if (!enemy.Lives())
            {
                if (GetEnemy() is not { } next || next == Field.npc) yield break;
                enemy = next;
            }
            var muzzle = Position + new Vector3(.9f, 1.35f, 0);
            MyTool.SetVFX(null, VFX.fx_gunHit, muzzle);
            MyTool.HearAt("shotBang", muzzle);
            SendTracer(muzzle, enemy.Position + new Vector3(0, 1.2f, 0));
            enemy.HitBack();
            // Three shots together deal 110% of Attack: with 300 each deals 110. The cast avoids
            // integer division.
            enemy.OnHurt(Attack / (float)Shots * 1.1f);
            yield return Seconds(.22f);
        }
    }

    void SendTracer(Vector3 from, Vector3 to)
    {
        if (Stage.Resources.Make("Prefabs/Shot/0")?.Get<DandaoForShot>() is not { } tracer) return;
        tracer.Fly(from, to, 90);
        tracer.Object.Destroy(1);
    }

    /// <summary>Whoever is hit, all of them bleed.</summary>
    public override void OnHurt(float hurtV)
    {
        // Stacked bonuses divide the damage: at 0.5, a hit of 90 becomes 60.
        hurtV /= 1 + Field.Stacked(BattleFieldManager.BacksToTheWall);
        // Only the flinching is limited to once in .2 seconds; each hit still shows its number and
        // does its damage.
        if (Now - hitRefTime >= .2f)
        {
            hitRefTime = Now;
            mAnimator?.Play("hited");
            HitBack();
        }
        BattleTips.Here.Show(Position + new Vector3(0, 2.8f, 0), $"- {hurtV:0}", Tones.Bad);
        BattlePanel.Instance.OnHurt(hurtV, true);
    }

    public override void FlashHP()
    {
        if (bar.Exists()) bar.Show(data.curHp / MathF.Max(1, data.GetDefHP()));
    }

    /// <summary>What the machine shows does everybody good.</summary>
    public void DoSlotAction(SlotSkillData skill)
    {
        if (skill.GetHp() > 0) HP += skill.GetHp();
    }
}
