namespace Lamplight.Game.Bunker;

/// <summary>What a team can be sent to do. Its record keeps the number, also in saved games.</summary>
public static class CrewMission
{
    public const int Demolition = 0, Harvest = 1, Construction = 2, GasCleaning = 3, Repair = 4, Upgrade = 5, Digging = 6, Planting = 10,
        Destruction = 11;

    // Soldiers; the harder expedition teaches them twice as much.
    public const int Patrol = 15, Expedition = 16, HardExpedition = 17, Errand = 18;
}
