/*
 * Gives the stage its body world and walk map, and adds the walk map before the bodies.
 */
using Lamplight.Engine.Bodies;
using Lamplight.Engine.Walking;

namespace Lamplight.Engine;

public sealed partial class Stage
{
    public BodyWorld Bodies { get; } = new();
    public WalkMap WalkMap { get; } = new();

    partial void AddParts()
    {
        AddInterface();
        Add(WalkMap);
        Add(Bodies);
    }
}
