/*
 * Fills one row for a depth of an area and lets its button start the journey there. The strength
 * shown grows by a quarter of the area's for each step of depth, so depth 2 shows one and a half
 * times as much.
 */
namespace Lamplight.Game.World;

/// <summary>One way into a place: what can be found on it, and who is there.</summary>
public sealed class DepthRow : Script
{
    public Label areaName = null!, dengerLevel = null!, robbers = null!, richness = null!;
    public List<Sprite> materials = [];
    public Button challengeBut = null!;

    public void FlashData(BattleMapData data, AreaUIUnit area)
    {
        areaName.text = Text("area_depth_" + data.depth);
        var (fewest, most) = FieldMaker.InTheWay(area.areaFieldType, area.IsForced, data.depth);
        robbers.text = string.Format(Text("area_robbers"), fewest == most ? $"{most}" : $"{fewest}-{most}");
        (dengerLevel.text, dengerLevel.colour) = (Short(area.StrengthAt(data.depth)), AreaMark.Danger(data.Danger));
        richness.text = $"x{ExploretionForMap.RichnessOf(data.depth):0.#}";
        Things.ShowIcons(materials, [.. data.refMap.Materials]);
        // Assigned anew on each fill, so a row that is filled again leads to its new depth.
        challengeBut.Click = () => MapInfoWin.Challenge(area, data);
    }
}
