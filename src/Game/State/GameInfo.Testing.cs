/*
 * Sets the mission testMisId back to its beginning, if it is running, and announces it again.
 */
namespace Lamplight.Game.State;

// A switch for developers: shows a main mission again.
public sealed partial class GameInfo
{
    public bool testMis;
    public int testMisId = 200;

    public void TestMainMis()
    {
        testMis = false;
        if (mainActiveMisList.FindLast(mission => mission.ID == testMisId) is { } running)
            (running.curNum, running.hasGeted) = (0, false);
        // An unknown ID also clears curMainMisData, since TryGetValue writes its result either
        // way.
        if (!misDefData.TryGetValue(testMisId, out curMainMisData)) return;
        InfoTipManager.InstanceOrNull?.InsetMisInfoTip(new InfoTipData(curMainMisData), false, true);
    }
}
