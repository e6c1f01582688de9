namespace Lamplight.Game.Rocket;

/// <summary>
/// The Ember leaves. Its plates shut, everybody counts, and it rises past the bunker, through the road and into the sky. An
/// evening comes over those who stay; then the game goes back to its first screen. What was saved before stays as it is.
/// </summary>
public sealed partial class Launch : Manager<Launch>
{
    /// <summary>What is kept for ever of a flight: which Ember it was, counted from 1.</summary>
    public const string HasFlown = "emberHasFlown";

    const int From = 10; // what the countdown begins with
    const float Shuts = .9f; // from one floor to the next
    const float Haste = 3.4f; // units a second, more each second
    const float Surface = 30, Length = 53;
    const float FullSpeedAfter = 8, SlowsIn = 6;
    const float Evening = .455f, Dusk = .55f, Night = .7f; // hours
    const float FromAfar = 262;
    const float Plume = 1.25f; // size of the flame in the sky

    static readonly Vector3 WholeBunker = new(24.2f, -14.6f, 0), Road = new(30, 50, 0);

    public StoryEye eye = null!;
    public SceneObject ship = null!, jet = null!, trail = null!, spark = null!, pit = null!, corridors = null!, street = null!;
    public Effect flame = null!;
    public Sound music = null!;
    public Widget view = null!;
    public Button skipBut = null!;
    public Label count = null!, flown = null!;
    public SceneObject evening = null!, star = null!;
    public Label aboard = null!, passengers = null!, lastWords = null!;

    float lamps = 1; // of the bunker, which give way to a greater light
    bool isKnown, isOver;

    static RocketManager Ember => RocketManager.Instance;

    /// <summary>From now on nothing is saved.</summary>
    public static bool IsOn => InstanceOrNull != null;

    public static void Begin()
    {
        if (IsOn) return;
        if (HomeBattle.Instance.IsFought)
        {
            Notices.ShowLine(Text("ember_fight_first"));
            return;
        }
        var store = Stage.Current.Store;
        var isKnown = store.Has(HasFlown);
        // The same one counts once, however often it leaves.
        store.Set(HasFlown, Math.Max(store.Int(HasFlown), GameInfo.Instance.UserData.periodNum + 1));
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        var launch = Stage.Current.Resources.Make("Rocket/Parts/Launch")!.Get<Launch>()!;
        launch.isKnown = isKnown;
        launch.Run(launch.Play());
    }

    /// <summary>Nobody turns their eyes away who hasn't seen it fly before.</summary>
    protected override void Start() => (skipBut.Active, skipBut.Click, view.Back) = (isKnown, Skip, Skip);

    void Skip()
    {
        if (skipBut.Active) Run(GoDark());
    }

    IEnumerable<Wait> Play()
    {
        ClearTheStage();
        yield return Run(ShutPlates());
        yield return Run(CountDown());
        yield return Run(Ignite());
        yield return Run(Climb());
        yield return Run(Stay());
        yield return Run(GoDark());
    }

    /// <summary>Raids, visitors and the calendar wait for another life.</summary>
    void ClearTheStage()
    {
        var panels = UICameraManager.Instance;
        panels.HidePanels();
        foreach (var panel in panels.panleList.Where(panel => panel is not WarringPanel).ToList()) panel.Object.Active = false;
        foreach (var other in (Script?[])[GameBeginFlow.InstanceOrNull, InfoTipManager.InstanceOrNull, RandomSystem.InstanceOrNull,
            PlayerOrPauseBut.InstanceOrNull, HomeBattle.InstanceOrNull])
        {
            other?.Object.Active = false;
        }
        foreach (var raider in Stage.Objects.Every<Monster>()) raider.Object.Active = false;
        foreach (var airship in Stage.Objects.Every<Feiting>()) airship.powerSlider.Object.Parent!.Active = false;
        HomeFieldManager.Instance.Enabled = false; // neither music nor customers
        // While the plates shut nobody sees the sky. It takes them all afternoon, and they wait for better weather.
        HomeWeatherManager.Instance.ClearUp();
        HomeWeatherManager.Instance.Enabled = TimeSystem.Instance.Enabled = false;
        ShowHour(Evening);
        MoveMask.InstanceOrNull?.inShow = true; // no taps, but no bars either: the sky shall be high
        HomeFieldManager.Instance.PlayBgAudio(false);
        GatherCrowd();
    }

    /// <summary>From the engine up, each with its bang.</summary>
    IEnumerable<Wait> ShutPlates()
    {
        music.Play();
        eye.Cut(Middle(RocketPart.Engine), 46);
        for (var part = RocketPart.Engine; part >= RocketPart.EscapePod; part--)
        {
            eye.Glide(Middle(part), 44, haste: 3.5f);
            Ember.GetRockpartByID(part)!.Close();
            MyTool.SetAudio(part == RocketPart.EscapePod ? "hatch" : "liftStops");
            eye.Shake(.12f, .25f);
            yield return Seconds(part == RocketPart.EscapePod ? .3f : Shuts);
        }
    }

    /// <summary>The road over the shaft is two doors.</summary>
    void OpenRoad()
    {
        Stage.Objects.Find("exitDoors")?.Get<Model>()?.use = "exit.open";
        MyTool.SetAudio("boulderShifts");
        eye.Shake(.2f, 1);
    }

    static Vector3 Middle(int part) => Ember.GetRockpartByID(part)!.Position + new Vector3(0, 3.3f, -4);

    /// <summary>Seen from the road, from the rooms, and at last from the pad.</summary>
    IEnumerable<Wait> CountDown()
    {
        eye.Cut(new Vector3(6, 34, 0), 52);
        eye.Glide(new Vector3(16, 34, 0), 52, haste: .25f);
        OpenRoad();
        for (var left = From; left > 0; left--)
        {
            if (left == 7) eye.Cut(FullestRoom + new Vector3(0, 2, 0), 40);
            if (left == 7) eye.Glide(FullestRoom + new Vector3(4, 2, 0), 50, haste: .3f);
            if (left == 3) eye.Cut(new Vector3(43, -57, 0), 46);
            if (left == 3) eye.Glide(new Vector3(43, -62, 0), 38, haste: .5f);
            if (left == 2) MyTool.SetAudio("launch"); // it begins with the pumps
            Call(left);
            this.Count(lamps, .28f + .072f * (left - 1), 1, now => lamps = now);
            yield return Seconds(1);
        }
    }

    void Call(int left)
    {
        (count.text, count.alpha, count.Object.Scale) = (left.ToString(), 1, new Vector3(.7f));
        count.Object.ScaleTo(1, .25f).Ease(Ease.OutBack);
        count.FadeTo(0, .3f).After(.65f);
        MyTool.SetAudio(Audio.tick);
        Cheer();
    }

    IEnumerable<Wait> Ignite()
    {
        foreach (var part in Ember.rockPartList) part.Object.SetParent(ship);
        foreach (var boulder in Ember.stoneManager.stoneList) boulder.Object.Active = false;
        Ember.rockSlider.Object.Active = false;
        jet.Active = pit.Active = true;
        eye.Cut(new Vector3(43, -60, 0), 40);
        eye.Shake(.6f, 12);
        RocketEnginie.ShakeBunker(everywhere: true);
        yield return Seconds(1);
        corridors.Active = true;
        eye.Glide(WholeBunker, 205, haste: 1.5f);
    }

    /// <summary>Slowly at first. The words come when it is in the sky, and ten seconds later it is one of the stars.</summary>
    IEnumerable<Wait> Climb()
    {
        var (pad, start, up) = (ship.Position, Now, 0f);
        void Rise()
        {
            (up, var away) = Way(Now - start);
            Place(pad + new Vector3(0, up - eye.eye.rake * away, away)); // what is far seems to stand higher by itself
        }

        for (; ship.Position.Y + Length < Surface - 6; Rise()) yield return NextFrame;
        street.Active = true;
        eye.Cut(Road, 112);
        eye.Shake(.5f, 4);
        Cheer();
        for (; ship.Position.Y < Surface - 4; Rise()) yield return NextFrame;
        (trail.Active, jet.Active, corridors.Active, lamps) = (true, false, false, 1);
        eye.Glide(new Vector3(27, 72, 0), FromAfar, haste: 1.6f);
        for (; ship.Position.Y < Surface + 26; Rise()) yield return NextFrame;
        Fade(flown);
        GrowDark(Dusk, 9);
        for (var seen = Now + 10; Now < seen; Rise())
        {
            eye.Glide(new Vector3(27, pad.Y + up + 8, 0), FromAfar, haste: 2);
            if (Now > seen - 2.5f) BurnOut();
            yield return NextFrame;
        }
    }

    void BurnOut()
    {
        foreach (var smoke in trail.All<Effect>().Concat(street.All<Effect>())) smoke.stopped = true;
    }

    /// <summary>
    /// Very far away it is as well put nearer and smaller: it looks the same, no haze reaches it, and it keeps its place in the sky
    /// when the eye turns away.
    /// </summary>
    void Place(Vector3 place)
    {
        const float sky = 420; // from the eye
        var stand = eye.Object.Position;
        var distance = place.Z - stand.Z;
        var part = MathF.Min(1, sky / distance);
        // Where all lines of sight meet in a view that shows higher what lies deeper.
        var from = stand with { Y = stand.Y - eye.eye.rake * stand.Z };
        (ship.Position, ship.Scale, flame.size) = (Vector3.Lerp(from, place, part), new Vector3(part), Plume * part);
        spark.Scale = new Vector3(distance / 60); // its light can still be seen
    }

    /// <summary>Faster and faster up to the road, then farther and farther away from us.</summary>
    static (float Up, float Away) Way(float seconds)
    {
        var late = MathF.Max(0, seconds - FullSpeedAfter);
        var early = seconds - late;
        return (Haste / 2 * early * early + Haste * FullSpeedAfter * SlowsIn * (1 - MathF.Exp(-late / SlowsIn)), MathF.Exp(.9f * late) - 1);
    }

    IEnumerable<Wait> GoDark()
    {
        if (isOver) yield break;
        isOver = true;
        WarringPanel.Instance.FlashMask(isBlack: true, 5, .5f);
        yield return Seconds(3);
        Stage.Scenes.Load("starGame");
    }

    protected override void LateUpdate()
    {
        if (lamps < 1) DimRooms();
        if (evening.Active) SendHome();
    }

    /// <summary>Rooms set their own light in each frame; here it sinks.</summary>
    void DimRooms()
    {
        foreach (var thing in Stage.Shown.Of<Model>())
            if (thing is Model room && room.Object.WorldPosition is { X: < 28, Y: < 29 and > -24 }) room.power = MathF.Min(room.power, lamps);
    }
}
