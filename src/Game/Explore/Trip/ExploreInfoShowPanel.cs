namespace Lamplight.Game.Explore;

/// <summary>What has just happened to an expedition, what it would cost, and what to answer.</summary>
public sealed partial class ExploreInfoShowPanel : Manager<ExploreInfoShowPanel>
{
    public Widget view = null!;
    public Sprite actorIcon = null!, objIcon = null!;
    public Label title = null!, infoContent = null!, objType = null!, objNumLabel = null!;
    public Button agreeBut = null!, refuseBut = null!, discretionBut = null!;
    public List<Sprite> HPList = [];
}
