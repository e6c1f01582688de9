namespace Lamplight.Game.Rogues;

/// <summary>Trouble in a bunker that <see cref="BunkerSample"/> has furnished: "./play --look trouble-thief" and the like.</summary>
public sealed class TroubleSample : Script, IHasSample
{
    /// <summary>"102 3": the kind of a room, and how badly it is hurt or how thick the gas lies in it.</summary>
    public List<string> damage = [], gas = [];
    /// <summary>The steam pipes are laid: 1 at low, 2 at high pressure.</summary>
    public int steam;
    /// <summary>What lies in the middle of the picture, and how far before it the camera stands.</summary>
    public Vector3 view;
    /// <summary>Signs and names of the rooms are left out.</summary>
    public bool noSigns;
    /// <summary>These parts of the display stay away.</summary>
    public List<string> without = ["InfoTipManager", "ShowTipInHome", "DialogPanel", "GuidPanel", "BannerForTop", "WarringPanel", "SevenDayGifWin", "EventShowPanel", "hand", "gains", "wishes"];

    public void ShowSample() => Run(Show());

    IEnumerable<Wait> Show()
    {
        yield return Until(() => Object.Parent?.GetBelow<BunkerSample>()?.IsReady == true);
        foreach (var (room, stage) in damage.Select(Room)) Stage.Resources.Make("Prefabs/Scence/RoomDamage", room.Object)!.Get<RoomDamage>()!.stage = stage;
        foreach (var pipe in SteamManager.Instance.steamPipeList)
        {
            pipe.lowSteamSys!.Active = steam == 1;
            pipe.hightSteamSys!.Active = steam == 2;
        }
        foreach (var (room, thickness) in gas.Select(Room)) new SceneObject("gas", room.Object).Add(new Effect { use = "gas." + thickness });
    }

    static (Building Room, int How) Room(string words)
    {
        var (kind, how) = (int.Parse(words.Split(' ')[0]), int.Parse(words.Split(' ')[1]));
        return (HomeFieldManager.Instance.GetBuildingsByID(kind).First(), how);
    }

    protected override void LateUpdate()
    {
        if (view != default)
        {
            var camera = CamContrallor.Instance;
            camera.Object.Position = view + new Vector3(-1.3f, 10, 90);
            camera.zoomV = camera.Object.Position.Z;
        }
        if (noSigns) CamContrallor.Instance.homeCam!.hiddenLayers |= 1 << 17;
        foreach (var name in without)
            if (Stage.Objects.Find(name) is { } part) (part.Active, part.Scale) = (false, Vector3.Zero);
    }
}
