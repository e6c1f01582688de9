namespace Lamplight.Game.Army;

/// <summary>What a soldier of a kind is worth in a fight, and what he eats and breathes a day outside.</summary>
public sealed class SoldierWorth : Script
{
    public Label attack = null!, health = null!, pause = null!, food = null!, air = null!;

    /// <param name="team">Whose lessons count; none for somebody who has just put on the helmet.</param>
    public void Show(ActorData kind, ProjectTeamData? team = null)
    {
        var (rations, cans) = Keep(kind);
        (attack.text, health.text) = (kind.GetDefAttack(team).ToString(), kind.GetDefHP(team).ToString());
        pause.text = $"{kind.GetDefAttackInterval(team):0.0}{Text("second")}";
        food.text = ADay($"{rations:0.0}");
        air.text = ADay($"{cans:0}");
    }

    /// <summary>What one of them eats and breathes a day outside.</summary>
    public static (float Rations, float Cans) Keep(ActorData kind)
    {
        var day = TimeSystem.Instance.oneDayTime;
        return (day * kind.foodPoint / GameInfo.Instance.itemDefData[Ids.foodId].foodPoint, day * kind.oxygenPoint / 100f);
    }
}
