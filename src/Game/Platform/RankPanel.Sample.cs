/*
 * Fills the panel with made-up rows and asks no leaderboard. One own entry feeds the labels, the
 * chalk and the player's row, for the board that isSurvivalDay picks.
 */
namespace Lamplight.Game.Platform;

public sealed partial class RankPanel : IHasSample
{
    /// <summary>Which board the sample shows.</summary>
    public bool isSurvivalDay = true;

    void IHasSample.ShowSample()
    {
        HideOrShow(true);
        var own = new RankData(Text("900"), isSurvivalDay ? 118 : 23_600, 2) { isSelf = true };
        (survivalDayBut.on, battleRankBut.on) = (isSurvivalDay, !isSurvivalDay);
        curRank.text = string.Format(Text(isSurvivalDay ? "board_days" : "board_battles"), own.value);
        record.text = Text(isSurvivalDay ? "board_days_record" : "board_battles_record");
        if (isSurvivalDay) chalk.Count(own.value);
        else chalk.Count(own.value, 1000, "chalk.skull");
        selfUnit.FlashData(own, isSurvivalDay);
        // Already in order of place: for 118 days the values are 188, 141, 118, 94 and 59.
        RankData[] others = [new(Text("942"), own.value * 1.6, 0), new(Text("809"), own.value * 1.2, 1), own, new(Text("300"), own.value * .8, 3), new(Text("220"), own.value * .5, 4)];
        uiUnitBG.Fill(others, (RankUIUnit row, RankData data) => row.FlashData(data, isSurvivalDay));
    }
}
