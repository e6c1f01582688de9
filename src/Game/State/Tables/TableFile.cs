using System.Text;

namespace Lamplight.Game.State;

/// <summary>
/// Reads a table of content/tables: a line with "ID" names the columns, the last column is never read, and a line that
/// begins with "//" is a comment. Each row becomes a JSON text whose members are the columns.
/// </summary>
public static class TableFile
{
    public static List<string> Read(string tableName, Action<string> log)
    {
        try
        {
            return [.. FilesOf(tableName).SelectMany(file => Rows(tableName, ContentFolder.Lines("tables", file), log))];
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            log(exception.Message);
            return [];
        }
    }

    /// <summary>The records of a table that somebody reads alone.</summary>
    public static List<T> Records<T>(string tableName) where T : class, new()
    {
        var records = new List<T>();
        Each(tableName, Read(tableName, problem => Complain(tableName, problem)), row => records.Add(Record<T>(row)));
        return records;
    }

    /// <summary>Hands each row on. One that fails there is left out and named in the log.</summary>
    public static void Each(string tableName, IEnumerable<string> rows, Action<string> file)
    {
        foreach (var row in rows)
            try
            {
                file(row);
            }
            catch (Exception exception)
            {
                Complain(tableName, $"{tableName} data is wrong ! {row} ({exception.Message})");
            }
    }

    /// <summary>The player hears which file is damaged, too.</summary>
    public static void Complain(string tableName, string problem) => Stage.Current.Log.Damage(problem, tableName + ".csv");

    /// <summary>"matDefData.csv", then what others have added to it: "matDefData.bakery.csv".</summary>
    public static IEnumerable<string> FilesOf(string tableName) =>
        [tableName + ".csv", .. ContentFolder.Files("tables", ".csv").Select(file => Path.GetFileName(file))
            .Where(file => file.StartsWith(tableName + "."))
            .Where(file => file != tableName + ".csv")];

    public static List<string> Rows(string tableName, IEnumerable<string> lines, Action<string> log)
    {
        string[]? keys = null;
        var rows = new List<string>();
        var number = 0;
        foreach (var line in lines)
        {
            number++;
            if (ContentFolder.IsGarbled(line)) log($"{tableName}.csv line {number}: isn't saved as UTF-8");
            if (line.Contains("ID") || line.Contains("typeId")) keys = line.Split(',');
            if (keys == null) continue;
            var row = ReadCSVLine($"{tableName}.csv line {number}", line, keys, log);
            if (row != "") rows.Add(row);
        }
        if (keys == null) log($"{tableName}.csv: no line names the columns");
        return rows;
    }

    /// <summary>One line as JSON; empty for a comment, an empty line and the line of the keys.</summary>
    /// <param name="place">Where it stands, for whoever has to mend it.</param>
    public static string ReadCSVLine(string place, string line, string[] keys, Action<string> log)
    {
        var cells = line.Split(',');
        if (cells[0].Contains("//") || cells[0] is "" or "ID" or "int") return "";
        if (cells.Length < keys.Length - 1) log($"{place}: has {cells.Length} cells for {keys.Length} columns");
        var row = new StringBuilder("{");
        for (var i = 0; i < Math.Min(keys.Length - 1, cells.Length); i++)
        {
            row.Append('"').Append(keys[i]).Append("\":");
            if (keys[i] == "int") row.Append(cells[i]);
            else row.Append('"').Append(cells[i]).Append('"');
            if (i < keys.Length - 2) row.Append(',');
        }
        return row.Append('}').ToString();
    }

    /// <summary>The record that a row describes; it fails when the row is no JSON or a number is none.</summary>
    public static T Record<T>(string row) where T : class, new() => TableRecord<T>.From(row);
}
