namespace Lamplight.Engine;

/// <summary>
/// A script that stands once on the stage and is reached as <c>T.Instance</c>. Where two are made, the first one counts.
/// </summary>
public abstract class Manager<T> : Script where T : Manager<T>
{
    /// <summary>The manager of the current stage; whoever asks knows that it stands in this scene.</summary>
    public static T Instance => Only<T>.Instance;

    public static T? InstanceOrNull => Only<T>.OrNull;

    protected bool IsInstance => Only<T>.OrNull == this;

    protected internal override void Register() => Only<T>.Register((T)this);
}

/// <summary>The only script of a kind on the current stage, for base classes that can't be a <see cref="Manager{T}"/>.</summary>
public static class Only<T> where T : Script
{
    static readonly int Slot = Managers.NextSlot();

    public static T Instance => OrNull ?? throw new InvalidOperationException($"No {typeof(T).Name} stands in this scene.");

    public static T? OrNull =>
        Stage.CurrentOrNull?.Managers[Slot] is T script && script.Exists() ? script : null;

    /// <summary>The first one counts as long as it exists.</summary>
    public static void Register(T script)
    {
        var managers = script.Stage.Managers;
        if (managers[Slot] is not T first || !first.Exists()) managers[Slot] = script;
    }
}

/// <summary>The managers of one stage, by the number of their kind.</summary>
public sealed class Managers
{
    static int slots;
    object?[] instances = new object?[64];

    internal static int NextSlot() => Interlocked.Increment(ref slots) - 1;

    internal object? this[int slot]
    {
        get => slot < instances.Length ? instances[slot] : null;
        set
        {
            if (slot >= instances.Length) Array.Resize(ref instances, slot * 2);
            instances[slot] = value;
        }
    }
}

public sealed partial class Stage
{
    internal Managers Managers { get; } = new();
}

public abstract partial class Script
{
    /// <summary>Called just before <see cref="Awake"/>: what shall be found from now on makes itself known.</summary>
    protected internal virtual void Register() { }
}
