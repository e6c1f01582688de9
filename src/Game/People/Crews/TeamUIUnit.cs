namespace Lamplight.Game.People;

/// <summary>
/// A work crew in the panel of its home: who leads it, what it is doing and how tired it is. Opened, it also trains the crew
/// and puts it back on its feet.
/// </summary>
public sealed class TeamUIUnit : Script
{
    const int MostLevels = 9;

    public SceneObject addBut = null!, infoG = null!;
    public Sprite face = null!;
    public Label teamName = null!, stateTip = null!, tireV = null!, foodNum = null!, effectV = null!, members = null!;
    public Bar tireSlider = null!, expSlider = null!;
    public Label expV = null!, produceLv = null!, phyciaclLv = null!;
    public Button detailBut = null!, posBut = null!, upgradeProduceLvBut = null!, upgradPhycialLvBut = null!;

    public AdminAddTail_Unit rest = null!;
    public Fold fold = null!;

    public Building? building; // where the crew lives
    public ProjectTeamData? team;

    Every refresh = new(1);

    /// <summary>The lessons of the first days point at it.</summary>
    public Button subTireButB => rest.addFeelingButB;

    bool CanLearn => team!.exp >= team.GetDefExp();

    protected override void Awake()
    {
        posBut.Click = GoCurPos;
        fold.Opens = ShowTraining;
        (rest.stamina, rest.Changed) = (tireSlider, FlashNoramlInfo);
        (upgradeProduceLvBut.Click, upgradPhycialLvBut.Click) = (() => OnUpgradeAttr(true), () => OnUpgradeAttr(false));
        foreach (var button in new[] { upgradeProduceLvBut, upgradPhycialLvBut })
        {
            button.Enabled = () => team != null && CanLearn;
            button.Why = () => Text("screen_learns");
        }
    }

    public void FlashData(ProjectTeamData? team)
    {
        this.team = team;
        FlashNoramlInfo();
        fold.Set(fold.isOpen && team != null);
    }

    protected override void Update()
    {
        if (building.Exists() && refresh.Due()) FlashData(team);
    }

    /// <summary>While it does nothing, it has time to think of its pay.</summary>
    internal static string Doing(ProjectTeamData team) => team.state != ActionState.idle ? Text(team.state.ToString())
        : team.curExpense > 0 ? string.Format(Text("crew_is_owed"), team.curExpense) : Text("等待指令中");

    internal static void ShowState(ProjectTeamData team, Label words)
    {
        words.text = Doing(team);
        words.colour = team.InWork ? Tones.Amber : Tones.Good;
    }

    void FlashNoramlInfo()
    {
        (addBut.Active, infoG.Active) = (team == null, team != null);
        if (team == null) return;
        teamName.text = Text(team.teamName);
        face.sprite = team.Face;
        ShowState(team, stateTip);
        tireV.text = GUItool.Stamina(team);
        tireSlider.value = team.physicalV / team.GetDefPhysicalV();
        tireSlider.colour = Tones.Stamina(tireSlider.value);
        foodNum.text = ADay($"{team.GetTeamActor().Sum(member => member.GetFoodNumPreDay()):0.0}");
        effectV.text = $"{team.GetEffectV()}%";
        (members.text, members.colour) = ($"{team.actorDateStampList.Count}/{AdminstorManager.CrewSize}",
            team.actorDateStampList.Count < AdminstorManager.CrewSize ? Tones.Bad : Tones.Text);
    }

    void ShowTraining()
    {
        if (team is not { } crew) return;
        expSlider.value = crew.exp / crew.GetDefExp();
        var isTrained = crew.produceLV >= MostLevels && crew.physicalLv >= MostLevels;
        expV.text = isTrained ? Text("已达最大") : $"{(int)crew.exp}/{crew.GetDefExp()}";
        produceLv.text = (crew.produceLV + 1).ToString();
        phyciaclLv.text = (crew.physicalLv + 1).ToString();
        upgradeProduceLvBut.Active = crew.produceLV < MostLevels;
        upgradPhycialLvBut.Active = crew.physicalLv < MostLevels;

        rest.FlashData(crew);
    }

    /// <summary>Either lesson costs the same experience, and the crew gains a level.</summary>
    public void OnUpgradeAttr(bool produce)
    {
        if (team == null || !CanLearn || (produce ? team.produceLV : team.physicalLv) >= MostLevels) return;
        team.exp -= team.GetExpCost(team.produceLV);
        team.level++;
        if (produce) team.produceLV++;
        else team.physicalLv++;
        FlashData(team);
    }

    /// <summary>The camera goes to the crew, and the panel makes way.</summary>
    public void GoCurPos()
    {
        if (team?.GetLeader() is not { } leader) return;
        Object.GetAbove<PanelBase>()?.OnExit();
        CamContrallor.InstanceOrNull?.FllowActor(leader);
    }
}
