namespace Lamplight.Game.People;

/// <summary>
/// What one kind of person does in each state: on entering it, on arriving at its goal, and once a second. A kind begins
/// with the conduct of the kind it derives from and names only what it does differently:
/// <c>new Conduct&lt;Thief&gt;(Client.Ways).In(stealing, eachSecond: thief => thief.Steal())</c>
/// </summary>
public abstract class Conduct
{
    static readonly int States = Enum.GetValues<ActionState>().Length;

    readonly Action<ActorBase>?[] enter = new Action<ActorBase>?[States];
    readonly Action<ActorBase>?[] eachSecond = new Action<ActorBase>?[States];
    readonly List<(ActionState State, Action<ActorBase> Do)> arrivals = [];

    protected Conduct(Conduct? from)
    {
        if (from == null) return;
        from.enter.CopyTo(enter, 0);
        from.eachSecond.CopyTo(eachSecond, 0);
        arrivals.AddRange(from.arrivals);
    }

    public void Enter(ActorBase person, ActionState state) => enter[(int)state]?.Invoke(person);

    public void PassSecond(ActorBase person) => eachSecond[(int)person.actionState]?.Invoke(person);

    /// <summary>In the order in which the states were named, so that whoever finds nothing to do is home in one go.</summary>
    public void Arrive(ActorBase person)
    {
        foreach (var (state, act) in arrivals)
            if (person.actionState == state) act(person);
    }

    protected void Set(ActionState state, Action<ActorBase>? enter, Action<ActorBase>? arrive, Action<ActorBase>? eachSecond)
    {
        if (enter != null) this.enter[(int)state] = enter;
        if (eachSecond != null) this.eachSecond[(int)state] = eachSecond;
        if (arrive == null) return;
        var known = arrivals.FindIndex(arrival => arrival.State == state);
        if (known < 0) arrivals.Add((state, arrive));
        else arrivals[known] = (state, arrive);
    }
}

/// <summary>The conduct of one class of people.</summary>
public sealed class Conduct<T>(Conduct? from = null) : Conduct(from) where T : ActorBase
{
    /// <summary>What isn't given stays as it was.</summary>
    public Conduct<T> In(ActionState state, Action<T>? enter = null, Action<T>? arrive = null, Action<T>? eachSecond = null)
    {
        Set(state, For(enter), For(arrive), For(eachSecond));
        return this;
    }

    static Action<ActorBase>? For(Action<T>? act) => act == null ? null : person => act((T)person);
}
