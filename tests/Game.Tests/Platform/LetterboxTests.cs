/*
 * Tests the window where a player types a gift code or a letter, and the notice that gives a code
 * away. Each round sets the calendar, opens the window, types, taps the button and compares the
 * pure water in curdiamond and the lines in Said. Payments are remembered from round to round, so
 * the order of the rounds matters.
 */
namespace Lamplight.Game.Tests.Platform;

public sealed class LetterboxTests
{
    [Fact]
    public void A_gift_code_pays_once_a_day_and_letters_are_kept()
    {
        using var play = Play.InBunker();
        play.Stage.Clock.SetCalendar(new DateTime(2027, 1, 1).AddDays(139)); // the 140th day
        // The row begins with the number of the day, so the codes start at index 1.
        var codes = File.ReadLines(Path.Combine(ContentFolder.Root, "tables/giftCodes.csv")).First(line => line.StartsWith("140,")).Split(',');
        var box = ContentUs.Instance;
        // The rows build on each other. codes[4] pays 500 even with spaces round it, and codes[5]
        // is then refused because the day has been paid. 1000 is answered as a wrong code, while
        // 1000000 and plain words are taken as letters. Where the answer is null only the water is
        // checked.
        foreach (var (text, water, answer) in new[]
        {
            ("", 0, "输入为空"), ("1000", 0, "今日礼包码输入错误"), ($" {codes[4]} ", 500, null), (codes[5], 0, "今日礼包码已领取"),
            ("1000000", 0, "信息发送完成！"), ("more soup", 0, "信息发送完成！"),
        })
        {
            box.FlashData();
            play.Run(1);
            var before = play.Game.curdiamond;
            box.input.text = text;
            // Cleared just before the tap, so that an answer from an earlier row can't pass for
            // this one.
            play.Said.Clear();
            play.Stage.Tap(box.sentMsgBut);
            play.Run(1);
            Assert.Equal(water, play.Game.curdiamond - before);
            if (answer != null) Assert.Contains("waringLine " + answer, play.Said);
            box.OnExit();
        }
        play.Stage.Texts.Language = Language.English;
        foreach (var year in new[] { 2028, 2027 }) // the same day next year, and once more when that clock proves to have been wrong
        {
            play.Stage.Clock.SetCalendar(new DateTime(year, 1, 1).AddDays(139));
            play.Said.Clear();
            box.input.text = codes[1];
            box.FlashData();
            play.Run(1);
            play.Stage.Tap(box.sentMsgBut);
            // A code that pays closes the window by itself, so this round needs no OnExit.
            Assert.False(box.IsOpen);
            Assert.Contains("showTip Earned Pure Water x300", play.Said);
        }
    }

    /// <summary>
    /// On day 13 of the game it is too early and on day 14 the code is told, but 144 days into the
    /// year day 14 brings nothing either.
    /// </summary>
    [Theory]
    [InlineData(139, 13, false)]
    [InlineData(139, 14, true)]
    [InlineData(144, 14, false)]
    public void The_radio_reads_out_a_code_until_one_has_been_paid_this_year(int daysIntoYear, int day, bool isTold)
    {
        using var play = Play.InBunker();
        play.Stage.Clock.SetCalendar(new DateTime(2027, 1, 1).AddDays(daysIntoYear));
        var (box, notices) = (ContentUs.Instance, InfoTipManager.Instance);
        box.ListenForCode(day);
        // The notice is known by a digit in its words and by something that opens with it.
        var told = notices.infoList.Find(notice => notice.data?.infoContent is { } words && words.Any(char.IsDigit) && notice.opens != null);
        Assert.Equal(isTold, told != null);
        if (told == null) return;
        told.opens!();
        play.Run(1);
        var water = play.Game.curdiamond;
        // The digits in the notice, put together, are the code.
        box.input.text = string.Concat(told.data!.infoContent.Where(char.IsDigit));
        play.Stage.Tap(box.sentMsgBut);
        Assert.Equal(300, play.Game.curdiamond - water);
        notices.Clear();
        play.Stage.Clock.SetCalendar(play.Stage.Clock.Calendar.AddDays(1)); // there are codes then as well
        box.ListenForCode(day + 1);
        // The next day would have a code of its own, so the empty list comes from the payment made
        // this year.
        Assert.Empty(notices.infoList);
    }
}
