namespace Lamplight.Game.Common;

/// <summary>The picture on the button that leads far away and back: it shows what a tap would do.</summary>
public sealed class zoomBut : Script
{
    public SceneObject zoomIn = null!, zoomOut = null!;

    protected override void Update()
    {
        var isFar = CamContrallor.InstanceOrNull?.isZoomIn == true;
        (zoomIn.Active, zoomOut.Active) = (isFar, !isFar);
    }
}
