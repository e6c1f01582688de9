namespace Lamplight.Game.Events;

/// <summary>What a visitor, a tribe or the news brings before the player.</summary>
public sealed class EventData
{
    public Client? actor;
    public Tribe? tribe;
    public RandomEvent? randomEvent;
    public AgreementData? agreement;
    public PlotsData? plots;
    public GateStory? story; // with words and consequences of its own
    public Building? building;
    public bool isNormalInfo = true; // a line of news, not a request
    public infoType type = infoType.worldInfo;
    public string content = "";
    public DateTime date;
    public int actorId;
    public string actorName = "";
    public ActorData? actorData;
    public int priceRate; // percent on top
    public int objId, objNum;
    public int giftId;
    public int coinNum;
    public bool isPaidFor; // an applicant whom the player has paid to call
    public int targetType = -1; // the kind of room it aims at
    public int refusedNum, paidNum; // pieces that weren't there, or have been fetched and paid for

    public EventData() => date = Stage.Current.Clock.Calendar;

    public EventData(string content) : this() => this.content = content;

    public EventData(Client actor, string content) : this(content)
    {
        isNormalInfo = false;
        this.actor = actor;
        actorId = actor.ID;
        priceRate = actor.eventData?.priceRate ?? 0;
    }

    public EventData(RandomEvent randomEvent) : this()
    {
        isNormalInfo = false;
        actorId = randomEvent.actorId;
        (objId, objNum) = (randomEvent.itemId, randomEvent.itemNum);
        type = (infoType)randomEvent.curType;
        targetType = randomEvent.targetType;
        priceRate = randomEvent.rate;
        tribe = randomEvent.tribe;
        InitContentByType();
    }

    /// <summary>News are whole sentences. Those from before a change of language wait until it is changed back.</summary>
    public bool CanBeRead => !isNormalInfo || Stage.Current.Texts.Has(content) || Translator.IsOurs(content);

    public void InitContentByType() => content = type + "_Content";
}
