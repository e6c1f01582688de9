namespace Lamplight.Game.Buildings;

/// <summary>A hero in the panel of the barracks.</summary>
public sealed partial class HeroUnit : Script
{
    public Frame heroBut = null!, rareCircle = null!;
    public Sprite icon = null!, skillIcon = null!;
    public Label heroName = null!, trade = null!, past = null!, rareLv = null!, effRate = null!, skill = null!, restLastTime = null!, atOnceCost = null!, fee = null!;
    public List<Sprite> starList = [];
    public List<ObjUnit> objUnitList = [];
    public Bar restSlider = null!, detailSlider = null!;
    public Button atOnceBut = null!;
    public ActorData? data;
}
