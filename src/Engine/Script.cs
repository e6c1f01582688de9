using System.Numerics;
using System.Runtime.CompilerServices;

namespace Lamplight.Engine;

/// <summary>
/// What a scene object is and does. Order of the calls: <see cref="Awake"/> when it is made, <see cref="Start"/>
/// before its first update, then <see cref="Update"/> and <see cref="LateUpdate"/> in each frame while it is shown.
/// </summary>
public abstract partial class Script
{
    SceneObject? thing;
    bool enabled = true;

    public SceneObject Object => thing ?? throw NoObject(); // asked so often that it has to stay this short
    public bool IsRemoved { get; internal set; }

    /// <summary>Switches the updates of this script alone off and on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (thing?.IsShown == true) Object.Stage.Objects.EnabledChanged(this);
        }
    }

    protected virtual void Awake() { }
    protected virtual void OnEnable() { }
    protected virtual void Start() { }
    protected virtual void Update() { }
    protected virtual void LateUpdate() { }
    /// <summary>Hidden, or about to be destroyed; also when the scene is left and when the program ends.</summary>
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }

    public string Name => Object.Name;
    public SceneObject? Parent => Object.Parent;
    public Vector3 Position { get => Object.WorldPosition; set => Object.WorldPosition = value; }

    public T? Get<T>() where T : class => Object.Get<T>();

    public Stage Stage => Object.Stage;
    protected Clock Clock => Object.Stage.Clock;
    protected Chance Chance => Object.Stage.Chance;
    protected float Now => Clock.Now;
    protected float Delta => Clock.Delta;

    protected void Log(string line) => Stage.Log.Write(line);

    /// <summary>Starts a routine that belongs to this script. On a hidden object nothing starts.</summary>
    public Routine Run(IEnumerable<Wait> story) => Stage.Routines.Run(this, story);

    /// <summary>Ends all routines of this script's object.</summary>
    public void StopRoutines() => Stage.Routines.StopAll(Object);

    protected static Wait NextFrame => Wait.Frame;
    protected static Wait Seconds(float seconds) => Wait.Seconds(seconds);
    protected static Wait RealSeconds(float seconds) => Wait.RealSeconds(seconds);
    protected static Wait Until(Func<bool> condition) => Wait.Until(condition);

    protected static Wait ToEnd(IEnumerable<Wait> story) => Wait.ToEnd(story);

    /// <summary>Takes this script off its object.</summary>
    public void Remove() => Stage.Objects.Remove(this);

    // The stage's way in, so that every script everywhere writes "protected override".
    internal void CallAwake() => Awake();
    internal void CallEnable() => OnEnable();
    internal void CallStart() => Start();
    internal void CallUpdate() => Update();
    internal void CallLateUpdate() => LateUpdate();
    internal void CallDisable() => OnDisable();
    internal void CallDestroy() => OnDestroy();

    internal bool IsAwake, HasStarted, WasEnabled;

    InvalidOperationException NoObject() => new($"{GetType().Name} has no object yet.");

    internal void Attach(SceneObject to)
    {
        if (thing != null) throw new InvalidOperationException($"{GetType().Name} already sits on {thing.Path}.");
        thing = to;
    }

    /// <summary>Asked of all scripts in each frame.</summary>
    internal bool Runs
    {
        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        get => enabled && !IsRemoved && thing is { IsShown: true, IsDestroyed: false };
    }
}
