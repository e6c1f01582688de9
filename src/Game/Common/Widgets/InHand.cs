namespace Lamplight.Game.Common;

/// <summary>A thing that follows the player's finger. When its window goes, it falls out of the hand.</summary>
public sealed class InHand : Script
{
    protected override void OnDisable() => Object.Active = false;
}
