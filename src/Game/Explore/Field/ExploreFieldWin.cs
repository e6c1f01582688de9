namespace Lamplight.Game.Explore;

/// <summary>The field that an expedition walks, eight cells by twelve, most of them under fog.</summary>
public sealed partial class ExploreFieldWin : Script
{
    const float Cell = 128;

    public SceneObject fieldBG = null!;
    public Label stepNumLabel = null!, areaName = null!;
    public Bar steps = null!;
    public ExploretionUnit card = null!;

    /// <summary>Where a cell's middle stands in the field.</summary>
    public static Vector2 PlaceOf(int x, int y) => new((x - 3.5f) * Cell, (y - 3.3f) * Cell);
}
