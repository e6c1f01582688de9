namespace Lamplight.Game.Flow;

/// <summary>The bunker has fallen, or its time is up. The player gives up, or buys a step back of about a week.</summary>
public sealed class GameOverPanel : Manager<GameOverPanel>
{
    /// <summary>Earlier there is no week to go back to.</summary>
    const int FirstDayToReturnFrom = 10;

    public SceneObject view = null!;
    public Button backMainBut = null!, goBackBut = null!;
    public Label overTip = null!, cost = null!;
    public Grid lessons = null!;
    public SceneObject lessonsTitle = null!, nextRaid = null!;
    public int costV = 30;

    List<Counsel> learnt = [];

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        goBackBut.Click = OnSetBack;
        backMainBut.Click = view.Get<Widget>()!.Back = GoMainUI;
    }

    /// <param name="overTipV">What has happened.</param>
    /// <param name="learnt">What would have helped against a raid; none when it was something else.</param>
    public void FlashData(string overTipV, List<Counsel>? learnt = null)
    {
        nextRaid.Active = learnt != null;
        ShowLessons(learnt ?? []);
        view.Active = true;
        goBackBut.Active = TimeSystem.Instance.curDay > FirstDayToReturnFrom;
        (overTip.text, cost.text) = (overTipV, costV.ToString());
        HomeFieldManager.InstanceOrNull?.PlayHomeMusicAfter(10); // the panel has music of its own
        // Nothing more happens, and nothing of it is saved, until the player has decided.
        Game.isLost = true;
        Clock.Scale = .01f;
    }

    void ShowLessons(List<Counsel> learnt)
    {
        this.learnt = learnt;
        lessonsTitle.Active = lessons.Active = learnt.Count > 0;
        lessons.Fill(learnt, (CounselLine line, Counsel counsel) => line.FlashData(counsel));
    }

    public void GoMainUI()
    {
        Clock.Scale = 1;
        Stage.Scenes.Load("starGame");
    }

    public void OnSetBack()
    {
        if (!Price.Water(costV).Ask()) return;
        Price.Water(costV).Pay();
        var clock = TimeSystem.Instance;
        clock.curDay = (int)clock.curDay - 6 + .01f;
        SettlementManager.InstanceOrNull?.BeginAgain();
        Clock.Scale = 1;
        foreach (var monster in HomeBattle.Instance.baseMonsList.ToList())
            if (monster.Exists()) monster.DoDestroy();
        HomeFieldManager.InstanceOrNull?.OpenDoors();
        view.Active = false;
        Game.isLost = false;
        if (Game.battery.Exists()) Game.battery.BeWhole();
        WarringPanel.InstanceOrNull?.FlashMask(true, 1, .5f);
        Run(SaveSoon());
        Run(MyTool.ShowTipDelayE(Text("时间回退一周!"), 3));
        // There is a week now to do something about it; what helps most is told last and stays longest.
        foreach (var counsel in Enumerable.Reverse(learnt)) InfoTipManager.Warn(counsel.Words, counsel.Opens);
    }

    IEnumerable<Wait> SaveSoon()
    {
        yield return Seconds(1);
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
    }
}
