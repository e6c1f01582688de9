namespace Lamplight.Game.State;

/// <summary>
/// The saved games: the running one and up to ten that the player keeps. One pass writes everything that takes part
/// (<see cref="ISaved"/>) as one whole. This object outlives all scenes.
/// </summary>
public sealed partial class ArchiveInfo : Manager<ArchiveInfo>
{
    /// <summary>The slot of the running game; those of the player are 1000, 2000, ...</summary>
    public const int Running = -1;

    /// <summary>
    /// How games are written now. It grows when an older game could no longer read them; what it reads itself stays readable.
    /// </summary>
    public const int Version = 2;

    /// <summary>So much play is lost at most when the game breaks off.</summary>
    const float SecondsBetweenSaves = 10;

    /// <summary>The first pass of a program takes longest; it comes while the picture is still dark.</summary>
    const float FirstSave = 1;

    const float SecondsBetweenWarnings = 30;

    /// <summary>The slot whose keys are read and written now.</summary>
    public int curDay = Running;
    public archiveData? curArchive; // what the list shows of the running game
    public List<archiveData> archiveList = []; // and of the others, oldest first
    public int maxArchiveNum = 10;
    public int gameDiffLv = -1; // the difficulty chosen for the game that is about to begin; -1 for one that goes on

    public static int Slot => InstanceOrNull?.curDay ?? Running;

    readonly List<int> waiting = []; // slots asked for before the game was ready
    bool isWhole; // the running game has been written completely since the scene began or another slot was written
    bool saveSoon;
    float nextWarning, nextSave;

    protected override void Awake()
    {
        if (!IsInstance)
        {
            Object.Destroy();
            return;
        }
        Object.Survives = true;
        Stage.Host.AsksFirst = AsksBeforeLoss;
        LoadData();
    }

    /// <summary>
    /// An attack is either over or begins again: nobody wants to go on in the middle of it. What came after a defeat isn't
    /// kept, nor a game of which a part is missing, before the player has heard of it, nor anything once the Ember leaves.
    /// </summary>
    public bool MaySave =>
        GameInfo.InstanceOrNull is { isLost: false, isOnlyTold: false } && !IsAskingAboutLoss
        && HomeBattle.InstanceOrNull is not { IsFought: true } && !Launch.IsOn;

    /// <summary>Saves the whole game, at once or as soon as all of it stands.</summary>
    public void SaveCurArchive(int dayIndex)
    {
        saveSoon = false;
        if (!MaySave) return;
        var game = GameInfo.Instance;
        if (!game.isInit)
        {
            if (!waiting.Contains(dayIndex)) waiting.Add(dayIndex);
            return;
        }
        Barracks.KeepHomeless(dayIndex);
        curDay = dayIndex;
        var isManual = dayIndex > 0;
        FlashOneArchive(new archiveData(dayIndex), isManual);
        foreach (var part in Stage.Objects.Every<ISaved>().OrderBy(part => part.SaveStep))
            Save(part, dayIndex, whole: isManual || !isWhole);
        if (isManual) KeepProgress(dayIndex);
        isWhole = !isManual;
        curDay = Running;
        if (!isManual)
        {
            TimeAway.Note(Stage, TimeAway.FreeMinutes);
            nextSave = Clock.RealNow + SecondsBetweenSaves;
        }
        Stage.Store.Commit();
    }

    /// <summary>One pass at the end of this frame, however often it is asked for.</summary>
    public void SaveSoon() => saveSoon = true;

    protected override void LateUpdate()
    {
        if (saveSoon || IsDue) SaveCurArchive(Running);
        if (Stage.Store.IsFailing) WarnNowAndThen();
        TellOfFullDisk();
    }

    bool IsDue => GameInfo.InstanceOrNull is { isInit: true } && Clock.RealNow >= nextSave;

    /// <summary>What has become of a save that the player asked for, as soon as the disk has answered.</summary>
    public void TellWhenWritten(string done) => Run(Tell(done));

    IEnumerable<Wait> Tell(string done)
    {
        yield return Until(() => Stage.Store.IsWritten || Stage.Store.IsFailing);
        if (!Stage.Store.IsFailing) Notices.ShowLine(done);
        else nextWarning = 0;
    }

    /// <summary>The game goes on, but whoever closes it now loses what happened since.</summary>
    void WarnNowAndThen()
    {
        if (Clock.RealNow < nextWarning) return;
        nextWarning = Clock.RealNow + SecondsBetweenWarnings;
        Notices.ShowLine("存不下");
    }

    /// <summary>A part that fails keeps what it had saved before.</summary>
    void Save(ISaved part, int slot, bool whole)
    {
        try
        {
            part.Save(slot, whole);
        }
        catch (Exception exception)
        {
            Stage.Log.Fault(part.GetType().Name + ", saving", exception);
        }
    }

    /// <summary>A game that was loaded from one of the player's slots is from now on the running one.</summary>
    internal void OnGameIsInit()
    {
        isWhole = false;
        nextSave = Clock.RealNow + FirstSave;
        TellWhatIsLost();
        if (curDay != Running && !waiting.Contains(Running)) waiting.Add(Running);
        var slots = waiting.ToArray();
        waiting.Clear();
        foreach (var slot in slots) SaveCurArchive(slot);
    }

    internal void OnGameIsLeft()
    {
        waiting.Clear();
        curDay = Running;
    }
}
