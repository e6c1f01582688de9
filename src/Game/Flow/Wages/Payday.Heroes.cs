namespace Lamplight.Game.Flow;

// Heroes who went outside on the player's word. They want their fee once they are home, and nobody sleeps on it longer than it takes.
public static partial class Payday
{
    /// <summary>Who is home and still waits for the money of the last journey.</summary>
    public static List<ActorBase> UnpaidHeroes =>
        GameInfo.InstanceOrNull?.barracks?.heroList.FindAll(hero => hero.Lives() && hero.data.weekSalary > 0) ?? [];

    /// <summary>They set out without it.</summary>
    public static void Owe(List<ActorData> heroes)
    {
        foreach (var hero in heroes) hero.weekSalary = hero.GetHeroAppearanceFee();
        TimeSystem.Instance.DoAccountByType(TimeSystem.Adventurers, heroes.Sum(hero => hero.weekSalary));
    }

    /// <summary>Says what somebody is owed and when they go; a tap opens the purse.</summary>
    public static void Remind(ActorBase hero)
    {
        if (hero.data.weekSalary > 0)
            InfoTipManager.Remind(string.Format(Text("hero_is_owed"), hero.data.actorName, hero.data.weekSalary), () => PayHero(hero.data),
                holds: () => hero.data.weekSalary > 0);
    }

    /// <summary>False when nothing is owed.</summary>
    public static bool PayHero(ActorData hero)
    {
        if (UnpaidHeroes.Find(other => other.data.dateStamp == hero.dateStamp) is not { } person) return false;
        MainUIPanel.InstanceOrNull?.ShowPayActorOrTeamWin(person);
        return true;
    }
}
