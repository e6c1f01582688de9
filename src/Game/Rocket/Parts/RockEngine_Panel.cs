namespace Lamplight.Game.Rocket;

/// <summary>Where the engine is tried out: what a test costs, and how much steadier it makes the engine.</summary>
public sealed class RockEngine_Panel : RocketPanel<RockEngine_Panel>
{
    const float LittleFuel = .2f;

    public Label stability = null!, tests = null!, sucessTip = null!;
    public Bar steadiness = null!;
    public List<ObjUnit> fuelUsed = [];
    public SceneObject warringSign = null!;
    public Button fireBut = null!;

    RocketEnginie Engine => (RocketEnginie)Room!;

    protected override void Start() => fireBut.Click = OnFireTest;

    protected override void Fill()
    {
        var steady = Engine.GetStabilityV();
        (stability.text, steadiness.value) = ($"{steady * 100:0}%", steady);
        stability.colour = steadiness.colour = steady < 1 ? Tones.Amber : Tones.Good;
        tests.text = $"{Engine.data.fireTestNum}" + Text("ember_tests");
        sucessTip.text = Text(steady < 1 ? "ember_test_more" : "ember_test_enough");
        foreach (var (tank, unit) in fuelUsed.Index())
        {
            var (held, used) = (Readiness.Tanks.Held(tank), RocketEnginie.fireTestFuelUsedList[tank]);
            unit.ShowAtRest(RocketTanks.Fuels[tank]);
            (unit.objNum!.text, unit.objNum.colour) = ($"{held}/{used}", held < used ? Tones.Bad : Tones.Text);
        }
        warringSign.Active = Readiness.GetFuelRate() < LittleFuel;
        // What is left in the tanks, or needed for the journey, is nothing to play with.
        fireBut.style = steady < 1 && !warringSign.Active ? "button.main" : "button";
    }

    void OnFireTest()
    {
        OnExit();
        Engine.FireBelowObjs();
        // One looks at the flames and at the rooms that tremble over them.
        CamContrallor.InstanceOrNull?.BringClear(Engine.Position, under: 420, over: 1000, beside: 700);
    }
}
