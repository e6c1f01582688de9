using Lamplight.Engine;
using Lamplight.Game.Common;

namespace Lamplight.Game.Events;

/// <summary>People talk, and the player reads.</summary>
public sealed partial class DialogPanel : Manager<DialogPanel>
{
    [NotBuilt] public bool IsOpen => false;
}
