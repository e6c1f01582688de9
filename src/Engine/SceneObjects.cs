/*
 * Keeps a stage's objects and takes their scripts through waking, enabling, starting, updating,
 * disabling and destruction. A new script comes in through Added, wakes at once or when the
 * outermost assembly ends, queues in toStart when enabled, and gets updates only after StartNew
 * has started it. Destroy disables and marks a whole tree immediately, but the scripts' destroy
 * calls and the detaching wait for RemoveDestroyed. The long lists may therefore hold dead entries
 * for a while, and their readers go by flags. What a script's own call throws is logged, so the
 * others still get their turn.
 */
using System.Reflection;

namespace Lamplight.Engine;

/// <summary>All objects of a stage and their scripts' calls, in the order in which they were made.</summary>
public sealed class SceneObjects(Stage stage)
{
    readonly List<SceneObject> all = [];
    readonly List<Script> updated = [], lateUpdated = [];
    readonly List<Script> toStart = [];
    readonly List<SceneObject> destroyed = [];
    readonly List<(SceneObject Thing, float At)> toDestroy = [];
    readonly List<Script> toWake = [];
    int assemblies;
    int gone; // objects and scripts that still stand in the lists

    public List<SceneObject> Roots { get; } = [];
    public IEnumerable<SceneObject> All => all.Where(thing => !thing.IsDestroyed);

    /// <summary>The first object with this name, also a hidden one.</summary>
    public SceneObject? Find(string name) => all.Find(thing => thing.Name == name && !thing.IsDestroyed);

    /// <summary>All scripts of this kind that exist, also on hidden objects.</summary>
    public List<T> Every<T>() where T : class
    {
        var found = new List<T>();
        foreach (var root in Roots) root.Gather(found);
        return found;
    }

    /// <summary>
    /// While this is held, new scripts sleep, so that a whole tree can be built and its fields filled first.
    /// </summary>
    public IDisposable Assemble()
    {
        assemblies++;
        return new Assembly(this);
    }

    sealed class Assembly(SceneObjects objects) : IDisposable
    {
        public void Dispose()
        {
            // Assemblies nest: with two open, the first Dispose lowers the count to 1 and returns,
            // and the second wakes the scripts.
            if (--objects.assemblies > 0) return;
            // Copied and cleared first, because an Awake can open an assembly of its own, which
            // fills and empties the same list.
            var scripts = objects.toWake.ToArray();
            objects.toWake.Clear();
            // The whole batch wakes before any of it is enabled, so OnEnable can rely on its
            // neighbours' Awake. Scripts on hidden objects stay asleep until ShownChanged.
            foreach (var script in scripts)
                if (!script.IsAwake && script.Exists() && script.Object.IsShown) objects.Wake(script);
            foreach (var script in scripts) objects.Enable(script);
        }
    }

    /// <summary>How many objects there have been so far.</summary>
    public int Made { get; private set; }

    internal void Add(SceneObject thing)
    {
        Made++;
        all.Add(thing);
    }

    internal void Added(Script script)
    {
        if (assemblies > 0) toWake.Add(script);
        else if (script.Object.IsShown)
        {
            Wake(script);
            Enable(script);
        }
    }

    void Wake(Script script)
    {
        // Set before the call, so that an Awake which hides and shows its own object isn't woken a
        // second time.
        script.IsAwake = true;
        script.Register();
        Try(script, "awake", one => one.CallAwake());
        var calls = Calls.Of(script);
        // Entered once, at waking; disabling leaves the script in the list, and the update loops
        // pass over it.
        if (calls.Update) updated.Add(script);
        if (calls.LateUpdate) lateUpdated.Add(script);
    }

    void Enable(Script script)
    {
        // WasEnabled keeps the calls in pairs: no second OnEnable without an OnDisable between.
        if (!script.IsAwake || script.WasEnabled || !script.Runs) return;
        script.WasEnabled = true;
        // A script hidden and shown again before its first frame is queued twice; StartNew skips
        // the second entry because HasStarted is set by then.
        if (!script.HasStarted) toStart.Add(script);
        Try(script, "enable", one => one.CallEnable());
    }

    void Disable(Script script)
    {
        if (!script.WasEnabled) return;
        script.WasEnabled = false;
        Try(script, "disable", one => one.CallDisable());
    }

    internal void EnabledChanged(Script script)
    {
        if (script.Enabled) Enable(script);
        else Disable(script);
    }

    internal void ShownChanged(SceneObject thing)
    {
        if (thing.IsShown)
        {
            if (assemblies > 0) return;
            foreach (var script in thing.Scripts)
            {
                if (!script.IsAwake) Wake(script);
                Enable(script);
            }
            return;
        }
        // Hiding ends routines rather than pausing them, so showing the object again doesn't bring
        // them back.
        stage.Routines.StopAll(thing);
        foreach (var script in thing.Scripts) Disable(script);
    }

    internal void StartNew()
    {
        // Comes first, so that an object whose time is up doesn't start any more.
        DestroyDue();
        // Count is read anew on each pass: a script made and enabled inside a Start is started in
        // this same call.
        for (var i = 0; i < toStart.Count; i++)
        {
            var script = toStart[i];
            // Who was hidden before the first frame comes back here when shown.
            if (!script.Runs || script.HasStarted) continue;
            script.HasStarted = true;
            Try(script, "start", one => one.CallStart());
        }
        toStart.Clear();
    }

    internal void Update()
    {
        // The count is taken beforehand, so scripts that wake during the loop wait for the next
        // one.
        for (int i = 0, count = updated.Count; i < count; i++)
        {
            var script = updated[i];
            if (!script.HasStarted || !script.WasEnabled) continue;
            try { script.CallUpdate(); }
            catch (Exception exception) { Fault(script, "update", exception); }
        }
    }

    internal void LateUpdate()
    {
        for (int i = 0, count = lateUpdated.Count; i < count; i++)
        {
            var script = lateUpdated[i];
            if (!script.HasStarted || !script.WasEnabled) continue;
            try { script.CallLateUpdate(); }
            catch (Exception exception) { Fault(script, "late update", exception); }
        }
    }

    internal void Destroy(SceneObject thing)
    {
        if (thing.IsDestroyed) return;
        var whole = new List<SceneObject>();
        Collect(thing, whole);
        // Everything is disabled before this call marks anything, so each OnDisable still finds
        // the tree's objects undestroyed, unless a script destroys some itself.
        foreach (var part in whole)
            foreach (var script in part.Scripts) Disable(script);
        foreach (var part in whole)
        {
            // It may have said goodbye by destroying itself.
            if (part.IsDestroyed) continue;
            stage.Routines.StopAll(part);
            part.IsDestroyed = true;
            destroyed.Add(part);
        }

        static void Collect(SceneObject from, List<SceneObject> into)
        {
            if (from.IsDestroyed) return;
            into.Add(from);
            foreach (var child in from.Children) Collect(child, into);
        }
    }

    /// <summary>
    /// Measured on the stage's clock: at 10 with a delay of 2.5 it goes in the first StartNew at
    /// 12.5 or later; with 0, in the next one.
    /// </summary>
    internal void DestroyLater(SceneObject thing, float after) => toDestroy.Add((thing, stage.Clock.Now + after));

    void DestroyDue()
    {
        // Backwards, since RemoveAt shifts only entries already looked at. What an OnDisable adds
        // lands at the end and waits for the next call.
        for (var i = toDestroy.Count - 1; i >= 0; i--)
        {
            if (toDestroy[i].At > stage.Clock.Now) continue;
            var thing = toDestroy[i].Thing;
            toDestroy.RemoveAt(i);
            Destroy(thing);
        }
    }

    internal void Remove(Script script)
    {
        if (script.IsRemoved) return;
        // Has to precede the mark, so that OnDisable runs while the script still counts as
        // present; the mark in turn stops a Remove from within OnDestroy.
        Disable(script);
        stage.Routines.StopAll(script);
        script.IsRemoved = true;
        gone++;
        Try(script, "destroy", one => one.CallDestroy());
        script.Object.Forget(script);
    }

    internal void RemoveDestroyed()
    {
        if (destroyed.Count > 0) BuryDestroyed();
        // Effects come and go all the time: a few of them in the long lists cost less than looking through these each time.
        if (gone * 32 <= all.Count) return;
        gone = 0;
        all.RemoveAll(thing => thing.IsDestroyed);
        updated.RemoveAll(script => !script.Exists());
        lateUpdated.RemoveAll(script => !script.Exists());
    }

    void BuryDestroyed()
    {
        // Taken out first: what an OnDestroy destroys goes into the emptied list and is buried by
        // a later call.
        var dead = destroyed.ToArray();
        destroyed.Clear();
        gone += dead.Length;
        foreach (var thing in dead)
        {
            foreach (var script in thing.Scripts)
                if (script.IsAwake) Try(script, "destroy", one => one.CallDestroy());
            // Only the top of a destroyed tree is detached, from a living parent or as a root; the
            // parts below stay tied to their dead parents.
            if (thing.Parent is not { IsDestroyed: true }) thing.Detach();
        }
    }

    /// <summary>Takes down the scene; objects that survive scene changes stay unless they are asked for too.</summary>
    internal void Clear(bool alsoSurvivors)
    {
        // Survivors and hidden scripts hear of it too, before anything is destroyed.
        foreach (var script in Every<Script>())
            if (script is IHearsLeaving hearer) Try(script, "leaving", _ => hearer.OnLeaving());
        foreach (var root in Roots.ToArray())
            if (alsoSurvivors || !root.Survives) Destroy(root);
        RemoveDestroyed();
    }

    void Try(Script script, string call, Action<Script> action)
    {
        try { action(script); }
        catch (Exception exception) { Fault(script, call, exception); }
    }

    void Fault(Script script, string call, Exception exception) =>
        stage.Log.Fault($"{script.Object.Path} ({script.GetType().Name}), {call}", exception);

    /// <summary>Which calls a kind of script wants; most want neither.</summary>
    readonly record struct Calls(bool Update, bool LateUpdate)
    {
        static readonly Dictionary<Type, Calls> Known = [];

        public static Calls Of(Script script)
        {
            var type = script.GetType();
            // The table is static and so shared by all stages, which may run on different threads.
            lock (Known)
            {
                if (Known.TryGetValue(type, out var calls)) return calls;
                return Known[type] = new Calls(Has(type, "Update"), Has(type, "LateUpdate"));
            }
        }

        /// <summary>
        /// Reflection finds the most derived version, so an override in a class between counts too.
        /// For Figure, Update is declared by Figure and gives true, while LateUpdate is still
        /// Script's own and gives false.
        /// </summary>
        static bool Has(Type type, string name) =>
            type.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)!.DeclaringType
            != typeof(Script);
    }
}
