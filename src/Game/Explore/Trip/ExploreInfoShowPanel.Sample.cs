/*
 * Fills the widgets with a made-up demand for 600 coins, set directly and not through FlashData,
 * so no party is needed and exploretion stays as it was.
 */
namespace Lamplight.Game.Explore;

public sealed partial class ExploreInfoShowPanel : IHasSample
{
    void IHasSample.ShowSample()
    {
        (title.text, infoContent.text) = (Text("exploreEvent_21"), Text("field_47"));
        actorIcon.sprite = "actor/491";
        (objType.text, objIcon.sprite, objNumLabel.text) = (Text("protectionFee"), "coin", "600");
        (agreeBut.text, refuseBut.text) = (Text("field_47_agree") + " 600", Text("field_47_refuse"));
        for (var mark = 0; mark < HPList.Count; mark++) HPList[mark].alpha = mark < 1 ? 1 : .16f;
    }
}
