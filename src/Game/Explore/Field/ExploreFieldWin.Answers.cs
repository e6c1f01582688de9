/*
 * Turns the outcome of an event into words: a tip if nobody was met, otherwise talk from whoever
 * was. Somebody who was helped can also point out a box or ruin still in the fog; that hint waits
 * for running talk to end, and the cell is uncovered only after the hint itself is over.
 */
namespace Lamplight.Game.Explore;

// What people out there say and show after an answer.
public sealed partial class ExploreFieldWin
{
    const int FieldTalk = 11;

    public void OnShowExploreEventResultInfo(ExploreEventData eventData, bool isAgree)
    {
        var words = Text(isAgree ? eventData.yesResultInfo : eventData.noResultInfo);
        if (isAgree && eventData.type == exploreEventType.expedition) ShowFind(eventData);
        if (eventData.meetActor < 1) Notices.ShowTip(words);
        else Say(eventData, words);
    }

    void ShowFind(ExploreEventData ruin)
    {
        if (ActorData.IsHero(ruin.objId)) Notices.ShowLine(string.Format(Text("field_hero_found"), GUItool.NameOf(ruin.objId)));
        else Stage.Messages.Send(Notices.showGetObjTip, ruin.objId, ruin.objNum);
    }

    static void Say(ExploreEventData met, string words) =>
        DialogPanel.Instance.FlashData([new ChatData(met.meetActor, words) { type = FieldTalk, actorName = met.NameOfMet }], false);

    /// <summary>
    /// Worked out anew at each use, so a spot that has come out of the fog drops out by itself.
    /// </summary>
    IEnumerable<ExploreFieldUnit> HiddenSpots =>
        ground.unitList.Where(cell => !cell.isActive && cell.type is exploreEventType.box or exploreEventType.expedition);
    public bool HasHiddenSpot => HiddenSpots.Any();

    /// <summary>Whoever was helped has seen something on the way here.</summary>
    public void ShowBoxByHelpOther(ExploreEventData eventData)
    {
        if (HasHiddenSpot) Run(PointAt(Chance.Pick([.. HiddenSpots]), eventData));
    }

    IEnumerable<Wait> PointAt(ExploreFieldUnit cell, ExploreEventData met)
    {
        yield return Until(() => !DialogPanel.SomebodyTalks);
        Say(met, Text(cell.type == exploreEventType.box ? "我在过来的路上发现一个破旧的补给箱，好重也打不开，你可以试试。" : "我在附近发现一处废墟，似乎有人在哪儿藏有东西，我可不敢动！"));
        yield return Until(() => !DialogPanel.SomebodyTalks);
        yield return Seconds(.2f);
        cell.isActive = true;
        // GoHome sets land to null, so the mark is skipped if the party has left meanwhile.
        land?.Mark(cell);
    }
}
