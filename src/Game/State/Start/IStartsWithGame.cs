namespace Lamplight.Game.State;

/// <summary>A manager that the start of a game wakes, one step after another, when the tables and the player's data are there.</summary>
public interface IStartsWithGame
{
    StartStep StartStep { get; }
    void Init();
}

/// <summary>The order of the start. The rocket follows the bunker at once, every other step comes one frame later.</summary>
public enum StartStep { Bunker, Rocket, People, Tribes, World }
