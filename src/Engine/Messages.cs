namespace Lamplight.Engine;

/// <summary>
/// Named messages with one to three typed arguments, heard by whoever listens for that name and those types.
/// A listener that belongs to a script ends with it.
/// </summary>
public sealed class Messages
{
    readonly Dictionary<(string Name, Type Kind), List<Listener>> listeners = [];

    sealed record Listener(Script? Owner, Delegate Hear);

    public void Listen<A>(string name, Script? owner, Action<A> hear) => Add(name, owner, hear);
    public void Listen<A, B>(string name, Script? owner, Action<A, B> hear) => Add(name, owner, hear);
    public void Listen<A, B, C>(string name, Script? owner, Action<A, B, C> hear) => Add(name, owner, hear);

    public void Send<A>(string name, A a) => Each<Action<A>>(name, hear => hear(a));
    public void Send<A, B>(string name, A a, B b) => Each<Action<A, B>>(name, hear => hear(a, b));
    public void Send<A, B, C>(string name, A a, B b, C c) => Each<Action<A, B, C>>(name, hear => hear(a, b, c));

    void Add(string name, Script? owner, Delegate hear)
    {
        var key = (name, hear.GetType());
        if (!listeners.TryGetValue(key, out var list)) listeners[key] = list = [];
        ForgetGone(list); // a message that is never sent would keep them for ever
        list.Add(new Listener(owner, hear));
    }

    static void ForgetGone(List<Listener> list) => list.RemoveAll(l => l.Owner is { } owner && !owner.Exists());

    void Each<T>(string name, Action<T> call) where T : Delegate
    {
        if (!listeners.TryGetValue((name, typeof(T)), out var list)) return;
        ForgetGone(list);
        foreach (var listener in list.ToArray()) call((T)listener.Hear);
    }
}
