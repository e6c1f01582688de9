using System.Text;

namespace Lamplight.Engine.Loading;

/// <summary>Reads a line of a table with commas; a cell with a comma or a quote stands in quotes.</summary>
public static class CsvReader
{
    /// <summary>The cells of a line; none where a quote isn't closed.</summary>
    public static List<string>? Cells(string line)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var isQuoted = false;
        for (var at = 0; at < line.Length; at++)
        {
            var letter = line[at];
            if (letter == '"' && isQuoted && at + 1 < line.Length && line[at + 1] == '"') cell.Append(line[++at]);
            else if (letter == '"') isQuoted = !isQuoted;
            else if (letter == ',' && !isQuoted)
            {
                cells.Add(cell.ToString());
                cell.Clear();
            }
            else cell.Append(letter);
        }
        cells.Add(cell.ToString());
        return isQuoted ? null : cells;
    }
}
