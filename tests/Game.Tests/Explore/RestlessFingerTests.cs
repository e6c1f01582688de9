/*
 * Plays five journeys per seed, one for each kind of field, with random key presses, taps and back
 * presses until the party is no longer out. Act performs one deed and returns its name, which goes
 * into the failure message; CanBePressed decides what may be tapped. After a journey the game must
 * be back home with consistent hero lists, and that same game then serves the next kind. The whole
 * run must end without faults.
 */
namespace Lamplight.Game.Tests.Explore;

/// <summary>Somebody who presses whatever can be pressed, and never reads it.</summary>
public sealed class RestlessFingerTests
{
    /// <summary>
    /// Limits deeds, not seconds. As a deed starts with 0.4 seconds of play, 2500 of them leave a
    /// journey at least 1000 seconds before it counts as stuck.
    /// </summary>
    const int Patience = 2500;
    /// <summary>
    /// Right and Up stand here twice, so each is drawn in a third of the cases, Left and Down in a
    /// sixth, and the walk drifts up and to the right.
    /// </summary>
    static readonly Key[] Ways = [Key.Right, Key.Up, Key.Right, Key.Up, Key.Left, Key.Down];

    static ExploreFieldWin Field => ExploreFieldWin.Instance;

    [Theory]
    [InlineData(2, 1080, 1920)]
    [InlineData(4, 1920, 1080)]
    [InlineData(6, 1280, 960)]
    public void Every_journey_ends_at_home_whatever_is_pressed(int seed, int width, int height)
    {
        using var play = Play.InBunker(seed: seed);
        play.Stage.Screen.Window = new Vector2(width, height);
        Play.Furnish(41, Ids.barracksID);
        play.Game.researchCenter!.data.level = 12;
        play.Game.curdiamond = 300;
        // One generator serves both the set-up and the deeds, so an extra draw anywhere shifts
        // what follows for that seed.
        var (chance, home) = (new Chance(seed), play.Game.barracks!);
        for (var kind = 0; kind < 5; kind++)
        {
            while (home.heroDataList.Count < 3) home.AddNewHero(chance.Range(800, 807));
            // The party's map is cloned on the next line, so what happens on the way doesn't alter
            // the area's own data.
            var party = new ExploreData { index = 2 + kind, areaId = chance.Range(0, 14), carrieddMoney = 2000 * chance.Range(0, 6) };
            (party.takenCoinNum, party.curMap) = (party.carrieddMoney, Areas.Instance.Get(party.areaId).pepleMapData.Clone());
            party.actorDataList.AddRange(home.heroDataList.Take(chance.Range(1, 3)));
            foreach (var hero in party.actorDataList) home.GoExplore(hero);
            // Those who stay behind. The subtraction relies on travellers still being in
            // heroDataList after GoExplore: with three heroes and two leaving, this gives 1.
            var others = home.heroDataList.Count - party.actorDataList.Count;
            (Field.curFieldType, Field.EnterIsForce) = (kind, chance.Roll(.3f));
            ExplorePanel.Instance.SetOut(party);

            var deeds = new List<string>();
            while (Field.IsOut && deeds.Count < Patience) deeds.Add(Act());
            var last = string.Join(", ", deeds.TakeLast(12));
            Assert.False(Field.IsOut, $"Still out in a field of kind {kind}, met {Field.curMetUnit?.type}: {last}");
            // Twenty seconds for the return to finish; open dialogs are closed, as nobody presses
            // buttons now.
            for (var i = 0; i < 20; i++)
            {
                play.Run(1, .1f);
                if (DialogPanel.SomebodyTalks) DialogPanel.Instance.OnExit();
            }
            // The break leaves the remaining kinds untried, but HasNoFaults is still checked.
            if (HomeBattle.Instance.IsFought) break; // somebody whom they met has come after them
            Assert.True(play.Game.InHome && MainUIPanel.Instance.IsOpen && play.Stage.Clock.Scale == 1, $"Not really at home: {last}");
            Assert.Empty(ExplorePanel.Instance.exploreDataList);
            var travellers = party.actorDataList.Count + party.savedActorList.Count(ActorData.IsHero);
            // Heroes saved on the way count as travellers. With one left behind, a final count of
            // 1 means the party is lost, and 3 means that two came home.
            Assert.Contains(home.heroDataList.Count - others, new[] { 0, travellers }); // all of them, or nobody
            Assert.Equal(home.heroDataList.Count, home.heroList.Count);
        }
        play.HasNoFaults();

        string Act()
        {
            play.Run(.4f, .1f);
            // The journey may have ended during the wait, and then nothing more may be pressed.
            if (!Field.IsOut) return "";
            if (Field.CanWalk && chance.Roll(.9f))
            {
                var way = chance.Pick(Ways);
                play.Stage.Input.KeyDown(way);
                play.Run(.1f, .1f);
                play.Stage.Input.KeyUp(way);
                return way.ToString();
            }
            if (chance.Roll(.03f))
            {
                play.Stage.Input.GoBack();
                return "back";
            }
            // Only buttons that are topmost at their own middle qualify, so covered ones are left
            // out. The field's back button passes in one of twenty draws.
            var buttons = play.Stage.Objects.Every<Button>().Where(CanBePressed).ToList();
            if (buttons.Count == 0) return "waits";
            var button = chance.Pick(buttons);
            // Tapping the place instead of calling Click sends the press through the stage's own
            // input.
            play.Stage.Tap(play.Stage.Widgets.PlaceOf(button)!.Value.Middle);
            return button.Object.Path;
        }

        // Whoever turns back at once or leaves the game sees nothing.
        bool CanBePressed(Button button) => button != ExitPanel.Instance.exitBut && (button != Field.line.backBut || chance.Roll(.05f))
            && button.Object.IsShown && button.CanBeUsed && button.Click != null
            && play.Stage.Widgets.PlaceOf(button) is { } place && play.Stage.Widgets.At(place.Middle)?.Object.IsIn(button.Object) == true;
    }
}
