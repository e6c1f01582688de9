/*
 * Plays the moments in which a player stops or takes something back: Escape at the exit panel,
 * leaving the bunker with or without paying water, buying back a lost week, and changing or saving
 * settings. Most tests start a ready game, make one panel from its resource and compare game state
 * before and after; the water test needs the whole bunker, because it passes through three panels
 * and ends in another scene. Input and checks are separated by Run or Step, which give the panels
 * time to react.
 */
namespace Lamplight.Game.Tests.Flow;

public class LeavingTests
{
    /// <summary>
    /// Runs the stage after making the object, so that the script has started before it is used.
    /// The result is found by type and not by path, so a path with another script on it wouldn't be
    /// noticed here.
    /// </summary>
    static T Panel<T>(Play play, string path) where T : Script
    {
        play.Stage.Resources.Make("Flow/Leaving/" + path);
        play.Run(.1f);
        return play.Find<T>();
    }

    /// <summary>
    /// Pressing and releasing get a step each. In a single step the two would fall together, and a
    /// second call couldn't count as a new press.
    /// </summary>
    static void PressEscape(Play play)
    {
        play.Stage.Input.KeyDown(Key.Escape);
        play.Stage.Step(.01f);
        play.Stage.Input.KeyUp(Key.Escape);
        play.Stage.Step(.01f);
    }

    /// <summary>
    /// Moves the calendar on and leaves it there, so a second call would add its hours to the
    /// first.
    /// </summary>
    static int SecondsAwayAfter(Play play, float hours)
    {
        play.Stage.Clock.SetCalendar(play.Stage.Clock.Calendar.AddHours(hours));
        return TimeAway.Seconds(play.Stage);
    }

    [Fact]
    public void Escape_opens_and_closes_and_never_leaves()
    {
        using var play = Play.Ready();
        var exit = Panel<ExitPanel>(play, "ExitPanel");
        PressEscape(play);
        Assert.True(exit.view.Active);
        PressEscape(play);
        play.Run(.1f);
        Assert.Equal((false, false), (exit.view.Active, play.Stage.Scenes.Current == "starGame"));
    }

    /// <summary>
    /// Fifteen held and none left makes two hours cost 15, and 7200 seconds are those two hours.
    /// </summary>
    [Theory]
    [InlineData(15, true, 0, 7200)] // exactly enough is enough
    [InlineData(40, false, 40, 1800)] // no answer, no price, and the free half hour
    public void Water_is_taken_after_a_yes_alone(int held, bool says, int left, int away)
    {
        using var play = Play.InBunker();
        play.Game.curdiamond = held;
        GameSettingPanel.Instance.FlashData();
        play.Run(.3f);
        play.Stage.Tap(GameSettingPanel.Instance.backMainUIBut);
        play.Run(.3f);
        play.Stage.Tap(ExitPanel.Instance.twoHourBut);
        play.Stage.Tap(ExitPanel.Instance.exitBut);
        play.Run(.3f);
        // Tapping the exit button has charged nothing yet; the water goes with the answer to the
        // question.
        Assert.Equal(held, play.Game.curdiamond);
        // Without a yes the scene is changed directly, while the question still stands unanswered.
        if (says) play.Stage.Tap(WarringPanel.Instance.warringWin.confirmBut);
        else play.Stage.Scenes.Load("starGame");
        play.Run(.3f);
        Assert.Equal("starGame", play.Stage.Scenes.Current);
        // Read from the store and not from the running game, which shows that the new balance was
        // saved before the scene changed.
        Assert.Equal(left, UserData.Load(play.Stage.Store)!.curdiamond);
        // Eight hours are 28800 seconds, more than either allowance, so what comes back is the
        // limit itself; one second less is tolerated.
        Assert.InRange(SecondsAwayAfter(play, 8), away - 1, away);
    }

    /// <summary>
    /// Day 10 gets no offer, however much is held. On day 12.7, 29 is too little, while 31 pays and
    /// leaves 1, so the price there is 30.
    /// </summary>
    [Theory]
    [InlineData(10, 500, false)]
    [InlineData(12.7f, 29, true)]
    [InlineData(12.7f, 31, true)]
    public void A_lost_week_can_be_bought_back(float day, int held, bool isOffered)
    {
        using var play = Play.Ready();
        var end = Panel<GameOverPanel>(play, "GameOverPanel");
        (TimeSystem.Instance.curDay, play.Game.curdiamond) = (day, held);
        var attacker = play.Make<Monster>();
        // Entered in the list of the battle by hand, so that buying the week back has a monster to
        // remove.
        HomeBattle.Instance.baseMonsList.Add(attacker);
        end.FlashData("");
        play.Run(.1f);
        Assert.Equal(isOffered, end.goBackBut.Object.IsShown);
        if (!isOffered) return;
        play.Stage.Tap(end.goBackBut);
        play.Stage.Step(.01f);
        var isPaid = held >= end.costV;
        Assert.Equal((isPaid ? 1 : held, !isPaid, !isPaid), (play.Game.curdiamond, play.Game.isLost, attacker.Exists()));
        // A paid week starts again at 6.01, shortly before its end on day 7; an unpaid one leaves
        // the day untouched.
        Assert.Equal(isPaid ? 6.01f : day, TimeSystem.Instance.curDay, .001f);
    }

    /// <summary>Whoever has tried a slider finds the way back.</summary>
    [Theory, InlineData(0), InlineData(1), InlineData(2)]
    public void All_that_a_difficulty_sets_can_be_set_by_hand(int level)
    {
        using var play = Play.Ready();
        var panel = Panel<GameSettingPanel>(play, "GameSettingPanel");
        var settings = play.Game.settingData;
        Difficulty.Of(level)!.ApplyTo(settings);
        // Taken before the panel is filled, as the numbers to which the sliders must lead back.
        var chosen = Numbers();
        panel.FlashData();
        foreach (var slider in new[]
        {
            panel.dayTimeSlider, panel.weatherRateSlider, panel.monGrowRateSlider, panel.mouOutputRateSlider, panel.businessCarriedNumSlider,
        })
        {
            var shown = slider.value;
            // Moving away and back makes the slider write its own value into the settings. A range
            // that stopped short of a preset would show up as a different number.
            slider.value = .9f;
            slider.value = shown;
        }
        // The tolerance is one hundredth of the number itself, because the settings are of very
        // different sizes.
        Assert.All(chosen.Zip(Numbers()), number => Assert.Equal(number.First, number.Second, .01f * number.First));

        float[] Numbers() => [settings.oneDayTime, settings.weatherRate, settings.monGrownRate, settings.monOutputRate, settings.businessGoodNumV];
    }

    [Fact]
    public void Settings_count_at_once_and_opening_them_changes_nothing()
    {
        using var play = Play.Ready();
        var panel = Panel<GameSettingPanel>(play, "GameSettingPanel");
        var settings = play.Game.settingData;
        (settings.monOutputRate, settings.businessGoodNumV) = (.7f, 2); // beyond what the sliders reach
        // Filling the sliders must not write their limited values back: .7 and 2 have to survive
        // it.
        panel.FlashData();
        play.Run(.3f);
        Assert.Equal((.7f, 2f, .5f), (settings.monOutputRate, settings.businessGoodNumV, panel.bgmSlider.value));

        (panel.bgmSlider.value, panel.effSlider.value, panel.dayTimeSlider.value, panel.mouOutputRateSlider.value) = (1, 0, 1, .5f);
        play.Run(.1f);
        // The ends of the volume sliders are 10 and -40 on the mixer, and both arrive without
        // saving.
        Assert.Equal((10f, -40f), (play.Stage.Mixer.Get("BGM_volume"), play.Stage.Mixer.Get("FX_volume")));
        // The length of a day must reach the settings and the running TimeSystem alike.
        Assert.Equal((900, 900f, .175f), (settings.oneDayTime, TimeSystem.Instance.oneDayTime, settings.monOutputRate));

        var questions = 0;
        play.Stage.Messages.Listen<string, Action>(Notices.waringWin, null, (_, _) => questions++);
        play.Stage.Tap(panel.saveButs[2]);
        play.Stage.Tap(panel.saveButs[2]); // somebody who clicks twice doesn't want to overwrite what he has just saved
        play.Run(1);
        // The third button keeps its game under 3000. Single fails if the second tap made another
        // archive, and the counter shows that it raised no question.
        Assert.Equal((3000, 0, false), (play.Archive.archiveList.Single().dayIndex, questions, panel.view.IsShown));
    }
}
