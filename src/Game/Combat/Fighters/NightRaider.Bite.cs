/*
 * Plays out what follows once a raider has found somebody to jump at. The search loop runs
 * DoAttackClientOnHome as a coroutine, or BeFlyByCar for those who run it over, and inAttackActor
 * keeps that loop from starting another attack meanwhile. The bite holds its client in the state
 * bited and ends in Win, in Lose, or in LetGo when the raider is dead or the client gone. A tap
 * clears inAttackActor through OnBeaten, which cuts the bite short and makes the raider lose.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Combat;

// The bite: a leap, a few seconds on top of somebody, and then one of the two gets up.
public sealed partial class NightRaider
{
    const float LeapsUp = 1.5f, Bites = 2;
    const int SchoolDays = 2; // so long nobody is told who was bitten

    public Client? bitedClient; // whom it holds

    readonly CountedNotice bites = new("发生夜袭者咬人事件！", 12, about: nameof(bites));

    /// <summary>
    /// Tops up attackActorNum to at least 1 (2 becomes 3, 0 becomes 1), because OnBeaten clears
    /// inAttackActor only while some is left; without it a tap might not free the client.
    /// </summary>
    IEnumerable<Wait> DoAttackClientOnHome(Client client)
    {
        (bitedClient, inAttackActor, attackActorNum) = (client, true, Math.Max(attackActorNum, 0) + 1);
        client.biter = self;
        // Read before the state turns to bited, so that a survivor can go back to it.
        var before = client.actionState;
        client.TransState(bited);
        client.StandStill();
        self.StandStill();
        // It lands just beyond its victim: from X 10 at a client at X 8, side is -1 and the leap
        // ends at 7.7.
        var side = client.Position.X < Position.X ? -1 : 1;
        var to = client.Position + new Vector3(0.3f * side, 0.3f, 0);
        foreach (var frame in self.Leap(to, LeapsUp))
        {
            yield return frame;
            if (!client.Exists()) break;
        }
        if (client.Exists())
        {
            client.ShowMood(Mood.shocked);
            client.StandOrFall(fall: true);
        }
        // With 0.4 seconds a round this makes about five bites, fewer if a tap or a death ends it.
        for (var until = Now + Bites; Now < until && inAttackActor && client.Exists() && self.IsAlive;)
        {
            MyTool.SetVFX(null, VFX.fx_hitAdmin, to + Vector3.UnitY * 0.5f);
            self.mAnimator?.Play("attackNear");
            attackNum++;
            yield return Seconds(0.4f);
        }
        if (!client.Exists() || !self.IsAlive)
        {
            LetGo();
            yield break;
        }
        // From here LetGo finds nobody to free, so the outcome alone decides what becomes of the
        // client.
        bitedClient = null;
        client.StandOrFall(fall: false);
        if (!inAttackActor || FightsBack(client)) Lose(client, before);
        else yield return ToEnd(Win(client));
    }

    /// <summary>
    /// The roll belongs to the last condition only; whoever meets an earlier one wins without it.
    /// </summary>
    bool FightsBack(Client client) =>
        client.ID == 3901 || client.ID is Ids.thiefID or Ids.robID or Ids.busnessManID || client.StandsFast
        || client.ID >= Ids.farmmerID && Chance.Roll(0.5f);

    /// <summary>The victim gets up, kills it and goes on with what it was doing.</summary>
    void Lose(Client client, ActionState before)
    {
        MyTool.SetVFX(null, VFX.fx_flashLight, Position + Vector3.UnitY);
        self.HP = 0;
        self.OnAttAckedAndFly(client.Position);
        ScatterZombieOutput(Pay());
        // Runs on the client, since the raider has just been killed.
        client.Run(GoOn(client, before is bited ? leave : before));
    }

    static IEnumerable<Wait> GoOn(Client client, ActionState before)
    {
        yield return Wait.Seconds(0.5f);
        client.Say("居然想袭击我！");
        yield return Wait.Seconds(1.4f);
        if (client.isDead) yield break;
        client.WalkOn();
        // Else he has had his answer meanwhile, and knows where to go.
        if (client.actionState == bited) client.TransState(client.ID == Ids.busnessManID ? goWaitForEvent : before, true);
        Infection.AfterBite(client);
        // Asked only after the change of state above, as news of a crew depends on what its
        // members are doing now.
        if (NewsOf(client, before) is { } news && (client.eventData != null || client.Stage.Chance.Roll(0.1f)))
            InfoTipManager.Tell(news, infoTipType.warring, 12, client.Position);
    }

    /// <summary>Only what the player may have to do something about, and now and then a feat.</summary>
    static string? NewsOf(Client client, ActionState before) => client switch
    {
        { eventData.type: infoType.askForJob } when before == leave => Text("应聘者遇袭离开，记得重新呼叫！"),
        { eventData: not null } => null,
        { team: { } crew } when crew.GetTeamClint().All(member => member.actionState is leave or escape) =>
            KindOf(crew) + Text("：") + Text(crew.teamName) + Text("的成员全部遇袭离开，记得重新呼叫！"),
        { team: { } crew } when before is leave or escape => Text("队伍 ") + Text(crew.teamName) + Text("成员遇袭离开！"),
        { team: null } when TimeSystem.Instance.curDay > SchoolDays => client.data.actorName + Text("干掉了一个夜袭者！"),
        _ => null,
    };

    static string KindOf(ProjectTeamData crew) => crew.type switch { 1 => Text("收割队"), 2 => Text("采气队"), _ => "" };

    IEnumerable<Wait> Win(Client client)
    {
        client.HP = 0;
        client.OnAttAckedAndFly(Position);
        self.DropCoin(client, Chance.Range(5, 14));
        self.FillBag(-1);
        yield return Seconds(0.5f);
        self.Say("爽！！！！");
        if (TimeSystem.Instance.curDay > SchoolDays && Chance.Roll(0.2f)) bites.Tell(self);
        yield return Seconds(1.5f);
        // Held until now, so it hunts nobody for two seconds after a kill, and a tap in that time
        // still pays threefold.
        inAttackActor = false;
        self.WalkOn();
    }

    /// <summary>It ends before its bite does: whoever it holds is free.</summary>
    public void LetGo()
    {
        if (!bitedClient.Exists()) return;
        var client = bitedClient;
        bitedClient = null;
        client.StandOrFall(fall: false);
        client.WalkOn();
        client.SetMaxSpeed(5);
        // Somebody who has left the state bited by other means keeps the new one.
        if (client.actionState == bited) client.TransState(client.WaitsForHeroes ? goWaitForEvent : leave, true);
    }

    /// <summary>It jumps at something with wheels.</summary>
    IEnumerable<Wait> BeFlyByCar(Client client)
    {
        // Not cleared afterwards: the leap ends in the raider's own death.
        inAttackActor = true;
        yield return ToEnd(self.Leap(client.Position, LeapsUp));
        MyTool.SetVFX(null, VFX.fx_hitStone, Position);
        self.HP = 0;
        self.OnAttAckedAndFly(client.Exists() ? client.Position : Position);
    }
}
