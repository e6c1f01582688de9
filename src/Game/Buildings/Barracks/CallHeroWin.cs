namespace Lamplight.Game.Buildings;

/// <summary>Calls three heroes who are good at finding what the player lacks.</summary>
public sealed partial class CallHeroWin : Script
{
    public SceneObject view = null!;
    public Grid matList = null!;
    public Button closeBut = null!, callBut = null!;
}
