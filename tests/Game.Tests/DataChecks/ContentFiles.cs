namespace Lamplight.Game.Tests.DataChecks;

/// <summary>The folder "content" as the rules see it: tables by name, texts by key, models by name.</summary>
public sealed class ContentFiles
{
    readonly Dictionary<string, Table> tables = [];

    /// <summary>Every text by its key; of a key that stands twice the first.</summary>
    public IReadOnlyDictionary<string, TextLine> Texts { get; }

    /// <summary>All lines of all text files, repeated keys included.</summary>
    public IReadOnlyList<TextLine> TextLines { get; }

    /// <summary>The names of all text models.</summary>
    public IReadOnlySet<string> Models { get; }

    public ContentFiles()
    {
        TextLines = Directory.GetFiles(ContentFolder.File("texts"), "*.csv").Order(StringComparer.Ordinal)
            .SelectMany(TextLine.ReadFile).ToList();
        Texts = TextLines.GroupBy(line => line.Key).ToDictionary(group => group.Key, group => group.First());
        Models = Directory.GetFiles(ContentFolder.File("models"), "*.txt", SearchOption.AllDirectories)
            .SelectMany(File.ReadLines)
            .Where(line => line.StartsWith("model "))
            .Select(line => line.Split(' ')[1])
            .ToHashSet();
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
                    table = Table.Read(ContentFolder.File("tables"), TableFile.FilesOf(name));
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
}

/// <summary>Numbers that more than one rule speaks of.</summary>
public static class ObjectIds
{
    public const int Coins = 0;
    public const int Premium = 10000;
    public const int Power = 95;
}
