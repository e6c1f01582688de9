/*
 * Runs the real GameInfo on a stage and compares how many entries it holds with how many rows
 * Table read from the same definition table. Log lines that speak of wrong data or a .csv go into
 * the same list of complaints, which is returned once the tables have been counted.
 */
using System.Collections;

namespace Lamplight.Game.Tests.DataChecks;

/// <summary>Starts the game's own loader and looks whether a row got lost on the way.</summary>
public sealed class TheGameReadsEveryRow : IDataCheck
{
    const int FramesOfLoading = 10;

    /// <summary>
    /// The rows of misDefData are spread over two dictionaries, so their keys are counted together.
    /// </summary>
    static readonly (string Table, Func<GameInfo, ICollection> Filed)[] Tables =
    [
        ("misDefData", game => game.misDefData.Keys.Concat(game.guidMisDefData.Keys).ToList()),
        ("itemDefData", game => game.itemDefData),
        ("matDefData", game => game.matDefData),
        ("buildingDefData", game => game.buildingDefData),
        ("scienceDefData", game => game.scienceDefData),
        ("weaponDefData", game => game.weaponDefData),
        ("monsterDefData", game => game.monsterDefData),
        ("clientDefData", game => game.clientDefData),
        ("gameLogDefData", game => game.gameLogDefData),
        ("exploreEventDefData", game => game.exploreEventData),
        ("chatDefData", game => game.chatDefData),
    ];

    public IEnumerable<string> Problems(ContentFiles content)
    {
        using var stage = new Stage();
        var complaints = new List<string>();
        // Subscribed before GameInfo is added, or complaints from its start would be missed.
        stage.Log.Written += line =>
        {
            if (line.Contains("data is wrong") || line.Contains(".csv")) complaints.Add(line);
        };

        var game = new SceneObject("game").Add<GameInfo>();
        for (var frame = 0; frame < FramesOfLoading; frame++) stage.Step(1 / 30f);

        foreach (var (table, filed) in Tables)
        {
            // Rows keeps lines with a repeated ID, so a dictionary that holds the ID once comes
            // out short.
            var rows = content[table].Rows.Count;
            var kept = filed(game).Count;
            if (kept != rows) complaints.Add($"{table}.csv: the game keeps {kept} of {rows} rows");
        }
        return complaints;
    }
}
