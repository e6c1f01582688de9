/*
 * Checks who works in the research centre, how much each of them adds, and who makes room for
 * whom. The constructor clears out the managers that the game starts with, because their help
 * would spoil the sums. Hire then makes people of a known strength, and Work employs them and lets
 * time pass until they have begun. The tests compare Staff, which keeps the order of the places,
 * with the efficiency, which starts from 100 and ranks people by strength.
 */
namespace Lamplight.Game.Tests.Screens;

/// <summary>Up to five people do research. Each has a place, and each brings less than the one before.</summary>
public sealed class ResearcherTests : IDisposable
{
    readonly Bunker bunker = new();
    readonly Building house;

    public ResearcherTests()
    {
        house = HomeFieldManager.Instance.GetBuildingByID(Ids.adminHouseID) ?? bunker.Room(42, Ids.adminHouseID);
        // ToList walks over a copy, since the managers are taken off the list on the way.
        foreach (var old in AdminstorManager.Instance.adminstorList.ToList()) AdminstorManager.Instance.OnSubActor(old);
        bunker.Play.Run(1);
    }

    public void Dispose() => bunker.Dispose();

    ResearchCenter Centre => bunker.Game.researchCenter!;
    static ResearchersWin Window => ResearchCenterPanel.Instance.researchersWin;

    /// <summary>Somebody who alone makes research faster by 3%, and 3 more for each level.</summary>
    Administrator Hire(int level)
    {
        var record = new ActorData(902) { dateStamp = 7000 + level, actorName = "Jo" + level, reseachV = level, physicalV = 900 };
        return (Administrator)AdminstorManager.Instance.OnAddActor(record, house, "")!;
    }

    /// <summary>They have arrived and begun.</summary>
    void Work(params Administrator[] people)
    {
        foreach (var person in people) Centre.Employ(person);
        bunker.Play.Run(20);
        Assert.All(people, person => Assert.True(person.InWork()));
    }

    [Theory]
    [InlineData(0, 1), InlineData(1, 2), InlineData(2, 2), InlineData(3, 3), InlineData(5, 4), InlineData(7, 5), InlineData(20, 5)]
    public void Higher_levels_have_more_places(int level, int places)
    {
        // In these cases a place is added at levels 1, 3, 5 and 7, and five is the limit even at
        // level 20.
        Centre.data.level = level;
        Assert.Equal(places, Centre.OpenPlaces);
    }

    [Fact]
    public void Who_helps_most_counts_in_full_and_the_others_less_and_less()
    {
        Centre.data.level = 7;
        var (good, fair, poor) = (Hire(9), Hire(4), Hire(1)); // 30, 15 and 6 percent
        Assert.Equal(30, Centre.HelpOf(good.data));
        Work(poor, fair);
        // The second in strength counts three fifths, rounded down: 3.6 of the 6 percent become 3.
        Assert.Equal(100 + 15 + 3, Centre.GetCurActorEfficient());
        // HelpOf gives the net gain for the whole team. With him it would bring 30 + 9 + 2 = 41
        // instead of 18, as he pushes the others down a rank, so 23 is his worth.
        Assert.Equal(30 + 9 + 2 - 18, Centre.HelpOf(good.data));
        Work(good);
        Assert.Equal(100 + 30 + 9 + 2, Centre.GetCurActorEfficient());
        // Staff stays in the order of employment, while the shares follow strength, so the best
        // comes last here.
        Assert.Equal([2, 9, 30], Centre.Staff.Select(Centre.ShareOf));
        // Nobody stands in anybody else.
        Assert.All(Centre.Staff, one => Assert.All(Centre.Staff, other =>
            Assert.True(one == other || Vector3.Distance(one.Position, other.Position) > 1, $"{one.Position} {other.Position}")));
    }

    [Fact]
    public void A_free_place_is_filled_and_in_a_full_room_the_weakest_or_whoever_was_chosen_goes_home()
    {
        // Level 1 has two places, so the third person already meets a full room.
        Centre.data.level = 1;
        var (first, second, third, fourth) = (Hire(5), Hire(2), Hire(3), Hire(4));
        Send(first, () => Panels.Open("CharacterPanel", Centre));
        ResearchCenterPanel.Instance.FlashData();
        bunker.Play.Run(.3f);
        Send(second, Window.places[1].unit.OnChoice);
        Assert.Equal([first, second], Centre.Staff);
        Send(third, () => Panels.Open("CharacterPanel", Centre));
        // Nobody was named to leave, so the second goes, whose level 2 is the lowest.
        Assert.Equal([first, third], Centre.Staff);
        CharacterInfoWin.Instance.FlashData(first);
        Send(fourth, CharacterInfoWin.Instance.OnSwitch);
        // Opened from the sheet of the first, the choice replaces exactly him, although he is the
        // strongest, and the newcomer takes over his place in the order.
        Assert.Equal([fourth, third], Centre.Staff);
        Assert.Equal((null, null), (first.mBuilding, second.mBuilding));

        // Opens the chooser in the given way and picks one person there. Whoever already does
        // research must not be among the cards.
        void Send(Administrator person, Action choose)
        {
            choose();
            bunker.Play.Run(.3f);
            var cards = CharacterPanel.Instance.charUnitList;
            Assert.DoesNotContain(cards, card => card.actor!.mBuilding == Centre);
            bunker.Tap(cards.Single(card => card.actor == person).Get<Widget>()!);
            bunker.Tap(CharacterPanel.Instance.choiceActorBut);
        }
    }

    [Fact]
    public void Whoever_rests_is_let_go_or_dies_leaves_a_place_to_the_next()
    {
        Centre.data.level = 7;
        var (tired, fired, dead, left) = (Hire(1), Hire(2), Hire(3), Hire(4));
        Work(tired, fired, dead, left);
        ResearchCenterPanel.Instance.FlashData();
        bunker.Play.Run(.3f);
        bunker.Tap(Window.places[0].unit.idleBut);
        Assert.True(fired.BeFired());
        dead.TransState(ActionState.death, true);
        bunker.Play.Run(1);
        Assert.Equal([left], Centre.Staff);
        Assert.Equal(115, Centre.GetCurActorEfficient());
        // The places close up: the one who is left moves to the first, and the second is empty.
        Assert.Equal((left, null), (Window.places[0].unit.actor, Window.places[1].unit.actor));
    }

    [Fact]
    public void All_of_them_are_back_at_work_when_the_game_goes_on()
    {
        Centre.data.level = 3;
        Work(Hire(1), Hire(2), Hire(3));
        bunker.Play.Archive.SaveCurArchive(ArchiveInfo.Running);
        // A second game is started from the same store, so what it knows about the staff comes
        // from the archive just saved.
        using var later = Play.InBunker(bunker.Stage.Store);
        later.Run(3);
        // Sorted, because the order of the staff is not what is tested here. The shares below are
        // 12, 5 of 9 and 2 of 6 percent.
        Assert.Equal([1, 2, 3], later.Game.researchCenter!.Staff.Select(person => person.data.reseachV).Order());
        Assert.Equal(100 + 12 + 5 + 2, later.Game.researchCenter.GetCurActorEfficient());
    }

    /// <summary>The first managers have their beds among the test tubes.</summary>
    [Fact]
    public void Who_only_sleeps_in_the_centre_does_no_research_there()
    {
        var guest = Hire(9);
        // A bed puts him into actorList without employing him, so the centre must not count
        // everybody on that list as staff.
        Centre.actorList.Add(guest);
        bunker.Room(43, Ids.foodFactoryID).OnAddOrSubAdminForFactory(guest, true);
        bunker.Play.Run(20);
        Assert.True(guest.InWork());
        Assert.Equal((100, 0), (Centre.GetCurActorEfficient(), Centre.Staff.Count));
    }
}
