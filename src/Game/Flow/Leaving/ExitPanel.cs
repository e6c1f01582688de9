namespace Lamplight.Game.Flow;

/// <summary>
/// The way out of a game. The player chooses how long the bunker goes on alone; that and the moment of leaving are noted
/// for those who work on meanwhile.
/// </summary>
public sealed class ExitPanel : Manager<ExitPanel>
{
    static readonly Dictionary<int, int> Prices = new() { [TimeAway.FreeMinutes] = 0, [120] = 15, [300] = 30 };

    public SceneObject view = null!;
    public Button closeBut = null!, exitBut = null!;
    public Toggle halfHourBut = null!, twoHourBut = null!, sixHourBut = null!;
    public Label info = null!;

    public int leaveTime; // minutes; 0 not chosen yet

    bool hasPaid;

    /// <summary>In water, for the time in which the bunker goes on alone.</summary>
    public int Paid => hasPaid ? Prices.GetValueOrDefault(leaveTime) : 0;

    (Toggle Button, int Minutes)[] Choices => [(halfHourBut, TimeAway.FreeMinutes), (twoHourBut, 120), (sixHourBut, 300)];

    protected override void Start()
    {
        closeBut.Click = OnClose;
        exitBut.Click = OnExit;
        view.Get<Widget>()!.Back = OnClose;
        foreach (var (choice, minutes) in Choices) choice.Click = () => OnSetLeaveTime(minutes);
    }

    protected override void Update()
    {
        if (Stage.Input.WasBackPressed && MoveMask.InstanceOrNull is not { inShow: true }) FlahData();
    }

    /// <summary>Opens the panel. Whatever the player decides, the game is saved.</summary>
    public void FlahData()
    {
        view.Active = true;
        info.key = HomeBattle.InstanceOrNull is { IsFought: true, lightShowType: < 1 } ? "leave_fight" : "离开说明";
        OnSetLeaveTime(leaveTime == 0 ? TimeAway.FreeMinutes : leaveTime);
        ArchiveInfo.InstanceOrNull?.SaveCurArchive(ArchiveInfo.Running);
    }

    public void OnClose() => view.Active = false;

    void OnSetLeaveTime(int leaveTime)
    {
        this.leaveTime = leaveTime;
        foreach (var (choice, minutes) in Choices) choice.on = minutes == leaveTime;
    }

    /// <summary>The player leaves; water is taken only after a question.</summary>
    public void OnExit()
    {
        var price = Prices.GetValueOrDefault(leaveTime);
        if (price == 0) Leave();
        else Price.Water(price).PayAfterQuestion("仍然离开", Leave);
    }

    void Leave()
    {
        hasPaid = true;
        Stage.Scenes.Load("starGame");
    }

    /// <summary>The game is being left, by whatever road. Without the player's yes it is the free time.</summary>
    public void OnGameIsLeft()
    {
        if (!hasPaid) leaveTime = TimeAway.FreeMinutes;
        TimeAway.Note(Stage, leaveTime);
    }

    /// <summary>The note about the last leaving has been read by everybody.</summary>
    public void ClearData() => TimeAway.Forget(Stage);
}
