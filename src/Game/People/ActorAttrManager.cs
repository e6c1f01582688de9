using Lamplight.Game.Common;

namespace Lamplight.Game.People;

/// <summary>Names of people and what they say.</summary>
public static partial class ActorAttrManager
{
    [NotBuilt] public static string GetActorName(int id) => "";
    [NotBuilt] public static string GetActorName(bool isRandom) => "";
}
