namespace Lamplight.Game.Flow;

/// <summary>One saved game: its day, its money, and how long its supplies last.</summary>
public sealed class ArchievUnit : Script
{
    public Label index = null!, week = null!, coinNum = null!, oxygenLastDay = null!, foodLastDay = null!, drugLastDay = null!;
    public Sprite dayOrNight = null!;
    public Button GoCurArchive = null!;
    public archiveData data = new();

    protected override void Awake() => GoCurArchive.Click = () => Object.GetAbove<ArchivePanel>()!.OnChoiceArchive(data);

    /// <param name="mark">Its number in the list, or that it is the running one.</param>
    public void FlashData(archiveData save, string mark)
    {
        data = save;
        index.text = mark;
        var day = (int)save.day;
        week.text = $"{Numbered("第几周", day / 7 + 1)}  {Numbered("第几天", day + 1)}";
        if (save.dayIndex >= 1000) week.text += $" ({Text("存档")} {save.dayIndex / 1000})";
        dayOrNight.Active = save.dayIndex == ArchiveInfo.Running;
        dayOrNight.sprite = save.day - day < .5f ? "day" : "night";
        coinNum.text = MyTool.GetNumMathStr(save.coinNum, 1);
        (oxygenLastDay.text, foodLastDay.text, drugLastDay.text) = (Days(save.oxygenLastDay), Days(save.foodLastDay), Days(save.drugLastDay));
    }

    static string Numbered(string key, int number) => string.Format(Text(key), number);
}
