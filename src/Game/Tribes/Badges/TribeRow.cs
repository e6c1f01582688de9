namespace Lamplight.Game.Tribes;

/// <summary>The badges of all tribes at the edge of the display, as soon as somebody can tell them apart, and the news about them.</summary>
public sealed class TribeRow : Script
{
    public Widget badges = null!;

    protected override void Update() => badges.Active = MainUIPanel.InstanceOrNull is { IsOpen: true, topInfoWin.Active: true } && Tribe.AreKnown;
}
