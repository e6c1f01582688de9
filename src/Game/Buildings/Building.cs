namespace Lamplight.Game.Buildings;

/// <summary>
/// A room of the bunker. Plain factories are of this class; every other kind derives from it and replaces the virtual
/// operations in which it differs. Each subject has its own file of this class; this one holds the fields.
/// </summary>
public partial class Building : UnitBase
{
    /// <summary>It has five production lines: true for plain rooms, false for a kind with a class of its own that doesn't ask for them.</summary>
    public bool isFactory;
    public Cave? cave;
    public SceneObject? ground; // the floor of its cave
    public BuildingClick? buildingClick;
    public UnitHomeClickUnit? homeClickUnit;

    // People
    public List<ActorBase> actorList = []; // who lives or works here
    public SceneObject? adminBaseT; // where staff stands after loading
    public int showActorNum = 5; // residents who walk about at once
    public List<ProjectTeamData> teamList = []; // teams that live here
    public List<ProjectTeamData> workTeamList = []; // teams that work here now
    public Client? outsideAsylumA, outsideAsylumB; // refugees in front of the room

    // Customers
    public SceneObject? goodT; // where goods are handed out
    public int maxWaitOrderNum = 5;
    public Dictionary<ActorBase, ItemData> waitPersonDic = [];
    public List<Vector3> waitPosList = [];

    // Lines
    public Dictionary<int, ItemData?> processDataDic = []; // what each line makes
    public SceneObject? processDisplayG;
    public List<ProcessDisplay> processDisplayList = [];
    public List<int> processPlanList => data.linePlanList;
    public float efficient = 1; // 1 works normally, 0 stands still
    public bool hasEnoughMat = true, lackMat;
    public float showinfoRefTime, showBuildingRefTime; // earliest times of the next notices

    // Waste gas
    public float refCallGasGatherRefTime = -171;

    // Look
    public BuilingDisplay? display;
    public List<SceneObject> buildingModelG = [];
    public List<SceneObject> workLightList = [];
    public Lamp? stateLight;
    public List<SceneObject> turnOffLight = [], turnOnLight = [];
    public List<Effect> actiiveParList = []; // while it has power
    public List<Effect> workParList = []; // while it produces
    public List<BuildingWorking> buildingWorkingList = [];
    public Door? door;
    public Effect? deflateVfx;
    public PressureGauge? pressureGauge;
    public int showType = -1; // -1 without power, 0 idle, 1 producing
    public int preShowType = -2, preLevel = -1; // as last shown
    public bool testWorking;

    // Construction, upgrades and damage
    public SceneObject? buildingG; // the finished room
    public List<SceneObject> partsList = [];
    public Dictionary<int, int> partsIndexDic = new() { [0] = 0, [1] = 1, [2] = 2, [3] = 3 }; // 0 still holds after a breakdown, -1 is missing
    public int buildingTime = 10; // seconds
    public DateTime workRefTime;
    public bool inWorking;
    public BuildingActionUnit? buildingMood, upgardeMood;
    public int upgradeInterval = 10; // pieces of work of the present upgrade
    public int hp = 500; // against attackers
    public List<SceneObject> hurtVfxList = [];

    public InfoTipUnit? tipUnit; // the complaint that stands in the feed
    public int crateMonTipNum; // how often it was repeated

    public Building() => isFactory = GetType() == typeof(Building);
}
