namespace Lamplight.Game.World;

/// <summary>A tribe's home on the map: whose it is, what they think of us, how strong they are. Its outposts and armies stand round it.</summary>
public sealed class WorldTribeUnit : TribePlace
{
    const int Outposts = 3;
    /// <summary>Near enough to be seen with their home, far enough not to stand in its gardens.</summary>
    const float Nearest = 62, Farthest = 90, BesideOutpost = 13;

    static readonly Vector3[] Ways =
    [
        new(0, 0, 1), new(.7f, 0, .7f), new(1, 0, 0), new(.7f, 0, -.7f), new(0, 0, -1), new(-.7f, 0, -.7f), new(-1, 0, 0), new(-.7f, 0, .7f),
    ];

    public Model body = null!;
    public Text3D belong = null!, friendliness = null!, military = null!;
    public SceneObject label = null!;
    public TribeCamps camps = null!;
    /// <summary>Homes stand near the rim of an upright picture; their names lean towards its middle.</summary>
    public Vector3 labelAt;

    public Tribe tribe = null!;
    public TribeData data => tribe.data;

    Every second = new(1);

    public override Tribe Tribe => tribe;
    public override TribeStores Stores => data;
    protected override float DigsWithin => data.GetRange();
    public override float Reach => 24;
    public override string NameOnMap => tribe.People;
    public override string Arrival => Text("兵团到达") + NameOnMap;
    public override string AtAGlance =>
        $"{Text("area_goodwill")} {data.friendliness:+0;-0;0}  ·  {Text("area_armed")} {data.military}/{Tribe.maxMilitary}";

    /// <summary>Whether its people go that far.</summary>
    public bool Reaches(Vector3 place) => Vector3.Distance(place, Position) < data.GetRange();

    /// <param name="isNew">The country has just been made: all its armies are there from the first day on.</param>
    public void Init(Tribe tribe, bool isNew)
    {
        this.tribe = tribe;
        (body.use, label.Position) = ("map.tribe." + tribe.ID, labelAt);
        camps.mainObj.GetBelow<Model>()!.use = "map.camps." + tribe.ID;
        for (var i = World.tribeStrongpointDataList.Count(post => post.belong == tribe.ID); i < Outposts; i++)
            World.InsetOneTribeStrongpoint(new TribeStrongpointData(tribe.ID, PlaceForOutpost(i),
                data.specailItemIdList[i % data.specailItemIdList.Count]));
        for (var missing = isNew ? MissingArmies : 0; missing > 0; missing--) RaiseArmy();
        FlashData();
    }

    /// <summary>One more than it is strong.</summary>
    int MissingArmies => data.military + 1 - World.worldTribeArmyDataList.Count(army => army.belong == tribe.ID);

    /// <summary>A beaten army is replaced, but not overnight.</summary>
    public void UpdataByWeek()
    {
        if (MissingArmies > 0) RaiseArmy();
    }

    void RaiseArmy()
    {
        var armies = World.worldTribeArmyDataList.Count(army => army.belong == tribe.ID);
        var posts = World.tribeStrongpointDataList.FindAll(post => post.belong == tribe.ID);
        var at = posts.Count > 0 ? posts[armies % posts.Count].pos : Position;
        World.AddOneTribeArmy(World.NewTribeArmy(tribe, at + Ways[armies * 3 % Ways.Length] * BesideOutpost));
    }

    /// <summary>Each tribe begins in another direction, and goes on until there is room.</summary>
    Vector3 PlaceForOutpost(int index)
    {
        var distance = Math.Clamp(data.GetRange() / 2, Nearest, Farthest);
        var places = Enumerable.Range(index + 2 * tribe.ID, Ways.Length).Select(way => Position + Ways[way % Ways.Length] * distance).ToList();
        return places.Find(World.HasRoomForOutpost) is var free && free != default ? free : places[0];
    }

    // Only while somebody looks at the map.
    protected override void OnEnable()
    {
        if (tribe != null) FlashData();
    }

    protected override void Update()
    {
        if (second.Due()) FlashData();
    }

    public void FlashData()
    {
        Show(belong, tribe.People);
        Show(friendliness, data.friendliness.ToString("+0;-0;0"));
        Show(military, data.military.ToString());
        friendliness.colour = data.friendliness >= 0 ? Tones.Good : Tones.Amber;
        FlashRange();
    }
}
