/*
 * Turns a drag or held arrow keys into a lean from -1 to 1 on each axis, which Lean shows on the
 * knob and passes to the panel as the aim. Letting go ends in OnPress(false) either way, which
 * centres the knob and cancels the target.
 */
namespace Lamplight.Game.Defence;

/// <summary>The stick that leads the automatic guns, for the finger, the mouse and the arrow keys.</summary>
public sealed class JoyInHomeBattle : Script
{
    const float KeyPace = 1.6f; // of the whole way in a second

    public Widget joyPoint = null!;
    public float range = 70;

    Vector2 leans; // from -1 to 1

    static BatterBattlePanel Display => BatterBattlePanel.Instance;

    protected override void Awake()
    {
        var stick = Get<Widget>()!;
        stick.Press = OnPress;
        stick.Drag = touch => Lean((touch.At - Stage.Widgets.PlaceOf(stick)!.Value.Middle) / range);
    }

    protected override void Update()
    {
        if (BatterBattlePanel.InstanceOrNull is not { enterBattle: true } || Get<Widget>()!.IsPressed) return;
        // Opposite keys cancel out, so Left and Right together count as letting go.
        var way = new Vector2(Held(Key.Right) - Held(Key.Left), Held(Key.Up) - Held(Key.Down));
        // Real time keeps the stick's pace when the game slows; middle to edge takes 1 / 1.6,
        // about 0.6 seconds.
        if (way != Vector2.Zero) Lean(leans + way * KeyPace * Clock.RealDelta);
        else if (leans != Vector2.Zero) OnPress(false);
    }

    int Held(Key key) => Stage.Input.IsDown(key) ? 1 : 0;

    public void OnPress(bool isPress)
    {
        if (isPress) return;
        leans = joyPoint.At = Vector2.Zero;
        Display.CancalTarget();
    }

    void Lean(Vector2 way)
    {
        leans = Vector2.Clamp(way, -Vector2.One, Vector2.One);
        joyPoint.At = leans * range;
        Display.OnAimTarget(leans.X, leans.Y);
    }
}
