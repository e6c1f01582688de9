/*
 * Stacks the titles downwards for a sample view, with one list open.
 */
namespace Lamplight.Game.Hud;

public sealed partial class TopUnitWin : IHasSample
{
    static readonly int[] Gaps = [0, 66, 66, 66];

    /// <summary>Which of the four is open.</summary>
    public int sampleOpen = 1;

    void IHasSample.ShowSample()
    {
        var y = 0f;
        foreach (var (i, title) in topUnitTitleList.Index())
        {
            y -= Gaps[i];
            title.Object.Position = new(0, y, 0);
            title.ShowSample(i == sampleOpen);
            // Three active units lower the titles after the open one by 3 * 50 + 10 = 160.
            if (i == sampleOpen) y -= title.unitList.Count(unit => unit.Object.Active) * 50 + 10;
        }
    }
}
