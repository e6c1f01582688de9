namespace Lamplight.Game.Common;

/// <summary>How high things lie in the world, where several rules have to agree.</summary>
public static class Altitude
{
    /// <summary>The ground; whoever is below it is in the bunker.</summary>
    public const float Surface = 30;

    /// <summary>Where people set their feet on the road.</summary>
    public const float Road = 30.1f;

    /// <summary>Where shots strike the field.</summary>
    public const float Field = 30.2f;
}
