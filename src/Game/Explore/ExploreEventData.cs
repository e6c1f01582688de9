namespace Lamplight.Game.Explore;

/// <summary>Something that happens to an expedition.</summary>
public sealed partial class ExploreEventData
{
    public int ID;
    public int tribe = -1; // -1: any
    public int typeIndex;
    public exploreEventType type = exploreEventType.random;
    public string contentA = "", contentB = "", contentC = "";
    public DateTime date;
    public int robType = 1;
    public int objId = -1, objNum;
    public int priceRate; // percent on top
    public int meetActor = -1;
    public string yesResultInfo = "", noResultInfo = "";
    public string playerAgree = "", playerRefuse = "";
    public bool hasDeal;
    public int friendliness;
    public int activeLevel;
    public ExploreEventData? befEffectEvent; // the event that led to this one

    string? nameOfMet;
    /// <summary>Whoever was met keeps the same name, however often he speaks.</summary>
    public string NameOfMet => nameOfMet ??= ActorAttrManager.GetActorName(meetActor);

    public ExploreEventData() { }
    public ExploreEventData(exploreEventType type) => (this.type, typeIndex) = (type, (int)type);

    /// <summary>What robbers ask for at a crossing; all other prices of the road are multiples of it.</summary>
    public static int GetRobCostV() => (GameInfo.Instance.ResearchLevel / 10 * 5000 + 3000) / 5;

    public void Init() => type = (exploreEventType)typeIndex;
}
