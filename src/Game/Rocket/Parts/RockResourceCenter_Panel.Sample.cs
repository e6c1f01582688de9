/*
 * Fills the archive window with fixed records instead of the room's own. sampleDiary picks the tab
 * that is on and the count that is shown, while both grids are filled either way.
 */
namespace Lamplight.Game.Rocket;

public sealed partial class RockResourceCenter_Panel : IHasSample
{
    /// <summary>The second tab.</summary>
    public bool sampleDiary;

    /// <summary>
    /// The rows cover three states: 1240 of 1000 and not taken can be collected, 620 of 1000 is
    /// unfinished, 50 of 50 is taken.
    /// </summary>
    static readonly (int ID, int Icon, int Have, int Need, int Water, bool IsTaken)[] Samples =
    [
        (101, 1000, 1240, 1000, 15, false), (200, 500, 50, 50, 5, true), (111, 1020, 620, 1000, 15, false), (240, 515, 12, 10, 5, true),
        (152, 111, 20_000, 20_000, 40, true), (191, 942, 2, 5, 15, false), (231, 508, 1, 10, 15, false), (172, 700, 44, 300, 40, false),
    ];

    void IHasSample.ShowSample()
    {
        HideOrShow(true);
        (lids.on, diary.on) = (!sampleDiary, sampleDiary);
        achiemvmentV.text = string.Format(Text(sampleDiary ? "archive_pages" : "archive_lids"), sampleDiary ? "12/31" : "3/43");
        uiUnitBG.Fill(Samples, (AchievementUnit unit, (int ID, int Icon, int Have, int Need, int Water, bool IsTaken) one) => unit.FlashData(new AchievementData
        {
            ID = one.ID, forObjId = one.Icon, name = "achievement_" + one.ID, content = "achievementInfo_" + one.ID,
            rewardID = 10000, rewardNum = one.Water, defNum = one.Need, curV = one.Have, hasGet = one.IsTaken,
        }));
        // Twelve pages agree with the 12 in the count above; their keys run from diary_12_subGCA
        // to diary_23_subGCA.
        pages.Fill(Enumerable.Range(1, 12), (DiaryPage page, int week) => page.Show(new LogData(week * 7, Text($"diary_{11 + week}_subGCA"))));
    }
}
