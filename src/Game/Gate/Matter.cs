namespace Lamplight.Game.Gate;

/// <summary>
/// What somebody at the gate wants of the player, and what a yes and a no do. Each kind is a class of its own, found by its
/// type. They are shared by everybody who wants the same; what belongs to one visit stands in its event.
/// </summary>
public abstract class Matter
{
    static readonly Dictionary<infoType, Matter> ByType = Kinds<Matter>.All.ToDictionary(matter => matter.Type);
    static readonly Matter None = new Talk();

    protected static GameInfo Game => GameInfo.Instance;
    protected static HomeFieldManager Home => HomeFieldManager.Instance;
    protected static Chance Chance => Stage.Current.Chance;

    public abstract infoType Type { get; }

    public static Matter Of(EventData? wish) => wish == null ? None : ByType.GetValueOrDefault(wish.type, None);

    /// <summary>Before they set out. False when there is nothing here for them: then nobody comes.</summary>
    public virtual bool SetOut(Client visitor, EventData wish) => true;

    /// <summary>The player has tapped the bubble over them.</summary>
    public virtual void Open(ActorBase visitor, EventData wish) => EventShowPanel.InstanceOrNull?.ShowEvent(wish);

    /// <summary>The player has said yes. Afterwards the group leaves, unless the answer is false.</summary>
    public virtual bool OnAgree(Client visitor, EventData wish) => true;

    /// <summary>The player has said no, has driven them off, or hasn't answered at all.</summary>
    public virtual void OnRefuse(Client visitor, EventData wish) { }

    /// <summary>Whoever only wants to be heard.</summary>
    sealed class Talk : Matter
    {
        public override infoType Type => infoType.talkWithPlayer;
    }
}
