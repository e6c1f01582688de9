namespace Lamplight.Game.Screens;

/// <summary>The missions that the living area gives.</summary>
public sealed partial class LiveAreaMisWin : Script
{
    [NotBuilt] public void FlashData() { }
}
