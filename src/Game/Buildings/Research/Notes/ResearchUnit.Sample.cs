/*
 * Shows one line of the foreman's list for a made-up room, level and time left, with the sums done
 * here instead of by UpgradeLessons.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class ResearchUnit : IHasSample
{
    public int sampleRoom = 102, sampleLevel = 2;
    /// <summary>Seconds of the step that is being learnt.</summary>
    public int sampleLeft;

    /// <summary>
    /// Indexed by sampleLevel, which must lie from 0 to 12. Level 2 shows 80% and a gain of 80 - 70
    /// = 10.
    /// </summary>
    static readonly int[] Percents = [100, 90, 80, 70, 60, 50, 40, 30, 20, 10, 5, 2, 1];

    void IHasSample.ShowSample()
    {
        var isLast = sampleLevel == Percents.Length - 1;
        (buildingIcon.sprite, buildingName.text) = (sampleRoom.ToString(), Text(sampleRoom.ToString()));
        curUpgradeTime.text = Percents[sampleLevel] + "%";
        attr.text = isLast ? "" : $"-{Percents[sampleLevel] - Percents[sampleLevel + 1]}%";
        // Room 102 at level 2 costs 2 * 100 + 10000 + 2000 = 12200.
        cost.text = $"{sampleRoom % 10 * 100 + 5000 * sampleLevel + 2000:N0}";
        (upgradeSlider.Active, upgradeSlider.value, lastTime.text) = (sampleLeft > 0, 1 - sampleLeft / 600f, $"{sampleLeft / 60}m{sampleLeft % 60:00}s");
        (upgradeBut.Active, hasFinished.Active, activeTip.Active) = (sampleLeft == 0 && !isLast, isLast, false);
    }
}
