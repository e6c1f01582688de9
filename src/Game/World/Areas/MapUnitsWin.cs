namespace Lamplight.Game.World;

/// <summary>How far into a place the heroes shall go: the farther in, the more there is to find, and the more who mind.</summary>
public sealed class MapUnitsWin : PanelBase<MapUnitsWin>, IAreaWindow
{
    const int Depths = 3;

    public Window window = null!;
    public Grid units = null!;

    public void FlashData(AreaUIUnit area)
    {
        FlashData();
        (window.Title, window.Note, window.photo.sprite, window.AtTop) = (area.Name, Text("area_depths"), area.Photo, area.pepleMapData.IsInTheSouth);
        units.Fill(Enumerable.Range(0, Depths), (DepthRow row, int depth) =>
        {
            var map = BattleMapData.GetExploreDataByRef(area.pepleMapData, depth);
            map.depth = depth;
            row.FlashData(map, area);
        });
    }
}
