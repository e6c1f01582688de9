namespace Lamplight.Game.World;

/// <summary>The bunker seen from the map, and the ways out of it: soldiers form an army, goods go by airship.</summary>
public sealed class WorldBatteryWin : PanelBase<WorldBatteryWin>
{
    public Window window = null!;
    public Label soldiers = null!, noAirship = null!;
    public Button setSoldierBut = null!;
    public Grid feitingList = null!, awayList = null!;

    Every second = new(1);

    protected override void Start()
    {
        setSoldierBut.Click = () => Leave(() => WorldSetSodierWin.Instance.FlashData(null, null));
        setSoldierBut.Enabled = () => Reserve.AtHome > 0;
        setSoldierBut.Why = () => Text("没有足够的士兵可以出征！");
        setSoldierBut.Lead = Reserve.LeadToErrands;
    }

    public override void FlashData()
    {
        Fill();
        base.FlashData();
        view.Get<StandsAside>()!.OpenFor(WorldScenceManager.Instance.Home);
    }

    protected override void Update()
    {
        if (IsOpen && second.Due()) Fill();
    }

    void Fill()
    {
        window.Note = HomeWeatherManager.Current is not Disaster.fine and var weather
            ? Text(weather.ToString())
            : "";
        soldiers.text = "x" + Reserve.AtHome;
        var airships = Airships.InstanceOrNull?.AtHome ?? [];
        noAirship.Active = airships.Count == 0;
        noAirship.key = Airships.HasRoom ? "map_no_airship" : "map_airships_out"; // nobody sells more than there is room for
        awayList.Fill(Away, (AwayRow row, MapTraveller traveller) => row.Show(traveller, () => Leave(traveller.Visit)));
        feitingList.Fill(airships, (WorldFeitingUIUnit row, FeitingData airship) =>
            row.FlashData(airship, () => Leave(() => WorldSetFetingWin.Instance.FlashData(airship))));
    }

    /// <summary>Everybody of ours who is out there and can be told something.</summary>
    static IEnumerable<MapTraveller> Away => WorldScenceManager.InstanceOrNull is not { } world ? []
        : world.worldArmyList.Where(army => !army.data.inGarrison).Concat<MapTraveller>(world.worldFeitingUnitList);

    void Leave(Action next)
    {
        HideOrShow(false);
        next();
    }
}
