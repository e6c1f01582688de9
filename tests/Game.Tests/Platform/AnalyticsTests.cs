/*
 * Checks what AnalyticsCount reports about purchases, battles and trades. Notes stands in as the
 * listener and writes each call down as one line, and the test compares those lines in order with
 * texts built from the same table.
 */
namespace Lamplight.Game.Tests.Platform;

public class AnalyticsTests
{
    sealed class Notes : IAnalytics
    {
        public readonly List<string> Lines = [];

        public void BeginPage(string page) => Lines.Add("begin " + page);
        public void EndPage(string page) => Lines.Add("end " + page);

        public void Count(string what, double value, IReadOnlyDictionary<string, object> details) =>
            Lines.Add($"{what} {value} {string.Join(" ", details.Select(detail => $"{detail.Key}={detail.Value}"))}");
    }

    [Fact]
    public void Every_kind_of_news_says_what_it_is_about()
    {
        var notes = new Notes();
        using (var play = Play.Ready())
        {
            play.Stage.Texts.Language = Lamplight.Engine.Loading.Language.Chinese;
            var news = AnalyticsCount.Instance;
            news.listener = notes;
            news.AtOnce(1000);
            // 1000 is looked up as it stands, but 10100 is taken as 101 times 100 and reported as
            // an upgrade of 101.
            news.AtOnce(10100);
            // A lost battle without any dead gives -1 and an empty info, a won one gives 1 and a
            // list of kinds and numbers.
            news.OverBattle(false, []);
            news.OverBattle(true, new() { [3] = 2, [5] = 1 });
            news.DealAction(1001, 5, 0, 40);
            var (food, centre, gun) = (play.Stage.Texts["1000"], play.Stage.Texts["101"], play.Stage.Texts["1001"]);
            Assert.Equal(
            [
                $"立即完成 0 行为对象={food}", $"立即完成 0 行为对象=升级{centre}", "战斗结算 -1 info=",
                $"战斗结算 1 {play.Stage.Texts["3"]}=2 {play.Stage.Texts["5"]}=1 info=3:2,5:1,", $"商人交易 0 {gun}=5 info={gun}:5花费钻石：40",
            ], notes.Lines);
        }
        // Read after the block, because the last page is closed only when the game ends.
        Assert.Equal("end game", notes.Lines[^1]);
    }
}
