using System.Collections.Concurrent;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>
/// Things that take a while to make, by name. The first time one is needed it is made in the background, then handed
/// to the graphics card; until then there is none.
/// </summary>
/// <param name="report">Hears, on any thread, why something can't be made.</param>
public sealed class Shelf<TPrepared, TReady>(Func<string, TPrepared> make, Func<TPrepared, TReady> upload, Action<string> report) : IDisposable
    where TPrepared : class where TReady : class, IDisposable
{
    readonly Dictionary<string, TReady?> ready = [];
    readonly HashSet<string> underWay = [];
    readonly HashSet<string> idle = [], givenUp = []; // what nobody needed when somebody last looked, and what went for that
    readonly ConcurrentQueue<(string Name, TPrepared? Made)> made = [];

    /// <summary>How many are being made just now.</summary>
    public int UnderWay => underWay.Count;

    /// <summary>Worth waiting for; what nobody has written, or wrongly, never comes.</summary>
    public bool IsMaking(string name) => underWay.Contains(name);

    /// <summary>Nothing while it is in the making, and when nobody has written it.</summary>
    public TReady? Find(string name)
    {
        if (ready.TryGetValue(name, out var thing)) return thing;
        Request(name);
        return null;
    }

    public void Request(string name)
    {
        if (!ready.TryAdd(name, null)) return;
        underWay.Add(name);
        Task.Run(() =>
        {
            TPrepared? thing = null;
            try { thing = make(name); }
            catch (Exception fault) { report($"Model \"{name}\": {fault.Message}"); }
            finally { made.Enqueue((name, thing)); }
        });
    }

    /// <summary>Takes over what the background has finished.</summary>
    public void Collect()
    {
        while (made.TryDequeue(out var done))
        {
            underWay.Remove(done.Name);
            if (done.Made != null) ready[done.Name] = upload(done.Made);
        }
    }

    /// <summary>
    /// Gives up what nobody needs, neither now nor when this was last asked. What comes back all the same is made anew and then stays.
    /// </summary>
    /// <param name="mayGo">The rest stays.</param>
    public IReadOnlyList<TReady> GiveUp(ISet<string> needed, Predicate<TReady> mayGo)
    {
        var gone = new List<TReady>();
        foreach (var (name, thing) in ready)
        {
            if (thing == null || !mayGo(thing) || givenUp.Contains(name) || needed.Contains(name)) idle.Remove(name);
            else if (!idle.Add(name))
            {
                givenUp.Add(name);
                ready.Remove(name);
                gone.Add(thing);
                thing.Dispose();
            }
        }
        return gone;
    }

    public void Dispose()
    {
        foreach (var thing in ready.Values) thing?.Dispose();
    }
}
