namespace Lamplight.Game.Common;

/// <summary>The picture on the button that leads far away and back: it shows what a tap would do.</summary>
public sealed class zoomBut : Script
{
    public string zoomIn = "zoomin", zoomOut = "zoomout";

    protected override void Update() =>
        Get<Button>()!.icon = CamContrallor.InstanceOrNull?.isZoomIn == true ? zoomIn : zoomOut;
}
