using Lamplight.Game.Common;

namespace Lamplight.Game.Buildings;

// What a room makes while the player is away.
public partial class Building
{
    [NotBuilt] public IEnumerable<Engine.Wait> DoLevaeOutputProduce(int seconds) => [];
    [NotBuilt] public virtual void LeaveOutputProduce(int deltalTime) { }
}
