namespace Lamplight.Game.Buildings;

/// <summary>A material that the heroes who are called should be good at finding.</summary>
public sealed partial class CallHeroMatUnit : Script
{
    public Toggle isClick = null!;
    public Sprite matIcon = null!, tick = null!;
    public Label matName = null!;
    public SceneObject unActive = null!;
    public int matId;
    public bool isActive;
}
