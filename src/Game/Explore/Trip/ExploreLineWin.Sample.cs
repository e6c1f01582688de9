/*
 * Fills the window of a returned party with fixed words, faces and finds, so that it can be seen
 * without a journey behind it.
 */
namespace Lamplight.Game.Explore;

public sealed partial class ExploreLineWin : IHasSample
{
    void IHasSample.ShowSample()
    {
        (title.text, eventInfo.text) = (Text("exploreLine") + "2" + Text("返回了"), Text("我们回来了，回家的感觉真好！！！"));
        (carriedCoin.text, countDown.text) = ("4,260", "6");
        (savedActorIcon.sprite, savedActorName.text) = ("actor/806", Text("806"));
        heroes.Fill([802, 803, 800], (FaceUnit face, int id) => face.Show(id));
        // Marks 0 to 3 stand out, and the rest are faint.
        for (var mark = 0; mark < hpList.Count; mark++) hpList[mark].alpha = mark < 4 ? 1 : .15f;
        resUnitList.Fill([(11, 46), (26, 2), (1075, 2), (97, 3), (27, 1), (29, 1)], (ObjUnit cell, (int Id, int Count) find) => cell.ShowAtRest(find.Id, find.Count));
    }
}
