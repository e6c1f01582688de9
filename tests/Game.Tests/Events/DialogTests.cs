/*
 * Plays conversations in DialogPanel by tapping its buttons and checks what they do to coins,
 * visitors and later events. Visit opens a plot directly for a visitor made on the spot, while the
 * tests about the informant and the notice let WhoWaits bring the person and open the matter
 * through Matter.Of. After a tap the game usually has to run on before the window, the visitor or
 * the purse is looked at.
 */
namespace Lamplight.Game.Tests.Events;

public sealed class DialogTests
{
    const int InnPrice = 500;

    /// <summary>
    /// Makes a visitor with the plot as his matter and puts him into waitForEvent by hand, so that
    /// no test depends on how long he takes to arrive. Init has to come before the plot is handed
    /// over to him.
    /// </summary>
    static (Client Visitor, DialogPanel Window) Visit(Play play, PlotsData plots)
    {
        plots.Init();
        var matter = new EventData { type = infoType.plots, plots = plots, isNormalInfo = false };
        var visitor = HomeFieldManager.Instance.CreatClient(200, matter)!;
        visitor.TransState(ActionState.waitForEvent, true);
        play.Run(1);
        DialogSystem.Instance.ShowPlots(visitor);
        return (visitor, DialogPanel.Instance);
    }

    /// <summary>
    /// A negative rewardNum is a price. Whoever has 500 coins pays and keeps 0; whoever has 499
    /// keeps them all and hears nothing new.
    /// </summary>
    static PlotsData Rumour() => new()
    {
        ID = 7, actorId = 200, contentA = "plot_162_a", contentB = "plot_162_b", finalContent = "plot_162_end",
        yesNextId = 1, rewardId = 0, rewardNum = -InnPrice,
    };

    [Theory]
    [InlineData(InnPrice - 1, InnPrice - 1, false)]
    [InlineData(InnPrice, 0, true)]
    public void News_for_money_is_told_once_it_is_paid(int coins, int left, bool told)
    {
        using var play = Play.InBunker();
        var (visitor, window) = Visit(play, Rumour());
        // Set while the window is already open, so it is the purse at the moment of the yes that
        // decides.
        play.Game.curCoinNum = coins;
        play.Run(1);
        play.Stage.Tap(window.skipBut);
        play.Run(1);
        Assert.False(window.skipBut.Object.IsShown); // reading on would be a way around the price
        play.Stage.Tap(window.yesBut);
        play.Run(1);

        Assert.Equal(left, play.Game.curCoinNum);
        // Without enough coins the yes changes nothing: the offer stays on the screen and can
        // still be declined.
        Assert.Equal(told ? "plot_162_end" : "plot_162_b", window.curChat!.content);
        Assert.NotEqual(ActionState.leave, visitor.actionState);

        // The last words are closed by reading on, an offer that can't be paid by a no. The
        // visitor leaves only after that, and neither way costs any more.
        play.Stage.Tap(told ? window.skipBut : window.noBut);
        play.Run(1);
        Assert.False(window.IsOpen);
        Assert.Equal(ActionState.leave, visitor.actionState);
        Assert.Equal(left, play.Game.curCoinNum);
    }

    [Fact]
    public void A_tap_on_the_words_reads_on()
    {
        using var play = Play.InBunker();
        var window = DialogPanel.Instance;
        window.FlashData([new ChatData(Ids.keeperID, "dusk_2"), new ChatData(Ids.keeperID, "dusk_3")], false);
        play.Run(3);
        play.Stage.Tap(play.Stage.Widgets.PlaceOf(window.content)!.Value.Middle);
        play.Run(1);
        Assert.Equal("dusk_3", window.curChat!.content);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Whoever_was_paid_keeps_his_word_also_when_nobody_hears_him_out(bool isCutShort)
    {
        using var play = Play.InBunker();
        var informant = (GamblingParty)new GamblingParty().BeginAnother(new RandomEvent { curType = GamblingParty.Kind });
        // The person is recognised by the visit or by its event, whichever of the two he carries.
        var visitor = play.WhoWaits("gamblers", person => person.visit == informant || person.randomEvent == informant.coming);
        Matter.Of(visitor.eventData).Open(visitor, visitor.eventData!);
        play.Run(2);
        play.Stage.Tap(DialogPanel.Instance.yesBut);
        play.Run(1);
        if (isCutShort) DialogPanel.Instance.CloseWithAll();
        // Longer than a client waits, so that running out of patience can't undo the paid deal or
        // put him back to waiting.
        play.Run(play.Game.maxWaitTimeForClient + 5);
        Assert.True(informant.coming!.curFeedBack);
        Assert.NotEqual(ActionState.waitForEvent, visitor.actionState); // he won't sell it twice
    }

    [Fact]
    public void Whoever_hears_the_notice_from_above_to_its_end_gets_visitors_and_never_hears_it_again()
    {
        using var play = Play.InBunker();
        Assert.True(NoticeFromAbove.IsDue);
        var visit = (NoticeFromAbove)new NoticeFromAbove().BeginAnother(new RandomEvent { curType = NoticeFromAbove.Kind });
        var messenger = play.WhoWaits("the notice", person => person.randomEvent == visit.coming);
        Matter.Of(messenger.eventData).Open(messenger, messenger.eventData!);
        // The notice may have any number of lines up to ten; the limit keeps a window that never
        // closes from hanging the test.
        for (var line = 0; line < 10 && DialogPanel.SomebodyTalks; line++)
        {
            play.Run(2);
            play.Stage.Tap(DialogPanel.Instance.skipBut);
        }
        play.Run(15);
        // Its end starts a fight, and from then on the notice is no longer due.
        Assert.Equal((true, false), (HomeBattle.Instance.IsFought, NoticeFromAbove.IsDue));
    }

    [Fact]
    public void Only_the_right_answer_is_rewarded()
    {
        using var play = Play.InBunker();
        // Both answers are given in the same game, so each round compares the coins with those
        // right before its own tap.
        foreach (var (answer, grows) in new[] { (1, true), (0, false) })
        {
            var riddle = new PlotsData
            {
                ID = 8, actorId = 200, contentA = "plot_156_a", answer = 1, rewardId = 0, rewardNum = 300,
                optionA = "plot_156_optionA", optionB = "plot_156_optionB", optionC = "plot_156_optionC",
            };
            var (_, window) = Visit(play, riddle);
            var before = play.Game.curCoinNum;
            play.Run(2);
            // Answers count from 0: answer 1 is optionB, and optionA stands for the wrong 0.
            play.Stage.Tap(answer == 1 ? window.optionB : window.optionA);
            play.Run(3);
            Assert.False(window.IsOpen);
            Assert.Equal(grows, play.Game.curCoinNum > before);
        }
    }

    [Fact]
    public void Lessons_stay_away_once_they_are_skipped()
    {
        using var play = Play.InBunker();
        var window = DialogPanel.Instance;
        List<ChatData> lesson = [new(909, "plot_171_a")];
        window.SetChatList(lesson, true);
        window.FlashData();
        play.Run(1);
        play.Stage.Tap(window.skipGuildBut);
        play.Run(1);
        Assert.False(window.IsOpen);

        // A visitor is left as the current actor on purpose: the line that follows must still show
        // its own speaker, 909.
        window.curActor = HomeFieldManager.Instance.CreatClient(200, null);
        // The flag alone decides. With true the words count as a lesson and the window stays shut;
        // the same words with false open it.
        window.FlashData(lesson, true);
        Assert.False(window.IsOpen);
        window.FlashData([new(909, "plot_171_a")], false);
        Assert.True(window.IsOpen);
        Assert.Equal(909, window.curChat!.actorData.ID); // and not the visitor whom the lesson was about
    }
}
