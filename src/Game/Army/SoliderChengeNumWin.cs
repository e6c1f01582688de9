/*
 * Shows one squad and lets the player add or remove members. FlashData stores the squad and its
 * building and redraws everything from them. The buttons are wired once in Start through
 * SquadButtons, which reads both fields again on use and calls Changed after a successful change.
 * Changed either redraws or closes the window, and closing passes the new state on to the camp
 * panel.
 */
namespace Lamplight.Game.Army;

/// <summary>The members of one squad by name, what one of them costs and is worth, and what another one would cost.</summary>
public sealed class SoliderChengeNumWin : PanelBase<SoliderChengeNumWin>
{
    public Sprite armyIcon = null!, matAIcon = null!, matBIcon = null!;
    public Label teamName = null!, idleActorNum = null!, actorNum = null!, words = null!, keep = null!, matANum = null!, matBNum = null!;
    public Label attackV = null!, attackLv = null!, hpV = null!, hpLv = null!, intervalV = null!, intervalLv = null!;
    public List<Sprite> superAttrSignList = []; // grades of the three lessons
    public Grid unitList = null!;
    public Button addActorBut = null!, subActorBut = null!;
    public Building? building;
    public ProjectTeamData? team;

    /// <summary>
    /// The lambdas read the fields when they are called, so the same wiring serves whichever squad
    /// was shown last. A building that is no Camp comes through as null, and the buttons then do
    /// nothing.
    /// </summary>
    protected override void Start() => new SquadButtons(addActorBut, subActorBut, () => team, () => building as Camp, Changed);

    void Changed()
    {
        // A squad without members has nothing left to show, so the window closes instead of
        // redrawing.
        if (team!.actorDateStampList.Count > 0) FlashData(team, building!);
        else OnExit();
    }

    public void FlashData(ProjectTeamData team, Building building)
    {
        (this.team, this.building) = (team, building);
        // The last three digits of the squad's number are the key of the soldier table: 1720 gives
        // 720.
        var kind = GameInfo.Instance.soldierDefData[team.soldierId % 1000];
        (armyIcon.sprite, teamName.text, actorNum.text) =
            ($"figure/{kind.ID}", Text(team.teamName), $"{team.actorDateStampList.Count}/{team.maxCrewNum}");
        idleActorNum.text = Muster.IdleOf(building);
        var (rations, cans) = SoldierWorth.Keep(kind);
        (words.text, keep.text) = (Text($"objInfo_{kind.ID}"), string.Format(Text("army_keep"), $"{rations:0.0}", $"{cans:0}"));
        (attackV.text, hpV.text, intervalV.text) =
            (kind.GetDefAttack(team).ToString(), kind.GetDefHP(team).ToString(), $"{kind.GetDefAttackInterval(team):0.0}{Text("second")}");
        (attackLv.text, hpLv.text, intervalLv.text) = (GUItool.Level(team.attackLv), GUItool.Level(team.hpLv), GUItool.Level(team.intervalLv));
        int[] grades = [team.GetMaxAttackLvStep(), team.GetMaxHPLvStep(), team.GetMaxIntervalLvStep()];
        // Grades above 2 share the picture of grade 2. There are just three grades, so the list
        // must not hold more than three signs.
        for (var i = 0; i < superAttrSignList.Count; i++) superAttrSignList[i].sprite = $"superAttr_{Math.Min(grades[i], 2)}";
        unitList.Fill(team.GetTeamActor(), (ObjUnit card, ActorBase member) =>
        {
            card.ShowAtRest(kind.ID);
            card.objName!.text = Text(member.data.actorName);
        });
        SquadButtons.ShowKit(Muster.Kit(team), (matAIcon, matANum), (matBIcon, matBNum));
        base.FlashData();
    }

    public override void OnExit()
    {
        base.OnExit();
        // The headcount may have changed here, so a camp panel that is still open has to be drawn
        // again.
        if (building.Exists() && CampPanelB.InstanceOrNull is { IsOpen: true } panel) panel.FlashData(building);
    }
}
