namespace Lamplight.Game.Events;

/// <summary>Something that will happen at the gate, or what a visitor there asks for and was answered.</summary>
public sealed class RandomEvent
{
    [NotSaved] public Tribe? tribe;
    public int actorId;
    public string actorName = "";
    public int friendliness;
    public int interctNum;
    public int itemId, itemNum;
    public int rate; // percent on top of the price
    public int targetType;
    public int curType = -1;
    public bool curFeedBack; // the player agreed
    public int crewEventTypeIndex = -1;
    public int delayTime; // seconds until it is due
}
