/*
 * Follows what arrives from outside the bunker: parcels that fall on a parachute of sorts and the
 * first group of visitors. Parcels travel as a Client with ID 498, so the tests find them among
 * the scene's clients and follow position, bag and gift. The visitors are watched until they have
 * chosen what to buy.
 */
namespace Lamplight.Game.Tests.Tutorial;

public sealed class FromAboveTests
{
    [Fact]
    public void A_parcel_lands_before_the_turret_and_opens_at_a_tap()
    {
        using var play = Play.InBunker();
        HomeFieldManager.Instance.CreateDropUnitFromBase(new MisEventData { giftId = 151 });
        play.Run(3);
        var parcel = play.Stage.Objects.Every<Client>().Single(visitor => visitor.data.ID == 498);
        // Three seconds after the drop it is still above 35 with its bag filled; at eight seconds
        // it rests near 30 and the bag is gone.
        Assert.True(parcel is { Position.Y: > 35, isFillBag: true });
        play.Run(5);
        Assert.True(parcel is { Position.Y: > 29 and < 31, isFillBag: false });
        var water = play.Game.curdiamond;
        parcel.BeClickedByPlayer();
        play.Run(2);
        Assert.False(parcel.Exists());
        play.Stage.Tap(ShowGiftWin.Instance.confirmBut);
        Assert.Equal(water + 10, play.Game.curdiamond);
    }

    [Fact]
    public void A_parcel_that_is_just_talked_about_comes_also_when_the_game_is_left()
    {
        static bool HasCome(Play play) => play.Stage.Objects.Every<Client>().Any(visitor => visitor.data.ID == 498);
        var store = new Store();
        // The inner scope ends the first game before the second opens the same store.
        using (var play = Play.InBunker(store))
        {
            play.Stage.Store.Set("skipGuild", 1); // whoever needs no lessons still hears stories
            GameBeginFlow.Instance.ActiveMisEvent("event_501");
            play.Run(5);
            // The story is still being told and the parcel isn't there yet, so the save catches
            // the moment in between.
            Assert.Equal((true, false), (DialogPanel.SomebodyTalks, HasCome(play)));
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using var again = Play.InBunker(store);
        again.Run(10);
        Assert.True(HasCome(again));
    }

    [Fact]
    public void Five_of_the_first_six_want_something_to_eat()
    {
        using var play = Play.InBunker();
        var home = HomeFieldManager.Instance;
        var room = Play.Furnish(41, Ids.wareHouseID);
        room.TurnOnPower = true;
        play.Game.AddObjToWareHouse(Ids.foodId, 50, true);
        home.CreateFirstClient();
        // A copy, because visitors who leave may drop out of the game's list while the test still
        // needs all six.
        var visitors = home.allClientsList.ToList();
        Assert.Equal(6, visitors.Count);
        // The sixth is the one who wants no food, so his leaving shows that the group has decided.
        // Thirty looks of half a second allow 15 seconds.
        for (var waited = 0; visitors[5].Exists() && visitors[5].actionState != ActionState.leave; waited++)
        {
            Assert.True(waited < 30, "nobody has made up their mind");
            play.Run(.5f);
        }
        Assert.All(visitors.Take(5), visitor => Assert.Equal(Ids.foodId, visitor.curOrder?.itemId));
    }
}
