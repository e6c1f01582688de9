namespace Lamplight.Game.Tribes;

/// <summary>The badges of all tribes at the edge of the display, as soon as somebody can tell them apart, and the news about them.</summary>
public sealed class TribeRow : Script
{
    public Widget badges = null!;

    /// <summary>The news that they can be told apart flies there.</summary>
    protected override void Start() => MainUIPanel.InstanceOrNull?.tribeG = badges;

    protected override void Update() => badges.Active = MainUIPanel.InstanceOrNull is { IsOpen: true, topInfoWin.Active: true } && Tribe.AreKnown;
}
