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

    /// <summary>The numbers under which the calendar knows this kind, as an event of its own or as a crew event; -1 for neither.</summary>
    public virtual int CurType => -1;
    public virtual int CrewEvent => -1;

    /// <summary>What the calendar knows of this visit. As long as it lasts it is saved, and begins anew after loading.</summary>
    public RandomEvent? coming;

    /// <summary>The notice that stands in the upper row until they come; none for those who come unannounced.</summary>
    public virtual InfoTipData? Announce(RandomEvent coming) => null;

    /// <summary>Whether the road, the turret and the person are free. Until then the visit waits, like during a battle.</summary>
    public virtual bool CanCome(RandomEvent coming) => true;

    /// <summary>The visit lasts as long as its story.</summary>
    protected abstract IEnumerable<Wait> Come();

    /// <summary>Sends them on their way. What they have to know is set before they come.</summary>
    public static T Begin<T>(Action<T>? tell = null) where T : Visit, new() => (T)Begin(new T(), visit => tell?.Invoke((T)visit));

    /// <summary>The same for those who come again if the game is left meanwhile.</summary>
    public static T BeginForSure<T>() where T : Visit, new() => Begin<T>(visit => visit.coming = new RandomEvent { curType = visit.CurType });

    /// <summary>A visit of the same kind as this example, as the calendar has planned it.</summary>
    public Visit BeginAnother(RandomEvent coming) => Begin((Visit)Activator.CreateInstance(GetType())!, visit => visit.coming = coming);

    static Visit Begin(Visit visit, Action<Visit> tell)
    {
        new SceneObject(visit.GetType().Name, Visitors.Object).Add(visit);
        tell(visit);
        visit.Run(visit.FromFirstToLast());
        return visit;
    }

    IEnumerable<Wait> FromFirstToLast()
    {
        yield return ToEnd(Come());
        Object.Destroy();
    }

    /// <summary>Visits that are under way, as the calendar shall remember them.</summary>
    public static IEnumerable<RandomEvent> UnderWay =>
        Visitors.InstanceOrNull?.Object.All<Visit>().Where(visit => visit.Exists()).Select(visit => visit.coming).OfType<RandomEvent>() ?? [];

    protected static InfoTipData TopTip(string title, string words, string icon, int seconds) =>
        new(Text(title), true, seconds) { infoDitailContent = Text(words), topTip = icon, type = infoTipType.topTip };
}
