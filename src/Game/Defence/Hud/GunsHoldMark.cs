namespace Lamplight.Game.Defence;

/// <summary>Marks on a bar how hurt the turret may be before its guns fall. Whoever has none to lose sees no mark.</summary>
public sealed class GunsHoldMark : Script
{
    public SceneObject mark = null!;

    protected override void OnEnable() =>
        mark.Active = GameInfo.InstanceOrNull?.battery is { HasData: true, guns: var guns } && (guns.destroyIndex >= 0 || guns.Down > 0);
}
