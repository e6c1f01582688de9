namespace Lamplight.Game.Flow;

/// <summary>
/// The way out of a game. The player chooses how long the bunker goes on alone; that and the moment of leaving are noted
/// for those who work on meanwhile.
/// </summary>
public sealed class ExitPanel : Manager<ExitPanel>, IHasSample
{
    static readonly Dictionary<int, int> Prices = new() { [TimeAway.FreeMinutes] = 0, [120] = 15, [300] = 30 };

    public SceneObject view = null!;
    public Button closeBut = null!, exitBut = null!;
    public Toggle halfHourBut = null!, twoHourBut = null!, sixHourBut = null!;

    public int leaveTime; // minutes; 0 not chosen yet

    bool hasPaid;

    (Toggle Button, int Minutes)[] Choices => [(halfHourBut, TimeAway.FreeMinutes), (twoHourBut, 120), (sixHourBut, 300)];

    protected override void Start()
    {
        closeBut.Click = OnClose;
        exitBut.Click = OnExit;
        view.Get<Widget>()!.Back = OnBack;
        foreach (var (choice, minutes) in Choices) choice.Click = () => OnSetLeaveTime(minutes);
    }

    protected override void Update()
    {
        if (Stage.Input.WasBackPressed) FlahData();
    }

    /// <summary>Opens the panel. Whatever the player decides, the game is saved.</summary>
    public void FlahData()
    {
        view.Active = true;
        OnSetLeaveTime(leaveTime == 0 ? TimeAway.FreeMinutes : leaveTime);
        ArchiveInfo.InstanceOrNull?.SaveCurArchive(ArchiveInfo.Running);
    }

    public void OnClose() => view.Active = false;

    /// <summary>Whoever presses Escape twice wants to leave; the mouse only closes the panel.</summary>
    void OnBack()
    {
        if (Stage.Input.IsDown(Key.Escape)) Stage.Scenes.Load("starGame");
        else OnClose();
    }

    void OnSetLeaveTime(int leaveTime)
    {
        this.leaveTime = leaveTime;
        foreach (var (choice, minutes) in Choices) choice.on = minutes == leaveTime;
    }

    public void OnExit()
    {
        if (!Pay())
        {
            Stage.Messages.Send(Notices.waringLine, Notices.lackDiamond);
            return;
        }
        TimeAway.Note(Stage, leaveTime);
        Stage.Scenes.Load("starGame");
    }

    /// <summary>The game is being left, by whatever road. Who can't pay any more gets the free time.</summary>
    public void OnGameIsLeft()
    {
        if (!Pay()) leaveTime = TimeAway.FreeMinutes;
        TimeAway.Note(Stage, leaveTime);
    }

    /// <summary>Takes the price of the chosen time, once for each leaving.</summary>
    bool Pay()
    {
        if (leaveTime == 0) leaveTime = TimeAway.FreeMinutes;
        var price = hasPaid ? 0 : Prices.GetValueOrDefault(leaveTime);
        if (GameInfo.Instance.curdiamond < price) return false;
        GameInfo.Instance.AddOrSubDiamond(-price);
        return hasPaid = true;
    }

    /// <summary>The note about the last leaving has been read by everybody.</summary>
    public void ClearData() => TimeAway.Forget(Stage);

    void IHasSample.ShowSample() => OnSetLeaveTime(TimeAway.FreeMinutes);
}
