namespace Lamplight.Game.Rogues;

/// <summary>Whom an angry crowd wins over once it is large enough.</summary>
static class Allies
{
    const int LargeEnough = 5, Nobody = -1, NightRaiders = 100, WildPeople = 4;

    public static int Of(int level) => level < LargeEnough ? Nobody : Stage.Current.Chance.Roll(.2f) ? NightRaiders : WildPeople;
}
