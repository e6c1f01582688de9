using Lamplight.Engine;
using Lamplight.Game.State;

namespace Lamplight.Game.Common;

/// <summary>Makes people, rooms and goods by their number, and other helpers that everybody uses.</summary>
public static partial class MyTool
{
    /// <summary>The person of this record, ready to walk; none when there is no such kind.</summary>
    [NotBuilt] public static SceneObject? InsNewActor(ActorData data) => null;

    /// <summary>A number that no other person or team bears.</summary>
    [NotBuilt] public static int GetTimeStamp(int count = 1) => Stage.Current.Chance.Range(1, int.MaxValue - count);
}
