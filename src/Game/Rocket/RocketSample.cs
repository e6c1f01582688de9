namespace Lamplight.Game.Rocket;

/// <summary>Brings the shaft to any point of the long work: "./play --look ember-whole" and the like.</summary>
public sealed class RocketSample : Script, IHasSample
{
    /// <summary>How many boulders are left, from the floor up, and how many of the eighteen components are fitted, from the top down.</summary>
    public int boulders = 153, fitted;
    /// <summary>Some that are gone before their turn.</summary>
    public List<int> gone = [];
    /// <summary>Where the lift hangs.</summary>
    public Vector3 lift = new(40, -2, 0);
    /// <summary>How full tanks and hold are, from 0 to 1.</summary>
    public float stock = .96f;
    public int tests = 6, tickets = 6, beds = 12;
    /// <summary>The passenger deck is furnished for sleepers.</summary>
    public bool sleepers;
    /// <summary>The Ember leaves.</summary>
    public bool leaves;
    /// <summary>Signs, bubbles and prompts of the rooms are left out.</summary>
    public bool noSigns;
    /// <summary>The window of this part is open.</summary>
    public int panel;
    /// <summary>What the customers in the shaft say, one after the other.</summary>
    public List<string> remarks = [];
    /// <summary>What lies in the middle of the picture, and how far before it the camera stands.</summary>
    public Vector3 view;
    /// <summary>These parts of the display stay away.</summary>
    public List<string> without = ["InfoTipManager", "ShowTipInHome", "DialogPanel", "GuidPanel", "BannerForTop", "WarringPanel", "SevenDayGifWin", "EventShowPanel", "hand"];

    static RocketManager Ember => RocketManager.Instance;
    static GameInfo Game => GameInfo.Instance;

    public void ShowSample() => Run(Begin());

    IEnumerable<Wait> Begin()
    {
        yield return Until(() => Game.isInit && Stage.Objects.Every<BunkerSample>().All(bunker => bunker.IsReady));
        foreach (var (place, boulder) in Ember.stoneManager.stoneList.Index()) boulder.Object.Active = place < boulders && !gone.Contains(place);
        foreach (var (place, part) in Ember.rockPartList.Index())
            for (var slot = 0; slot < 3; slot++) part.data.partNumList[slot] = (place - 1) * 3 + slot < fitted ? 1 : 0;
        Load();
        foreach (var part in Ember.rockPartList) part.Init();
        PlaceLift();
        if (remarks.Count > 0) Run(Remark());
        if (panel > 0) Run(OpenPanel());
        if (leaves) Launch.Begin();
    }

    void Load()
    {
        Readiness.Tanks.data.fuelCapcityList = [.. RocketTanks.Sizes.Select(size => (int)(stock * size))];
        Ember.GetRockpartByID(RocketPart.Engine)!.data.fireTestNum = tests;
        Game.wareHouse.rocketWarehouseObjDic[Ids.foodId] = (int)(stock * Game.GetTotalStoreByRocket());
        var deck = (RockHotalOrDormancy)Ember.GetRockpartByID(RocketPart.PassengerDeck)!;
        foreach (var person in AdminstorManager.Instance.adminstorDataList.Take(tickets)) deck.OnAddOrSubActor(person, true);
        if (deck.IsHotel == sleepers) deck.OnSwitch();
        Game.AddObjToWareHouse(deck.Furniture, beds, true);
        foreach (var science in Game.researchCenter!.data.scienceDataList.Where(science => science.forItemId is Ids.hotelKnown or Ids.rocketKnown)) science.isActive = true;
    }

    protected override void LateUpdate()
    {
        if (view != default) CamContrallor.Instance.Object.Position = view + new Vector3(-1.3f, 10, 90);
        if (noSigns) CamContrallor.Instance.homeCam!.hiddenLayers |= 1 << 17;
        foreach (var name in without)
            if (Stage.Objects.Find(name) is { } part) (part.Active, part.Scale) = (false, Vector3.Zero);
    }

    IEnumerable<Wait> OpenPanel()
    {
        yield return Seconds(.5f);
        RocketPanel.Of(panel)!.FlashData();
    }

    IEnumerable<Wait> Remark()
    {
        yield return Seconds(3.6f);
        var people = Stage.Objects.Every<Client>().Where(person => person.Position is { X: > 28.5f, Y: < -10 }).ToArray();
        foreach (var (person, words) in people.Zip(remarks)) person.ShowMood(words, Mood.none);
    }

    void PlaceLift()
    {
        const float Rail = 5.2f;
        var cage = Stage.Objects.Find("lift")!;
        cage.Position = lift;
        cage.Find("trolley")!.Position = new Vector3(0, Rail - lift.Y, 0);
        cage.Find("cable")!.Get<Line>()!.points = [new(0, 3.9f, 0), new(0, Rail - lift.Y, 0)];
    }
}
