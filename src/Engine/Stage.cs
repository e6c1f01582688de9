using Lamplight.Engine.Bodies;
using Lamplight.Engine.Input;
using Lamplight.Engine.Loading;
using Lamplight.Engine.Saving;
using Lamplight.Engine.Show;
using Lamplight.Engine.Tweens;
using Lamplight.Engine.Walking;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine;

/// <summary>
/// Everything that lives, and all that the game may ask of the machine. One call of <see cref="Step"/> is one frame,
/// with or without a window. Several stages can live side by side, one at a time in each thread.
/// </summary>
public sealed partial class Stage : IDisposable
{
    [ThreadStatic] static Stage? current;

    /// <summary>The stage whose frame runs, or the one made last in this thread.</summary>
    public static Stage Current => current ?? throw new InvalidOperationException("No stage stands in this thread.");
    internal static Stage? CurrentOrNull => current;
    public static bool Stands => current != null;

    public Clock Clock { get; } = new();
    public Chance Chance { get; }
    public Messages Messages { get; } = new();
    public Log Log { get; } = new();
    public SceneObjects Objects { get; }
    public Routines Routines { get; }

    public TweenRunner Tweens { get; } = new();
    public BodyWorld Bodies { get; } = new();
    public WalkMap WalkMap { get; }

    public Screen Screen { get; } = new();
    public InputState Input { get; }
    public WidgetTree Widgets { get; }
    public FadingWidgets FadingWidgets { get; }
    public Tips Tips { get; }

    /// <summary>What can be seen and heard just now.</summary>
    public ShownThings Shown { get; } = new();
    public Mixer Mixer { get; } = new();
    public Host Host { get; } = new();

    /// <summary>Every word the player reads, in the player's language.</summary>
    public TextTable Texts { get; } = new();
    public Scenes Scenes { get; }
    public Resources Resources { get; }

    /// <summary>What outlasts the program.</summary>
    public Store Store { get; }

    readonly IStagePart[] parts;

    /// <summary>A stage with its seed for chance and its store; without a store, all is forgotten at the end.</summary>
    public Stage(int seed = 1, Store? store = null)
    {
        current = this;
        Chance = new Chance(seed);
        Objects = new SceneObjects(this);
        Routines = new Routines(this);
        WalkMap = new WalkMap(Clock);
        Input = new InputState(this);
        Widgets = new WidgetTree(this);
        FadingWidgets = new FadingWidgets(this);
        Tips = new Tips(this);
        Scenes = new Scenes(this);
        Resources = new Resources(this);
        Store = store ?? new Store();
        parts = [Store, Scenes, Widgets, Input, Tweens, Bodies, Tips];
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
        Objects.LateUpdate();
        Objects.RemoveDestroyed();
        Each(FramePhase.End);
    }

    /// <summary>Runs frames of equal length until the time is over.</summary>
    public void Run(float seconds, float frame = 1 / 30f)
    {
        for (var left = seconds; left > 1e-4f; left -= frame) Step(MathF.Min(frame, left));
    }

    public void Dispose()
    {
        current = this;
        Objects.Clear(alsoSurvivors: true);
        foreach (var part in parts.OfType<IDisposable>())
        {
            try { part.Dispose(); }
            catch (Exception exception) { Log.Fault($"{part.GetType().Name}, at the end", exception); }
        }
        current = null;
    }

    void Each(FramePhase phase)
    {
        foreach (var part in parts) part.Step(this, phase);
    }
}

enum FramePhase { Begin, Move, End }

/// <summary>Something of the stage that does its own work in each frame, such as bodies or tweens.</summary>
interface IStagePart
{
    void Step(Stage stage, FramePhase phase);
}
