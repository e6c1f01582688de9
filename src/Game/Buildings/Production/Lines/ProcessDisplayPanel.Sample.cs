/*
 * Fills the five rows with fixed values, without needing a factory: two lines at work, one stopped
 * for lack of materials, and two still locked.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class ProcessDisplayPanel : IHasSample
{
    void IHasSample.ShowSample()
    {
        HideOrShow(true);
        (back.Title, back.Note) = (Text("102"), string.Format(Text("lines_count"), 3, 5));
        displayList[0].ShowSample(1000, .62f, "4s", 0, 0);
        displayList[1].ShowSample(1001, .3f, "7s", 12, 20);
        displayList[2].ShowStopped(1004, Text("lackMat"));
        displayList[3].ShowLocked("diamond", "40", true);
        displayList[4].ShowLocked("diamond", "60", true);
    }
}
