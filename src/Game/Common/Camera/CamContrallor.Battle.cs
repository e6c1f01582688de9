namespace Lamplight.Game.Common;

// The turret's battle is made for a wide window, and fills an upright one that can't turn.
public sealed partial class CamContrallor
{
    static readonly Vector3 HomeCamPlace = new(2.5f, 6, -20);
    static readonly Vector3 BattleStart = new(10, 6, -50), BattleEnd = new(10, 4.5f, -150);
    const float BattleHeight = 31.2f, BattleTilt = 30, TurretBegins = -10.5f;

    /// <summary>How fast the picture comes home to the gate, and how fast it goes out to meet somebody.</summary>
    const float ComesHome = 1.3f, GoesOut = .5f;
    const float HandRests = 8, TimeToSet = 3; // seconds
    /// <summary>The farther away the attackers, the more of them are in the picture.</summary>
    const float GoesAhead = 1.5f;
    const float FieldEnds = 69, Hill = 97; // behind it they gather, and nobody sees that

    /// <summary>So wide is the field in an upright picture; it shows the ground's whole depth instead.</summary>
    const float FieldInUpright = 43;
    const float PageInUpright = 17; // units of the world that it hides
    const float UprightRake = .35f, UprightShift = -.07f;

    (float FieldOfView, float Rake, float LensShift) wideBattle;
    float ledByHand = float.NegativeInfinity; // when the player last moved the picture of a battle
    float fightBegan;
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
        FitFieldOfView();
        if (inBattle) FlyOverTheField();
    }

    /// <summary>Before and after a battle: the gate and those who hold it stand beside the page, or over it; or in the middle again.</summary>
    public void ShowTheGate(bool hasPage = true) => Rig = new Vector3(AtGate, BattleHeight - (hasPage && IsUpright ? PageInUpright : 0), 0);

    /// <summary>
    /// Goes to meet the attackers and comes back with them: when the guns reach them, turret and crowd are in one picture. Who
    /// drags it looks where he likes for a while, and who still has something to set sees the places for it at first.
    /// </summary>
    void FollowTheFight()
    {
        if (inMove || frezeX) ledByHand = Clock.Now;
        if (!HomeBattle.IsOn) fightBegan = Clock.Now;
        if (!inBattle || Clock.Now < ledByHand + HandRests || !HomeBattle.IsOn) return;
        var wanted = PlaceOfTheFight();
        var pace = wanted < Rig.X ? ComesHome : GoesOut;
        Rig = Rig with { X = float.Lerp(Rig.X, wanted, 1 - MathF.Exp(-pace * Clock.Delta)) };
    }

    /// <summary>The middle of what is seen of the field.</summary>
    public float MiddleOfField => Rig.X + BattleEnd.X;

    float PlaceOfTheFight()
    {
        var besideTurret = TurretBegins + BattleWidth / 2 - BattleEnd.X;
        if (ShowsPlaces) return besideTurret;
        var foremost = HomeBattle.Instance.Foremost is { } first ? MathF.Min(first, Hill) : 0;
        var inViewUntil = TurretBegins + BattleWidth;
        return besideTurret + MathF.Max(0, MathF.Min(GoesAhead * (foremost - inViewUntil), Hill - inViewUntil));
    }

    /// <summary>The player still has something to set, and sees where.</summary>
    public bool ShowsPlaces =>
        DefenceGround.InstanceOrNull is { OffersPlaces: true } ground && (Clock.Now < fightBegan + TimeToSet || ground.IsChoosing);

    bool IsUpright => Stage.Screen.Aspect < 1;

    /// <summary>From here the whole turret can be seen.</summary>
    float AtGate => IsUpright ? -5 : 0;

    float BattleWidth => batterCam == null ? 0 : -2 * BattleEnd.Z * MathF.Tan(batterCam.fieldOfView * MathF.PI / 360) * Stage.Screen.Aspect;

    void FitBattleView()
    {
        if (batterCam == null) return;
        var aspect = Stage.Screen.Aspect;
        var upright = (2 * MathF.Atan(FieldInUpright / aspect / 2 / -BattleEnd.Z) * 180 / MathF.PI, UprightRake, UprightShift);
        (batterCam.fieldOfView, batterCam.rake, batterCam.lensShift) = IsUpright ? upright : wideBattle;
    }

    void FlyOverTheField()
    {
        ledByHand = float.NegativeInfinity;
        Rig = new Vector3(AtGate, BattleHeight, 0);
        if (batterCamG == null || batterCam == null) return;
        batterCamG.StopTweens();
        batterCam.Object.StopTweens();
        batterCamG.Angles = new Vector3(1);
        batterCamG.TurnTo(new Vector3(BattleTilt, 0, 0), 1);
        batterCam.Object.Position = BattleStart;
        batterCam.Object.MoveTo(BattleEnd, 1);
    }
}
