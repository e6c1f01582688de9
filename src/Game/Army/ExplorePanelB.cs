namespace Lamplight.Game.Army;

/// <summary>What squads can do outside: errands for the bunker, favours for the tribes.</summary>
public sealed partial class ExplorePanelB : Script
{
    public SceneObject view = null!;
    public Window window = null!;
    public Button closeBut = null!;
    public Toggle exploreBut = null!, tribeBut = null!;
    public ScrollView scroview = null!;
    public Grid misTypes = null!, tribes = null!;
}
