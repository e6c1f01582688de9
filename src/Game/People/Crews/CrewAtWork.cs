namespace Lamplight.Game.People;

/// <summary>A crew and its work: an upgrade can be finished now, sorting and growing can be stopped.</summary>
public sealed class CrewAtWork : Script
{
    public Sprite face = null!;
    public Label crewName = null!, work = null!, stamina = null!;
    public Button finishBut = null!, stopBut = null!, goBut = null!;

    ProjectTeamData? crew;

    /// <summary>The button that sets this crew free. Nobody is led to one that costs water.</summary>
    public Button? WayOut => stopBut.Active ? stopBut : null;

    Building? Site => crew?.workBuilding is { } site && site.Exists() ? site : null;

    float SecondsLeft => Site?.UpgradeLeft ?? 0;

    Price FinishPrice => Price.Water(MyTool.GetAtonceCost(SecondsLeft));

    protected override void Awake() => (finishBut.Click, stopBut.Click, goBut.Click) = (Finish, Stop, GoThere);

    public void Show(ProjectTeamData crew)
    {
        this.crew = crew;
        face.sprite = crew.Face;
        crewName.text = Text(crew.teamName);
        var doing = TeamUIUnit.Doing(crew);
        work.text = Site is { } site ? $"{GUItool.NameOf(site.ID)}{Text("：")}{doing}" : doing;
        work.colour = crew.InWork ? Tones.Amber : Tones.Good;
        stamina.text = GUItool.Stamina(crew);
        finishBut.Active = crew.misType == CrewMission.Upgrade && SecondsLeft > 0;
        if (finishBut.Active) finishBut.Get<HurryButton>()!.Show(Text("立即完成"), FinishPrice);
        stopBut.Active = crew.misType is CrewMission.Planting or CrewMission.Harvest && Site is Greenhouse;
        goBut.Active = !finishBut.Active && !stopBut.Active && crew.InWork;
    }

    void Finish()
    {
        if (crew is not { } team || Site is not { } room) return; // the list may show another crew here by then
        FinishPrice.PayAfterQuestion("立即完成", () => room.data.inUpgrade, () =>
        {
            room.UpgradeAtOnce();
            ProjectTeamManager.Instance.GoBackHouse(team);
        });
    }

    /// <summary>What has come in stays.</summary>
    void Stop()
    {
        if (crew == null || Site is not Greenhouse room) return;
        (room.data.curProduceMat, room.needSave) = (null, true);
        ProjectTeamManager.Instance.GoBackHouse(crew);
        Show(crew);
    }

    void GoThere()
    {
        if (crew?.GetLeader() is not { } leader) return;
        UICameraManager.Instance.HidePanels();
        CamContrallor.InstanceOrNull?.FllowActor(leader);
    }
}
