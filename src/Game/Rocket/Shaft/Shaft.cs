namespace Lamplight.Game.Rocket;

/// <summary>Measures of the rocket shaft.</summary>
public static class Shaft
{
    public const float Floor = -70;

    /// <summary>So much nearer to the viewer than the middle of a boulder, nobody is hidden by rock.</summary>
    public const float BeforeRock = -2;

    public const float Left = 30, Right = 56;
}
