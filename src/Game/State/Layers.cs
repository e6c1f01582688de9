namespace Lamplight.Game.State;

/// <summary>The layers on which things stand in the scene: rays and blows choose by them whom they meet.</summary>
public static class Layers
{
    /// <summary>Floors, walls and the road.</summary>
    public const int ground = 1;
    /// <summary>People on the road and all who stand on the player's side; <see cref="buildingLayer"/> while they are inside.</summary>
    public const int actorLayer = 10;
    /// <summary>Whoever attacks, as long as it lives.</summary>
    public const int monLayer = 11;
    public const int deathLayer = 13, bulletLay = 14, buildingLayer = 15, boulders = 20;
}
