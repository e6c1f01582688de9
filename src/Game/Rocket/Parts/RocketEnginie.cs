namespace Lamplight.Game.Rocket;

/// <summary>The engine of the Ember. Each test fire makes it steadier, costs fuel, and shakes every room of the bunker.</summary>
public sealed class RocketEnginie : RocketPart
{
    public const int TestsNeeded = 6;
    const float Untried = .6f, EachTest = .07f;
    const float DustFirst = 1, Burns = 10, BurnsOut = 2;

    public static readonly IReadOnlyList<int> fireTestFuelUsedList = [50, 20, 10]; // of each tank

    public List<Effect> workParList = []; // flame and smoke
    public bool inFire;

    public static bool IsLit => RocketManager.InstanceOrNull?.GetRockpartByID(Engine) is RocketEnginie { inFire: true };

    SceneObject? dust; // that hangs in the shaft

    protected override void Awake() => workParList.ForEach(flame => flame.Object.Active = false);

    /// <summary>From 0.6 before the first test to 1 after the sixth.</summary>
    public float GetStabilityV() => MathF.Min(1, Untried + EachTest * data.fireTestNum);

    public override string? WhyClosed() => base.WhyClosed() ?? (inFire ? "点火中" : null);

    /// <summary>The part of the fuel that is saved when such things burn below the engine: half of what they are worth, and at most half.</summary>
    public static float SavedBy(IReadOnlyDictionary<int, int> pile) => MathF.Min(.5f, .5f * WorthOf(pile) / FuelWorth);

    /// <summary>So many pieces can join these things before more of it would burn for nothing.</summary>
    public static int StillUseful(int id, IReadOnlyDictionary<int, int> pile) =>
        Math.Max(0, (int)MathF.Ceiling((FuelWorth - WorthOf(pile)) / MathF.Max(1, MarketSystem.GetObjCurPrice(id))));

    static int FuelWorth => WorthOf(fireTestFuelUsedList.Zip(RocketTanks.Fuels).ToDictionary(used => used.Second, used => used.First));

    static int WorthOf(IReadOnlyDictionary<int, int> things) => things.Sum(thing => thing.Value * MarketSystem.GetObjCurPrice(thing.Key));

    /// <summary>Lights the engine for ten seconds. It also burns what isn't there: a cough is a test as well.</summary>
    /// <param name="pile">What was laid below it; that is gone afterwards.</param>
    public void FireBelowObjs(IReadOnlyDictionary<int, int>? pile = null)
    {
        foreach (var (id, num) in pile ?? new Dictionary<int, int>()) GameInfo.Instance.SubObjFormWareHouse(id, num);
        var rest = 1 - (pile == null ? 0 : SavedBy(pile));
        Readiness.Tanks.Burn([.. fireTestFuelUsedList.Select(used => (int)MathF.Ceiling(used * rest))]);
        data.fireTestNum++;
        needSave = true;
        Deeds.Tell(Deed.TestedEngine);
        Run(Fire());
    }

    /// <summary>First the dust, then the sound, then the flame.</summary>
    IEnumerable<Wait> Fire()
    {
        inFire = true;
        MyTool.SetAudio("testFire");
        ShakeBunker(everywhere: true);
        RaiseDust();
        yield return Seconds(DustFirst);
        foreach (var flame in workParList) (flame.Object.Active, flame.stopped, flame.age) = (true, false, 0);
        GameInfo.Instance.battery?.SetRockSmokeShow(true);
        for (var end = Now + Burns; Now < end;)
        {
            yield return Seconds(1);
            if (!Chance.Roll(.3f)) continue;
            ShakeBunker();
            RaiseDust();
        }
        foreach (var flame in workParList) flame.stopped = true;
        yield return Seconds(BurnsOut);
        foreach (var flame in workParList) flame.Object.Active = false;
        GameInfo.Instance.battery?.SetRockSmokeShow(false);
        inFire = false;
    }

    void RaiseDust()
    {
        if (dust.Exists()) return;
        dust = MyTool.SetVFX(null, "fx_shaftDust", Position + new Vector3(0, 9, -3), interval: 5);
        dust?.Scale = new Vector3(2.5f);
    }

    /// <summary>Nobody has cleaned the ceilings for eleven years. Somebody always has something to say about it.</summary>
    public static void ShakeBunker(bool everywhere = false)
    {
        var (stage, staff) = (Stage.Current, AdminstorManager.Instance.adminstorList);
        if (staff.Count > 0) stage.Chance.Pick(staff).Say("ember_shakes");
        CamContrallor.InstanceOrNull?.ShakeCam();
        if (stage.Objects.Find("garland") is { IsShown: true } bulbs) bulbs.ShakeTurn(2, new Vector3(0, 0, 1.5f), vibrato: 4);
        foreach (var room in HomeFieldManager.Instance.GetAllBuilding())
            if (room is { data.hasBuilded: true } && room.Exists() && (everywhere || stage.Chance.Roll(.5f)))
                MyTool.SetVFX(null, "fx_ceilingFalls", room.Position + Vector3.UnitZ);
    }
}
