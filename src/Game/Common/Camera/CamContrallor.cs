using Lamplight.Game.Buildings;
using Lamplight.Game.People;

namespace Lamplight.Game.Common;

/// <summary>The camera over the bunker.</summary>
public sealed partial class CamContrallor : Manager<CamContrallor>
{
    public SceneObject? CamG, batterCamG; // what the bunker and the turret's battle are seen with
    public Eye? homeCam, batterCam;

    /// <summary>The camera looks at the whole bunker from afar.</summary>
    public bool isZoomIn;
    /// <summary>The turret's battle is being watched.</summary>
    public bool inBattle;

    [NotBuilt] public void SetInitPos(bool inHome) { }
    [NotBuilt] public void Zoom() { }
    [NotBuilt] public void ZoomForce(bool isZommIn) { }
    [NotBuilt] public void SliderToBuildingPos(UnitBase building, bool slider) { }
    [NotBuilt] public void SliderToPos(Vector3 pos, bool slider) { }
    [NotBuilt] public void FllowActor(ActorBase actor) { }
    [NotBuilt] public bool InMonitor(Vector3 pos) => true;
    [NotBuilt] public float GetUIUnitScaleRateByCamZ() => 1;
    [NotBuilt] public void SetHomeBattleCam(bool inBattle) { }
    [NotBuilt] public void OnSetCamPosInBattle(float posXRate) { }
    [NotBuilt] public void ShakeCam() { }
    [NotBuilt] public void BlackCam(bool isBlack) { }
}
