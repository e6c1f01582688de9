namespace Lamplight.Game.Gate;

// What most visits need: ordinary people, followers, and word of it a little later.
public abstract partial class Visit
{
    /// <summary>Anybody of the four tribes who means no harm.</summary>
    protected int GetCivilianID() => 200 + 50 * Chance.Range(0, 3) + 10 * Chance.Range(0, 1);

    protected int GetBadGuyID() => Chance.Range(410, 412);

    /// <summary>Somebody who comes for themselves or speaks for the others.</summary>
    protected Client? Bring(int kind, string name, EventData? wish = null)
    {
        if (Visitors.CreatClient(kind, wish) is not { } person) return null;
        person.Object.Name = $"{name}_{Visitors.index++}";
        person.visit = this;
        return person;
    }

    /// <summary>Somebody who walks behind a leader.</summary>
    protected Client? Follow(Client leader, int kind, float slowest, float fastest)
    {
        if (Bring(kind, "crew") is not { } follower) return null;
        follower.leader = leader;
        follower.Position = leader.Position + new Vector3(Chance.Range(-2f, 2), 0, Chance.Range(-1f, 1));
        follower.TransState(ActionState.follow);
        follower.SetMaxSpeed(Chance.Range(slowest, fastest));
        leader.mCrew.Add(follower);
        return follower;
    }

    /// <summary>The player has had enough of them.</summary>
    public static void SendAway(Client leader)
    {
        Deeds.Tell(Deed.SentAway);
        DriveOff(leader);
    }

    /// <summary>The turret fires round somebody's ears. That is a no, and the whole group runs.</summary>
    public static void DriveOff(Client leader)
    {
        if (!leader.Exists()) return;
        var chance = Stage.Current.Chance;
        var group = leader.mCrew.Where(mate => mate.Exists()).ToList();
        Game.battery?.DoDrived(leader);
        leader.OnResPonseEvent(false);
        foreach (var person in group.Append(leader))
        {
            person.TransState(ActionState.escape);
            person.SetMaxSpeed(chance.Range(6f, 8));
            if (person == leader) person.Say("快跑，他们疯了！！");
            else if (chance.Roll(.1f)) person.Say("逃命！！");
        }
    }

    /// <summary>The player has tapped one of them.</summary>
    public virtual void OnTapped(Client member) { }

    /// <summary>One of them has left goods in the bunker, or taken some.</summary>
    public virtual void OnHandedOver(Client carrier, int num) { }

    /// <summary>Somebody in the bunker notices it after a while.</summary>
    protected void CreateEventInfo(string words, float delay) => Visitors.Run(CreateEventInfoAction(Text(words), delay));

    IEnumerable<Wait> CreateEventInfoAction(string words, float delay)
    {
        yield return Seconds(delay);
        InfoTipManager.Tell(words, seconds: 15, about: this);
    }

    /// <summary>Says something in a moment, if it is still there.</summary>
    protected void SayLater(ActorBase person, string words, float delay) => Visitors.Run(SayLaterAction(person, words, delay));

    static IEnumerable<Wait> SayLaterAction(ActorBase person, string words, float delay)
    {
        yield return Seconds(delay);
        if (person.Lives()) person.Say(words);
    }
}
