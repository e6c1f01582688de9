/*
 * Leads a band of pursuers through up to five randomly picked shelter rooms in search of the
 * leader's enemy. Come sends the living members to a room, waits for the leader to get there, and
 * then either hands over to Fight, which ends the visit, or has him look round before the next
 * room. Orders go to Group, which is read afresh from the leader and his crew, so the dead drop
 * out by themselves. The leader must be set before Come runs.
 */
namespace Lamplight.Game.Gate;

/// <summary>Somebody has let them in. They go from room to room where people shelter, and not everybody whom they find gets away.</summary>
public sealed class Pursuit : Visit
{
    const int MostRooms = 5, Bouts = 5;
    const float LooksRound = 10, FindsTheWay = 60;
    const float Blow = .25f; // of all that somebody can take

    public Client leader = null!;

    IEnumerable<Client> Group => leader.mCrew.OfType<Client>().Prepend(leader).Where(member => member.Lives());

    protected override IEnumerable<Wait> Come()
    {
        for (var searched = 0; searched < MostRooms && leader.Exists(); searched++)
        {
            var room = Chance.Pick(Home.GetAsylumBuildings());
            foreach (var member in Group)
            {
                (member.leader, member.curBuilding) = (null, room);
                member.TransState(ActionState.goFindEActorInAsylum, true);
                member.SetTarget(room.GetRandomPos());
                member.SetMaxSpeed(Chance.Range(4f, 5));
            }
            SayLater(leader, ActorAttrManager.GoFindActorChat(), Chance.Range(1, 10));
            // Only the leader's arrival counts. After sixty seconds the search goes on as if he
            // were there, so a blocked way can't hold it up for ever.
            for (var began = Now; leader.Exists() && room.Exists() && !IsAt(leader, room) && Now - began < FindsTheWay;) yield return Seconds(.5f);
            if (!leader.Exists() || !room.Exists()) continue;
            if (leader.enemy is { } enemy && enemy.Exists() && IsAt(enemy, room))
            {
                yield return ToEnd(Fight(enemy, room));
                yield break;
            }
            leader.Say("赶紧找找");
            for (var began = Now; leader.Exists() && Now - began < LooksRound; leader.SentToFindAround()) yield return Seconds(1);
            leader.Say(searched < MostRooms - 1 ? "去别的地方看看！" : "算了，我们撤吧！");
        }
        if (leader.Exists()) InfoTipManager.Tell(leader.data.actorName + Text("一无所获，准备离开了。"), seconds: 15, place: leader.Position);
        Go(ActionState.leave, ActorAttrManager.AfFindActorAndNoneChat);
    }

    /// <summary>
    /// Depth is left out: 7 to the side and 2 up is still in the room, 8 to the side is not.
    /// </summary>
    static bool IsAt(Client person, Building room) =>
        MathF.Abs(person.Position.Y - room.Position.Y) < 3 && MathF.Abs(person.Position.X - room.Position.X) < 8;

    IEnumerable<Wait> Fight(Client enemy, Building room)
    {
        leader.Say("终于找到你们了！！！");
        for (var bout = 0; bout < Bouts; bout++)
        {
            var hunted = enemy.mCrew.OfType<Client>().Prepend(enemy).Where(person => person.Lives()).ToList();
            if (hunted.Count == 0 || !leader.Exists()) break;
            foreach (var person in hunted) person.SetTarget(room.GetRandomPos());
            // A copy, since the loop pauses between blows and the crew may change meanwhile.
            foreach (var pursuer in Group.ToList())
            {
                // Earlier blows of this bout may have felled somebody, and an empty list must not
                // reach the pick.
                hunted.RemoveAll(person => !person.Lives() || person.HP <= 0);
                if (hunted.Count == 0) break;
                var victim = Chance.Pick(hunted);
                pursuer.SetTarget(victim.Position);
                // Whoever is still too far off only walks closer, and has spent his turn in this
                // bout.
                if (!Fists.AreClose(pursuer, victim, 2)) continue;
                Fists.Exchange(pursuer, victim);
                victim.OnHurt(Blow * victim.data.GetDefHP());
                victim.OnAttAckedAndFly(pursuer.Position);
                yield return Seconds(.1f);
            }
            yield return Seconds(1);
        }
        if (enemy.Lives()) enemy.Say("逃");
        foreach (var person in enemy.mCrew.OfType<Client>().Prepend(enemy).ToList())
        {
            if (!person.Lives()) continue;
            person.refugeesType = 0;
            person.TransState(ActionState.escape, true);
            person.SetMaxSpeed(5.5f);
        }
        InfoTipManager.Tell(Text("发生屠杀！"), infoTipType.warning, 15, room.Position);
        Go(ActionState.escape, ActorAttrManager.AfFindActorAndSucessChat);
        if (leader.Exists()) SayLater(leader, "圆满完成任务，对抗我们没有好下场！", .5f);
    }

    /// <summary>
    /// The remark is asked for anew for each speaker, so they needn't all say the same.
    /// </summary>
    void Go(ActionState way, Func<string> remark)
    {
        foreach (var member in Group.ToList())
        {
            member.TransState(way, true);
            if (Chance.Roll(.3f)) SayLater(member, remark(), Chance.Range(2, 20));
        }
    }
}
