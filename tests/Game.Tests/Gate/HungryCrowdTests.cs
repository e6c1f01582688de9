/*
 * Plays one visit of people who ask for food, once for each of four answers, and checks what it
 * costs. The test fixes stock and popularity, starts the event, waits for the visitor who speaks
 * for the crowd, taps the button that belongs to the answer and lets a minute pass. The amount
 * asked is read from that visitor, so the expected loss follows the event.
 */
namespace Lamplight.Game.Tests.Gate;

public sealed class HungryCrowdTests
{
    /// <summary>Bread keeps them out, and the main gun. Whoever has neither to spare can still tap them, or loses more than they asked for.</summary>
    [Theory, InlineData("feed"), InlineData("refuse"), InlineData("refuse and tap"), InlineData("drive off")]
    public void A_hungry_crowd_is_fed_or_feeds_itself(string answer)
    {
        const int stock = 200, fame = 100;
        using var play = Play.InBunker();
        Play.Furnish(41, Ids.wareHouseID);
        Play.Furnish(42, Ids.foodFactoryID);
        // Adding only the difference brings the store to 200 whatever it held before; the loss
        // below is counted from there.
        play.Game.AddObjToWareHouse(Ids.foodId, stock - play.Game.GetObjStoredNum(Ids.foodId), true);
        play.Game.AddObjToWareHouse(Ids.bulletID, 200, true);
        RandomSystem.Instance.Expect(new RandomEvent { curType = HungryCrowd.Kind });
        var speaker = play.WhoWaits("food", visitor => visitor.eventData?.type == infoType.askForFood);
        var wanted = speaker.eventData!.objNum;
        play.Game.curPopularity = fame;
        speaker.InteractMood();
        play.Run(.1f);
        var window = EventShowPanel.Instance.nomalEventG;
        play.Stage.Tap(answer == "feed" ? window.agreeBut : answer == "drive off" ? window.drivedBut : window.refuseBut);
        for (var second = 0; second < 60; second++)
        {
            play.Run(1);
            if (answer == "refuse and tap") Visitors.Instance.allClientsList.Find(IsAfterFood)?.BeClickedByPlayer();
        }
        var lost = stock - play.Game.GetObjStoredNum(Ids.foodId);
        // If 20 are asked, a plain refusal may cost 20 to 40, feeding costs exactly 20, and
        // driving off or tapping costs nothing.
        if (answer == "refuse") Assert.InRange(lost, wanted, 2 * wanted);
        else Assert.Equal(answer == "feed" ? wanted : 0, lost);
        Assert.Equal(answer == "feed" ? fame + 10 : fame, play.Game.curPopularity);
        Assert.DoesNotContain(Visitors.Instance.allClientsList, IsAfterFood);

        static bool IsAfterFood(Client person) => person.Exists() && person.actionState == ActionState.goDoBadThing;
    }
}
