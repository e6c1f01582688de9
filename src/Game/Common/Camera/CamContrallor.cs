namespace Lamplight.Game.Common;

/// <summary>
/// The rig that carries the cameras: one for the bunker, one for the turret's battle. The hand moves it (Hand), the game
/// leads it to what happens (Slides).
/// </summary>
public sealed partial class CamContrallor : Manager<CamContrallor>
{
    static readonly Vector3 HomeStart = new(-2.5f, 35.5f, 0), Elsewhere = new(200, 30, 0);

    /// <summary>The angle of view in an upright window, which is so many units of the interface high.</summary>
    const float OrdinaryView = 33, LongSide = 1920;

    /// <summary>What the camera looks at lies this much below the rig.</summary>
    const float LooksBelow = 10;

    public SceneObject? CamG, batterCamG; // what the bunker and the turret's battle are seen with
    public Eye? homeCam, batterCam;

    public float topY = 36, belowY = -52; // how high and deep the rig goes
    public bool frezeX, frezeY;

    /// <summary>The camera looks at the whole bunker from afar.</summary>
    public bool isZoomIn;
    /// <summary>The turret's battle is being watched.</summary>
    public bool inBattle;

    /// <summary>A wide window has the bunker's middle in its own, and leaves out some sky so that four storeys can be seen.</summary>
    static readonly Vector3 AsideInWide = new(4.8f, -13.5f, 0);

    Tween? shake;
    Vector3 eyePlace;

    Eye? EyeInUse => inBattle ? batterCam : homeCam;

    Vector3 Rig { get => Object.Position; set => Object.Position = value; }

    protected override void Awake()
    {
        CamG ??= Object.Find("CamG");
        batterCamG ??= Object.Find("batterCamG");
        homeCam ??= CamG?.GetBelow<Eye>();
        batterCam ??= batterCamG?.GetBelow<Eye>();
        eyePlace = homeCam?.Object.Position ?? default;
        if (batterCam != null) wideBattle = new(batterCam.fieldOfView, batterCam.rake, batterCam.lensShift);
        Stage.Screen.Changed += FitFieldOfView;
    }

    protected override void Start()
    {
        Stage.Screen.Orientation = Orientation.Any;
        batterCamG?.Active = false;
        CamG?.Active = true;
        SetInitPos(true);
        FitFieldOfView();
    }

    protected override void OnDestroy() => Stage.Screen.Changed -= FitFieldOfView;

    protected override void Update()
    {
        FollowHand();
        FollowTheFight();
        Approach();
    }

    /// <summary>Back to where a game begins, or aside.</summary>
    public void SetInitPos(bool inHome)
    {
        Rest();
        zoomV = 0;
        Rig = inHome ? HomeStart : Elsewhere;
    }

    /// <summary>Whether the player can see what happens there.</summary>
    public bool InMonitor(Vector3 pos) =>
        MathF.Abs(Position.Y - pos.Y + LooksBelow) < 30 && MathF.Abs(Position.X - pos.X) < MathF.Max(15, HalfWidth);

    /// <summary>How large signs over people and rooms are at this distance.</summary>
    public float GetUIUnitScaleRateByCamZ() =>
        Math.Clamp(1 + (Rig.Z >= -30 ? .01f : .004f) * (Rig.Z + 30), .2f, 1.5f) * Largeness;

    /// <summary>How large the world is drawn beside the interface; less than 1 in a wide window, which shows more of it.</summary>
    float Largeness => homeCam == null ? 1 : MathF.Min(1, Stage.Screen.Height / LongSide) / MathF.Min(1, homeCam.fieldOfView / OrdinaryView);

    public void ShakeCam()
    {
        shake?.Finish();
        shake = Stage.Shown.MainEye?.Object.ShakePlace(.5f, new Vector3(.3f)).RealTime();
    }

    /// <summary>Whoever plays in a taller window sees more of the sky, in a wider one more rooms side by side, and those larger.</summary>
    void FitFieldOfView()
    {
        const float shape = 16 / 9f;
        if (inBattle) FitBattleView();
        if (homeCam == null || Stage.Screen.Orientation == Orientation.Landscape) return;
        var tall = 1 / Stage.Screen.Aspect / shape;
        homeCam.fieldOfView = OrdinaryView * (tall <= 1 ? MathF.Pow(tall, .25f) : 1 + .8f * (tall - 1));
        homeCam.Object.Position = eyePlace + MathF.Max(0, 1 - homeCam.fieldOfView / OrdinaryView) * AsideInWide;
    }
}
