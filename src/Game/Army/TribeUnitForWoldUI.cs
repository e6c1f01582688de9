namespace Lamplight.Game.Army;

/// <summary>A tribe with the errands that it asks for.</summary>
public sealed partial class TribeUnitForWoldUI : Script
{
    public Sprite photo = null!, tribeIcon = null!;
    public Label tribeName = null!, tribeInfo = null!, friendliness = null!, military = null!;
    public List<ObjUnit> outputBulletList = [];
    public Button showDetailBut = null!;
    public Grid misG = null!;
    public bool showDetial;
}
