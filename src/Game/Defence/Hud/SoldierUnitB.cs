namespace Lamplight.Game.Defence;

/// <summary>The card of one soldier team in the battle.</summary>
public sealed class SoldierUnitB : Script
{
    const int Whole = 10;

    public Sprite actorIcon = null!;
    public Label actorName = null!, numLabel = null!;
    public Bar health = null!;
    public SceneObject orders = null!; // while they are out there
    public List<Sprite> positions = []; // lit as far as they have gone
    public Button fightBut = null!, backBut = null!;

    ProjectTeamData? team;

    static Battery Turret => GameInfo.Instance.battery!;

    /// <summary>
    /// A tap sends them before the gate, the next one calls them back to the wall; the arrows move them step by step. By hand they are put
    /// on any free place.
    /// </summary>
    protected override void Start()
    {
        var button = Get<Button>()!;
        button.Click = () => Order(squad =>
        {
            if (squad.fightPosIndex < 0) Turret.SendBeforeTheGate(squad);
            else Turret.CallToTheWall(squad);
        });
        Get<DragToPlace>()!.Put = place => Order(place.Send);
        button.Tip = () => Text(team is { fightPosIndex: >= 0 } ? "army_tip_back" : "army_tip_fight");
        fightBut.Click = () => Order(squad => Turret.MoveLine(squad, 1));
        fightBut.Enabled = () => team?.fightPosIndex < Battery.FarthestLine;
        fightBut.Why = () => Text("已达最远攻击位置");
        backBut.Click = () => Order(squad => Turret.MoveLine(squad, -1));
        backBut.Tip = () => Text(team is { fightPosIndex: > 0 } ? "后退" : "撤退");
    }

    void Order(Action<ProjectTeamData> order)
    {
        if (team == null || !Turret.Exists()) return;
        order(team);
        FlashData(team);
    }

    public void FlashData(ProjectTeamData team)
    {
        this.team = team;
        var members = team.GetTeamActor();
        var hp = members.Sum(member => MathF.Max(0, member.data.curHp));
        var whole = members.Sum(member => member.data.GetDefHP(team));
        var healthy = whole > 0 ? MathF.Min(1, hp / whole) : 0;
        actorIcon.sprite = team.soldierId.ToString();
        actorName.key = "armyType_" + team.soldierId;
        numLabel.text = $"{members.Count}/{Whole}";
        (health.value, health.colour) = (healthy, healthy < .4f ? Tones.Bad : healthy < .7f ? Tones.Amber : Tones.Good);
        orders.Active = team.fightPosIndex >= 0;
        actorName.Active = !orders.Active;
        foreach (var (position, sign) in positions.Index()) sign.colour = position <= team.fightPosIndex ? Tones.Amber : Tones.Dim;
    }
}
