namespace Lamplight.Game.Tests.Flow;

public class LeavingTests
{
    static T Panel<T>(Play play, string path) where T : Script
    {
        play.Stage.Resources.Make("Flow/Leaving/" + path);
        play.Run(.1f);
        return play.Find<T>();
    }

    static void PressEscape(Play play)
    {
        play.Stage.Input.KeyDown(Key.Escape);
        play.Stage.Step(.01f);
        play.Stage.Input.KeyUp(Key.Escape);
        play.Stage.Step(.01f);
    }

    static int SecondsAwayAfter(Play play, float hours)
    {
        play.Stage.Clock.SetCalendar(play.Stage.Clock.Calendar.AddHours(hours));
        return TimeAway.Seconds(play.Stage);
    }

    [Theory]
    [InlineData(15, 2, 0, 7200)] // exactly enough is enough
    [InlineData(15, 8, 0, 7200)]
    [InlineData(14, 2, 14, 1800)] // too little for two hours: the free half hour
    public void Escape_twice_leaves_with_the_chosen_time(int held, float hours, int left, int away)
    {
        using var play = Play.Ready();
        var exit = Panel<ExitPanel>(play, "ExitPanel");
        play.Game.curdiamond = held;
        PressEscape(play);
        play.Stage.Tap(exit.twoHourBut);
        PressEscape(play);
        play.Run(.1f);
        Assert.Equal("starGame", play.Stage.Scenes.Current);
        Assert.Equal(left, UserData.Load(play.Stage.Store)!.curdiamond);
        Assert.InRange(SecondsAwayAfter(play, hours), away - 1, away);
    }

    [Fact]
    public void The_button_takes_the_price_once_or_says_what_is_missing()
    {
        using var play = Play.Ready();
        var exit = Panel<ExitPanel>(play, "ExitPanel");
        play.Game.curdiamond = 29;
        exit.FlahData();
        play.Run(.1f);
        play.Stage.Tap(exit.sixHourBut);
        play.Stage.Tap(exit.exitBut);
        Assert.Contains("waringLine lackDiamond", play.Said);
        play.Game.curdiamond = 65;
        play.Stage.Tap(exit.exitBut);
        play.Run(.1f);
        Assert.Equal(35, UserData.Load(play.Stage.Store)!.curdiamond);
        Assert.InRange(SecondsAwayAfter(play, 8), 17999, 18000);
    }

    [Theory]
    [InlineData(10, 500, false)]
    [InlineData(12.7f, 100, true)] // more than the price is asked for
    [InlineData(12.7f, 101, true)]
    public void A_lost_week_can_be_bought_back(float day, int held, bool isOffered)
    {
        using var play = Play.Ready();
        var end = Panel<GameOverPanel>(play, "GameOverPanel");
        (TimeSystem.Instance.curDay, play.Game.curdiamond) = (day, held);
        var attacker = play.Make<Monster>();
        HomeBattle.Instance.baseMonsList.Add(attacker);
        end.FlashData("");
        play.Run(.1f);
        Assert.Equal(isOffered, end.goBackBut.Object.IsShown);
        if (!isOffered) return;
        play.Stage.Tap(end.goBackBut);
        play.Stage.Step(.01f);
        var isPaid = held > 100;
        Assert.Equal((isPaid ? 1 : held, !isPaid, !isPaid), (play.Game.curdiamond, play.Game.isLost, attacker.Exists()));
        Assert.Equal(isPaid ? 6.01f : day, TimeSystem.Instance.curDay, .001f);
    }

    [Fact]
    public void Settings_count_at_once_and_opening_them_changes_nothing()
    {
        using var play = Play.Ready();
        var panel = Panel<GameSettingPanel>(play, "GameSettingPanel");
        var settings = play.Game.settingData;
        (settings.monOutputRate, settings.businessGoodNumV) = (.7f, 2); // beyond what the sliders reach
        panel.FlashData();
        play.Run(.3f);
        Assert.Equal((.7f, 2f, .5f), (settings.monOutputRate, settings.businessGoodNumV, panel.bgmSlider.value));

        (panel.bgmSlider.value, panel.effSlider.value, panel.dayTimeSlider.value, panel.mouOutputRateSlider.value) = (1, 0, 1, .5f);
        play.Run(.1f);
        Assert.Equal((10f, -40f), (play.Stage.Mixer.Get("BGM_volume"), play.Stage.Mixer.Get("FX_volume")));
        Assert.Equal((900, 900f, .2f), (settings.oneDayTime, TimeSystem.Instance.oneDayTime, settings.monOutputRate));

        play.Stage.Tap(panel.saveButs[2]);
        play.Run(1);
        Assert.Equal((3000, false), (play.Archive.archiveList.Single().dayIndex, panel.view.IsShown));
    }
}
