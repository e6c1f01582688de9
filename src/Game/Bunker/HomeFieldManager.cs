namespace Lamplight.Game.Bunker;

/// <summary>
/// The bunker as a whole: its fixed rooms, its caves, the people from outside, the road. Whoever looks for a room, a cave
/// or a battle asks here. Each subject has its own file of this class; this one holds what the scene connects.
/// </summary>
public sealed partial class HomeFieldManager : Manager<HomeFieldManager>, IStartsWithGame, ISaved
{
    // Everybody who walks, and everything that flies or falls, lies below one of these.
    public SceneObject? actorG, ScenceG;
    public SceneObject? batterGround, nearPair; // the ground in battle; ruins behind the road at home

    public ResearchCenter? researchCenter;
    public PowerStation? powerStation;
    public Building? exploreBuilding; // where expeditions leave
    public LiveArea? liveArea;
    public List<Cave> allCaveList = [];
    public List<SceneObject> enterOrleaveArea = []; // the gates; customers come by the second one

    /// <summary>Everybody from outside belongs to <see cref="Visitors"/>.</summary>
    public List<Client> allClientsList => Visitors.Instance.allClientsList;
    public Client? CreatClient(int actorId, EventData? eventData) => Visitors.Instance.CreatClient(actorId, eventData);

    static GameInfo Game => GameInfo.Instance;

    public bool initIsOver;
    public bool needSave;
    Every second = new(1);

    StartStep IStartsWithGame.StartStep => StartStep.Bunker;

    /// <summary>Wakes everything that stands in the bunker, once tables and saved data are there.</summary>
    public void Init()
    {
        exploreBuilding?.InitExploreBuilding();
        StartFixedRooms();
        CamContrallor.InstanceOrNull?.SetHomeBattleCam(false);
        batterGround?.Active = false;
        nearPair?.Active = true;
        if (!allCaveList.Exists(cave => cave.IsKnown)) InitAndSetCavesMineG();
        foreach (var cave in allCaveList)
            if (!IsFixed(cave.building)) cave.Init();
        LoadCurData();
        liveArea?.Init();
        if (ResearchCenter.Knows(Ids.saleScID)) Customers.Instance.ComeForWaiting();
        initIsOver = true;
    }

    /// <summary>Rooms, signs and the like are only there for taps; crews climb over boulders.</summary>
    static readonly int[] OnlyForTaps = [4, 5, 15, 17, 18, 26, 30];

    protected override void Awake()
    {
        Object.GetOrAdd<Visitors>();
        Object.GetOrAdd<Customers>();
        Object.GetOrAdd<StoryBook>();
        foreach (var layer in OnlyForTaps)
            for (var other = 0; other < 32; other++) Stage.Bodies.Ignore(layer, other);
        Stage.Bodies.Ignore(Layers.actorLayer, Layers.boulders);
    }

    protected override void Start()
    {
        lightShowPreab?.Object.Active = false;
        WarringPanel.InstanceOrNull?.FlashMask(true, 2, 0.5f);
        Run(Welcome());
    }

    protected override void Update()
    {
        if (!initIsOver || !second.Due() || HomeBattle.IsOn) return;
        if (!IsLanding) PlayBgAudio(true);
        if (GameBeginFlow.InstanceOrNull?.hasActivedStep(flowStep.firstClientSale) != false && !GameInfo.BunkerRests) Customers.Instance.CallClient();
    }

    bool IsFixed(Building? room) => room.Exists() && (room == researchCenter || room == powerStation);

    void StartFixedRooms()
    {
        foreach (var room in (Building?[])[researchCenter, powerStation, GameInfo.Instance.battery])
        {
            if (!room.Exists()) continue;
            room.LoadCurData();
            if (!room.data.hasBuilded) room.MarkBuilt();
            room.Init();
        }
    }

    /// <summary>Sends a crew that collects the waste gas of this room.</summary>
    public ProjectTeamData? ShowGoGetgas(Building building) => GasCollectors.SendTo(building);

    /// <summary>The bunker's airship enters service and comes to be charged.</summary>
    public void ChargeAirship() => Airships.InstanceOrNull?.ActiveHomeFeiting();

    /// <summary>Untouched rock for a new game: one mine is open, the others wait.</summary>
    public void InitAndSetCavesMineG()
    {
        foreach (var cave in allCaveList) cave.Reset();
    }
}
