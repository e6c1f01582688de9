namespace Lamplight.Engine;

/// <summary>
/// A script that stands once on the stage and is reached as <c>T.Instance</c>. Where two are made, the first one counts.
/// </summary>
public abstract class Manager<T> : Script where T : Manager<T>
{
    static readonly int Slot = Managers.NextSlot();

    /// <summary>The manager of the current stage; whoever asks knows that it stands in this scene.</summary>
    public static T Instance =>
        InstanceOrNull ?? throw new InvalidOperationException($"No {typeof(T).Name} stands in this scene.");

    public static T? InstanceOrNull =>
        Stage.Stands && Stage.Current.Managers[Slot] is T manager && manager.Exists() ? manager : null;

    protected bool IsInstance => Stage.Managers[Slot] == this;

    internal override void Register()
    {
        if (Stage.Managers[Slot] is not Script first || !first.Exists()) Stage.Managers[Slot] = this;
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
    internal virtual void Register() { }
}
