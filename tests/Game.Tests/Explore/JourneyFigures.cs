/*
 * Lets a simple player walk 300 journeys through the real field and prints averages for each place
 * and for all together. What_a_journey_brings fills the barracks once and calls Walk for each
 * journey. Walk sends out a party and then does one thing per pass: skip talk, answer a question,
 * refuse more steps, or go to the cell that NextStep picks. The journeys share one running game,
 * so they go one after another. The check at the end is that finds and coins together outweigh the
 * heroes' pay.
 */
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Explore;

/// <summary>
/// Printed by <c>./test --balance</c>: what somebody brings home who walks towards the exit, takes what lies beside the way and pays
/// robbers, for each of the fifteen places.
/// </summary>
public sealed class JourneyFigures
{
    const int Journeys = 300, Purse = 3000, Reserve = 3; // steps kept for surprises
    const float ReadingAStep = 3, ReadingAQuestion = 8; // seconds of a real player

    sealed record Result(int Area, bool HasCrossed, int Steps, int Questions, int Finds, int Coins, int Fees);

    readonly Play play = Play.InBunker(difficulty: 1);

    static ExploreFieldWin Field => ExploreFieldWin.Instance;
    static ExploreInfoShowPanel Question => ExploreInfoShowPanel.Instance;

    [Fact, Trait("Category", "Balance")]
    public void What_a_journey_brings()
    {
        var room = HomeFieldManager.Instance.GetCaveByIndex(41)!;
        room.BuildingForceById(Ids.barracksID);
        room.building!.FinishBuilding();
        foreach (var kind in play.Game.heroDefData.Keys) play.Game.barracks!.AddNewHero(kind);
        play.Stage.Texts.Language = Language.English;
        // Places change with each journey and kinds after each full round. With fifteen places,
        // journey 47 goes to place 47 % 15 = 2 with kind 47 / 15 % 5 = 3. ToList makes each walk
        // happen once, since the results are read several times below.
        var results = Enumerable.Range(0, Journeys).Select(journey => Walk(Areas.Instance.Get(journey % AreaUIUnit.Count), kind: journey / AreaUIUnit.Count % 5)).ToList();

        var lines = new List<string> { "journeys: place           crossed  finds in coins  coins won or lost  heroes' pay  minutes" };
        // The appended group has the key -1 and holds all results, which gives the line "all".
        foreach (var place in results.GroupBy(result => result.Area).Append(results.GroupBy(_ => -1).First()))
            lines.Add($"{(place.Key < 0 ? "all" : play.Stage.Texts[$"area_{place.Key}"]),22} {place.Average(one => one.HasCrossed ? 100f : 0),7:0}% {place.Average(one => one.Finds),15:0}"
                + $" {place.Average(one => one.Coins),18:0} {place.Average(one => one.Fees),12:0} {place.Average(one => one.Steps * ReadingAStep + one.Questions * ReadingAQuestion) / 60,8:0.0}");
        Figures.Note(lines);
        Assert.True(results.Average(one => one.Finds + one.Coins - one.Fees) > 0, "nobody who can count would go");
        play.HasNoFaults();
        play.Dispose();
    }

    Result Walk(AreaUIUnit area, int kind)
    {
        var heroes = HeroSetWin.WhoKnows(area.pepleMapData).Take(HeroSetWin.maxHeroNum).ToList();
        // The map is cloned so that what this party takes from it is not missing for the next one
        // in the same place.
        var party = new ExploreData { index = 1, areaId = area.index, carrieddMoney = Purse, takenCoinNum = Purse, curMap = area.pepleMapData.Clone(), actorDataList = heroes };
        foreach (var hero in heroes) play.Game.barracks!.GoExplore(hero);
        Field.curFieldType = kind;
        ExplorePanel.Instance.SetOut(party);
        // Counts as crossed unless the party runs out of steps on the way.
        var (steps, questions, hasCrossed) = (0, 0, true);
        while (Field.IsOut)
        {
            play.Run(.2f, .1f);
            // The order matters: talk, questions and the lack of steps hold the party up, so
            // walking comes last.
            if (DialogPanel.SomebodyTalks) DialogPanel.Instance.skipBut.Click!();
            else if (Question.view.Active)
            {
                questions++;
                Answer(Question.exploretion!);
            }
            else if (LackStepWin.Instance.IsOpen)
            {
                hasCrossed = false;
                LackStepWin.Instance.cancalAddStepBut.Click!();
            }
            else if (Field.CanWalk)
            {
                var next = NextStep();
                steps++;
                // OnClick wants the offset from the present cell, not the cell itself.
                Field.OnClick(next.x - Field.here.x, next.y - Field.here.y);
            }
        }
        // Only finds with a positive key are priced; the others count as worth nothing.
        var worth = party.hasedObjDic.Sum(find => find.Key > 0 ? find.Value * MarketSystem.GetObjCurPrice(find.Key) : 0);
        return new Result(area.index, hasCrossed, steps, questions, worth, party.carrieddMoney - Purse, heroes.Sum(hero => hero.GetHeroAppearanceFee()));
    }

    static void Answer(ExploretionForMap party)
    {
        // A beggar who can't be paid is refused, so that arm must stand before the general one for
        // beggars. Answer 3 leaves robbers to the party, which may talk its way through instead of
        // paying.
        if (!party.Event.NeedsAnswer) Question.OnExit();
        else Question.OnFeedBack(party.Event.type switch
        {
            exploreEventType.beg when party.WhyNot != null => 0,
            exploreEventType.beg or exploreEventType.expedition or exploreEventType.pepleAskforHelp => 1,
            exploreEventType.rob or exploreEventType.pepleRob or exploreEventType.robAFExplore => 3,
            _ => 0,
        });
    }

    /// <summary>To the nearest thing that can be seen and still leaves enough steps to the exit; else to the exit.</summary>
    static ExploreFieldUnit NextStep()
    {
        var (here, ground) = (Field.here, Field.ground);
        var toExit = Distances(ground.Exit);
        var fromHere = Distances(here);
        // A goal counts only if the way there, the way on to the exit and the reserve fit into the
        // steps left: 4 + 6 + 3 needs 13. Among those the lowest 4 + 6 / 2 = 7 wins, so near
        // things go first, with a leaning towards the exit.
        var goal = ground.unitList.Where(cell => cell.isActive && IsWorthIt(cell) && fromHere.ContainsKey(cell) && toExit.ContainsKey(cell) && fromHere[cell] + toExit[cell] + Reserve <= Field.stepNum)
            .OrderBy(cell => fromHere[cell] + toExit[cell] / 2).FirstOrDefault() ?? ground.Exit;
        var toGoal = Distances(goal);
        // A robber who can be seen costs two extra steps: a cell with one at distance 5 counts 7,
        // so a free neighbour at 6 is preferred.
        return ground.Around(here).Where(toGoal.ContainsKey).MinBy(cell => toGoal[cell] + (cell is { isActive: true, IsRobber: true } ? 2 : 0))!;
    }

    static bool IsWorthIt(ExploreFieldUnit cell) =>
        cell.type is exploreEventType.outputObj or exploreEventType.box or exploreEventType.expedition or exploreEventType.get or exploreEventType.beg;

    /// <summary>Steps from a cell; only rocks that have been seen are in the way.</summary>
    static Dictionary<ExploreFieldUnit, int> Distances(ExploreFieldUnit from)
    {
        var steps = new Dictionary<ExploreFieldUnit, int> { [from] = 0 };
        Queue<ExploreFieldUnit> next = new([from]);
        // Cells are taken in order of distance, and TryAdd keeps the first number, which is the
        // shortest. An unseen rock counts as free ground, so the way has to be worked out anew
        // after each step.
        while (next.TryDequeue(out var cell))
            foreach (var other in Field.ground.Around(cell))
                if (!(other.IsRock && other.isActive) && steps.TryAdd(other, steps[cell] + 1)) next.Enqueue(other);
        return steps;
    }
}
