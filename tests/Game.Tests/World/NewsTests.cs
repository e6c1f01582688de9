/*
 * Checks how places on the map become known and stay so: through an address bought from an
 * informant, and through the offers of traders, which must survive loading. The first test waits
 * for the visitor, answers his dialog and then moves the clock past the end of the mark.
 */
namespace Lamplight.Game.Tests.World;

/// <summary>What is known of the places around: from an informant, or by looking.</summary>
public sealed class NewsTests
{
    const int Pump = 10300, StationClock = 1205, Price = 200;

    [Theory, InlineData(true, Pump), InlineData(true, StationClock), InlineData(false, Pump)]
    public void A_paid_address_is_marked_for_a_day_and_whoever_goes_there_finds_the_thing(bool isBought, int thing)
    {
        using var play = Play.InBunker(difficulty: 1);
        (play.Game.researchCenter!.data.level, play.Game.curCoinNum) = (6, 1000);
        Play.Furnish(34, Ids.barracksID); // nobody sells an address to whoever has nobody to send
        // Makes this the thing that the informant's address is about.
        HomeFieldManager.Instance.CreateWorldSpecailObjInfo(thing);
        Client? informant = null;
        // The condition also keeps the visitor it finds, and it is met when he stands waiting to
        // be spoken to.
        RunUntil(() => (informant = Visitors.Instance.allClientsList.Find(visitor =>
            visitor.Exists() && visitor.eventData?.plots != null)) is { actionState: ActionState.waitForEvent });
        Matter.Of(informant!.eventData).Open(informant, informant.eventData!);
        var dialog = DialogPanel.Instance;
        RunUntil(() => dialog.yesBut.Object.IsShown);
        play.Stage.Tap(isBought ? dialog.yesBut : dialog.noBut);
        if (isBought)
        {
            RunUntil(() => dialog.skipBut.Object.IsShown);
            play.Stage.Tap(dialog.skipBut);
        }
        play.Run(5);
        var marked = Areas.Instance.All.FindAll(area => area.specialObjId == thing);
        Assert.Equal((isBought ? 1 : 0, isBought ? 1000 - Price : 1000), (marked.Count, play.Game.curCoinNum));
        if (!isBought) return;

        var place = marked[0];
        Assert.True(place.IsSeen);
        place.BeClickedAndCleanSign(); // somebody went there and came back without it
        Assert.Equal((AreaUIUnit.Find, thing), (place.areaFieldType, place.specialObjId));
        TimeSystem.Instance.curDay += .9f;
        Assert.Equal(thing, place.specialObjId);
        // Now 1.1 days have gone by. Nothing runs in between, so the end of the mark follows from
        // the clock when it is read.
        TimeSystem.Instance.curDay += .2f;
        Assert.Equal((AreaUIUnit.Plain, 0), (place.areaFieldType, place.specialObjId));
        play.HasNoFaults();

        void RunUntil(Func<bool> isSo)
        {
            // Gives up after 400 seconds, so that a visitor who stays away fails the test instead
            // of hanging it.
            for (var tenths = 0; tenths < 4000 && !isSo(); tenths++) play.Run(.1f);
            Assert.True(isSo());
        }
    }

    [Fact]
    public void What_traders_offer_in_a_place_is_still_there_after_loading()
    {
        static List<string> Offers() => Areas.Instance.All.ConvertAll(area => string.Join(' ', area.pepleMapData.goodsDic));
        using var play = Play.InBunker(difficulty: 1);
        var before = Offers();
        // Empty offers would make the comparison after loading worthless.
        Assert.DoesNotContain("", before);
        using var again = play.SaveAndLoad();
        Assert.Equal(before, Offers());
    }
}
