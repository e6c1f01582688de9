namespace Lamplight.Engine.Loading;

public enum Language { Chinese, English }

/// <summary>The words of content/texts in the player's language.</summary>
public sealed class TextTable
{
    /// <summary>Where the store keeps the language that the player has chosen, "zh" or "en".</summary>
    public const string ChosenKey = "language";

    static readonly Lazy<Content> Read = new(ReadAll);

    readonly Content? own;

    readonly record struct Words(string Chinese, string English);

    sealed record Content(Dictionary<string, Words> Words, List<string> Problems);

    public TextTable() { }

    /// <summary>Other words than the game's, for tests.</summary>
    public TextTable(TextReader csv) => AddTo(own = new([], []), csv, "words");

    public Language Language { get; set; } = Language.Chinese;

    /// <summary>The text of a key; what is no key, or has no word in this language, is shown as it is.</summary>
    public string this[string key] => In(Language, key);

    public string In(Language language, string key)
    {
        if (!All.TryGetValue(key, out var words)) return key;
        var text = language == Language.Chinese ? words.Chinese : words.English;
        return text.Length > 0 ? text : key;
    }

    public bool Has(string key) => All.ContainsKey(key);

    public IEnumerable<string> Keys => All.Keys;

    /// <summary>The lines that can't be read, each with its file and number.</summary>
    public IReadOnlyList<string> Problems => (own ?? Read.Value).Problems;

    Dictionary<string, Words> All => (own ?? Read.Value).Words;

    static Content ReadAll()
    {
        var all = new Content(new(8000), []);
        foreach (var file in ContentFolder.Files("texts", ".csv"))
        {
            using var reader = new StreamReader(file);
            AddTo(all, reader, Path.GetFileName(file));
        }
        return all;
    }

    // Line by line, so that a forgotten quote costs its own line and not the rest of the file.
    static void AddTo(Content all, TextReader csv, string file)
    {
        csv.ReadLine();
        for (var number = 2; csv.ReadLine() is { } line; number++)
        {
            if (line.Length == 0) continue;
            if (ContentFolder.IsGarbled(line)) all.Problems.Add($"{file} line {number}: isn't saved as UTF-8");
            else if (CsvReader.Cells(line) is not { } cells) all.Problems.Add($"{file} line {number}: a quote isn't closed");
            else if (cells.Count < 3 || cells[0].Length == 0) all.Problems.Add($"{file} line {number}: needs a key, Chinese and English");
            else all.Words.TryAdd(Clean(cells[0]), new Words(Clean(cells[1]), Clean(cells[2])));
        }
    }

    static string Clean(string cell) => cell.Replace("\\n", "\n");
}
