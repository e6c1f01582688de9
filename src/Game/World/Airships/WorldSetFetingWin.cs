namespace Lamplight.Game.World;

/// <summary>Loads an airship at home. Where it goes is chosen on the map, with a tap.</summary>
public sealed partial class WorldSetFetingWin : Script
{
    public SceneObject view = null!;
    public Label feitingName = null!, powerV = null!, timeLabel = null!, capcityV = null!;
    public Bar powerSlider = null!, capcitySlider = null!;
    public Toggle goodsBut = null!, soldierBut = null!;
    public Button choicePosBut = null!, closeBut = null!;
    public Grid objBG = null!;
}
