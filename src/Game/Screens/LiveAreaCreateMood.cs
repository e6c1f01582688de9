namespace Lamplight.Game.Screens;

/// <summary>The bubble over the place where the survivors' quarter will stand.</summary>
public sealed class LiveAreaCreateMood : Script
{
    [NotBuilt] public void FlashData() { }
}
