namespace Lamplight.Game.Common;

/// <summary>
/// The rig that carries the cameras over the bunker: one for the bunker, in portrait, one for the turret's battle, in
/// landscape. The hand moves it (Hand), the game leads it to what happens (Slides).
/// </summary>
public sealed partial class CamContrallor : Manager<CamContrallor>
{
    static readonly Vector3 HomeStart = new(-2.5f, 35.5f, 0), Elsewhere = new(200, 30, 0);

    /// <summary>What the camera looks at lies this much below the rig.</summary>
    const float LooksBelow = 10;

    public SceneObject? CamG, batterCamG; // what the bunker and the turret's battle are seen with
    public Eye? homeCam, batterCam;
    public SceneObject? blackMask;

    public float topY = 36, belowY = -52; // how high and deep the rig goes
    public bool frezeX, frezeY;

    /// <summary>The camera looks at the whole bunker from afar.</summary>
    public bool isZoomIn;
    /// <summary>The turret's battle is being watched.</summary>
    public bool inBattle;

    Tween? shake;

    Eye? EyeInUse => inBattle ? batterCam : homeCam;

    Vector3 Rig { get => Object.Position; set => Object.Position = value; }

    protected override void Awake()
    {
        CamG ??= Object.Find("CamG");
        batterCamG ??= Object.Find("batterCamG");
        homeCam ??= CamG?.GetBelow<Eye>();
        batterCam ??= batterCamG?.GetBelow<Eye>();
        Stage.Screen.Changed += FitFieldOfView;
    }

    protected override void Start()
    {
        batterCamG?.Active = false;
        CamG?.Active = true;
        blackMask?.Active = false;
        SetInitPos(true);
        FitFieldOfView();
    }

    protected override void OnDestroy() => Stage.Screen.Changed -= FitFieldOfView;

    protected override void Update()
    {
        FollowHand();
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
        MathF.Abs(Position.Y - pos.Y + LooksBelow) < 30 && MathF.Abs(Position.X - pos.X) < 15;

    /// <summary>How large signs over people and rooms are at this distance.</summary>
    public float GetUIUnitScaleRateByCamZ() =>
        Math.Clamp(1 + (Rig.Z >= -30 ? .01f : .004f) * (Rig.Z + 30), .2f, 1.5f);

    public void ShakeCam()
    {
        shake?.Finish();
        shake = Stage.Shown.MainEye?.Object.ShakePlace(.5f, new Vector3(.3f)).RealTime();
    }

    public void BlackCam(bool isBlack) => blackMask?.Active = isBlack;

    /// <summary>Whoever plays in a taller window sees more of the sky, not less of the rooms.</summary>
    void FitFieldOfView()
    {
        const float ordinary = 33, shape = 16 / 9f;
        if (homeCam == null || Stage.Screen.Orientation != Orientation.Portrait) return;
        var tall = Stage.Screen.Height / Stage.Screen.Width / shape;
        homeCam.fieldOfView = ordinary * (tall <= 1 ? tall : 1 + .8f * (tall - 1));
    }
}
