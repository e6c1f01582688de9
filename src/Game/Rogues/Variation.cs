using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Rogues;

/// <summary>
/// Nobody has cared, and now it bites. It goes for whoever is next, tears at him for some seconds, and looks for another. Taps
/// and patrols drive it out; it also leaves by itself when everybody has run. Only a medic can bring it back.
/// </summary>
public sealed class Variation : Script
{
    const int TapsToDriveOff = 8;
    const float Lasts = 90, Sees = 5, SeesStaff = 10, Tears = 5;
    const float Trail = 200; // points of dirt, wherever it has been

    ActorBase creature = null!;
    Infection.Outbreak outbreak = null!;
    ActionState before; // what he was doing when he fell ill
    TroubleMark? mark;
    int taps;
    (ActorBase Victim, ActionState Before)? prey; // whom it tears at, and what he was doing
    Routine? hunt;

    static HomeFieldManager Home => HomeFieldManager.Instance;

    internal static void Begin(ActorBase person, ActionState before, Infection.Outbreak outbreak)
    {
        if (person.curBuilding.Exists()) person.curBuilding.RemoveWaitActor(person); // his place in the queue is free
        var variation = person.Object.Add<Variation>();
        (variation.creature, variation.before, variation.outbreak) = (person, before, outbreak);
        (person.isBad, person.data.ill) = (true, Infection.TurnsAfter);
        variation.hunt = variation.Run(variation.DoVariatonAction());
    }

    bool Hunts => !creature.isDead && creature.actionState == doVariation;

    IEnumerable<Wait> DoVariatonAction()
    {
        creature.TransState(doVariation, true);
        creature.WalkOn();
        (mark = BubbleLayer.Here.Make<TroubleMark>()).Show(Object, "sick");
        for (var began = Now; Hunts && Now - began < Lasts;)
        {
            foreach (var camp in Camp.All) camp.FindBadActor(creature);
            GameInfo.Instance.AddDirtyV(Trail);
            MainUIPanel.InstanceOrNull?.ShowHygicDown();
            if (FindeCanInfectActor() is { } victim)
                yield return ToEnd(Hunt(victim));
            else
            {
                creature.curBuilding = FindBuildingInVariation();
                if (creature.curBuilding.Exists()) creature.SetTarget(creature.curBuilding.GetRandomPos());
                yield return Seconds(3);
            }
        }
        Leave();
    }

    /// <summary>Crews look like customers, but live here.</summary>
    static bool IsVisitor(ActorBase person) => person is Client { team: null };

    static bool IsEasy(ActorBase other) =>
        other is { isDead: false, inClimb: false, IsBodyShown: true } && other.actionState is not (leave or inVariation or doVariation or bited);

    /// <summary>Whoever is nearest on this floor.</summary>
    ActorBase? FindeCanInfectActor()
    {
        var staff = Home.GetAllBuilding().SelectMany(room => room.actorList).Where(person => person.Exists() && IsNear(person, SeesStaff));
        return Visitors.Instance.allClientsList.Where(client => client.Exists() && IsNear(client, Sees)).Concat(staff)
            .Where(other => other != creature && IsEasy(other)).MinBy(other => Vector3.DistanceSquared(other.Position, creature.Position));
    }

    bool IsNear(ActorBase other, float within) =>
        MathF.Abs(other.Position.Y - creature.Position.Y) < 2 && Vector3.Distance(other.Position, creature.Position) < within;

    /// <summary>Where somebody works; now and then it remembers the books.</summary>
    Building? FindBuildingInVariation()
    {
        if (Home.researchCenter is { actorList.Count: > 0 } centre && Chance.Roll(.1f)) return centre;
        var rooms = Home.GetAllBuilding().FindAll(room => room.HasData && room.data.hasBuilded && room.ID != Ids.batteryID);
        var staffed = rooms.FindAll(room => room.isFactory && room.actorList.Count > 0);
        return staffed.Count > 0 ? Chance.Pick(staffed) : rooms.Count > 0 ? Chance.Pick(rooms) : null;
    }

    IEnumerable<Wait> Hunt(ActorBase victim)
    {
        creature.SetMaxSpeed(4);
        for (var began = Now; Hunts && victim.Exists() && Vector3.Distance(victim.Position, creature.Position) > 1.5f && Now - began < 8;)
        {
            creature.SetTarget(victim.Position);
            yield return Seconds(.5f);
        }
        if (!Hunts || !victim.Exists() || !IsEasy(victim) || Vector3.Distance(victim.Position, creature.Position) > 2.5f) yield break;
        prey = (victim, victim.actionState);
        victim.TransState(bited, true);
        victim.StandStill();
        victim.ShowMood(Mood.shocked);
        for (var began = Now; Hunts && victim.Exists() && Now - began < Tears;)
        {
            creature.mAnimator?.Play("attackNear");
            MyTool.SetVFX(null, VFX.fx_hitAdmin, victim.Position + .6f * Vector3.UnitY, false, 2);
            AroundLeaveAsVariation(victim);
            yield return Seconds(.4f);
        }
        LetGo(isBitten: Hunts);
        creature.SetMaxSpeed(6);
        yield return Seconds(1);
    }

    void AroundLeaveAsVariation(ActorBase victim)
    {
        foreach (var other in Visitors.Instance.allClientsList.ToArray())
        {
            if (!other.Exists() || other == victim || other == creature || !IsEasy(other) || !IsNear(other, Sees) || !Chance.Roll(.2f)) continue;
            other.TransState(other.Position.X > creature.Position.X ? leave : escape);
            other.SetMaxSpeed(5);
            if (Chance.Roll(.5f)) other.ShowMood(Mood.shocked);
        }
    }

    void LetGo(bool isBitten)
    {
        if (prey is { } bite && bite.Victim.Exists()) BeVariationBybited(bite.Victim, bite.Before, isBitten);
        prey = null;
    }

    /// <summary>
    /// Customers run home, crews bandage each other, and heroes have been bitten before. Nobody else knows how, and so one
    /// of them is the next to fall ill.
    /// </summary>
    void BeVariationBybited(ActorBase victim, ActionState before, bool isBitten)
    {
        Log($"{creature.Name} 啃咬了一个 {victim.Name}");
        if (victim.actionState != bited) return; // an earlier bite has made him ill meanwhile
        victim.WalkOn();
        if (IsVisitor(victim))
        {
            victim.TransState(escape, true);
            return;
        }
        victim.TransState(before, true);
        if (isBitten && victim is not (Client or Hero)) Infection.Spread(victim, after: 5, outbreak);
    }

    public void BeTapped()
    {
        MyTool.SetVFX(Object, VFX.fx_hitAdmin, creature.Position + .8f * Vector3.UnitY, false, 2);
        creature.Object.ShakeScale(.4f, .3f);
        creature.ShowRising($"{++taps}/{TapsToDriveOff}", Tones.Amber);
        if (taps >= TapsToDriveOff) Leave();
    }

    /// <summary>Whoever lives here goes on with what he was doing; a customer has seen enough.</summary>
    public void Cure()
    {
        LetGo(isBitten: false);
        if (mark.Exists()) mark.DoDestry();
        Infection.LookWell(creature);
        (creature.isBad, creature.data.ill) = (false, -1);
        creature.WalkOn();
        creature.TransState(IsVisitor(creature) ? leave : before, true);
        Remove();
        hunt?.Stop();
    }

    /// <summary>Out, and not back. Whoever worked here leaves an empty bed.</summary>
    void Leave()
    {
        LetGo(isBitten: false);
        if (!creature.Exists() || creature.isDead && IsVisitor(creature)) return;
        InfoTipManager.Tell(string.Format(Text("ill_gone"), creature.data.actorName), infoTipType.warring, place: creature.Position);
        if (creature.isDead) return;
        if (IsVisitor(creature)) creature.TransState(escape, true);
        else
        {
            if (creature is Administrator) creature.mBuilding?.LeaveAdmin(creature);
            AdminstorManager.Instance.OnSubActor(creature);
        }
        creature.SetMaxSpeed(5.5f);
        Remove();
        hunt?.Stop();
    }
}
