using System.Globalization;

namespace Lamplight.Game.Tests.DataChecks;

/// <summary>One definition table: the key line names the columns, "//" begins a comment, the last column is never read.</summary>
public sealed class Table(string file, bool exists, string[] columns, List<TableRow> rows)
{
    readonly Dictionary<int, TableRow> rowById = rows.GroupBy(row => row.Id).ToDictionary(group => group.Key, group => group.First());

    public string File { get; } = file;
    public bool Exists { get; } = exists;

    /// <summary>The columns that the game reads.</summary>
    public IReadOnlyList<string> Columns { get; } = columns;

    public IReadOnlyList<TableRow> Rows { get; } = rows;

    public bool Has(int id) => rowById.ContainsKey(id);

    public TableRow? Find(int id) => rowById.GetValueOrDefault(id);

    /// <summary>A table and what further files add to it.</summary>
    public static Table Read(string folder, IEnumerable<string> files)
    {
        var parts = files.Select(file => Read(Path.Combine(folder, file))).ToArray();
        return new Table(parts[0].File, parts[0].Exists, [.. parts[0].Columns], [.. parts.SelectMany(part => part.Rows)]);
    }

    static Table Read(string path)
    {
        var file = Path.GetFileName(path);
        if (!System.IO.File.Exists(path)) return new Table(file, false, [], []);

        string[] columns = [];
        var rows = new List<TableRow>();
        var number = 0;
        foreach (var line in System.IO.File.ReadLines(path))
        {
            number++;
            var cells = line.Split(',');
            if (cells[0].Contains("//") || cells[0] == "") continue;
            if (cells[0] == "ID") columns = cells[..^1];
            else rows.Add(new TableRow($"{file} line {number}", columns, cells));
        }
        return new Table(file, true, columns, rows);
    }
}

/// <summary>A line of a table. Its sentences begin with <see cref="At"/>.</summary>
public sealed class TableRow(string at, string[] columns, string[] cells)
{
    public string At { get; } = at;
    public int Id => this["ID"];

    /// <summary>A number; 0 where the table doesn't have the column or the cell holds no number.</summary>
    public int this[string column] =>
        double.TryParse(Text(column), NumberStyles.Float, null, out var value) ? (int)value : 0;

    public string Text(string column)
    {
        var index = Array.IndexOf(columns, column);
        return index >= 0 && index < cells.Length ? cells[index] : "";
    }
}
