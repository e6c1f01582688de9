namespace Lamplight.Engine;

/// <summary>What a routine waits for before it goes on.</summary>
public readonly struct Wait
{
    readonly Kind kind;
    readonly float seconds;
    readonly object? other;

    enum Kind { Frame, Seconds, RealSeconds, Condition, Routine, Story }

    Wait(Kind kind, float seconds = 0, object? other = null) => (this.kind, this.seconds, this.other) = (kind, seconds, other);

    public static Wait Frame => default;
    public static Wait Seconds(float seconds) => new(Kind.Seconds, seconds);
    public static Wait RealSeconds(float seconds) => new(Kind.RealSeconds, seconds);
    public static Wait Until(Func<bool> condition) => new(Kind.Condition, other: condition);
    public static Wait For(Routine routine) => new(Kind.Routine, other: routine);
    public static implicit operator Wait(Routine routine) => For(routine);

    /// <summary>All of another story, as if its lines stood here: no frame passes before it begins or after it has ended.</summary>
    public static Wait ToEnd(IEnumerable<Wait> story) => new(Kind.Story, other: story);

    /// <summary>One wait after another, also those of the stories within a story.</summary>
    public static IEnumerable<Wait> Each(IEnumerable<Wait> story)
    {
        foreach (var wait in story)
        {
            if (wait.kind != Kind.Story) yield return wait;
            else foreach (var within in Each((IEnumerable<Wait>)wait.other!)) yield return within;
        }
    }

    internal (float Now, float Real) End(Stage stage) => kind switch
    {
        Kind.Seconds => (stage.Clock.Now + seconds, 0),
        Kind.RealSeconds => (0, stage.Clock.RealNow + seconds),
        _ => default,
    };

    internal bool IsOver(Stage stage, (float Now, float Real) end) => kind switch
    {
        Kind.Seconds => stage.Clock.Now >= end.Now,
        Kind.RealSeconds => stage.Clock.RealNow >= end.Real,
        Kind.Condition => ((Func<bool>)other!)(),
        Kind.Routine => !((Routine)other!).IsRunning,
        _ => true,
    };
}

/// <summary>A running routine, to be waited for or stopped.</summary>
public sealed class Routine
{
    internal readonly Script Owner;
    internal readonly IEnumerator<Wait> Story;
    internal (float, float) End;
    internal int StartFrame;
    bool isInside;

    internal Routine(Script owner, IEnumerator<Wait> story) => (Owner, Story) = (owner, story);

    public bool IsRunning { get; internal set; } = true;

    public void Stop()
    {
        if (!IsRunning) return;
        IsRunning = false;
        if (!isInside) Story.Dispose();
    }

    internal void Resume(Stage stage)
    {
        isInside = true;
        try
        {
            if (Story.MoveNext()) End = Story.Current.End(stage);
            else IsRunning = false;
        }
        catch (Exception exception)
        {
            stage.Log.Fault($"{Owner.Object.Path} ({Owner.GetType().Name}), routine", exception);
            IsRunning = false;
        }
        isInside = false;
        if (!IsRunning) Story.Dispose();
    }
}

/// <summary>
/// Runs all routines of the stage. A new one runs at once up to its first wait; the others go on after the updates
/// of each frame. A routine ends with its object, and also when the object is hidden.
/// </summary>
public sealed class Routines(Stage stage)
{
    readonly List<Routine> running = [];

    public int Count => running.Count;

    internal Routine Run(Script owner, IEnumerable<Wait> story)
    {
        var routine = new Routine(owner, Wait.Each(story).GetEnumerator()) { StartFrame = stage.Clock.Frame };
        if (!owner.Exists() || !owner.Object.IsShown)
        {
            routine.IsRunning = false;
            return routine;
        }
        routine.Resume(stage);
        if (routine.IsRunning)
        {
            running.Add(routine);
            owner.Object.HasRoutines = true;
        }
        return routine;
    }

    public void StopAll(SceneObject thing)
    {
        if (!thing.HasRoutines) return;
        thing.HasRoutines = false;
        foreach (var routine in running)
            if (routine.Owner.Object == thing) routine.Stop();
    }

    internal void StopAll(Script owner)
    {
        foreach (var routine in running)
            if (routine.Owner == owner) routine.Stop();
    }

    internal void Resume()
    {
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            var routine = running[i];
            if (!routine.IsRunning || routine.StartFrame == stage.Clock.Frame) continue;
            if (IsOver(routine)) routine.Resume(stage);
        }
        running.RemoveAll(routine => !routine.IsRunning);
    }

    bool IsOver(Routine routine)
    {
        try
        {
            return routine.Story.Current.IsOver(stage, routine.End);
        }
        catch (Exception exception)
        {
            stage.Log.Fault($"{routine.Owner.Object.Path} ({routine.Owner.GetType().Name}), routine", exception);
            routine.Stop();
            return false;
        }
    }
}
