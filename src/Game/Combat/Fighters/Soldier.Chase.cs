using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

// After somebody who shouldn't be here: a thief, a raider of the night, somebody about to turn.
public partial class Soldier
{
    const float StepOfChase = 0.3f, ArmsLength = 3, Sprint = 6;

    public ActorBase? targetActor; // whom it chases
    public bool inFindIllActor;

    Routine? chase;

    /// <summary>Sends it after somebody. A nearer one is taken in place of the first.</summary>
    public void FindAttckActor(ActorBase? intruder)
    {
        if (!intruder.Exists() || isDead || isFalling) return;
        if (inFindIllActor && targetActor.Exists()
            && Vector3.Distance(intruder.Position, Position) >= Vector3.Distance(targetActor.Position, Position)) return;
        (targetActor, inFindIllActor) = (intruder, true);
        if (actionState != patrol) TransState(patrol);
        chase?.Stop();
        chase = Run(Chase());
    }

    bool IsAbout => targetActor.Lives() && targetActor.actionState is not (leave or death) && IsTrouble(targetActor);

    /// <summary>Who has been cured meanwhile is left alone.</summary>
    static bool IsTrouble(ActorBase person) => person is Monster || person.isBad || person.mGangs.Exists() || person.Get<Infection>() != null;

    IEnumerable<Wait> Chase()
    {
        SetMaxSpeed(Sprint);
        for (var step = 0; IsAbout && actionState == patrol; step++)
        {
            if (step % 3 == 0) SetTarget(targetActor!.Position);
            if (Vector3.Distance(targetActor!.Position, Position) > ArmsLength)
            {
                if (Chance.Roll(0.1f) && BubbleLayer.Here.IsQuietAround(Position)) Say("有夜袭者！！");
            }
            else if (targetActor.actionState == doVariation) AttackIllActor();
            else DriveIllActor();
            yield return Seconds(StepOfChase);
        }
        if (Chance.Roll(0.5f) && BubbleLayer.Here.IsQuietAround(Position)) Say("赶紧滚！！");
        (inFindIllActor, targetActor, animalContralBySpeed) = (false, null, true);
        SetMaxSpeed(4);
        yield return Seconds(1);
        if (actionState != patrol) yield break;
        curBuilding = null;
        if (leader.Exists()) KeepNear(leader);
        else DoPatrol();
    }

    protected void Strike(ActorBase foe)
    {
        Face(foe.Position);
        MyTool.SetVFX(null, VFX.fx_hitAdmin, (Position + foe.Position) / 2 + 0.6f * Vector3.UnitY, interval: 2);
        foe.Hop();
        mAnimator?.Play("attackAdmin");
        if (Chance.Roll(0.2f)) ShowMood(Mood.angry);
    }

    /// <summary>One blow. Now and then it is the last one that is needed.</summary>
    public virtual void DriveIllActor()
    {
        if (targetActor is not { } foe || !foe.Exists()) return;
        Strike(foe);
        var illness = foe.Get<Infection>();
        if (illness == null) foe.BeClickedByPlayer(); // medicine is the player's to give
        if (!IsAbout || !Chance.Roll(0.1f)) return;
        foe.ShowMood(Mood.cry);
        foe.SetMaxSpeed(6);
        if (foe is Monster monster)
        {
            monster.OnHurt(201);
            if (monster.data.curHp <= 0 && Chance.Roll(0.2f)) Report("巡逻队消灭了一个夜袭者！");
            return;
        }
        illness?.End();
        foe.WalkOn();
        foe.TransState(leave, true);
        Report(illness != null ? "巡逻队赶走了一个感染者！" : "巡逻队赶走了一个坏蛋！");
    }

    /// <summary>A blow at somebody who is about to turn. It may be the soldier who catches it.</summary>
    public virtual void AttackIllActor()
    {
        if (targetActor is not { } foe || !foe.Exists()) return;
        Strike(foe);
        if (Chance.Roll(0.01f))
        {
            foe.HP = 0;
            while (foe.Object.FindBelow(part => !part.IsDestroyed && part.Name.Contains(nameof(VFX.fx_actorPoisoning))) is { } poison)
                poison.Destroy();
            foe.OnAttAckedAndFly(foe.Position + foe.Object.Forward);
            Report("巡逻队赶走了一个感染者！");
        }
        else if (Chance.Roll((300 - data.GetDefAttack(team)) / 1000f)) CatchIt();
        else foe.BeClickedByPlayer(); // enough blows drive it out
    }

    protected void CatchIt()
    {
        InfoTipManager.Tell(Text("巡逻队有士兵感染而牺牲！"), infoTipType.warning, 7, Position);
        data.curHp = 0;
        StopRoutines();
        Fall();
    }

    protected void Report(string deed) => InfoTipManager.Tell(GUItool.NameOf(data.ID) + Text(deed), infoTipType.info, 7, Position);
}
