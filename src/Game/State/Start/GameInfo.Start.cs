namespace Lamplight.Game.State;

// How a game starts: tables, then the player's data, then one manager after another; from then on a tick each second.
public sealed partial class GameInfo : IHearsLeaving
{
    /// <summary>The player's data is loaded.</summary>
    public bool hasLoadUserData;

    /// <summary>All managers have been woken; only now a save is whole.</summary>
    public bool isInit;

    Every second = new(1);
    bool hasLeft;

    /// <summary>The game is over; leaving it saves nothing more.</summary>
    public bool isLost;

    /// <summary>A story from before the player's game: nothing that happens in it is kept.</summary>
    public bool isOnlyTold;

    protected override void Awake()
    {
        if (!IsInstance) return;
        Stage.Store.IsHeld = true; // from now on, only whole games are written
        ArchiveInfo.InstanceOrNull?.TakeUpProgress();
        Object.GetOrAdd<AnalyticsCount>();
        Object.GetOrAdd<Missions>();
        Object.GetOrAdd<Guides>();
        Run(LoadDefDataTable());
    }

    protected override void Start()
    {
        if (!Stage.Store.Has("hasGame")) Stage.Store.Set("hasGame", 1);
    }

    protected override void Update()
    {
        if (!IsInstance) return;
        if (loadDefDataTable && !hasLoadUserData)
        {
            hasLoadUserData = true;
            LoadUserData();
            Run(GameSystemInit());
            Run(ShowEnterGuid());
        }
        purse.TakeWhatHasCome();
        if (hasLoadUserData && second.Due() && !BunkerRests) UseSupplies();
    }

    IEnumerable<Wait> GameSystemInit()
    {
        yield return NextFrame;
        yield return NextFrame;
        Guides.Instance.Load(); // the first customer who comes back may want explaining
        var managers = Stage.Objects.Every<IStartsWithGame>().OrderBy(manager => manager.StartStep).ToList();
        foreach (var step in Enum.GetValues<StartStep>())
        {
            foreach (var manager in managers.Where(manager => manager.StartStep == step)) StartManager(manager);
            if (step != StartStep.Bunker) yield return NextFrame;
        }
        Missions.Instance.Begin();
        yield return Seconds(1);
        // Everybody who grants what happened while the player was away has read the note about it.
        ExitPanel.InstanceOrNull?.ClearData();
        isInit = true;
        TellOfDamagedFiles();
        ArchiveInfo.InstanceOrNull?.OnGameIsInit();
    }

    /// <summary>A manager that fails costs its own room, not the rooms after it.</summary>
    void StartManager(IStartsWithGame manager)
    {
        try
        {
            manager.Init();
        }
        catch (Exception exception)
        {
            Stage.Log.Fault(manager.GetType().Name + ", start", exception);
        }
    }

    IEnumerable<Wait> ShowEnterGuid()
    {
        yield return Seconds(0.5f);
        Deeds.Tell(Deed.Began);
    }

    void IHearsLeaving.OnLeaving() => OnLeaveGame();

    /// <summary>
    /// The last word of a game, while everything in it still lives: saves it and notes the time of leaving.
    /// After a lost game, or in the middle of a fight, only the player's own record and settings are kept, so that the last save
    /// can be taken up again.
    /// </summary>
    public void OnLeaveGame()
    {
        if (hasLeft || !IsInstance) return;
        hasLeft = true;
        if (isInit && !isLost) ArchiveInfo.InstanceOrNull?.SaveCurArchive(ArchiveInfo.Running);
        var chosenLanguage = Stage.Store.Text(TextTable.ChosenKey);
        Stage.Store.TakeBack(); // whatever came after the last whole save
        if (isInit && !isOnlyTold)
        {
            // A fight that was left or lost will begin anew without what water has bought in it; a longer absence counts all the same.
            if (UserData.Load(Stage.Store) is { } before)
            {
                var water = Math.Max(0, before.curdiamond - (ExitPanel.InstanceOrNull?.Paid ?? 0));
                if (isLost) curdiamond = Math.Max(curdiamond, water);
                else if (HomeBattle.InstanceOrNull is { IsFought: true }) curdiamond = water;
            }
            ExitPanel.InstanceOrNull?.OnGameIsLeft();
            UserData.Save(Stage.Store); // the price of a long absence has been paid by now
            settingData.SaveIn(Stage.Store);
            if (chosenLanguage.Length > 0) Stage.Store.Set(TextTable.ChosenKey, chosenLanguage);
        }
        Stage.Store.IsHeld = false;
        ArchiveInfo.InstanceOrNull?.OnGameIsLeft();
    }
}
