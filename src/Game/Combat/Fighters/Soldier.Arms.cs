namespace Lamplight.Game.Combat;

// What it fights with. Each kind is drawn with what it holds; here is how far that reaches and what it does.
public partial class Soldier
{
    const int Unarmed = -1, Gun = 2, Launcher = 3;

    public Weapon? weapon;
    public float attackRange = 5;

    int Arm => weapon?.data.ID ?? Unarmed;
    bool IsThrown => Arm is Ids.littleStoneId or Ids.grenadeID or Ids.bombID;

    /// <summary>What its row names; whoever has nothing strikes with what he holds, or picks up stones.</summary>
    void TakeUpArms()
    {
        var kind = data.weaponId > 0 ? data.weaponId : type == Shoots ? Ids.littleStoneId : Unarmed;
        var arms = GameInfo.Instance.weaponDefData.TryGetValue(kind, out var row) ? row.Clone() : new WeaponData { ID = Unarmed };
        arms.isActive = true;
        if (kind != Unarmed) InitAdditons(kind);
        Hold("");
        weapon?.Object.Destroy();
        weapon = (Stage.Resources.Make("Prefabs/People/HeldGun", Object) ?? new SceneObject("held", Object)).GetOrAdd<Weapon>();
        weapon.Init(arms);
        (weapon.belongPlayer, weapon.soldier) = (true, this);
        Sharpen();
        if (IsThrown) weapon.speed = 14;
        if (Flies) (attackRange, aiPath!.maxSpeed) = (Chance.Range(10f, 13), 2);
    }

    /// <summary>What the team has learnt since counts with its weapons, too.</summary>
    void Sharpen()
    {
        if (weapon?.data is not { } arms) return;
        if (arms.baseAttack > 0) arms.baseAttack = data.GetDefAttack(team);
        if (team == null) return;
        team.intervalLv = team.GetMaxIntervalLvStep();
        (arms.brokenShield, arms.killRate) = (team.GetBrokenShieldV(), (int)team.GetKillRateV());
        if (arms.bombRange > 0)
            arms.bombRange = GameInfo.Instance.weaponDefData[arms.ID].bombRange + (int)(team.GetBombRange() * 100) - team.bombRange;
    }

    /// <summary>What one of its blows or shots does. Now and then it is a good one.</summary>
    public float GetActorAttack()
    {
        var attack = Arm != Unarmed ? weapon!.data.GetAttack() : data.GetDefAttack(team);
        return Chance.Range(0, 99) < team?.GetCritRateV() ? 2 * attack : attack;
    }

    /// <summary>A blow that has landed. Some kinds take heart from it.</summary>
    void Hurt(Monster victim)
    {
        var attack = GetActorAttack();
        if (!victim.FallsAtOnce(weapon)) victim.OnHurt(attack, weapon);
        if (team?.GetBloodBackV() is > 0 and var part) HP = data.curHp + attack * part * 0.01f;
    }

    /// <summary>Seconds from one blow to the next.</summary>
    float Pause => data.GetDefAttackInterval(team);

    /// <summary>Until they come one waits behind a shield, or on one knee, or as one always stands.</summary>
    protected override string FightingPose =>
        type == Shoots && !Flies ? inAttack ? "aim" : "cover"
        : inAttack ? "fight"
        : shield != null ? "shield" : "idle";

    /// <summary>0 stands ready, 1 is on its way, 2 strikes or shoots.</summary>
    public virtual void SetAttackAnim(int state)
    {
        if (state == 2)
            mAnimator?.Play(IsThrown ? "throw" : weaponPosType switch { Gun => "attackShot", Launcher => "attackRPG", _ => "attackNear" });
    }
}
