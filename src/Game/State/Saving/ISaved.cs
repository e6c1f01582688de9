namespace Lamplight.Game.State;

/// <summary>Part of a saved game. One pass writes all of them, in the order of their steps, as one whole.</summary>
public interface ISaved
{
    SaveStep SaveStep { get; }

    /// <summary>
    /// Writes under keys that end with this slot. Where <paramref name="whole"/> is false, the slot already holds an earlier
    /// save of this game, and what hasn't changed since may be left out.
    /// </summary>
    void Save(int slot, bool whole);
}

public enum SaveStep
{
    Player, Clock, Weather, Events, WeekMissions, Turret, ResearchCentre, PowerStation, LivingArea, Caves,
    Rocket, RocketParts, Boulders, Agreements, Bunker, Airships, Gangs, Tribes, People, World, Expeditions, Shop,
}
