namespace Lamplight.Game.Rocket;

/// <summary>Where the Ember is launched. Everything that isn't ready yet can be seen from here.</summary>
public sealed partial class RockControlRoom_Panel : PanelBase<RockControlRoom_Panel>
{
    public Sprite ship = null!; // in colour as far as it is ready
    public Label totalFinishRate = null!, weatherState = null!, safeState = null!, sucessRate = null!, note = null!;
    public RocketRate fuelRate = null!, engineRate = null!, componentRate = null!, actorRate = null!, supplyRate = null!;
    public SceneObject warringSign = null!, fireScienceTip = null!;
    public RocketPartsUnit rocketPartsUnit = null!;
    public Button enterFireBut = null!, upBut = null!, downBut = null!;
}
