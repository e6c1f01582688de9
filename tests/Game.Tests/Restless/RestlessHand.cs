using System.Text.RegularExpressions;

namespace Lamplight.Game.Tests.Restless;

/// <summary>
/// Somebody who understands nothing and presses whatever can be pressed, with real touches in the living game. Writes down
/// what no player should ever see: exceptions, numbers below zero, people who are lost, keys in place of words, words that run into
/// each other, and windows that nobody can leave.
/// </summary>
sealed partial class RestlessHand
{
    const int LastDeeds = 12;

    /// <summary>So many taps may go by before somebody who presses at random has to be out of a window.</summary>
    const int Patience = 600;

    /// <summary>A played scene or a long way of the camera may take so many seconds.</summary>
    const float LongestScene = 40;

    readonly Play play;
    readonly Chance chance;
    readonly Queue<string> last = [];
    readonly Dictionary<string, int> pressed = [];
    readonly HashSet<string> known = [];
    string window = "";
    int tapsInWindow;
    float displaySeen, paceSeen;

    public RestlessHand(Play play, int seed)
    {
        (this.play, chance) = (play, new Chance(seed));
        play.Stage.Log.Written += line => { if (line.Contains("Exception")) Note(line); };
    }

    /// <summary>What went wrong, each with the last things that were done before.</summary>
    public List<string> Faults { get; } = [];

    public int Deeds { get; private set; }

    Stage Stage => play.Stage;

    /// <summary>Plays on until so many seconds have passed in the game.</summary>
    public void Play(float seconds)
    {
        var passed = 0f;
        for (var most = Deeds + 4 * seconds; passed < seconds && Deeds < most; Deeds++)
        {
            var before = Stage.Clock.Now;
            Do();
            Rest();
            passed += MathF.Max(0, Stage.Clock.Now - before);
            Look();
        }
    }

    void Do()
    {
        if (chance.Roll(.005f)) Give();
        switch (chance.Range(0, 999))
        {
            case < 620: PressWidget(); break;
            case < 800: PressThing(); break;
            case < 840: Tap("somewhere", Anywhere()); break;
            case < 890: Drag(); break;
            case < 920: Wheel(); break;
            case < 940: Strike((Key)chance.Range((int)Key.Enter, (int)Key.F12)); break;
            case < 945: PullTheWindow(); break;
            case < 950: ReadAnotherLanguage(); break;
            default: Strike(Key.Escape); break;
        }
    }

    /// <summary>Mostly one tap follows the next; now and then the game is left to itself.</summary>
    void Rest() => Stage.Run(chance.Range(0, 99) switch { < 70 => .2f, < 97 => 1.5f, _ => chance.Range(5f, 90f) }, .1f);

    /// <summary>Who presses at random is always poor, and sees little of what money can buy.</summary>
    void Give()
    {
        if (GameInfo.InstanceOrNull is not { isInit: true } game) return;
        game.AddOrSubCoin(chance.Pick([100, 3000, 30000]));
        game.AddOrSubDiamond(chance.Pick([5, 50, 500]));
        foreach (var id in game.wareHouse.warehouseObjDic.Keys.ToList())
            if (chance.Roll(.3f)) game.AddObjToWareHouse(id, chance.Range(1, 60), true);
    }

    void PressWidget()
    {
        var near = new List<(string, Vector2)>();
        foreach (var place in Stage.Widgets.Placed)
            if (Answers(place.Widget) && place.Alpha > 0 && Stage.Screen.Area.Contains(place.Middle))
                near.Add((NameOf(place.Widget.Object), place.Middle));
        TapOneOf(near);
    }

    static bool Answers(Widget widget) =>
        widget is Toggle or Slider or TextInput or Button { Hold: not null } || widget.Click != null || widget.Press != null || widget.Drag != null;

    void PressThing()
    {
        if (Stage.Shown.MainEye is not { } eye) return;
        var near = new List<(string, Vector2)>();
        foreach (var collider in Stage.Objects.Every<Collider>())
        {
            var seen = Stage.Screen.ToUi(collider.Bounds.Middle, eye);
            var at = new Vector2(seen.X, seen.Y);
            if (seen.Z > 0 && Stage.Screen.Area.Contains(at))
                near.Add((string.Join('+', collider.Object.Scripts.Select(script => script.GetType().Name)), at));
        }
        TapOneOf(near);
    }

    /// <summary>What was seldom pressed so far tempts most.</summary>
    void TapOneOf(List<(string Name, Vector2 At)> near)
    {
        if (near.Count == 0) return;
        var (name, at) = Enumerable.Range(0, chance.Pick([1, 3, 30])).Select(_ => chance.Pick(near))
            .MinBy(thing => pressed.GetValueOrDefault(thing.Name));
        Tap(name, at);
    }

    Vector2 Anywhere() => new Vector2(chance.Range(-.5f, .5f), chance.Range(-.5f, .5f)) * Stage.Screen.Size;

    void Tap(string name, Vector2 at)
    {
        Remember(name);
        Stage.Tap(at);
    }

    void Drag()
    {
        var (from, to) = (Anywhere(), Anywhere());
        Remember("drag");
        Stage.Input.Press(Stage.Screen.ToPixels(from));
        for (var part = 0f; part <= 1; part += .25f)
        {
            Stage.Input.Move(Stage.Screen.ToPixels(Vector2.Lerp(from, to, part)));
            Stage.Step(.05f);
        }
        Stage.Input.Release(Stage.Screen.ToPixels(to));
        Stage.Step(.05f);
    }

    void Wheel()
    {
        Remember("wheel");
        Stage.Input.PointAt(Stage.Screen.ToPixels(Anywhere()));
        Stage.Input.Wheel(chance.Range(-6, 6));
    }

    void Strike(Key key)
    {
        Remember("key " + key);
        Stage.Input.KeyDown(key);
        Stage.Step(.05f);
        Stage.Input.KeyUp(key);
    }

    void PullTheWindow()
    {
        Remember("another window size");
        Stage.Screen.Window = chance.Pick<Vector2>([new(1080, 1920), new(1366, 768), new(1280, 960), new(800, 1400)]);
    }

    void ReadAnotherLanguage()
    {
        Remember("another language");
        Stage.Texts.Language = chance.Pick([Language.Chinese, Language.English]);
    }

    void Remember(string deed)
    {
        pressed[deed] = pressed.GetValueOrDefault(deed) + 1;
        last.Enqueue(deed);
        if (last.Count > LastDeeds) last.Dequeue();
    }

    void Note(string what)
    {
        if (known.Add(what.Split(" (time ")[0]))
            Faults.Add($"{what}\n    on day {TimeSystem.InstanceOrNull?.curDay:0.00} after: {string.Join(", ", last)}");
    }

    void Look()
    {
        LookForTheWayOut();
        LookForWords();
        LookForCollisions();
        if (GameInfo.InstanceOrNull is not { isInit: true } game) return;
        foreach (var (what, value) in NeverBelowZero(game))
            if (!(value >= 0)) Note($"{what} below zero");
        var staff = AdminstorManager.Instance;
        foreach (var person in staff.adminstorList.Concat<ActorBase>(staff.crewList).Concat(staff.soldierList))
            if (!person.Exists()) Note($"{person.data.actorName} is gone, but still on the list");
        LookForTheDisplay(game);
    }

    static IEnumerable<(string What, float Value)> NeverBelowZero(GameInfo game) =>
    [
        ("coins", game.curCoinNum), ("pure water", game.curdiamond), ("lucky coins", game.curLuckyCoin), ("air", game.curOxygenV),
        ("power", game.powerStation?.GetCurCapcity() ?? 0),
        .. game.wareHouse.warehouseObjDic.Concat(game.wareHouse.rocketWarehouseObjDic).Select(thing => ("stock of " + thing.Key, (float)thing.Value)),
    ];

    void LookForTheWayOut()
    {
        var now = "";
        foreach (var place in Stage.Widgets.Placed)
            if (place.Widget is Modal) now = place.Widget.Object.Path;
        (tapsInWindow, window) = (now.Length > 0 && now == window ? tapsInWindow + 1 : 0, now);
        if (tapsInWindow == Patience) Note($"No way out of {window}, while time goes by at {Stage.Clock.Scale}");
    }

    void LookForWords()
    {
        foreach (var place in Stage.Widgets.Placed)
            if (place.Widget is Label { Shown: var words } && words.Contains('_') && LooksLikeKey().IsMatch(words))
                Note($"{NameOf(place.Widget.Object)} says \"{words}\"");
    }

    HashSet<string> collisions = [];

    /// <summary>Words that still run into each other at the next look: what glides past is none.</summary>
    void LookForCollisions()
    {
        SceneObject? top = null;
        foreach (var place in Stage.Widgets.Placed)
            if (place.Widget is Modal) top = place.Widget.Object.Parent;
        var now = top == null ? [] : Reading.Collisions(top).ToHashSet();
        foreach (var collision in now.Where(collisions.Contains)) Note($"{Stage.Screen.Window}: {collision}");
        collisions = now;
    }

    /// <summary>Such as objInfo_1710.</summary>
    [GeneratedRegex(@"(^|\s)[a-z]\w*_\d+($|\s)")]
    private static partial Regex LooksLikeKey();

    /// <summary>At home, with all windows closed and no fight, the display is there and time goes by.</summary>
    void LookForTheDisplay(GameInfo game)
    {
        var now = Stage.Clock.RealNow;
        var isQuiet = window.Length == 0 && game is { InHome: true, isLost: false } && !HomeBattle.Instance.IsFought && !Launch.IsOn
            && MoveMask.InstanceOrNull?.inShow != true
            && !UICameraManager.Instance.panleList.Exists(panel =>
                panel is { closeBut: not null, IsOpen: true } or BuildingChoiceWin { IsOpen: true });
        if (!isQuiet || MainUIPanel.Instance.IsOpen) displaySeen = now;
        if (!isQuiet || Stage.Clock.Scale == 1) paceSeen = now;
        if (now - displaySeen > LongestScene) Note("The display is gone");
        if (now - paceSeen > LongestScene) Note($"Time goes by at {Stage.Clock.Scale}");
    }

    /// <summary>The path without numbers, so that all rows of a list are one.</summary>
    static string NameOf(SceneObject thing) => string.Concat(thing.Path.Where(letter => !char.IsDigit(letter)));
}
