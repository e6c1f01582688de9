namespace Lamplight.Game.Tests.DataChecks;

/// <summary>The folder "content" as the rules see it: tables by name, texts by key, icons by name.</summary>
public sealed class ContentFiles
{
    readonly Dictionary<string, Table> tables = [];

    public string Folder { get; } = FindFolder();

    /// <summary>Every text by its key; of a key that stands twice the first.</summary>
    public IReadOnlyDictionary<string, TextLine> Texts { get; }

    /// <summary>All lines of all text files, repeated keys included.</summary>
    public IReadOnlyList<TextLine> TextLines { get; }

    /// <summary>Names that a picture answers to, in small letters.</summary>
    public IReadOnlySet<string> Icons { get; }

    public ContentFiles()
    {
        TextLines = Directory.GetFiles(Path.Combine(Folder, "texts"), "*.csv").Order(StringComparer.Ordinal)
            .SelectMany(TextLine.ReadFile).ToList();
        Texts = TextLines.GroupBy(line => line.Key).ToDictionary(group => group.Key, group => group.First());
        Icons = ReadIcons();
    }

    /// <summary>A table by the name of its file; one that doesn't exist is empty.</summary>
    public Table this[string name]
    {
        get
        {
            lock (tables)
            {
                if (!tables.TryGetValue(name, out var table))
                {
                    table = Table.Read(Path.Combine(Folder, "tables", name + ".csv"));
                    tables[name] = table;
                }
                return table;
            }
        }
    }

    /// <summary>Coins, a material or a good: whatever a price, a recipe or a reward can name.</summary>
    public bool IsObject(int id) => this["matDefData"].Has(id) || this["itemDefData"].Has(id) || id == ObjectIds.Premium;

    /// <summary>What one piece is worth in coins.</summary>
    public int PriceOf(int id)
    {
        if (id == ObjectIds.Coins) return 1;
        var row = this["matDefData"].Find(id) ?? this["itemDefData"].Find(id);
        return row?["defPrice"] ?? 0;
    }

    static string FindFolder()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            var content = Path.Combine(folder.FullName, "content");
            if (Directory.Exists(Path.Combine(content, "tables"))) return content;
        }
        throw new DirectoryNotFoundException("No folder content/tables above " + AppContext.BaseDirectory);
    }

    HashSet<string> ReadIcons()
    {
        var icons = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (var file in Directory.GetFiles(Path.Combine(Folder, "pictures"), "*.txt"))
        {
            foreach (var line in File.ReadLines(file).Where(line => line.StartsWith("icon ")))
            {
                var names = line.Split(' ', StringSplitOptions.RemoveEmptyEntries).Skip(1);
                icons.UnionWith(names.TakeWhile(name => name != "as" && !name.StartsWith('$')));
            }
        }
        return icons;
    }
}

/// <summary>Numbers that more than one rule speaks of.</summary>
public static class ObjectIds
{
    public const int Coins = 0;
    public const int Premium = 10000;
    public const int Power = 95;
}
