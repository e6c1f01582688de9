using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Events;

/// <summary>What a visitor at the gate wants, and the answers to it.</summary>
public sealed partial class EventShowPanel : PanelBase<EventShowPanel>
{
    [NotBuilt] public void ShowEvent(EventData eventData) { }
}
