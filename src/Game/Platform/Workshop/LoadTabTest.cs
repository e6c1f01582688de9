/*
 * Reads each table in the folder when the button is tapped, puts the reader's complaints and
 * repeated IDs into one list, then shows the totals and first few on the label and logs them all.
 */
namespace Lamplight.Game.Platform;

/// <summary>Reads every table as the game does, and says how many rows there are and what is wrong with them.</summary>
public sealed class LoadTabTest : Script
{
    const int MostMistakes = 6;

    public Label result = null!;
    public Button load = null!;

    protected override void Awake() => load.Click = Load;

    void Load()
    {
        var (mistakes, rows) = (new List<string>(), 0);
        // A name counts up to its first dot, so items.csv and items.extra.csv are one table, read
        // once.
        var tables = ContentFolder.Files("tables", ".csv").Select(file => Path.GetFileName(file).Split('.')[0]).Distinct().ToList();
        foreach (var table in tables)
        {
            var read = TableFile.Read(table, mistakes.Add);
            rows += read.Count;
            foreach (var twice in read.Select(IdOf).Where(id => id != null).GroupBy(id => id).Where(group => group.Count() > 1))
                mistakes.Add($"{table}: {twice.Key} comes {twice.Count()} times");
        }
        result.text = $"{tables.Count} tables, {rows} rows, {mistakes.Count} mistakes\n" + string.Join('\n', mistakes.Take(MostMistakes));
        foreach (var mistake in mistakes) Log(mistake);
    }

    /// <summary>
    /// The key is the raw start of the row, such as {"ID":5 and rows that begin otherwise give null
    /// and are not compared.
    /// </summary>
    static string? IdOf(string row) => row.StartsWith("{\"ID\":") ? row.Split(',')[0] : null;
}
