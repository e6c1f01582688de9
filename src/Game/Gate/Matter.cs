namespace Lamplight.Game.Gate;

/// <summary>
/// What somebody at the gate wants of the player, what it costs, and what a yes and a no do. Each kind is a class of its own,
/// found by its type. They are shared by everybody who wants the same; what belongs to one visit stands in its event.
/// </summary>
public abstract class Matter
{
    static readonly Dictionary<infoType, Matter> ByType = Kinds<Matter>.All.ToDictionary(matter => matter.Type);
    static readonly Matter None = new Talk();

    protected static GameInfo Game => GameInfo.Instance;
    protected static Chance Chance => Stage.Current.Chance;

    public abstract infoType Type { get; }

    public static Matter Of(EventData? wish) => wish == null ? None : ByType.GetValueOrDefault(wish.type, None);

    /// <summary>Before they set out. False when there is nothing here for them: then nobody comes.</summary>
    public virtual bool SetOut(Client visitor, EventData wish) => true;

    /// <summary>The player has tapped the bubble over them.</summary>
    public virtual void Open(ActorBase visitor, EventData wish) => EventShowPanel.InstanceOrNull?.ShowEvent(wish);

    /// <summary>Both sides of the barter for the event window; none where there are only words.</summary>
    public virtual Barter? BarterOf(EventData wish) => null;

    /// <summary>What keeps the player from saying yes, as the key of a warning. The visitor goes on waiting.</summary>
    public virtual string? Lacks(EventData wish) => null;

    /// <summary>
    /// True if the player has something else to choose first, in a window that this opens. <paramref name="yes"/> says that it is done;
    /// until then the visitor waits.
    /// </summary>
    public virtual bool TakesMore(Client visitor, EventData wish, Action yes) => false;

    /// <summary>The player has said yes. Afterwards the group leaves, unless the answer is false.</summary>
    public virtual bool OnAgree(Client visitor, EventData wish) => true;

    /// <summary>A yes is all there is to it. Otherwise they come again after loading, and know the answer.</summary>
    public virtual bool EndsWithYes => true;

    /// <summary>What it means if the player lets them wait in vain; whoever has got what he came for isn't angry.</summary>
    public virtual bool IsContent(Client visitor) => false;

    /// <summary>Nobody has answered in time. True if they go in peace; otherwise that is a no.</summary>
    public virtual bool OnSilence(Client visitor) => false;

    /// <summary>The player has said no, has driven them off, or hasn't answered at all.</summary>
    public virtual void OnRefuse(Client visitor, EventData wish) { }

    /// <summary>What a yes brings later: people who fetch what was sold, or bring what was bought.</summary>
    public virtual void Settle(EventData wish) { }

    /// <summary>Whoever has a story of their own also has their own answers.</summary>
    protected static void Answer(Client visitor, EventData wish, bool isAgree, string otherwise) =>
        visitor.Say(wish.story?.Answer(isAgree) ?? otherwise);

    /// <summary>Whoever only wants to be heard.</summary>
    sealed class Talk : Matter
    {
        public override infoType Type => infoType.talkWithPlayer;
    }
}
