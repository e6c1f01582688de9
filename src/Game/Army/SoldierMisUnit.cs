namespace Lamplight.Game.Army;

/// <summary>An errand outside, for a squad that is big enough.</summary>
public sealed partial class SoldierMisUnit : Script
{
    public Sprite soldierIcon = null!, getObjIcon = null!, other = null!;
    public Label misName = null!, friendness = null!, otherNum = null!, soldierNum = null!, deathRateTip = null!, needTimeLabel = null!, cost = null!, timeLabel = null!, atOnceCost = null!;
    public SceneObject starG = null!, actionG = null!;
    public Button starBut = null!, atOnceBut = null!;
    public Bar timeSlider = null!;
}
