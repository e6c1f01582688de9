namespace Lamplight.Game.Tests.DataChecks;

/// <summary>A text in both languages and the place where it stands.</summary>
/// <param name="Lost">What stands behind a comma that isn't in quotes, where nobody reads it.</param>
public sealed record TextLine(string At, string Key, string Chinese, string English, string Lost = "")
{
    public static IEnumerable<TextLine> ReadFile(string path)
    {
        var file = Path.GetFileName(path);
        var number = 1;
        foreach (var line in File.ReadLines(path).Skip(1))
        {
            number++;
            if (line == "") continue;
            // A line that can't be read counts as a key without words, which the rules report.
            var cells = CsvReader.Cells(line) ?? [line];
            yield return new TextLine($"{file} line {number}", cells[0], cells.ElementAtOrDefault(1) ?? "", cells.ElementAtOrDefault(2) ?? "",
                string.Join(',', cells.Skip(3)));
        }
    }
}
