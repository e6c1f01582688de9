using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

/// <summary>Looks for the wounded among the soldiers on the field, never for a fight, and puts them on their feet again.</summary>
public sealed class Soldier_Medic : Soldier
{
    const float HighestOnFoot = 33, Between = 0.5f, Near = 0.7f, Far = 1.5f, Cures = .1f;

    public int step; // 0 heals one, 1 and more everybody beside him

    Soldier? curHurtActor; // the patient
    readonly List<Soldier> hurtActorList = [];

    public override float Line => 0;

    static bool NeedsHelp(Soldier? soldier) =>
        soldier.Lives() && soldier.data.curHp > 0 && soldier.data.curHp < soldier.data.GetDefHP(soldier.team);

    /// <summary>On patrol a fever isn't driven out of the gate but cured, now and then.</summary>
    public override void DriveIllActor()
    {
        if (targetActor is not { } patient || !patient.Exists() || patient.Get<Infection>() is not { } illness)
        {
            base.DriveIllActor();
            return;
        }
        Strike(patient);
        if (!Chance.Roll(Cures)) return;
        illness.Cure();
        patient.ShowMood(Mood.happy);
        patient.SetMaxSpeed(6);
        patient.WalkOn();
        patient.TransState(leave, true);
        Report("巡逻队治疗了一个感染者！");
    }

    /// <summary>Also somebody who has turned may come round. Now and then it is the medic who doesn't.</summary>
    public override void AttackIllActor()
    {
        if (targetActor is not { } patient || !patient.Exists() || patient.Get<Variation>() is not { } illness) return;
        Strike(patient);
        if (Chance.Roll(Cures))
        {
            illness.Cure();
            patient.ShowMood(Mood.happy);
            Report("巡逻队治疗了一个感染者！");
        }
        else if (Chance.Roll((300 - GetActorAttack()) / 10_000)) CatchIt();
    }

    protected override void Fight()
    {
        if (!NeedsHelp(curHurtActor)) curHurtActor = null;
        if (curHurtActor == null) FindHurtActor();
        if (curHurtActor != null) DoMedic();
        else if (!inAttack && Chance.Roll(0.01f)) SetTarget(attackIdlePos + Vector3.UnitX * Chance.Range(-1f, 1));
    }

    /// <summary>Somebody from those at the turret who needs help.</summary>
    public void FindHurtActor()
    {
        hurtActorList.Clear();
        if (GameInfo.Instance.battery is not { } turret) return;
        turret.soliderList.RemoveAll(soldier => !soldier.Lives());
        foreach (var soldier in turret.soliderList)
            if (soldier != this && NeedsHelp(soldier) && (motionType != 0 || soldier.Position.Y <= HighestOnFoot)) hurtActorList.Add(soldier);
        if (hurtActorList.Count > 0) curHurtActor = Chance.Pick(hurtActorList);
    }

    /// <summary>Sent into the fight: first to his post.</summary>
    public override void DoAttack() => SetTarget(attackIdlePos);

    void DoMedic()
    {
        if (inAttack || data.curHp <= 0) return;
        DoAttackE?.Stop();
        DoAttackE = Run(motionType == 0 ? HelpOnGround() : HelpFromTheAir());
    }

    IEnumerable<Wait> HelpOnGround()
    {
        inAttack = true;
        while (NeedsHelp(curHurtActor) && curHurtActor!.Position.Y <= HighestOnFoot - 0.5f)
        {
            var away = Vector3.Distance(curHurtActor.Position, Position);
            // Whoever stands in a crowd can't always come nearer.
            if (away < Near || away < Far && aiPath?.Velocity.LengthSquared() < 0.1f) MedicAction(curHurtActor);
            else SetTarget(curHurtActor.Position - 0.6f * Vector3.UnitX);
            yield return Seconds(Between);
        }
        curHurtActor = null;
        inAttack = false;
        GoBattleIdlePos();
    }

    /// <summary>Dives at one after the other and rises again.</summary>
    IEnumerable<Wait> HelpFromTheAir()
    {
        inAttack = true;
        FlyOrLand(true);
        while (NeedsHelp(curHurtActor) && data.curHp > 0)
        {
            FlyTo(new Vector3(attackIdlePos.X + Chance.Range(-3f, 8), Chance.Range(34f, 40), Chance.Range(5.2f, 5.7f)), 2);
            yield return Seconds(1);
            if (!NeedsHelp(curHurtActor)) break;
            FlyTo(curHurtActor!.Position + new Vector3(-1, 2, 0), 1);
            yield return Seconds(1);
            if (NeedsHelp(curHurtActor)) MedicAction(curHurtActor);
            yield return Seconds(Between);
        }
        curHurtActor = null;
        inAttack = false;
        FlyOrLand(false);
    }

    void MedicAction(Soldier patient)
    {
        StandStill();
        Face(patient.Position);
        mAnimator?.Play("heal");
        if (step <= 0)
        {
            DoMedicForActor(patient);
            return;
        }
        foreach (Soldier soldier in Reach.Ball<Soldier>(Stage, patient.Position, Far, Reach.People))
            if (NeedsHelp(soldier)) DoMedicForActor(soldier);
    }

    public void DoMedicForActor(ActorBase actor)
    {
        MyTool.SetVFX(actor.Object, VFX.fx_health, actor.Position + 1.5f * Vector3.UnitY, true);
        var heals = GetActorAttack();
        BattleTips.Here.Show(actor.Position + new Vector3(0, 2.4f, 0), $"+{heals:0}", Tones.Good);
        actor.HP = actor.data.curHp + heals;
    }
}
