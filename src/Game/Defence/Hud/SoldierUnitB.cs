namespace Lamplight.Game.Defence;

/// <summary>The card of one soldier team in the battle.</summary>
public sealed class SoldierUnitB : Script
{
    const int Whole = 10;

    public Sprite actorIcon = null!, inAttack = null!;
    public Label actorName = null!, numLabel = null!;
    public Bar health = null!;

    ProjectTeamData? team;

    /// <summary>A tap sends them before the gate, the next one calls them back to the wall.</summary>
    protected override void Start()
    {
        var button = Get<Button>()!;
        button.Click = () =>
        {
            if (team == null || GameInfo.Instance.battery is not { } turret) return;
            if (team.fightPosIndex < 0) turret.SendBeforeTheGate(team);
            else turret.CallToTheWall(team);
            FlashData(team);
        };
        button.Tip = () => Text(team is { fightPosIndex: >= 0 } ? "army_tip_back" : "army_tip_fight");
    }

    public void FlashData(ProjectTeamData team)
    {
        this.team = team;
        var members = team.GetTeamActor();
        var hp = members.Sum(member => MathF.Max(0, member.data.curHp));
        var whole = members.Sum(member => member.data.GetDefHP(team));
        Show(team.soldierId, members.Count, whole > 0 ? MathF.Min(1, hp / whole) : 0, fights: team.fightPosIndex >= 0);
    }

    void Show(int soldierId, int standing, float healthy, bool fights)
    {
        actorIcon.sprite = soldierId.ToString();
        actorName.key = "armyType_" + soldierId;
        numLabel.text = $"{standing}/{Whole}";
        (health.value, health.colour) = (healthy, healthy < .4f ? Tones.Bad : healthy < .7f ? Tones.Amber : Tones.Good);
        inAttack.Active = fights;
    }
}
