using Lamplight.Engine;

namespace Lamplight.Game.Trade;

/// <summary>One of the peoples of the wasteland.</summary>
public sealed partial class Tribe : Script
{
    public int ID;
    public TribeData? data; // none until it has been met
}
