/*
 * Records what each window shows after several looks and some browsing, builds that window anew,
 * and reports where the two differ. Windows pairs windows with actions that open them; the test
 * runs these through Open, Browse and See, swaps the window with Anew, then asks Windows again for
 * actions bound to the new one. Time passes only through Stand, and Open, Browse and See rely on
 * it to let the stage catch up. One running game is shared by the whole test, so the order of
 * steps matters.
 */
namespace Lamplight.Game.Tests.Restless;

/// <summary>
/// Most tests open a window once. Here somebody has already looked at a neighbour in it, picked something and scrolled to the end: the
/// next look shows the same as a window that nobody has opened before. The clock of the game stands still, so nothing else can differ.
/// </summary>
public sealed class SecondLookTests : IDisposable
{
    /// <summary>Looks at something and spends nothing.</summary>
    static readonly string[] Curious = ["info", "open", "about", "edit", "fire"];

    readonly Play play = Play.GoOnWith("week-12");
    /// <summary>
    /// Picks the taps in Browse, apart from the stage's own chance, which Open seeds again. Its
    /// sequence runs on from window to window, so an entry added to Windows changes the taps in
    /// those after it.
    /// </summary>
    readonly Chance chance = new(1);

    public void Dispose() => play.Dispose();

    static GameInfo Game => GameInfo.Instance;
    static WorldScenceManager World => WorldScenceManager.Instance;

    /// <summary>Each window with what it can be about.</summary>
    static IEnumerable<(PanelBase Window, IEnumerable<Action> Looks)> Windows()
    {
        var rooms = HomeFieldManager.Instance.GetAllBuilding().Where(room => room.data.hasBuilded).ToList();
        // A lookup answers a missing key with an empty sequence, so without held areas that window
        // just gets no looks.
        var areas = Areas.Instance.All.Where(area => area.IsSeen).ToLookup(area => area.IsHeld);
        // The receiver of a method such as FlashData is fixed when its entry is yielded, so an
        // action keeps opening the instance of that moment.
        IEnumerable<Action> Of<T>(IEnumerable<T> all, Action<T> look) => all.Select(one => (Action)(() => look(one)));
        IEnumerable<Action> InRooms(string window, params int[] kinds) =>
            Of(rooms.Where(room => kinds.Contains(room.ID)).DistinctBy(room => (room.ID, room.data.level)), room => Panels.Open(window, room));

        yield return (FactoryPanelB.Instance, InRooms("FactoryPanelB", Ids.foodFactoryID, Ids.bulletFactoryID, Ids.energyFactoryID));
        yield return (ItemInfoWin.Instance, Of(new[] { 1, 11, 1002, 1004, 1020 }, ItemInfoWin.Instance.FlashDataById));
        yield return (GreenhousePanel.Instance, InRooms("GreenhousePanel", Ids.greenHouseID));
        yield return (BuildingUpgradeWin.Instance, InRooms("BuildingUpgradeWin", Ids.foodFactoryID, Ids.campID, Ids.wareHouseID));
        // There is only one thing to see here, so the same look is taken twice; the room is
        // searched for when the look runs.
        yield return (CampPanelB.Instance, Enumerable.Repeat<Action>(() => Panels.Open("CampPanelB", rooms.First(room => room.ID == Ids.campID)), 2));
        yield return (CharacterInfoWin.Instance, Of(AdminstorManager.Instance.adminstorList, CharacterInfoWin.Instance.FlashData));
        yield return (HeroCard.Instance, Of(Game.barracks!.heroList, HeroCard.Instance.FlashData));
        yield return (TechInfoWin.Instance, Of(Game.researchCenter!.data.scienceDataList.DistinctBy(research => research.type), TechInfoWin.Instance.FlashData));
        yield return (TribeWin.Instance, Of(TribeSystem.Instance.tribeList, TribeWin.Instance.FlashData));
        yield return (HeroSetWin.Instance, Of(areas[false], area => HeroSetWin.Instance.FlashData(new BattleMapData { refMap = area.pepleMapData })));
        yield return (MapInfoWin.Instance, Of(areas[false], MapInfoWin.Instance.FlashData));
        yield return (MapInfoWinB.Instance, Of(areas[true], MapInfoWinB.Instance.FlashData));
        yield return (WorldTribeWin.Instance, Of(World.worldTribeList, WorldTribeWin.Instance.FlashData));
        yield return (WorldArmyWin.Instance, Of(World.worldArmyList, WorldArmyWin.Instance.FlashData));
        yield return (IllustratedHandbookPanel.Instance, Enumerable.Repeat(IllustratedHandbookPanel.Instance.FlashData, 2));
        yield return (SlotManagerPanel.Instance, Enumerable.Repeat(SlotManagerPanel.Instance.FlashData, 2));
    }

    [Fact]
    public void What_was_looked_at_before_leaves_nothing_behind_in_a_window()
    {
        var problems = new List<string>();
        // The list fetches all windows before the loop destroys the first.
        foreach (var (window, looks) in Windows().ToList())
        {
            var all = looks.Take(4).ToList();
            foreach (var look in all)
            {
                Open(look);
                Browse();
            }
            // Recording starts only after all looks were browsed, so even look 0 comes after the
            // others; in the new window it is the very first. This must happen before Anew, which
            // destroys the window.
            var seen = all.ConvertAll(look => See(look, window));
            var again = Anew(window);
            // Its ways in name the old one.
            var fresh = Windows().First(entry => entry.Window == again).Looks.Take(4).Select(look => See(look, again)).ToList();
            // Both sides need equally many looks in the same order. The limit of 4 holds for both
            // directions together: 3 leftovers and 5 missing lines give 3 + 1.
            for (var i = 0; i < all.Count; i++)
                problems.AddRange(seen[i].Except(fresh[i]).Select(line => $"{window.GetType().Name}, look {i}, only after others: {line}")
                    .Concat(fresh[i].Except(seen[i]).Select(line => $"{window.GetType().Name}, look {i}, only at first: {line}")).Take(4));
        }
        Assert.True(problems.Count == 0, string.Join('\n', problems));
        play.HasNoFaults();
    }

    /// <summary>The same window as it was when the game began. Nobody has ever touched it.</summary>
    PanelBase Anew(PanelBase window)
    {
        // The name is read before the object goes, and has to match a layout file, or First
        // throws.
        var name = window.Object.Name;
        window.Object.Destroy();
        Stand(.1f);
        var made = play.Stage.Resources.Make(LayoutFiles.All.First(file => file.Name == name).Path)!;
        Stand(.1f);
        return made.Get<PanelBase>()!;
    }

    void Open(Action look)
    {
        // The same seed before every look gives random content the same numbers in the old and the
        // new window.
        play.Stage.Chance.Seed(1);
        look();
        Stand(.3f);
    }

    HashSet<string> See(Action look, PanelBase window)
    {
        Open(look);
        var seen = new HashSet<string>();
        // A widget counts only if something can be read from it: neither an empty label nor a
        // plain widget without a tip leaves a line.
        foreach (var place in play.Stage.Widgets.Placed)
            if (place.Alpha > 0 && place.Widget.Object.IsIn(window.Object) && LookOf(place.Widget) is { Length: > 0 } seenThere)
                seen.Add($"{place.Widget.Object.Path} at {Exact(place.Middle.X)} {Exact(place.Middle.Y)}: {seenThere}");
        Leave();
        return seen;
    }

    /// <summary>To the hundredth: half a point, summed up in another order, would be rounded up at one look and down at the next, and 0 to -0.</summary>
    static string Exact(float place) => place.ToString("0.00;-0.00;0.00");

    /// <summary>
    /// A label "Food" with the tip "12 left" gives "Food (12 left)".
    /// </summary>
    static string LookOf(Widget widget) => (widget switch
    {
        Label label => label.Shown,
        Sprite sprite => sprite.Shown + (sprite.grey ? " in grey" : ""),
        _ => "",
    }) + (widget.Tip?.Invoke() is { Length: > 0 } tip ? $" ({tip})" : "");

    /// <summary>To the end of each list, with a tap here and there.</summary>
    void Browse()
    {
        foreach (var list in play.Stage.Objects.Every<ScrollView>().Where(list => list.Object.IsShown)) list.ScrollBy(5000);
        for (var taps = 0; taps < 4; taps++)
        {
            Stand(.1f);
            // Gathered afresh for each tap, since the last one may have changed the screen.
            // Buttons must be named in Curious, and a widget covered at its middle is passed over.
            var near = new List<Vector2>();
            foreach (var place in play.Stage.Widgets.Placed)
                if (place.Widget is { Click: not null } widget and not Modal && (widget is not Button || Curious.Contains(widget.Name))
                    && play.Stage.Widgets.At(place.Middle) == widget) near.Add(place.Middle);
            if (near.Count > 0) play.Stage.Tap(chance.Pick(near));
        }
        Leave();
    }

    void Leave()
    {
        UICameraManager.Instance.HidePanels();
        Stand(.1f);
    }

    void Stand(float seconds)
    {
        for (var left = seconds; left > 0; left -= .05f)
        {
            // Set before every step, because a look or the step before may have set the clock
            // going. Stand(.1f) makes two steps.
            play.Stage.Clock.Scale = 0;
            play.Stage.Step(.05f);
        }
    }
}
