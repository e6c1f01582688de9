using System.Text;

namespace Lamplight.Engine.Loading;

/// <summary>Reads tables with commas; a cell with a comma, a quote or a line break stands in quotes.</summary>
public static class CsvReader
{
    public static IEnumerable<List<string>> Rows(TextReader reader)
    {
        var row = new List<string>();
        var cell = new StringBuilder();
        var isQuoted = false;
        for (var letter = reader.Read(); letter >= 0; letter = reader.Read())
        {
            if (isQuoted)
            {
                if (letter != '"') cell.Append((char)letter);
                else if (reader.Peek() == '"') cell.Append((char)reader.Read());
                else isQuoted = false;
            }
            else if (letter == '"') isQuoted = true;
            else if (letter == ',') EndCell();
            else if (letter == '\n')
            {
                EndCell();
                yield return row;
                row = [];
            }
            else if (letter != '\r') cell.Append((char)letter);
        }
        if (cell.Length == 0 && row.Count == 0) yield break;
        EndCell();
        yield return row;

        void EndCell()
        {
            row.Add(cell.ToString());
            cell.Clear();
        }
    }
}
