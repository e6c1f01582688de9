namespace Lamplight.Game.Tribes;

/// <summary>One of the peoples of the wasteland.</summary>
public sealed partial class Tribe : Script
{
    public int ID;
    public TribeData? data; // none until it has been met

    /// <summary>Percent of the usual that its land yields just now.</summary>
    [NotBuilt] public int GetMatOuputRate() => 100;

    /// <summary>Some trader of this tribe, as a kind of person.</summary>
    [NotBuilt] public int GetPepleClient() => 495;

    /// <summary>What the bunker does and lets happen changes how they like it.</summary>
    [NotBuilt] public void ChengeFriendLinss(int v) { }

    /// <summary>Nobody answered their envoy.</summary>
    [NotBuilt] public void GetDealFailed(EventData eventData) { }
}
