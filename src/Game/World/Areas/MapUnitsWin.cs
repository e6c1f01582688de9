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
        var maps = Enumerable.Range(0, Depths).Select(depth =>
        {
            var map = BattleMapData.GetExploreDataByRef(area.pepleMapData, depth);
            map.depth = depth;
            return map;
        }).ToList();
        (window.Title, window.Note, window.photo.sprite, window.AtTop) =
            (area.Name, Text("area_depths") + WhatOwnersDo(maps[0]), area.Photo, area.pepleMapData.IsInTheSouth);
        units.Fill(maps, (DepthRow row, BattleMapData map) => row.FlashData(map, area));
    }

    /// <summary>Friends of the owners win more there; whoever has quarrelled with them has tougher people in the way.</summary>
    static string WhatOwnersDo(BattleMapData map) =>
        map.addedMonRate > 0 ? "  ·  " + Tones.InBad(string.Format(Text("area_grudge"), map.addedMonRate))
        : map.addedMatRate > 0 ? "  ·  " + Tones.InGood(string.Format(Text("area_friends"), map.addedMatRate)) : "";
}
