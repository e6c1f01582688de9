namespace Lamplight.Game.Platform;

/// <summary>The last faults of the game, in red over everything else, for whoever tries it out.</summary>
public sealed class ShowLog : Script
{
    const int Most = 2, LongestReport = 600;

    public Label txt = null!;
    public Button xx = null!;
    public Widget back = null!;
    public bool isPause;

    int num, faults;

    protected override void Awake()
    {
        xx.Click = HideOrShow;
        Stage.Log.Written += HandleLog;
        (faults, back.Active) = (Stage.Log.Faults, false);
    }

    protected override void OnDestroy() => Stage.Log.Written -= HandleLog;

    /// <summary>The third report makes room for itself. Plain lines are none.</summary>
    void HandleLog(string line)
    {
        if (Stage.Log.Faults == faults && !Stage.Log.DamagedFiles.Any(line.Contains)) return;
        faults = Stage.Log.Faults;
        if (num >= Most) (txt.text, num) = ("", 0);
        txt.text += (num++ > 0 ? "\n" : "") + (line.Length > LongestReport ? line[..LongestReport] : line);
        back.Active = !isPause;
    }

    /// <summary>Hides the reports, or shows them again; they are gathered all the same.</summary>
    void HideOrShow()
    {
        isPause = !isPause;
        back.Active = !isPause && num > 0;
    }
}
