using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

// What a hit does to it, and how it dies.
public sealed partial class Monster
{
    const int KindsOfTheDead = 599, SetsAlight = 1;
    static readonly Colour Blue = new(0.4f, 0.9f, 1);

    const int Tough = 600;
    const float Leaders = 1.3f; // so much bigger than people are those whose end everybody hears

    public MonBloodUnit? bloodUnit; // its health bar

    internal float untold, toldAt; // damage that no number has shown yet

    /// <summary>Who fights beside the guns counts as one.</summary>
    public const int BySoldiers = -1;

    int struckBy = BySoldiers; // the kind of gun that hit it last
    internal bool isPointedOut; // that gun was led by the player
    float hitRefTime;
    Vector3 push = Vector3.UnitX; // the way in which the last hit drove it
    bool hasDeatroy;

    public override void OnHurt(float hurtV)
    {
        if (!IsAlive || data.curHp <= 0) return;
        if (ball.Exists())
        {
            ball.OnHurt(hurtV);
            return;
        }
        if (monLeader.Lives() && monLeader.Shields(this, ref hurtV)) return;
        if (inRandomMove && Chance.Roll(monLeader.Exists() ? 0.5f : 0.2f))
        {
            ShowBattleTip("闪避", Tones.Amber);
            return;
        }
        var whole = data.GetDefHP();
        if (Now - hitRefTime > 0.2f)
        {
            hitRefTime = Now;
            if (MyTool.InHome && motionType == Walks && Position.X > 0 && !inFlyAndFall) Position += new Vector3(MathF.Min(hurtV / whole, 1), 0, 0);
            FlashBody();
        }
        BattleTips.Here.ShowHurt(this, MathF.Min(hurtV, whole));
        data.curHp = MathF.Max(0, data.curHp - hurtV);
        FlashHP();
        if (data.curHp > 0) return;
        var thrown = MathF.Min(3, 1 + hurtV / whole);
        TransState(death, true);
        Run(DeathAction(thrown));
    }

    /// <summary>Whoever takes more than a few shots shows how many more, as long as something is lacking.</summary>
    public override void FlashHP()
    {
        var whole = data.GetDefHP();
        if (data.curHp <= 0 || data.curHp >= whole)
        {
            bloodUnit?.Object.Destroy();
            bloodUnit = null;
            return;
        }
        if (whole < Tough && MyTool.InHome || GameInfo.Instance.isOnlyTold) return;
        if (bloodUnit == null && Stage.Resources.Make("Prefabs/Monster/monBloodUnit", Object) is { } bar)
        {
            var size = Physique.Of(ID)?.Size ?? 1;
            (bar.Position, bar.Scale) = (new Vector3(0, 2.2f * size + 0.35f, 0), new Vector3(MathF.Min(size, 1.6f) * 0.7f));
            bloodUnit = bar.Get<MonBloodUnit>();
            bloodUnit?.level = data.level + 1;
        }
        bloodUnit?.health = data.curHp / whole;
    }

    void FlashBody() => this.Count(0.7f, 0, 0.15f, part => { if (mAnimator.Exists()) mAnimator.figure.flash = part; });

    /// <summary>Pays no heed to its shield.</summary>
    /// <param name="by">Whose work it is if it falls.</param>
    public void OnHurt(float hurtV, Weapon? by)
    {
        StruckBy(by);
        OnHurt(hurtV);
    }

    /// <summary>Neither a shield nor a leader, nor quick feet, nor a ball of scrap help against this.</summary>
    public void Crush(Weapon? by)
    {
        if (shield is { IsBroken: false }) ShiedBroken();
        (ball, monLeader, inRandomMove) = (null, null, false);
        OnHurt(data.curHp, by);
    }

    void StruckBy(Weapon? weapon) =>
        (struckBy, isPointedOut) = weapon is { isBatteryWeapon: true } gun ? (gun.ID, gun.isLed) : (BySoldiers, false);

    public override void OnHurtByBullet(Bullet bullet)
    {
        FeelPush(bullet.Position);
        StruckBy(bullet.weapon);
        if (shield is { IsBroken: false })
        {
            WearShield(bullet.weapon);
            return;
        }
        if (FallsAtOnce(bullet.weapon)) return;
        base.OnHurtByBullet(bullet);
        if (bullet.type == SetsAlight && IsAlive && (motionType == Flies || arm is Ids.grenadeID or Ids.bombID or Ids.TNTID)) Run(BlowUp(bullet.weapon));
    }

    /// <summary>Some weapons now and then need only one hit.</summary>
    public bool FallsAtOnce(Weapon? by)
    {
        if (by == null || by.data.GetKillRateV() <= Chance.Range(0, 99)) return false;
        ShowBattleTip("秒杀", Tones.Amber);
        Crush(by);
        return true;
    }

    /// <summary>Whoever carries explosives or hangs on gas shouldn't burn.</summary>
    IEnumerable<Wait> BlowUp(Weapon? by)
    {
        yield return Seconds(Chance.Range(0.7f, 1.7f));
        if (!IsAlive) yield break;
        EffectPool.Here.Play(VFX.fx_missileBomb, Position);
        Crush(by);
    }

    public override void OnHurtByWeapon(float attackV, Weapon weapon)
    {
        FeelPush(weapon.Position);
        StruckBy(weapon);
        if (shield is { IsBroken: false }) WearShield(weapon);
        else base.OnHurtByWeapon(attackV, weapon);
    }

    void FeelPush(Vector3 from)
    {
        var way = (Position - from) with { Y = 0 };
        if (way.LengthSquared() > 0.01f) push = Vector3.Normalize(way);
    }

    void WearShield(Weapon? weapon)
    {
        var wear = weapon?.data.GetBrokenShieldV() ?? 0;
        if (wear <= 0)
        {
            if (Chance.Roll(0.05f)) ShowBattleTip("盾防", Tones.Amber);
            return;
        }
        shield!.sheildV -= wear;
        if (shield.IsBroken) ShiedBroken();
        else BattleTips.Here.ShowHurt(this, wear, Blue);
    }

    public void ShiedBroken()
    {
        shield = null;
        Shield.DoDeatroy(this);
        ShowBattleTip(Text("盾破") + data.defence, Tones.Amber);
        data.defence = 0;
        EffectPool.Here.Play(VFX.fx_destroyBuilding, Position + Vector3.UnitY);
        OnHitedByClient();
    }

    public void ShowBattleTip(string tip, Colour color) => BattleTips.Here.Show(this, Text(tip), color);

    protected override void OnDeath()
    {
        base.OnDeath();
        StopFighting();
        t?.Stop();
        Object.Layer = Layers.deathLayer;
        MyTool.HearAt((Physique.Of(ID)?.Size >= Leaders ? Audio.bossDeath : Audio.monsterDeath).ToString(), Position);
        if (monLeader.Exists() || Chance.Roll(0.1f)) Horde.Here.EachNear(Position, 2, Panic);
        HomeBattle.InstanceOrNull?.CountFallen(data, struckBy, isPointedOut);
        BattleFieldManager.InstanceOrNull?.OnKillMon(this);
    }

    static void Panic(Monster neighbour)
    {
        if (neighbour.PathSpeed < Jumpy) neighbour.DoRandomMove(3);
    }

    /// <summary>It is thrown by what hit it and lies there for a while; a flyer comes down and bursts.</summary>
    IEnumerable<Wait> DeathAction(float height)
    {
        inFlyAndFall = true;
        if (motionType == Flies)
        {
            MyTool.SetVFX(Object, VFX.fx_monDestroyTailInAir, Position, isSub: true);
            for (; Position.Y > 31; Position -= new Vector3(0, 30 * Delta, 0)) yield return NextFrame;
            EffectPool.Here.Play(VFX.fx_monExploreDestroy, Position);
            DoDestroy();
            yield break;
        }
        mAnimator?.figure.Play("thrown");
        yield return ToEnd(Leap(Position + push * 2.5f + new Vector3(0, 0, Chance.Range(-0.5f, 0.5f)), height));
        mAnimator?.Die();
        inFlyAndFall = false;
        DoDestroy();
    }

    public override void DoDestroy()
    {
        if (hasDeatroy) return;
        hasDeatroy = true;
        if (data.ID > 0 && data.curHp <= 0) CreateOuputAsDeath();
        DelCrew();
        raider?.LetGo();
        if (motionType == Walks && isDead) Run(Decay());
        else base.DoDestroy();
    }

    /// <summary>For a moment others climb over it; then only its body is left.</summary>
    IEnumerable<Wait> Decay()
    {
        ClearMood();
        yield return Seconds(data.ID <= KindsOfTheDead ? 2.5f : 1.5f);
        if (mAnimator is { } body && HomeBattle.InstanceOrNull is { IsFought: true })
        {
            body.Die(); // whoever was shaken since has got up again
            Remains.Here.Keep(body.figure);
        }
        base.DoDestroy();
    }

    public override void DoDestroyDelay(float delayTime) => Run(DestroyLater(delayTime));

    IEnumerable<Wait> DestroyLater(float delay)
    {
        yield return Seconds(delay);
        DoDestroy();
    }
}
