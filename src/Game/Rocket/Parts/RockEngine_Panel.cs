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
    public List<FiredObjUnit> firedUnitList = []; // what burns along
    public SectionTitle burnsAlong = null!;
    public Grid unitG = null!;

    /// <summary>Whatever makes a good fire.</summary>
    static readonly int[] canFiredObjList = [11, 21, 22, 1008, 1010, 1025, 1041, 1045, 1052, 1056];

    RocketEnginie Engine => (RocketEnginie)Room!;

    Dictionary<int, int> Pile => PileIn(firedUnitList);

    static Dictionary<int, int> PileIn(IEnumerable<FiredObjUnit> places) =>
        places.Where(place => place.id > 0).ToDictionary(place => place.id, place => place.num);

    protected override void Start()
    {
        fireBut.Click = OnFireTest;
        foreach (var place in firedUnitList)
        {
            place.Changed = ShowFuel;
            place.Useful = id => RocketEnginie.StillUseful(id, PileIn(firedUnitList.Where(other => other != place)));
        }
    }

    protected override void Fill()
    {
        var steady = Engine.GetStabilityV();
        (stability.text, steadiness.value) = ($"{steady * 100:0}%", steady);
        stability.colour = steadiness.colour = steady < 1 ? Tones.Amber : Tones.Good;
        tests.text = $"{Engine.data.fireTestNum}" + Text("ember_tests");
        sucessTip.text = Text(steady < 1 ? "ember_test_more" : "ember_test_enough");
        foreach (var place in firedUnitList) place.FlashData(0);
        unitG.Fill(canFiredObjList.Where(id => GameInfo.Instance.GetObjStoredNum(id) > 0), (ObjUnit cell, int id) =>
        {
            cell.ShowAtRest(id, GameInfo.Instance.GetObjStoredNum(id));
            cell.Get<Widget>()!.Click = () => OnSetFiredObj(id);
        });
        ShowFuel();
    }

    /// <summary>More of what lies there already, or something new; without a free place the last one makes way.</summary>
    void OnSetFiredObj(int id)
    {
        if (firedUnitList.Find(place => place.id == id) is { } known) known.OnAdd(true);
        else (firedUnitList.Find(place => place.id == 0) ?? firedUnitList[^1]).FlashData(id);
    }

    void ShowFuel()
    {
        var (steady, saved) = (Engine.GetStabilityV(), RocketEnginie.SavedBy(Pile));
        burnsAlong.note.text = saved > 0 ? string.Format(Text("ember_saves"), $"{saved * 100:0}%") : Text("ember_saves_nothing");
        foreach (var (tank, unit) in fuelUsed.Index())
        {
            var (held, used) = (Readiness.Tanks.Held(tank), (int)MathF.Ceiling(RocketEnginie.fireTestFuelUsedList[tank] * (1 - saved)));
            unit.ShowAtRest(RocketTanks.Fuels[tank]);
            (unit.objNum!.text, unit.objNum.colour) = ($"{held}/{used}", held < used ? Tones.Bad : Tones.Text);
        }
        warringSign.Active = Readiness.GetFuelRate() < LittleFuel;
        // What is left in the tanks, or needed for the journey, is nothing to play with.
        fireBut.style = steady < 1 && !warringSign.Active ? "button.main" : "button";
    }

    void OnFireTest()
    {
        var pile = Pile;
        OnExit();
        Engine.FireBelowObjs(pile);
        // One looks at the flames and at the rooms that tremble over them.
        CamContrallor.InstanceOrNull?.BringClear(Engine.Position, under: 420, over: 1000, beside: 700);
    }
}
