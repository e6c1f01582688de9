namespace Lamplight.Game.Rogues;

/// <summary>
/// Lets trouble come to a bunker that <see cref="BunkerSample"/> has furnished, by the game's own rules: "./play --look
/// trouble-thief" and the like. Nobody has to wait three weeks to see one.
/// </summary>
public sealed class TroubleSample : Script, IHasSample
{
    /// <summary>"104 4": the kind of a room, and how badly it is hurt (4 = wrecked), or how thick the gas lies in it (1 to 3).</summary>
    public List<string> damage = [], gas = [];
    /// <summary>The steam pipes are laid: 1 at low, 2 at high pressure; and they leak.</summary>
    public int steam;
    public bool leaks;
    /// <summary>Who comes: thief, robber, unpaid, envoy, tribute, ill, chase, fight, refugees, or the number of a story.</summary>
    public List<string> come = [];
    /// <summary>Where thieves and the ill are found, and how often the player has tapped them already.</summary>
    public int room = Ids.foodFactoryID, taps;
    /// <summary>What lies in the middle of the picture, and how far before it the camera stands.</summary>
    public Vector3 view;

    /// <summary>These parts of the display stay away.</summary>
    public List<string> without = ["ShowTipInHome", "DialogPanel", "GuidPanel", "BannerForTop", "WarringPanel", "SevenDayGifWin", "hand"];

    static HomeFieldManager Home => HomeFieldManager.Instance;
    static Gangs Wild => RandomSystem.Instance.gangsList[0];

    public void ShowSample() => Run(Show());

    IEnumerable<Wait> Show()
    {
        yield return Until(() => Object.Parent?.GetBelow<BunkerSample>()?.IsReady == true);
        foreach (var (site, stage) in damage.Select(Room)) Hurt(site, stage);
        foreach (var (site, thickness) in gas.Select(Room)) site.data.wastesGasV = 500 * thickness;
        if (steam > 0) Heat();
        foreach (var kind in come) Call(kind);
    }

    static (Building Room, int How) Room(string words)
    {
        var (kind, how) = (int.Parse(words.Split(' ')[0]), int.Parse(words.Split(' ')[1]));
        return (Home.GetBuildingsByID(kind).First(), how);
    }

    static void Hurt(Building site, int stage)
    {
        site.OnDestoring(site.hp - (RoomDamage.Down - stage) * 120);
    }

    void Heat()
    {
        SteamManager.Instance.steamLevel = steam;
        foreach (var pipe in SteamManager.Instance.steamPipeList) pipe.SwithSteam(steam);
        Home.powerStation!.data.totalSteam = leaks ? 1e7f : 2e5f;
    }

    void Call(string kind)
    {
        switch (kind)
        {
            case "thief" or "robber":
                var intruder = Appear(kind == "thief" ? 490 : 491);
                intruder.mGangs = Wild;
                intruder.TransState(ActionState.goDoBadThing);
                for (var tap = 0; tap < taps; tap++) intruder.BeClickedByPlayer();
                break;
            case "ill":
                var guest = Appear(200);
                guest.TransState(ActionState.rest);
                Infection.Begin(guest, after: 1);
                break;
            case "unpaid":
                var committee = (Committee)RandomSystem.Instance.gangsList[1];
                foreach (var (id, wages) in new[] { (904, 310), (902, 240), (905, 180) }) committee.OnAcceptDemandPay(wages, new ActorData { ID = id });
                Visit.Begin<Unpaid>(visit => (visit.committee, visit.speaker, visit.isCrowd) = (committee, committee.protestActorList[0], true));
                break;
            case "envoy":
                Wild.data.hateV = 60;
                Visit.Begin<Envoy>(visit => (visit.gangs, visit.words) = (Wild, "protest_Content"));
                break;
            case "chase":
                Visit.Begin<Chase>();
                break;
            case "fight":
                Visit.Begin<StreetBattle>();
                break;
            case "tribute":
                Visit.Begin<TributeCollector>();
                break;
            case "refugees":
                Visit.Begin<RunOntoOtherSideEvent>();
                break;
            default: // the number of a story
                Visit.Begin<StoryVisit>(visit => visit.coming = new RandomEvent { curType = StoryVisit.Kind, itemId = int.Parse(kind) });
                break;
        }
    }

    Client Appear(int kind)
    {
        var site = Home.GetBuildingsByID(room).First();
        var person = Visitors.Instance.CreatClient(kind, null)!;
        (person.curBuilding, person.Position) = (site, site.GetRandomPos());
        return person;
    }

    protected override void LateUpdate()
    {
        foreach (var name in without)
            if (Stage.Objects.Find(name) is { } part) (part.Active, part.Scale) = (false, Vector3.Zero);
        if (view == default) return;
        var camera = CamContrallor.Instance;
        camera.Object.Position = view + new Vector3(-1.3f, 10, 90);
        camera.zoomV = camera.Object.Position.Z;
    }
}
