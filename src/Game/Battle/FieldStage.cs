namespace Lamplight.Game.Battle;

/// <summary>
/// The ground of a fight outside: one stretch for each wave, and what goes along from one to the next, which is the eye, the
/// light and the slot machine.
/// </summary>
public sealed class FieldStage : Script
{
    const float WalkSeconds = 2, DuckSeconds = .5f, OutOfSight = 7, Stoops = 3.1f;

    /// <summary>Fighters in the middle of the picture, the machine before them, where the thumb is.</summary>
    static readonly View Upright = new(39, .15f, -23.2f, .36f);

    public SceneObject rig = null!;
    public Eye eye = null!;
    public Slot slot = null!;
    public Sky sky = null!;
    public Lamp lantern = null!; // over the fighters

    View? wide;
    float evening, lanternLight, aimedUntil;
    float brightness = 1; // of both
    float fitsAspect;

    /// <summary>How the eye looks, and where the machine stands and how large.</summary>
    sealed record View(float FieldOfView, float LensShift, float MachineZ, float MachineSize);

    public static FieldStage Raise(BattleFieldManager field, int waves)
    {
        var stage = Stage.Current.Resources.Make("Prefabs/Scence/FieldStage")!.Get<FieldStage>()!;
        stage.Object.Position = field.GetMidPos();
        for (var i = -1; i <= waves; i++)
            Stage.Current.Resources.Make("Prefabs/Scence/FieldStretch", stage.Object)?.Position = new Vector3(i * BattleFieldManager.Apart, 0, 0);
        Stage.Current.Screen.Orientation = Orientation.Landscape;
        return stage;
    }

    protected override void Start() => (evening, lanternLight) = (sky.intensity, lantern.power);

    /// <summary>The evening holds its breath while the drums turn and while a gun takes aim; for whoever has won it flickers.</summary>
    protected override void Update()
    {
        var wanted = slot.slotLights.Mood switch
        {
            SlotLights.Moods.Spinning => .35f,
            _ when Now < aimedUntil => .25f,
            SlotLights.Moods.Winning => .8f + .2f * MathF.Sin(Now * 16),
            _ => 1,
        };
        brightness += (wanted - brightness) * MathF.Min(1, 8 * Delta);
        (sky.intensity, lantern.power) = (evening * brightness, lanternLight * brightness);
    }

    /// <summary>For so many seconds a gun aims at the field.</summary>
    public void Darken(float seconds) => aimedUntil = Now + seconds;

    /// <summary>The window may change its shape in the middle of a fight.</summary>
    protected override void LateUpdate()
    {
        var aspect = Stage.Screen.Aspect;
        if (aspect == fitsAspect) return;
        fitsAspect = aspect;
        wide ??= new(eye.fieldOfView, eye.lensShift, slot.Object.Position.Z, slot.Object.Scale.X);
        var (fieldOfView, lensShift, depth, size) = aspect < 1 ? Upright : wide;
        // A narrower picture still has everybody in it.
        fieldOfView = 2 * MathF.Atan(MathF.Tan(fieldOfView * MathF.PI / 360) * MathF.Max(1, .5625f / aspect)) * 180 / MathF.PI;
        (eye.fieldOfView, eye.lensShift, slot.Object.Position, slot.Object.Scale) =
            (fieldOfView, lensShift, slot.Object.Position with { Z = depth }, new Vector3(size));
    }

    /// <summary>The machine ducks while something behind it is worth a look.</summary>
    public void Duck(bool isDown) => Lower(isDown ? OutOfSight : 0);

    /// <summary>While they strike, it stoops: then it hides nobody who runs past behind it. In an upright picture it stands below them anyway.</summary>
    public void Stoop(bool isDown) => Lower(isDown && Stage.Screen.Aspect >= 1 ? Stoops : 0);

    void Lower(float by)
    {
        if (slot.Object.Position.Y == -by) return;
        slot.Object.MoveTo(new Vector3(0, -by, slot.Object.Position.Z), DuckSeconds).Ease(Ease.InOutSine);
    }

    /// <summary>On to the next wave.</summary>
    public void Follow(Vector3 middle) => rig.MoveToWorld(middle, WalkSeconds).Ease(Ease.InOutSine);

    protected override void OnDestroy() => Stage.Screen.Orientation = Orientation.Any;
}
