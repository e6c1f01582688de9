using System.Text;

namespace Lamplight.Game.Tests.DataChecks;

/// <summary>A text in both languages and the place where it stands.</summary>
public sealed record TextLine(string At, string Key, string Chinese, string English)
{
    public static IEnumerable<TextLine> ReadFile(string path)
    {
        var file = Path.GetFileName(path);
        var number = 1;
        foreach (var line in File.ReadLines(path).Skip(1))
        {
            number++;
            if (line == "") continue;
            var cells = Cells(line);
            yield return new TextLine($"{file} line {number}", cells[0], cells.ElementAtOrDefault(1) ?? "", cells.ElementAtOrDefault(2) ?? "");
        }
    }

    /// <summary>A cell with a comma or a quote stands in quotes, its own quotes are doubled.</summary>
    static List<string> Cells(string line)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var quoted = false;
        for (var i = 0; i < line.Length; i++)
        {
            var letter = line[i];
            if (letter == '"' && quoted && i + 1 < line.Length && line[i + 1] == '"')
            {
                cell.Append('"');
                i++;
            }
            else if (letter == '"')
            {
                quoted = !quoted;
            }
            else if (letter == ',' && !quoted)
            {
                cells.Add(cell.ToString());
                cell.Clear();
            }
            else
            {
                cell.Append(letter);
            }
        }
        cells.Add(cell.ToString());
        return cells;
    }
}
