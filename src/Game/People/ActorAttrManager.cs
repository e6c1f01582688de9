using Lamplight.Game.Common;

namespace Lamplight.Game.People;

/// <summary>Names of people and what they say.</summary>
public static partial class ActorAttrManager
{
    [NotBuilt] public static string GetActorName(int id) => "";
    [NotBuilt] public static string GetActorName(bool isRandom) => "";

    /// <summary>A name for a team that builds (0), harvests (1), collects gas (2) or repairs (6).</summary>
    [NotBuilt] public static string GetTeamName(int type) => "";
}
