using System.Globalization;
using System.Numerics;

namespace Lamplight.Desktop.World.Models;

/// <summary>All models as they are written in content/models, by name.</summary>
public sealed class ModelText
{
    readonly Dictionary<string, ModelLine[]> models = [];

    /// <summary>Hears of lines that make no sense, which are then left out. Without it they are a fault.</summary>
    public Action<string>? Report { get; set; }

    public Palette Palette { get; private init; } = new();
    public IEnumerable<string> Names => models.Keys;

    /// <param name="report">Hears of every line that can't be read; the model goes without it.</param>
    public static ModelText Load(string folder, Action<string> report)
    {
        var text = new ModelText { Palette = Palette.Load(Path.Combine(folder, "palette.txt")) };
        foreach (var file in Directory.EnumerateFiles(folder, "*.txt", SearchOption.AllDirectories).Order())
            if (Path.GetFileName(file) != "palette.txt") text.Read(file, report);
        return text;
    }

    public bool Has(string name) => models.ContainsKey(name);

    public ModelLine[] this[string name] =>
        models.TryGetValue(name, out var lines) ? lines : throw new FormatException($"no model \"{name}\"");

    void Read(string file, Action<string> report)
    {
        var source = Path.GetFileName(file);
        string? name = null;
        var lines = new List<ModelLine>();
        var number = 0;
        foreach (var raw in File.ReadLines(file))
        {
            number++;
            var line = raw.Trim();
            if (line.Length == 0 || line.StartsWith("//")) continue;
            if (line.StartsWith("model "))
            {
                Finish();
                name = line[6..].Trim();
            }
            else
            {
                try { lines.Add(new ModelLine(line, source, number)); }
                catch (FormatException fault) { report($"{source} line {number}: {fault.Message}"); }
            }
        }
        Finish();

        void Finish()
        {
            if (name != null) models[name] = [.. lines];
            lines.Clear();
        }
    }
}

/// <summary>
/// One line of a model: words, options such as "b=.05", and the points of an outline. Thousands of them stay in memory, so they are
/// kept small, and what many of them say is there only once.
/// </summary>
public sealed class ModelLine
{
    static readonly char[] Blank = [' ', '\t'];

    readonly string source;
    readonly int number;

    public string[] Words { get; }
    public (string Key, string Value)[] Options { get; }
    public Vector2[] Outline { get; }

    public string Command => Words[0];
    public string Place => $"{source} line {number}";

    public ModelLine(string text, string source = "", int number = 0)
    {
        (this.source, this.number) = (source, number);
        var words = new List<string>();
        var options = new List<(string, string)>();
        var outline = new List<Vector2>();
        foreach (var word in text.Split(Blank, StringSplitOptions.RemoveEmptyEntries))
        {
            var sign = word.IndexOf('=');
            if (sign > 0) options.Add((string.Intern(word[..sign]), string.Intern(word[(sign + 1)..])));
            else if (word.Split(',') is [var x, var y]) outline.Add(new Vector2(ToNumber(x), ToNumber(y)));
            else words.Add(string.Intern(word));
        }
        (Words, Options, Outline) = ([.. words], [.. options], [.. outline]);
    }

    /// <summary>What stands in place of this line, such as the parts of a room.</summary>
    public ModelLine Instead(string text) => new(text, source, number);

    public float Number(int word) =>
        word < Words.Length ? ToNumber(Words[word]) : throw new FormatException("too few numbers");

    public Vector3 Point(int word) => new(Number(word), Number(word + 1), Number(word + 2));

    public float Option(string key, float otherwise) =>
        Find(key) is { } value ? ToNumber(value) : otherwise;

    public string Option(string key, string otherwise) => Find(key) ?? otherwise;

    public bool Has(string key) => Find(key) != null;

    /// <summary>Whoever says something twice means what he said last.</summary>
    public string? Find(string key) => Array.FindLast(Options, option => option.Key == key).Value;

    public static float ToNumber(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
            : throw new FormatException($"\"{text}\" is no number");
}
