namespace Lamplight.Game.Defence;

/// <summary>The stick that leads the automatic guns, for the finger, the mouse and the arrow keys.</summary>
public sealed class JoyInHomeBattle : Script
{
    const float KeyPace = 1.6f; // of the whole way in a second

    public Widget joyPoint = null!;
    public float range = 70;
    /// <summary>Where it leans, from -1 to 1.</summary>
    public float x, z;

    Vector2 keys;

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
        var way = new Vector2(Held(Key.Right) - Held(Key.Left), Held(Key.Up) - Held(Key.Down));
        if (way != Vector2.Zero) Lean(keys += way * KeyPace * Clock.RealDelta);
        else if (keys != Vector2.Zero) OnPress(false);
    }

    int Held(Key key) => Stage.Input.IsDown(key) ? 1 : 0;

    public void OnPress(bool isPress)
    {
        if (isPress) return;
        keys = Vector2.Zero;
        (x, z, joyPoint.At) = (0, 0, Vector2.Zero);
        Display.CancalTarget();
    }

    void Lean(Vector2 way)
    {
        way = keys = Vector2.Clamp(way, -Vector2.One, Vector2.One);
        (x, z, joyPoint.At) = (way.X, way.Y, way * range);
        Display.OnAimTarget(x, z);
    }
}
