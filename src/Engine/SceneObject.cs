using System.Collections.Immutable;
using System.Diagnostics.CodeAnalysis;

namespace Lamplight.Engine;

/// <summary>
/// A thing of the scene: a name, a place below its parent, and the scripts that make it something.
/// x points right, y up, z away from the viewer.
/// </summary>
public sealed partial class SceneObject
{
    readonly List<SceneObject> children = [];
    SceneObject? parent;
    bool active = true;

    public SceneObject(string name = "", SceneObject? parent = null, Stage? stage = null)
    {
        Stage = stage ?? parent?.Stage ?? Stage.Current;
        Name = name;
        Stage.Objects.Add(this);
        if (parent != null) SetParent(parent, keepPlace: false);
        else Stage.Objects.Roots.Add(this);
        // Below a dead one nobody would ever find it again.
        if (parent is { IsDestroyed: true }) Destroy();
    }

    public Stage Stage { get; }
    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer { get; set; }

    /// <summary>A root that stays when the scene changes.</summary>
    public bool Survives { get; set; }

    public IReadOnlyList<SceneObject> Children => children;
    /// <summary>Each change makes a new list, so whoever goes through this one may add and remove some.</summary>
    public ImmutableArray<Script> Scripts { get; private set; } = [];
    public SceneObject? Parent => parent;
    public bool IsDestroyed { get; internal set; }

    /// <summary>Whether this object itself is switched on; its parents may still hide it.</summary>
    public bool Active
    {
        get => active;
        set
        {
            if (active == value || IsDestroyed) return;
            active = value;
            UpdateShown();
        }
    }

    /// <summary>Switched on together with all parents.</summary>
    public bool IsShown { get; private set; } = true;

    /// <summary>The names from the root to here, for messages to people.</summary>
    public string Path => parent == null ? Name : parent.Path + "/" + Name;

    public T Add<T>() where T : Script, new() => (T)Add(new T());

    public Script Add(Script script)
    {
        script.Attach(this);
        Scripts = Scripts.Add(script);
        Stage.Objects.Added(script);
        return script;
    }

    /// <summary>The first script of this kind on this object, or none.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var script in Scripts)
            if (script is T wanted && !script.IsRemoved) return wanted;
        return null;
    }

    public T GetOrAdd<T>() where T : Script, new() => Get<T>() ?? Add<T>();

    public T? GetAbove<T>() where T : class => Get<T>() ?? parent?.GetAbove<T>();

    /// <summary>All scripts of this kind here and below, parents before children.</summary>
    public List<T> All<T>(bool alsoHidden = true) where T : class
    {
        var found = new List<T>();
        Gather(found, alsoHidden);
        return found;
    }

    internal void Gather<T>(List<T> into, bool alsoHidden = true) where T : class
    {
        if (!alsoHidden && !IsShown) return;
        foreach (var script in Scripts)
            if (script is T wanted) into.Add(wanted);
        foreach (var child in children) child.Gather(into, alsoHidden);
    }

    /// <summary>The first of <see cref="All"/>, or none.</summary>
    public T? GetBelow<T>() where T : class
    {
        foreach (var script in Scripts)
            if (script is T wanted) return wanted;
        foreach (var child in children)
            if (child.GetBelow<T>() is { } found) return found;
        return null;
    }

    /// <summary>True for the other object itself and for everything below it.</summary>
    public bool IsIn(SceneObject other)
    {
        for (var at = this; at != null; at = at.parent)
            if (at == other) return true;
        return false;
    }

    /// <summary>A child by its path, such as "view/list"; ".." is the parent.</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var name in path.AsSpan().Split('/'))
        {
            at = path.AsSpan(name) is ".." ? at.parent : at.Child(path.AsSpan(name));
            if (at == null) return null;
        }
        return at;
    }

    SceneObject? Child(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
            if (name.SequenceEqual(child.Name)) return child;
        return null;
    }

    public SceneObject? FindBelow(Predicate<SceneObject> wanted)
    {
        foreach (var child in children)
        {
            if (wanted(child)) return child;
            if (child.FindBelow(wanted) is { } found) return found;
        }
        return null;
    }

    public void SetParent(SceneObject? value, bool keepPlace = true)
    {
        var (place, turn) = (WorldPosition, WorldRotation);
        if (parent != null) parent.children.Remove(this);
        else Stage.Objects.Roots.Remove(this);
        parent?.CountWidgets(-WidgetsInside);
        parent = value;
        if (value != null) value.children.Add(this);
        else Stage.Objects.Roots.Add(this);
        parent?.CountWidgets(WidgetsInside);
        MarkMoved();
        if (keepPlace) (WorldPosition, WorldRotation) = (place, turn);
        UpdateShown();
    }

    /// <summary>Where this object stands among its parent's children.</summary>
    public int Order
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Stage.Widgets.OrderChanged();
        }
    }

    /// <summary>Gone at the end of this frame, or after so many game seconds; from then on it doesn't exist.</summary>
    public void Destroy(float after = 0)
    {
        if (after > 0) Stage.Objects.DestroyLater(this, after);
        else Stage.Objects.Destroy(this);
    }

    public override string ToString() => Path;

    List<SceneObject> Siblings => parent?.children ?? Stage.Objects.Roots;

    internal void Detach()
    {
        Siblings.Remove(this);
        parent = null;
    }

    internal void Forget(Script script) => Scripts = Scripts.Remove(script);

    /// <summary>Some may have ended by now.</summary>
    internal bool HasRoutines { get; set; }

    void UpdateShown()
    {
        var shown = active && !IsDestroyed && (parent?.IsShown ?? true);
        if (shown == IsShown) return;
        IsShown = shown;
        Stage.Objects.ShownChanged(this);
        foreach (var child in children.ToArray()) child.UpdateShown();
    }
}

public static class ExistsExtensions
{
    /// <summary>False for none and for what was destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this SceneObject? thing) => thing is { IsDestroyed: false };

    /// <summary>False for none and for what was destroyed.</summary>
    public static bool Exists([NotNullWhen(true)] this Script? script) =>
        script is { IsRemoved: false, Object.IsDestroyed: false };
}
