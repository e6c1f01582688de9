/*
 * Draws one squad of the camp, or the card that makes one, and takes the player's orders for it.
 * FlashData stores the squad, sets the height, and fills the head, the current action and the fold
 * that is open. Mission cards come back through OnSendOneTeam, member and lesson cards through
 * Changed. The two toggles keep showMis and showDeitail from both being true and pass the card to
 * the panel's OnShowDetail. Set building before the details are shown, for FlashData hands it on
 * without a test.
 */
namespace Lamplight.Game.Army;

/// <summary>
/// A squad of the camp: who, what it is doing, how good it is. It unfolds to the places to which it can be sent, or to who is
/// in it and what it could learn. Without a squad it is the card that makes one.
/// </summary>
public sealed class CampTeamUIUnit : Script
{
    /// <summary>
    /// The fixed heights of the card in each state. With details open it is LeastDetails plus one
    /// AttrRow for each row of lessons.
    /// </summary>
    const float Closed = 232, WithMissions = 788, LeastDetails = 532, AttrRow = 206, Add = 120;
    static readonly Colour Free = new(1, 1, 1, .22f);

    /// <summary>What a squad can be sent to do, and what it brings from there.</summary>
    static readonly (int Type, int Output)[] Trips =
    [
        (CrewMission.Patrol, -1), (CrewMission.Expedition, Ids.zombieClipID), (CrewMission.HardExpedition, 21), (CrewMission.HardExpedition, 22),
        (CrewMission.HardExpedition, 23),
    ];

    public SceneObject infoG = null!, misG = null!, detailG = null!;
    public Button addBut = null!, showMisBut = null!, detailBut = null!, posBut = null!, atOnceMisBut = null!, membersBut = null!;
    public Label teamName = null!, stateTip = null!, actorNum = null!, expV = null!, tireV = null!;
    public Sprite soldierIcon = null!;
    public List<Sprite> helmets = [];
    public Bar expSlider = null!, tireSlider = null!;
    public Grid attrList = null!, missions = null!, details = null!;
    public CampTeamChengeNumUnit chengNumUnit = null!;
    public Building? building;
    public ProjectTeamData? data;
    public bool showMis, showDeitail;

    /// <summary>
    /// Null while there is no panel; the calls through it then do nothing.
    /// </summary>
    static CampPanelB? Panel => CampPanelB.InstanceOrNull;

    protected override void Start()
    {
        addBut.Click = () => Panel?.OnAddNewArmyCrew();
        // Exists is tested first, so WhyNoNew is asked only about a building that is there.
        addBut.Enabled = () => building.Exists() && Muster.WhyNoNew(building) == null;
        addBut.Why = () => Text(Muster.WhyNoNew(building!) ?? "");
        addBut.Lead = () => Panel?.LeadToOneMore() == true;
        (showMisBut.Click, detailBut.Click, atOnceMisBut.Click, posBut.Click) = (OnShowOrHideMisG, OnShowOrHideDetailG, OnAtOnceMis, GoCurPos);
        membersBut.Click = () => Panel?.OnShowChengeNumWin(data!);
        atOnceMisBut.Enabled = () => data?.misType != CrewMission.Errand;
        atOnceMisBut.Why = () => Text("army_on_errand");
        chengNumUnit.Changed = Changed;
    }

    /// <summary>Somebody joined, left, or learnt something.</summary>
    void Changed()
    {
        // When the last member has gone, the panel is redrawn from the building, since more than
        // this card is affected; otherwise this card is enough.
        if (data is { actorDateStampList.Count: 0 } && building.Exists()) Panel?.FlashData(building);
        else FlashData(data);
    }

    /// <summary>
    /// Null turns this into the card that makes a squad, and nothing below the height is filled
    /// then.
    /// </summary>
    public void FlashData(ProjectTeamData? team)
    {
        data = team;
        (addBut.Active, infoG.Active) = (team == null, team != null);
        var card = Get<Widget>()!;
        // Lessons stand two to a row, and an odd one takes a row of its own: 4 make (4 + 1) / 2 =
        // 2 rows, 5 make 3.
        var lessons = team == null ? 0 : (team.GetUpgradeAttrList().Count + 1) / 2;
        card.size.Y = addBut.size.Y = team == null ? Add : showMis ? WithMissions : showDeitail ? LeastDetails + lessons * AttrRow : Closed;
        if (team == null) return;
        // The card grows from its centre, so the head goes up by half of the growth. Three rows
        // make 532 + 3 * 206 = 1150, and the head moves (1150 - 232) / 2 = 459.
        infoG.Position = new Vector3(0, (card.size.Y - Closed) / 2, 0);
        FlashAction(team);
        FlashMisAction();
        (misG.Active, detailG.Active) = (showMis, showDeitail);
        if (showMis)
            missions.Fill(Trips, (CampTeamActionDetailUnit unit, (int Type, int Output) trip) => unit.FlashData(this, trip.Type, trip.Output));
        if (!showDeitail) return;
        SetHeight(lessons);
        chengNumUnit.FlashData(team, building!);
        details.Fill(SquadAttr.Of(team), (CampTeamAttrUnit unit, SquadAttr attr) => unit.FlashData(attr, team, Changed));
    }

    /// <summary>The frame of who is in it ends below the last lesson.</summary>
    void SetHeight(int rows)
    {
        var frame = detailG.Get<Widget>()!;
        // What is left of the card below the head, less two gaps of 8: three rows give 532 - 232 -
        // 16 + 618 = 902. LeastDetails and this sum have to change together.
        var height = LeastDetails - Closed - 16 + rows * AttrRow;
        frame.size.Y = height;
        // Positions are those of centres. Half of both heights and 8 more put the frame's upper
        // edge 8 below the head, which is Closed high.
        frame.At = new Vector2(0, -(Closed + height) / 2 - 8);
        // The members' part is centred 136 below the frame's upper edge, and the lessons end 12
        // above its lower one. At a height of 902 these are centres at 315 and, for 618 of
        // lessons, -451 + 12 + 309 = -130.
        chengNumUnit.Get<Widget>()!.At = new Vector2(0, height / 2 - 136);
        (details.size.Y, details.At) = (rows * AttrRow, new Vector2(0, -height / 2 + 12 + rows * AttrRow / 2));
    }

    void FlashAction(ProjectTeamData team)
    {
        (soldierIcon.sprite, teamName.text) = ("figure/" + team.soldierId % 1000, Text(team.teamName));
        // One helmet for each place: as many as there are members are white, the rest faint.
        for (var i = 0; i < helmets.Count; i++) helmets[i].colour = i < team.actorDateStampList.Count ? Colour.White : Free;
        actorNum.text = $"{team.actorDateStampList.Count}/{team.maxCrewNum}";
        attrList.Fill(SquadAttr.Of(team).Take(5),
            (AttrUnit unit, SquadAttr attr) => unit.FlashData(attr.Name, attr.Value(team), team.LevelOf(attr.Type)));
    }

    /// <summary>What they do just now, and which button fits it.</summary>
    public void FlashMisAction()
    {
        // Works on the stored squad, so FlashData must set data first. On an empty card it does
        // nothing.
        if (data is not { } team) return;
        (expV.text, expSlider.value) = ($"{team.exp:0}/{team.GetDefExp()}", team.exp / team.GetDefExp());
        (tireV.text, tireSlider.value) = (GUItool.Stamina(team), team.physicalV / team.GetDefPhysicalV());
        tireSlider.colour = team.GetTireLableColor();
        (stateTip.text, stateTip.colour) = (StateOf(team), team.InWork ? Tones.Amber : Tones.Good);
        (showMisBut.Active, atOnceMisBut.Active) = (!team.InWork && team.actorDateStampList.Count > 0, team.InWork);
        // The way to the squad is offered while it has no mission or is on patrol, and hidden on
        // other missions.
        posBut.Active = team.misType is -1 or CrewMission.Patrol;
    }

    /// <summary>
    /// The order of the tests matters. An errand has a text of its own, and a negative misType has
    /// no mission text, so the state is named instead. Then marching hides the goal: a squad bound
    /// for 21 reads as marching until inMove is false, and only then is 21 named. A patrol is never
    /// said to march.
    /// </summary>
    public static string StateOf(ProjectTeamData team)
    {
        if (team.misType == CrewMission.Errand) return Text("army_errand");
        if (team.misType < 0) return Text(team.state is ActionState.idle ? "等待指令中" : team.state.ToString());
        var what = Text("soldierMisType_" + team.misType);
        return team.inMove && team.misType != CrewMission.Patrol
            ? what + Text(":行军中")
            : team.outputId > 0 ? $"{what}{Text("：")}{GUItool.NameOf(team.outputId)}" : what;
    }

    /// <summary>
    /// Opening one fold closes the other, for both share the room below the head and the height is
    /// reckoned for one.
    /// </summary>
    void OnShowOrHideMisG()
    {
        (showMis, showDeitail) = (!showMis, false);
        Panel?.OnShowDetail(this);
    }

    void OnShowOrHideDetailG()
    {
        (showDeitail, showMis) = (!showDeitail, false);
        Panel?.OnShowDetail(this);
    }

    /// <summary>Off they go.</summary>
    public void OnSendOneTeam(int type, int seconds, int outputId)
    {
        // The mission is written into the squad before it is sent, because the sending methods get
        // only the squad and the type. Time and number start at 0.
        var team = data!;
        Log($"{team.teamName} {type}");
        (team.outputNum, team.misType, team.workTime, team.exploreTime, team.outputId, team.inMove) = (0, type, seconds, 0, outputId, true);
        var teams = ProjectTeamManager.Instance;
        if (type == CrewMission.Patrol) teams.SendSoldierTeamToPatral(team, type);
        else if (HomeFieldManager.Instance.exploreBuilding is { } gate) teams.SendTeamCrewAndWork(gate, team, type);
        // A patrol brings nothing and has -1 as its output, so it is reported by its type.
        Muster.ReportSending(type == CrewMission.Patrol ? type : outputId);
        // Folded up before the panel hears that no card is open, so that a redraw finds it closed.
        showMis = false;
        Panel?.OnShowDetail(null);
    }

    void OnAtOnceMis()
    {
        var team = data!;
        // The state is changed before GoBackHouse gets the squad, and the card is redrawn last to
        // show the result.
        team.state = ActionState.goToBuilding;
        ProjectTeamManager.Instance.GoBackHouse(team);
        InfoTipManager.Tell(Text(team.teamName) + Text("返回中"));
        FlashData(team);
    }

    void GoCurPos()
    {
        // Without a leader there is nobody to follow, so the camera stays and the panel remains
        // open.
        if (data?.GetLeader() is not { } leader) return;
        CamContrallor.InstanceOrNull?.FllowActor(leader);
        Panel?.OnExit();
    }
}
