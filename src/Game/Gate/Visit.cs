namespace Lamplight.Game.Gate;

/// <summary>
/// People who come up the road together, from the first step to the last: a crowd, a gang's envoys, carriers. Each kind is a
/// class of its own that tells its story in <see cref="Come"/>; <see cref="Begin"/> brings it to life. What somebody then
/// wants at the gate is a <see cref="Matter"/>.
/// </summary>
public abstract partial class Visit : Script
{
    protected static GameInfo Game => GameInfo.Instance;
    protected static HomeFieldManager Home => HomeFieldManager.Instance;
    protected static Visitors Visitors => Visitors.Instance;

    /// <summary>The visit lasts as long as its story.</summary>
    protected abstract IEnumerable<Wait> Come();

    /// <summary>Sends them on their way. What they have to know is set before they come.</summary>
    public static T Begin<T>(Action<T>? tell = null) where T : Visit, new() => (T)Begin(new T(), visit => tell?.Invoke((T)visit));

    /// <summary>Another visit of the same kind as this example.</summary>
    public Visit BeginAnother() => Begin((Visit)Activator.CreateInstance(GetType())!);

    static Visit Begin(Visit visit, Action<Visit>? tell = null)
    {
        new SceneObject(visit.GetType().Name, Visitors.Object).Add(visit);
        tell?.Invoke(visit);
        visit.Run(visit.FromFirstToLast());
        return visit;
    }

    IEnumerable<Wait> FromFirstToLast()
    {
        foreach (var wait in Come()) yield return wait;
        Object.Destroy();
    }
}
