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
        var healthy = whole > 0 ? MathF.Min(1, hp / whole) : 0;
        actorIcon.sprite = team.soldierId.ToString();
        actorName.key = "armyType_" + team.soldierId;
        numLabel.text = $"{members.Count}/{Whole}";
        (health.value, health.colour) = (healthy, healthy < .4f ? Tones.Bad : healthy < .7f ? Tones.Amber : Tones.Good);
        inAttack.Active = team.fightPosIndex >= 0;
    }
}
