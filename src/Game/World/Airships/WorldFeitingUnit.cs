namespace Lamplight.Game.World;

/// <summary>A goods airship on its way over the map.</summary>
public sealed class WorldFeitingUnit : MapUnit
{
    public Text3D feitingName = null!, lastTime = null!;
    public Billboard powerSlider = null!;
    public SceneObject walkG = null!, waitOrderTip = null!, lackPowerTip = null!;
    public WorldActorPath path = null!;
    public float power = 1;

    protected override void Start()
    {
        Show(feitingName, sampleName);
        Show(lastTime, sampleTime);
        path.target = sampleWay;
        path.Object.Active = walkG.Active = sampleWay != default;
        (powerSlider.width, powerSlider.colour) = (5.6f * power, power > .6f ? Tones.Good : power < .3f ? Tones.Bad : Tones.Amber);
        powerSlider.Object.Position -= new Vector3(2.8f * (1 - power), 0, 0);
    }
}
