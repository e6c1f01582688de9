using System.Text;

namespace Lamplight.Game.State;

/// <summary>
/// The texts of saved games: lists of records, pairs of numbers, dates. A piece that can't be read is left out, and the
/// rest is read on.
/// </summary>
public static class SavedText
{
    const char BetweenRecords = 'α';
    const string DateFormat = "yyyy-MM-dd HH:mm:ss";

    /// <summary>As long as the longest text so far: each save writes as much again.</summary>
    [ThreadStatic] static StringBuilder? spare;

    /// <summary>Each record as JSON, with "α" after it. An "α" in somebody's name is written in another way.</summary>
    public static string Records<T>(IEnumerable<T> records) where T : class
    {
        // Whoever makes his records only now may need another text for that.
        var text = spare ?? new StringBuilder();
        spare = null;
        foreach (var record in records)
        {
            var start = text.Length;
            Json.Write(record, text);
            text.Replace("α", "\\u03b1", start, text.Length - start).Append(BetweenRecords);
        }
        var whole = text.ToString();
        spare = text.Clear();
        return whole;
    }

    public static List<T> ReadRecords<T>(string text) where T : class =>
        [.. text.Split(BetweenRecords, StringSplitOptions.RemoveEmptyEntries).Select(Json.Read<T>).OfType<T>()];

    /// <summary>A list that is one text inside another record: each record after a "_".</summary>
    public static string InnerRecords<T>(IEnumerable<T> records) where T : class =>
        string.Concat(records.Select(record => "_" + Json.Write(record).Replace("_", "\\u005f")));

    public static List<T> ReadInnerRecords<T>(string text) where T : class =>
        [.. text.Split('_', StringSplitOptions.RemoveEmptyEntries).Select(Json.Read<T>).OfType<T>()];

    /// <summary>"1000|30_1001|0_"</summary>
    public static string Pairs(Dictionary<int, int> pairs)
    {
        var text = new StringBuilder();
        foreach (var (id, value) in pairs)
            text.Append($"{id}|{value}_");
        return text.ToString();
    }

    public static void ReadPairs(string text, Dictionary<int, int> into)
    {
        foreach (var piece in text.Split('_'))
        {
            var parts = piece.Split('|');
            if (parts.Length >= 2 && Int(parts[0]) is { } id && Int(parts[1]) is { } value) into[id] = value;
        }
    }

    public static string Date(DateTime date) => date.ToString(DateFormat);

    /// <summary>The earliest date where the text is none.</summary>
    public static DateTime Date(string text) =>
        DateTime.TryParse(text, out var date) ? date : default;

    static int? Int(string text) =>
        int.TryParse(text, out var number) ? number : null;
}
