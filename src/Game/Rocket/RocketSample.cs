namespace Lamplight.Game.Rocket;

/// <summary>Shows the shaft at any point of the long work: "./play --look ember-whole" and the like.</summary>
public sealed class RocketSample : Script, IHasSample
{
    /// <summary>How many boulders are left, from the floor up, and how many of the eighteen components are fitted, from the top down.</summary>
    public int boulders = 153, fitted;
    /// <summary>Some that are gone before their turn.</summary>
    public List<int> gone = [];
    /// <summary>Where the lift hangs.</summary>
    public Vector3 lift = new(40, -2, 0);
    /// <summary>Light in the rocket's rooms, from 0 to 1.</summary>
    public float power = 1;
    /// <summary>The plates before the rooms are closed.</summary>
    public bool shut;
    /// <summary>The passenger deck is furnished for sleepers.</summary>
    public bool sleepers;
    /// <summary>How far the rocket has left its pad.</summary>
    public float rise;
    /// <summary>The lamps of the bunker, from 0 to 1; below 1 they have given way to a greater light.</summary>
    public float bunkerLight = 1;
    /// <summary>Signs, bubbles and prompts of the rooms are left out.</summary>
    public bool noSigns;
    /// <summary>The window of the control room is open: "ready", or "early".</summary>
    public string panel = "";
    /// <summary>A line that the game shows in the middle.</summary>
    public string line = "";
    /// <summary>What the customers in the shaft say, one after the other.</summary>
    public List<string> remarks = [];
    /// <summary>What lies in the middle of the picture, and how far before it the camera stands.</summary>
    public Vector3 view;
    /// <summary>These parts of the display stay away.</summary>
    public List<string> without = ["InfoTipManager", "ShowTipInHome", "DialogPanel", "GuidPanel", "BannerForTop", "WarringPanel", "SevenDayGifWin", "EventShowPanel", "hand"];

    static SceneObject Shaft => RocketManager.Instance.stoneManager.Object.Parent!;

    public void ShowSample()
    {
        foreach (var (place, boulder) in RocketManager.Instance.stoneManager.stoneList.Index()) boulder.Object.Active = place < boulders && !gone.Contains(place);
        for (var part = 0; part < 7; part++) Furnish(Shaft.Find($"part{200 + part}")!, part);
        PlaceLift();
        for (var part = 200; part < 207; part++) Shaft.Find($"part{part}")!.Position += new Vector3(0, rise, 0);
        Shaft.Find("garland")!.Active = fitted == 18 && !shut;
        if (rise > 0) Shaft.Find("exitDoors")!.Get<Model>()!.use = "exit.open";
        if (remarks.Count > 0) Run(Remark());
        if (panel != "") Run(OpenPanel());
        if (line != "") Run(SayLine());
        foreach (var lamps in Shaft.Children.Where(child => child.Name is "walls" or "tower")) lamps.Get<Model>()!.power = power;
    }

    protected override void LateUpdate()
    {
        if (view != default) CamContrallor.Instance.Object.Position = view + new Vector3(-1.3f, 10, 90);
        if (noSigns) CamContrallor.Instance.homeCam!.hiddenLayers |= 1 << 17;
        if (bunkerLight < 1)
            foreach (var room in Stage.Objects.Every<Model>())
                if (room.Object.WorldPosition is { X: < 28, Y: < 29 and > -24 }) room.power = MathF.Min(room.power, bunkerLight);
        foreach (var name in without)
            if (Stage.Objects.Find(name) is { } part) (part.Active, part.Scale) = (false, Vector3.Zero);
    }

    IEnumerable<Wait> SayLine()
    {
        yield return Seconds(4.6f);
        Stage.Messages.Send(Notices.waringLine, Text(line));
    }

    IEnumerable<Wait> OpenPanel()
    {
        yield return Seconds(3.6f);
        RockControlRoom_Panel.Instance.sampleIsReady = panel == "ready";
        RockControlRoom_Panel.Instance.ShowSample();
    }

    IEnumerable<Wait> Remark()
    {
        yield return Seconds(3.6f);
        var people = Stage.Objects.Every<Client>().Where(person => person.Position is { X: > 28.5f, Y: < -10 }).ToArray();
        foreach (var (person, words) in people.Zip(remarks)) person.ShowMood(words, Mood.none);
    }

    void Furnish(SceneObject part, int place)
    {
        foreach (var child in part.Children.ToArray())
        {
            if (child.Name.StartsWith("slot")) child.Active = (place - 1) * 3 + child.Name[4] - '0' < fitted;
            if (child.Name.StartsWith("light"))
            {
                child.Active = boulders < 60 && rise == 0;
                child.Get<Billboard>()!.colour = (place - 1) * 3 + child.Name[5] - '0' < fitted ? Tones.Good : Tones.Closed;
            }
            if (child.Name is "landing" or "sign") child.Active = boulders < 60 && rise == 0;
            if (child.Name == "sign") child.Get<Text3D>()!.text = GUItool.NameOf(200 + place);
            if (child.Name == "shut") child.Active = shut;
            if (child.Name is "torn" or "mended") child.Active = shut && child.Name == "mended" == power > .5f;
            if (child.Name == "hull") child.Active = place == 0 ? boulders <= 120 : !shut;
            if (shut && child.Name.StartsWith("slot")) child.Active = false;
            if (child.Name == "buried") child.Active = boulders > 120;
            if (child.Name is "hotel" or "sleep") child.Active = fitted > 6 && !shut && child.Name == "sleep" == sleepers;
            if (child.Name is not ("buried" or "shut" or "torn")) child.Get<Model>()?.power = power;
            if (child.Name == "shut" && power > .5f) (child.Get<Model>()!.tint, child.Get<Model>()!.power) = (Colour.White, power);
        }
    }

    void PlaceLift()
    {
        const float Rail = 5.2f;
        var cage = Shaft.Find("lift")!;
        cage.Position = lift;
        cage.Find("trolley")!.Position = new Vector3(0, Rail - lift.Y, 0);
        cage.Find("cable")!.Get<Line>()!.points = [new(0, 3.9f, 0), new(0, Rail - lift.Y, 0)];
    }
}
