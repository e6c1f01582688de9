using System.Diagnostics.CodeAnalysis;
using static Lamplight.Game.People.ActorData;

namespace Lamplight.Game.People;

/// <summary>
/// Everything about one person of the bunker, and what the player can do for them. Managers, members of a crew and soldiers
/// each have a part of their own.
/// </summary>
public sealed class CharacterInfoWin : PanelBase<CharacterInfoWin>
{
    const int SwitchingFrom = 4; // level of the research centre, counted from 0
    const int Remarks = 4; // for each degree of tiredness

    public PersonHead head = null!;
    public Label stateTip = null!, feeling = null!, record = null!;
    public Bar fellingSlider = null!;
    public SceneObject adminG = null!, staminaG = null!, tailG = null!, buttonsG = null!, crewG = null!, armyG = null!, squadG = null!;
    public AdminAttr_upgradeUnit adminUpgradeUnit = null!;
    public AdminAddTail_Unit adminTailUnit = null!;
    public TeamUIUnit crewUnit = null!;
    public Grid attrList = null!; // what a team of soldiers can do
    public CampTeamChengeNumUnit squadUnit = null!; // who is in it; only its leader speaks about that
    public PersonFacts facts = null!;
    public Grid columns = null!;
    public Button idlebut = null!, trainBut = null!, switchBut = null!, firebut = null!;
    public FireWin fireWarringWin = null!;
    public EditNameWin editNameWin = null!;

    protected override bool KeepsPace => true;

    public ActorBase? actor;

    Every refresh = new(1);

    ActorData Person => actor!.data;
    int Kind => KindOf(Person.ID);
    bool IsManager => IsStaff(Kind);

    protected override void Start()
    {
        (head.edit.Click, idlebut.Click, switchBut.Click, firebut.Click) = (OnEditName, OnIdle, OnSwitch, OnFireAdmin);
        trainBut.Click = OnTrain;
        trainBut.Enabled = () => actor is Administrator { CanTrain: true };
        trainBut.Why = () => Text(actor is Administrator { IsTraining: true } ? "训练中" : "staff_too_tired");
        (adminUpgradeUnit.Changed, adminTailUnit.Changed, adminTailUnit.stamina) = (FlashAttr, FlashAttr, fellingSlider);
        editNameWin.Changed = EditName;
        squadUnit.Changed = () =>
        {
            // Whoever has left the squad has changed his clothes, too.
            if (actor.Exists()) FlashAttr();
            else OnExit();
        };
    }

    /// <summary>Opened for a room, it shows who runs that.</summary>
    public override void FlashDataAdmin(Building building)
    {
        if (building.Staff.FirstOrDefault() is { } person) FlashData(person);
    }

    public void FlashData(ActorBase actor)
    {
        if (!IsHere(actor))
        {
            Notices.ShowLine("人员已经离开，不再理会我们！");
            return;
        }
        this.actor = actor;
        fireWarringWin.Object.Active = editNameWin.Object.Active = false;
        HideOrShow(true);
        FlashAttr();
    }

    /// <summary>Nobody rests, learns or is let go who has died or packed up already.</summary>
    static bool IsHere([NotNullWhen(true)] ActorBase? person) => person.Lives() && person.actionState != ActionState.leave;

    protected override void Update()
    {
        if (!IsOpen || !refresh.Due()) return;
        if (IsHere(actor)) FlashAttr();
        else OnExit();
    }

    public void FlashAttr()
    {
        var team = IsManager ? null : actor!.team;
        var isCrew = team != null && IsCrew(Kind);
        head.Show(Person, string.Join(Text("，"), TradeOf(team).Append(string.Format(Text("staff_age"), Person.age))), Text(Remark(team ?? (ITires)Person)));
        head.edit.Active = IsManager;
        (adminG.Active, staminaG.Active, tailG.Active, buttonsG.Active, record.Active) = (IsManager, IsManager, IsManager, IsManager, IsManager);
        (crewG.Active, armyG.Active) = (isCrew, team != null && !isCrew);
        squadG.Active = armyG.Active && team!.GetLeader() == actor;
        if (IsManager && actor is Administrator manager) ShowManager(manager);
        else if (team != null) ShowTeam(team, isCrew);
        else stateTip.text = "";
        facts.Show(Person);
        // Where people have nothing to tell, the second column would be half empty.
        columns.beside = IsManager && !facts.heard.Active ? adminG : facts.Object;
    }

    void ShowManager(Administrator manager)
    {
        (stateTip.text, stateTip.colour) = AdminUIUnit.StateOf(manager);
        feeling.text = GUItool.Stamina(Person);
        fellingSlider.value = Person.physicalV / Person.GetMaxPhysicalV();
        fellingSlider.colour = Tones.Stamina(fellingSlider.value);
        adminUpgradeUnit.FlashData(Person);
        adminTailUnit.FlashData(Person);
        idlebut.Active = manager.mBuilding.Exists();
        trainBut.Active = !idlebut.Active;
        switchBut.Active = GameInfo.Instance.ResearchLevel >= SwitchingFrom && manager.mBuilding.Exists();
        buttonsG.Get<Grid>()!.columns = switchBut.Active ? 3 : 2;
        ShowRecord();
    }

    /// <summary>Nothing is said about the first hour.</summary>
    void ShowRecord()
    {
        var days = Person.inBateryTime / TimeSystem.Instance.oneDayTime;
        record.Active = days >= .1f && Person.GetEatenFoodNum() + Person.airUsedV >= 1; // the first days are free
        if (!record.Active) return;
        var work = (int)(Person.workedTime * 100f / Person.inBateryTime);
        record.text = string.Format(Text("staff_record"), days.ToString("0.0"), work, (int)Person.GetEatenFoodNum(), Short((int)Person.airUsedV));
    }

    void ShowTeam(ProjectTeamData team, bool isCrew)
    {
        TeamUIUnit.ShowState(team, stateTip);
        if (!isCrew)
        {
            attrList.Fill(SoldierAttrs.Of(team), (AttrUnit unit, SoldierAttrs.Attr attr) => unit.FlashData(attr.Name, attr.Value, attr.Level));
            attrList.FitHeight();
            if (squadG.Active) squadUnit.FlashData(team, team.belongBuilding!);
            return;
        }
        (crewUnit.building, crewUnit.fold.isOpen) = (actor!.belongHouse, true);
        crewUnit.FlashData(team);
        crewUnit.detailBut.Active = false;
    }

    /// <summary>"Weapon manager", or "leader, The Brick Lot".</summary>
    IEnumerable<string> TradeOf(ProjectTeamData? team)
    {
        if (team == null) return [GUItool.NameOf(Kind)];
        var place = Text(team.GetLeader() == actor ? "头目:" : "成员");
        return team.teamName == "" ? [place] : [place, Text(team.teamName)];
    }

    /// <summary>What somebody says about how they feel; everybody has words of their own.</summary>
    string Remark(ITires who)
    {
        var part = who.Stamina / who.MostStamina;
        var mood = part < .3f ? "tired" : part < .7f ? "fine" : "fresh";
        return $"staff_{mood}_{Person.dateStamp % Remarks}";
    }

    public void OnIdle()
    {
        if (!actor.Exists()) return;
        if (actor.mBuilding is { } room && room.Exists())
        {
            room.homeClickUnit?.ShowOrHideDetail(false);
            room.OnAddOrSubAdminForFactory(actor, false);
        }
        OnExit();
    }

    /// <summary>There is nothing to rest from.</summary>
    void OnTrain()
    {
        actor!.OnSwithWorkState(2);
        FlashAttr();
    }

    public void OnSwitch()
    {
        var (person, room) = (actor, actor?.mBuilding);
        OnExit();
        if (room.Exists()) CharacterPanel.Instance.FlashData(room, person);
    }

    public void OnEditName() => editNameWin.FlashData(Person);

    /// <summary>Somebody has a new name; it is kept at once.</summary>
    void EditName()
    {
        FlashAttr();
        AdminstorManager.Instance.SaveData(ArchiveInfo.Running);
    }

    public void OnFireAdmin()
    {
        if (actor is Administrator manager) fireWarringWin.FlashData(manager);
    }
}
