namespace Lamplight.Game.Buildings;

/// <summary>Where a finger finds a room or an empty cave. It grows when the camera is far away.</summary>
public sealed class BuildingClick : Script
{
    public Building? mbuilding;
    public Cave? mCave;

    Vector3 oriScale = Vector3.One;

    protected override void Awake()
    {
        oriScale = Object.Scale;
        mbuilding ??= Parent?.GetAbove<Building>();
    }

    public void Zoom(bool isZoomIn) => Object.Scale = isZoomIn ? oriScale * 1.5f : oriScale;
}
