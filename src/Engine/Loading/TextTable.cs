namespace Lamplight.Engine.Loading;

public enum Language { Chinese, English }

/// <summary>The words of content/texts in the player's language.</summary>
public sealed class TextTable
{
    /// <summary>Where the store keeps the language that the player has chosen, "zh" or "en".</summary>
    public const string ChosenKey = "language";

    static readonly Lazy<Dictionary<string, Words>> Read = new(ReadAll);

    readonly Dictionary<string, Words>? own;

    readonly record struct Words(string Chinese, string English);

    public TextTable() { }

    /// <summary>Other words than the game's, for tests.</summary>
    public TextTable(TextReader csv) => AddTo(own = [], csv);

    public Language Language { get; set; } = Language.Chinese;

    /// <summary>The text of a key; what is no key is shown as it is.</summary>
    public string this[string key]
    {
        get
        {
            if (!All.TryGetValue(key, out var words)) return key;
            return Language == Language.Chinese ? words.Chinese : words.English;
        }
    }

    public bool Has(string key) => All.ContainsKey(key);

    public IEnumerable<string> Keys => All.Keys;

    Dictionary<string, Words> All => own ?? Read.Value;

    static Dictionary<string, Words> ReadAll()
    {
        var all = new Dictionary<string, Words>(8000);
        foreach (var file in ContentFolder.Files("texts", ".csv"))
        {
            using var reader = new StreamReader(file);
            AddTo(all, reader);
        }
        return all;
    }

    static void AddTo(Dictionary<string, Words> all, TextReader csv)
    {
        foreach (var row in CsvReader.Rows(csv).Skip(1))
            if (row.Count >= 3 && row[0].Length > 0) all.TryAdd(Clean(row[0]), new Words(Clean(row[1]), Clean(row[2])));
    }

    static string Clean(string cell) => cell.Replace("\\n", "\n");
}
