namespace Lamplight.Game.Flow;

/// <summary>The bunker has fallen. The player gives up, or buys a step back of about a week.</summary>
public sealed class GameOverPanel : Manager<GameOverPanel>, IHasSample
{
    /// <summary>Earlier there is no week to go back to.</summary>
    const int FirstDayToReturnFrom = 10;

    public SceneObject view = null!;
    public Button backMainBut = null!, goBackBut = null!;
    public Label overTip = null!, cost = null!;
    public int costV = 30;

    static GameInfo Game => GameInfo.Instance;

    protected override void Start()
    {
        goBackBut.Click = OnSetBack;
        backMainBut.Click = view.Get<Widget>()!.Back = GoMainUI;
    }

    /// <param name="overTipV">What has happened.</param>
    public void FlashData(string overTipV)
    {
        view.Active = true;
        goBackBut.Active = TimeSystem.Instance.curDay > FirstDayToReturnFrom;
        (overTip.text, cost.text) = (overTipV, costV.ToString());
        // Nothing more happens, and nothing of it is saved, until the player has decided.
        Game.isLost = true;
        Clock.Scale = .01f;
    }

    public void GoMainUI()
    {
        Clock.Scale = 1;
        Stage.Scenes.Load("starGame");
    }

    public void OnSetBack()
    {
        if (Game.curdiamond <= costV)
        {
            Stage.Messages.Send(Notices.waringLine, Notices.lackDiamond);
            return;
        }
        Game.AddOrSubDiamond(-costV);
        var clock = TimeSystem.Instance;
        clock.curDay = (int)clock.curDay - 6 + .01f;
        Clock.Scale = 1;
        foreach (var monster in HomeBattle.Instance.baseMonsList.ToList())
            if (monster.Exists()) monster.DoDestroy();
        view.Active = false;
        Game.isLost = false;
        if (Game.battery.Exists()) Game.battery.data.hp = Game.battery.data.GetDefHP();
        WarringPanel.InstanceOrNull?.FlashMask(true, 1, .5f);
        Run(SaveSoon());
        Run(MyTool.ShowTipDelayE(Text("时间回退一周!"), 3));
    }

    IEnumerable<Wait> SaveSoon()
    {
        yield return Seconds(1);
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
    }

    void IHasSample.ShowSample() => (overTip.text, cost.text) = (Text("非常遗憾，夜袭者入侵地堡，全员被感染了！！"), costV.ToString());
}
