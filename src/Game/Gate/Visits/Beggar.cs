namespace Lamplight.Game.Gate;

/// <summary>Once a week somebody comes who has nothing; whoever has a story about it goes first.</summary>
public sealed class Beggar : GateVisit
{
    public override int CurType => (int)infoType.askForAHandout;

    protected override EventData? Wish()
    {
        var story = coming!.itemId > 0 ? StoryBook.Instance.Find(coming.itemId) : StoryBook.Instance.Next(infoType.askForAHandout);
        if (story != null) coming.itemId = story.ID; // the same one after loading
        return story?.Tell() ?? Plain();
    }

    static EventData? Plain() => !Game.misEventDefData.TryGetValue(0, out var beggar) ? null : new EventData
    {
        type = infoType.askForAHandout, isNormalInfo = false, actorId = beggar.actorId, objId = beggar.begObjId, objNum = beggar.begObjNum,
        content = infoType.askForAHandout + "_Content",
    };
}
