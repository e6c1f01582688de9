/*
 * Fills one row of ArchivePanel. The panel passes a save to FlashData, which keeps it and writes
 * the labels; a click hands that same save back to OnChoiceArchive, unless it comes from a later
 * version.
 */
namespace Lamplight.Game.Flow;

/// <summary>One saved game: its day, its money, and how long its supplies last.</summary>
public sealed class ArchievUnit : Script
{
    public Label index = null!, week = null!, coinNum = null!, oxygenLastDay = null!, foodLastDay = null!, drugLastDay = null!;
    public Sprite dayOrNight = null!;
    public Button GoCurArchive = null!;
    public archiveData data = new();

    protected override void Awake()
    {
        GoCurArchive.Click = () => Object.GetAbove<ArchivePanel>()!.OnChoiceArchive(data);
        (GoCurArchive.Enabled, GoCurArchive.Why) = (() => !data.IsFromLater, () => Text("存档来自新版本"));
    }

    public void FlashData(archiveData save)
    {
        data = save;
        // Whole division: a dayIndex of 3000 shows as 3.
        index.text = save.dayIndex == ArchiveInfo.Running ? Text("当前") : Text("保存到位置") + save.dayIndex / 1000;
        // Days count from 0 and the fraction is the time of day: 7.6 gives day 7, so week 2, at
        // night.
        var day = (int)save.day;
        week.text = $"{string.Format(Text("第几周"), day / 7 + 1)}  {save.DayText}  {save.TimeText}";
        dayOrNight.Active = save.dayIndex == ArchiveInfo.Running;
        dayOrNight.sprite = save.day - day < .5f ? "day" : "night";
        coinNum.text = Short(save.coinNum);
        (oxygenLastDay.text, foodLastDay.text, drugLastDay.text) = (Days(save.oxygenLastDay), Days(save.foodLastDay), Days(save.drugLastDay));
    }
}
