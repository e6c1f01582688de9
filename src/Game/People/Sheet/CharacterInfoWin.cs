using Lamplight.Game.Buildings;
using Lamplight.Game.Common;

namespace Lamplight.Game.People;

/// <summary>Everything about one person, and what the player can do for it.</summary>
public sealed partial class CharacterInfoWin : PanelBase<CharacterInfoWin>
{
    [NotBuilt] public void FlashData(ActorBase actor, Building? building) { }
    [NotBuilt] public void OnFireAdmin() { }
}
