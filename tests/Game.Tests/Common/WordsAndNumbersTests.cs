/*
 * Feeds edge values to the helpers that write numbers, durations, past times and prices, and to
 * the one that judges typed names. A new stage for each case supplies language, clock and
 * messages, so a language or calendar set in one case does not reach the next.
 */
namespace Lamplight.Game.Tests.Common;

/// <summary>How numbers, durations and prices are written, and what players may type.</summary>
public class WordsAndNumbersTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Shortening starts at 10,000, and negative numbers stay as they are. 12,346 is 12.346
    /// thousand, which two digits round to 12.35K.
    /// </summary>
    [Theory]
    [InlineData(-50000, 1, "-50000")]
    [InlineData(9999, 1, "9999")]
    [InlineData(10_000, 1, "10.0K")]
    [InlineData(12_346, 2, "12.35K")]
    [InlineData(2_500_000, 1, "2.5M")]
    public void Large_numbers_are_short(int number, int digits, string text) => Assert.Equal(text, MyTool.GetNumMathStr(number, digits));

    /// <summary>
    /// At most three parts are written, from the largest down. 90061 seconds are one day, hour,
    /// minute and second: the last second is dropped, and the clock form then reads days, hours and
    /// minutes. For 3600 the words leave out empty parts, while the clock keeps them as 00.
    /// </summary>
    [Theory]
    [InlineData(-5, "--", "--", "--")]
    [InlineData(0, "0秒", "0s", "00:00")]
    [InlineData(65, "1分05秒", "1m05s", "01:05")]
    [InlineData(3600, "1时", "1h", "01:00:00")]
    [InlineData(3725, "1时02分05秒", "1h02m05s", "01:02:05")]
    [InlineData(90061, "1天01时01分", "1d01h01m", "01:01:01")]
    [InlineData(1000000, "11天13时46分", "11d13h46m", "11:13:46")]
    public void Durations_speak_the_players_language(int seconds, string chinese, string english, string clock)
    {
        Assert.Equal(chinese, GUItool.TimeDispley(seconds));
        Assert.Equal(clock, GUItool.TimeDispley(seconds, 1));
        stage.Texts.Language = Language.English;
        Assert.Equal(english, GUItool.TimeDispley(seconds));
    }

    /// <summary>
    /// 200000 seconds are 2 days and over 7 hours, but only the days remain. 65 keeps its seconds,
    /// as there are just two parts.
    /// </summary>
    [Theory]
    [InlineData(3725, 0, "1时02分")]
    [InlineData(65, 0, "1分05秒")]
    [InlineData(200000, 0, "2天")]
    [InlineData(200000, 1, "02")]
    public void Short_durations_leave_out_the_smallest_part(int seconds, int type, string text) =>
        Assert.Equal(text, GUItool.TimeDispley(seconds, type, isLong: false));

    /// <summary>
    /// A time in the future (-60) counts as just now, and so do 90 seconds. Six days are still
    /// days, seven become a week.
    /// </summary>
    [Theory]
    [InlineData(-60, "刚刚")]
    [InlineData(90, "刚刚")]
    [InlineData(120, "2 分钟前")]
    [InlineData(2 * 3600, "2 小时前")]
    [InlineData(6 * 86400, "6 天前")]
    [InlineData(7 * 86400, "1 周前")]
    public void The_past_is_told_in_its_largest_part(int secondsAgo, string text)
    {
        stage.Clock.SetCalendar(new DateTime(2027, 3, 20, 12, 0, 0));
        Assert.Equal(text, GUItool.GetBeforeDataStr(stage.Clock.Calendar.AddSeconds(-secondsAgo)));
    }

    /// <summary>
    /// With kind -1 a tilde becomes a dot, while spaces are refused. The long name with spaces is
    /// refused for its characters, not its length, so that check wins. Kind 3 takes numbers, with
    /// sign and decimal point.
    /// </summary>
    [Theory]
    [InlineData("灯~火", -1, "灯.火", null)]
    [InlineData("a b", -1, null, Notices.inputIsError)]
    [InlineData("a|b", 0, null, Notices.inputIsError)]
    [InlineData("", 0, null, Notices.inputIsNull)]
    [InlineData("a name much longer than a sign", -1, null, Notices.inputIsError)]
    [InlineData("anamemuchlongerthanasign", -1, null, Notices.inputIsTomuch)]
    [InlineData("12a", 3, null, Notices.inputOnlyNum)]
    [InlineData("-12.5", 3, "-12.5", null)]
    public void What_players_type_is_cleaned_or_refused_with_a_reason(string typed, int kind, string? taken, string? refusal)
    {
        string? told = null;
        stage.Messages.Listen<string>(Notices.waringLine, null, text => told = text);
        var field = new SceneObject("name").Add<TextInput>();
        field.text = typed;
        // A refusal has to leave this old value untouched; only accepted text replaces it.
        var before = "old";
        Assert.Equal(taken != null, GUItool.JudgeInput(field, ref before, kind));
        Assert.Equal((refusal, taken ?? "old"), (told, before));
    }

    /// <summary>
    /// The prices at once fit one for each 120 begun: 240.1 is just over two of them and costs 3,
    /// 1000 costs 9.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 1, 1, 1)]
    [InlineData(240.1f, 3, 1, 1)]
    [InlineData(501, 5, 2, 2)]
    [InlineData(1000, 9, 4, 2)]
    public void Haste_and_rest_have_their_price(float value, int atOnce, int faster, int rest) =>
        Assert.Equal((atOnce, faster, rest), (MyTool.GetAtonceCost(value), MyTool.GetMulSpeedCost(value), MyTool.GetResetTireCost(value, false)));

    [Fact]
    public void No_two_people_get_the_same_stamp()
    {
        stage.Clock.SetCalendar(new DateTime(2027, 1, 1));
        var crew = MyTool.GetTimeStamp(3);
        // Asking for 3 reserves crew to crew + 2, so the next stamp is crew + 3. The one after is
        // crew + 4 even though the calendar went back a year.
        var next = MyTool.GetTimeStamp();
        stage.Clock.SetCalendar(new DateTime(2026, 1, 1)); // somebody set the clock back
        Assert.Equal((crew + 3, crew + 4), (next, MyTool.GetTimeStamp()));
    }

    [Fact]
    public void A_label_counts_to_its_new_value()
    {
        var label = new SceneObject("label").Add<Label>();
        var shown = new List<string>();
        foreach (var _ in MyTool.JumpNumber(label, 0, 25, 0)) shown.Add(label.text);
        // The values fit whole steps of 25 / 20 = 1: the nineteenth shows 19, and the twentieth
        // jumps to 25 so that the end is exact.
        Assert.Equal((20, "1", "19", "25"), (shown.Count, shown[0], shown[^2], shown[^1]));
    }
}
