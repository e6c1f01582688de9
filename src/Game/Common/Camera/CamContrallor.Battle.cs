namespace Lamplight.Game.Common;

// The bunker is watched in portrait, the turret's battle in landscape.
public sealed partial class CamContrallor
{
    static readonly Vector3 HomeCamPlace = new(2.5f, 6, -20);
    static readonly Vector3 BattleStart = new(10, 6, -50), BattleEnd = new(10, 4.5f, -150);
    const float BattleHeight = 31.2f, BattleTilt = 30;

    Vector3? placeAtHome; // where the player was when the battle began

    /// <summary>Looks at the battle, or at the bunker again.</summary>
    public void SetHomeBattleCam(bool inBattle)
    {
        SetOverview(false);
        if (inBattle && !this.inBattle) placeAtHome = Rig;
        this.inBattle = inBattle;
        SetInitPos(true);
        if (!inBattle && placeAtHome is { } place) (Rig, placeAtHome) = (place, null);
        CamG?.Active = !inBattle;
        CamG?.Position = HomeCamPlace;
        batterCamG?.Active = inBattle;
        var home = HomeFieldManager.InstanceOrNull;
        home?.batterGround?.Active = inBattle;
        home?.nearPair?.Active = !inBattle;
        Stage.Screen.Orientation = inBattle ? Orientation.Landscape : Orientation.Any;
        if (inBattle) FlyOverTheField();
        else FitFieldOfView();
    }

    /// <summary>Along the battle ground, from 0 (the turret) to 1.</summary>
    public void OnSetCamPosInBattle(float posXRate) => Rig = new Vector3(posXRate * 55 - 27.5f, BattleHeight, 0);

    void FlyOverTheField()
    {
        Rig = new Vector3(0, BattleHeight, 0);
        if (batterCamG == null || batterCam == null) return;
        batterCamG.StopTweens();
        batterCam.Object.StopTweens();
        batterCamG.Angles = new Vector3(1);
        batterCamG.TurnTo(new Vector3(BattleTilt, 0, 0), 1);
        batterCam.Object.Position = BattleStart;
        batterCam.Object.MoveTo(BattleEnd, 1);
    }
}
