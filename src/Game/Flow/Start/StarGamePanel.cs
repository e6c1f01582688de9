namespace Lamplight.Game.Flow;

/// <summary>
/// The start screen: every way into a game begins here, and every way out of one ends here. Its menu lies over the town
/// and the bunker of content/scenes/starGame, and fades when a game is chosen or loaded.
/// </summary>
public sealed partial class StarGamePanel : Manager<StarGamePanel>
{
    public SceneObject view = null!;
    public SceneObject star = null!; // for whoever has seen the Ember fly
    public List<SceneObject> furtherStars = []; // for the larger ones after it
    public Label version = null!, continueLabel = null!, canLoadLabel = null!, progressV = null!;
    public List<Sprite> loginList = []; // pictures from which one is drawn
    public Sprite loginingTexture = null!;
    public Button newGameBut = null!, loadGameBut = null!, exitBut = null!, settingBut = null!;
    public Toggle goOnGameBut = null!;
    public NewGameWarringWin newGameWin = null!;
    public GameDiffSettingWin gameDiffWin = null!;
    public ArchivePanel archivePanel = null!;
    public StartSettingsWin settings = null!;
    public Widget progressG = null!;
    public SceneObject progressIcon = null!;
    public Bar progressRate = null!;

    public bool hasSetDiff; // the player has chosen how hard the new game is
    Routine? newGame;

    static ArchiveInfo Saved => ArchiveInfo.Instance;

    static bool HasCurrentSave => Saved.curArchive != null;

    protected override void Start()
    {
        version.text = Stage.Host.Version;
        Stage.Screen.Orientation = Engine.Input.Orientation.Any;
        newGameWin.Object.Active = gameDiffWin.Object.Active = settings.Object.Active = false;
        newGameBut.Click = OnNewGame;
        goOnGameBut.Click = OnStarGame;
        loadGameBut.Click = OnLoadGame;
        exitBut.Click = Stage.Host.Leave;
        settingBut.Click = () => settings.Object.Active = true;
        Init();
    }

    void Init()
    {
        view.Active = true;
        Clock.Scale = 1;
        var flown = Stage.Store.Int(Launch.HasFlown);
        star.Active = flown > 0;
        for (var i = 0; i < furtherStars.Count; i++) furtherStars[i].Active = flown > i + 1;
        loginingTexture.sprite = Chance.Pick(loginList).sprite;
        loginingTexture.alpha = progressG.alpha = 0;
        progressG.Active = false;
        ShowWhatCanGoOn();
        Run(InitAction());
    }

    void ShowWhatCanGoOn()
    {
        var canGoOn = HasCurrentSave;
        goOnGameBut.on = continueLabel.Active = canLoadLabel.Active = canGoOn;
        var isFromLater = canGoOn && Saved.curArchive!.IsFromLater;
        goOnGameBut.alpha = canGoOn && !isFromLater ? 1 : .4f;
        goOnGameBut.Enabled = () => canGoOn && !isFromLater;
        loadGameBut.Enabled = () => canGoOn;
        newGameBut.style = canGoOn ? "button" : "button.main";
        if (!canGoOn) return;
        continueLabel.text = isFromLater ? Text("存档来自新版本") : Saved.curArchive!.WaitingText;
        canLoadLabel.text = (Saved.archiveList.Count + 1).ToString();
    }

    IEnumerable<Wait> InitAction()
    {
        yield return NextFrame;
        yield return NextFrame;
        // Who has never played wants to play, not to read a menu.
        if (Stage.Store.Has("hasGame")) ShowMenu();
        else OnDoNewGame();
    }

    /// <summary>Name and menu appear over the town.</summary>
    public void ShowMenu() => loginingTexture.FadeTo(1, .5f);

    void OnNewGame()
    {
        if (HasCurrentSave || Saved.archiveList.Count > 0) newGameWin.Object.Active = true;
        else OnDoNewGame();
    }

    public void OnDoNewGame()
    {
        GameBeginFlow.InstanceOrNull?.ClearData();
        newGame?.Stop();
        newGame = Run(StarNewGameAction());
    }

    /// <summary>Once the difficulty is chosen, everything old makes room for the new game, which begins with its story.</summary>
    IEnumerable<Wait> StarNewGameAction()
    {
        hasSetDiff = false;
        loginingTexture.FadeTo(0, .3f);
        gameDiffWin.Object.Active = true;
        gameDiffWin.FlashData();
        yield return Until(() => hasSetDiff);
        var (language, settings) = (Stage.Store.Text(TextTable.ChosenKey), GameSettingData.Saved(Stage.Store).ForNewGame());
        var flown = Stage.Store.Int(Launch.HasFlown);
        var slate = RankPanel.ForNewGame();
        var hasPlayed = HasCurrentSave || Saved.archiveList.Count > 0; // and knows how it all began
        Saved.ClearData();
        settings.SaveIn(Stage.Store);
        if (flown > 0) Stage.Store.Set(Launch.HasFlown, flown);
        if (gameDiffWin.nextEmber.on) new UserData { periodNum = flown }.Save(Stage.Store);
        foreach (var (board, lines) in slate) Stage.Store.Set(board, lines);
        if (language.Length > 0) Stage.Store.Set(TextTable.ChosenKey, language);
        Saved.gameDiffLv = gameDiffWin.choicedDiff;
        Stage.Store.Set("hasGame", 1);
        Stage.Store.Set(XieYePanel.AgreedKey, 1); // nobody gets this far without
        Stage.Scenes.Load(hasPlayed ? "cg" : "dusk");
    }

    void OnLoadGame()
    {
        if (HasCurrentSave) archivePanel.FlashData();
    }

    /// <summary>Goes on with the game of the slot in force.</summary>
    public void OnStarGame()
    {
        if (progressG.Active) return;
        loginingTexture.FadeTo(0, .5f);
        Run(LoadScence());
    }
}
