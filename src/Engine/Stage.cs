using Lamplight.Engine.Saving;

namespace Lamplight.Engine;

/// <summary>
/// Everything that lives: scene objects, time, chance, messages. One call of <see cref="Step"/> is one frame,
/// with or without a window. Several stages can live side by side, one at a time in each thread.
/// </summary>
public sealed partial class Stage : IDisposable
{
    [ThreadStatic] static Stage? current;

    /// <summary>The stage whose frame runs, or the one made last in this thread.</summary>
    public static Stage Current => current ?? throw new InvalidOperationException("No stage stands in this thread.");
    public static bool Stands => current != null;

    public Clock Clock { get; } = new();
    public Chance Chance { get; }
    public Messages Messages { get; } = new();
    public Log Log { get; } = new();
    public SceneObjects Objects { get; }
    public Routines Routines { get; }

    /// <summary>What outlasts the program.</summary>
    public Store Store { get; }

    readonly List<IStagePart> parts = [];

    /// <summary>A stage with its seed for chance and its store; without a store, all is forgotten at the end.</summary>
    public Stage(int seed = 1, Store? store = null)
    {
        current = this;
        Chance = new Chance(seed);
        Objects = new SceneObjects(this);
        Routines = new Routines(this);
        Add(Store = store ?? new Store());
        AddParts();
    }

    /// <summary>Makes this stage the one that <see cref="Current"/> names, for tests that hold several.</summary>
    public Stage Enter()
    {
        current = this;
        return this;
    }

    /// <summary>
    /// One frame: first calls, updates, bodies and walkers with their contacts, routines, late updates, removal.
    /// </summary>
    public void Step(float seconds)
    {
        current = this;
        Clock.Advance(seconds);
        Each(FramePhase.Begin);
        Objects.StartNew();
        Objects.Update();
        Each(FramePhase.Move);
        Routines.Resume();
        Each(FramePhase.AfterRoutines);
        Objects.LateUpdate();
        Objects.RemoveDestroyed();
        Each(FramePhase.End);
    }

    /// <summary>Runs frames of equal length until the time is over.</summary>
    public void Run(float seconds, float frame = 1 / 30f)
    {
        for (var left = seconds; left > 1e-4f; left -= frame) Step(MathF.Min(frame, left));
    }

    public void Add(IStagePart part) => parts.Add(part);

    public void Dispose()
    {
        current = this;
        Objects.Clear(alsoSurvivors: true);
        foreach (var part in parts.OfType<IDisposable>())
        {
            try { part.Dispose(); }
            catch (Exception exception) { Log.Fault($"{part.GetType().Name}, at the end", exception); }
        }
        if (current == this) current = null;
    }

    void Each(FramePhase phase)
    {
        foreach (var part in parts) part.Step(this, phase);
    }

    /// <summary>Other files of this class add the parts they hold: bodies, walkers, tweens, input.</summary>
    partial void AddParts();
}

public enum FramePhase { Begin, Move, AfterRoutines, End }

/// <summary>Something of the stage that does its own work in each frame, such as bodies or tweens.</summary>
public interface IStagePart
{
    void Step(Stage stage, FramePhase phase);
}
