namespace Lamplight.Game.Events;

/// <summary>Something that will happen at the gate, or what a visitor there asks for and was answered.</summary>
public sealed class RandomEvent
{
    public int tribeId = -1; // who makes the request
    public int actorId;
    public string actorName = "";
    public int friendliness;
    public int interctNum; // of a delivery: pieces that were ordered, of which itemNum are still to come
    public int itemId, itemNum;
    public int rate; // percent on top of the price
    public int targetType;
    public int curType = -1;
    public bool curFeedBack; // the player agreed
    public bool isHunted; // somebody is on the track of those who shelter here, and hasn't asked for them yet
    public int crewEventTypeIndex = -1;
    public int delayTime; // seconds until it is due
    public int wish; // what an envoy wants, as an infoType
    public string words = ""; // what the visitor says; empty for the usual words

    public Tribe? tribe
    {
        get => tribeId < 0 ? null : TribeSystem.InstanceOrNull?.GetTibeByTribeId(tribeId);
        set => tribeId = value?.ID ?? -1;
    }
}
