namespace Lamplight.Game.Defence;

/// <summary>The card of one soldier team in the battle.</summary>
public sealed class SoldierUnitB : Script, IHasSample
{
    const int Whole = 10;

    public Sprite actorIcon = null!, inAttack = null!;
    public Label actorName = null!, numLabel = null!;
    public Bar health = null!;

    public void FlashData(ProjectTeamData team)
    {
        var members = team.GetTeamActor();
        var hp = members.Sum(member => MathF.Max(0, member.data.curHp));
        var whole = members.Sum(member => member.data.GetDefHP(team));
        Show(team.soldierId, members.Count, whole > 0 ? MathF.Min(1, hp / whole) : 0, fights: team.fightPosIndex >= 0);
    }

    internal void Show(int soldierId, int standing, float healthy, bool fights)
    {
        actorIcon.sprite = soldierId.ToString();
        actorName.key = "armyType_" + soldierId;
        numLabel.text = $"{standing}/{Whole}";
        (health.value, health.colour) = (healthy, healthy < .4f ? Tones.Bad : healthy < .7f ? Tones.Amber : Tones.Good);
        inAttack.Active = fights;
    }

    void IHasSample.ShowSample() => Show(1711, 8, .8f, true);
}
