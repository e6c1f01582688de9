namespace Lamplight.Game.Platform;

/// <summary>
/// How a player comes to the windows and the moments of a game that is under way: "./play --look NAME" and the tests take the same way,
/// with what the game's own rules do. What a button of the display or the menu of a room leads to needs no line here.
/// </summary>
public static partial class Ways
{
    /// <summary>The kept game in which most windows have something to show.</summary>
    public const string UsualGame = "week-6";

    /// <param name="Game">The kept game in which these ways begin.</param>
    /// <param name="AreShort">A tap or two in the bunker, and back again. Elsewhere somebody comes, goes or fights.</param>
    /// <param name="Scene">Where it stands.</param>
    sealed record Part(string Game, Dictionary<string, Action> Ways, bool AreShort = false, string Scene = "game");

    static readonly Part[] Parts =
    [
        new("week-1", FirstDays), new("week-2", SecondWeek), new("week-3", FirstRaid),
        new(UsualGame, AtHome, AreShort: true), new(UsualGame, InTrouble), new(UsualGame, InBattle),
        new(UsualGame, YoungStreet), new("week-3", BelowGround),
        new("week-12", GrownUp, AreShort: true), new("week-12", OnTheStreet, AreShort: true),
        new("week-12", LateRaid), new("week-12", AtTheGate), new("week-12", Outside), new("week-12", NearlyThere),
        new("launch", LastDay),
        new("week-12", AtTheTitle, Scene: "starGame"), new("week-12", BeforeAll, Scene: "agreement"),
    ];

    static GameInfo Game => GameInfo.Instance;
    static HomeFieldManager Home => HomeFieldManager.Instance;

    static Part? PartOf(string name) => Parts.FirstOrDefault(part => part.Ways.ContainsKey(OtherNames.GetValueOrDefault(name, name)));

    /// <summary>All windows and moments that have a line here.</summary>
    public static IEnumerable<string> Known => Parts.SelectMany(part => part.Ways.Keys).Concat(OtherNames.Keys);

    public static bool Lead(string name) => Known.Contains(name);

    public static string GameFor(string name) => PartOf(name)?.Game ?? UsualGame;

    /// <summary>The window that opens at the end of the way; none for a moment in the bunker or outside.</summary>
    public static string? WindowAt(string name) =>
        new[] { name, OtherNames.GetValueOrDefault(name, name) }.FirstOrDefault(window => char.IsUpper(window[0]));

    public static string SceneFor(string name) => PartOf(name)?.Scene ?? "game";

    /// <summary>Another one can follow in the same game.</summary>
    public static bool IsShort(string name) => PartOf(name)?.AreShort != false;

    /// <summary>Sets out for it. Some ways take a while: visitors have to walk up the road first.</summary>
    public static void Take(string name)
    {
        name = OtherNames.GetValueOrDefault(name, name);
        if (PartOf(name) is { } part) part.Ways[name]();
        else if (RoomWith(name) is { } room) Panels.Open(name, room);
        else if (Panels.Stands(name)) Panels.Open(name);
    }

    /// <summary>Somebody who looks at the screen sees it.</summary>
    public static bool IsOpen(Stage stage, string window) =>
        stage.Objects.Every<Script>().Any(script => script.GetType().Name == window && (script switch
    {
        PanelBase panel => panel.IsOpen,
        _ when script.GetType().GetField("view")?.GetValue(script) is Widget view => view.Object.IsShown,
        _ => script.Object.IsShown,
    }));

    /// <summary>Whoever was called is still walking up the road.</summary>
    public static bool SomebodyComes(Stage stage) => stage.Objects.Every<Client>().Any(visitor => visitor.actionState == ActionState.goWaitForEvent);

    /// <summary>A room whose menu has a button for this window.</summary>
    static Building? RoomWith(string window) =>
        Rooms.FirstOrDefault(room => UnitHomeClickUnit.ButtonsOf(room).Exists(button => UnitTypeClickUnit.PanelOf(button, room) == window));

    /// <summary>Finished rooms, those with people at work first.</summary>
    static IEnumerable<Building> Rooms => Home.GetAllBuilding().Where(room => room.data.hasBuilded).OrderByDescending(room => room.actorList.Count);

    static Building Room(int kind) => Rooms.First(room => room.ID == kind);

    static void LookAt(Vector3 place) => CamContrallor.Instance.SliderToPos(place, slider: false);

    /// <summary>As near as a player can come.</summary>
    static void ComeNear(Vector3 place)
    {
        const float nearest = 20, above = 10, sky = 8, ground = 28;
        LookAt(place);
        var camera = CamContrallor.Instance;
        // A wide picture shows less of the sky.
        var higher = place.Y > ground ? sky * Stage.Current.Screen.Breadth : 0;
        camera.Object.Position = new Vector3(place.X, place.Y + above + higher, nearest);
        camera.zoomV = nearest;
    }

    static void ComeNear(int room) => ComeNear(Room(room).Position);

    static void LookAt(int room) => LookAt(Room(room).Position);

    static void LookFromAfar() => CamContrallor.Instance.ZoomForce(true);

    /// <summary>Another hour of the same day, from 0 at dawn to 1.</summary>
    static void SetHour(float hour) => TimeSystem.Instance.curDay = (int)TimeSystem.Instance.curDay + hour;

    static T First<T>() where T : class => Stage.Current.Objects.Every<T>().First();

    static void Run(IEnumerable<Wait> way) => UICameraManager.Instance.Run(way);
}
