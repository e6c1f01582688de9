using Lamplight.Engine;

namespace Lamplight.Game.People;

/// <summary>One end of a ladder: carries whoever passes it on their way to the other end.</summary>
public sealed partial class ClimbNode : Script
{
    public ClimbNode? pre, next; // the end below, the end above
    public bool needFlash;
}
