/*
 * Turns a row's JSON text into a new record: From matches columns to public fields by exact name,
 * and Value converts each text to the field's type. A failure throws, and TableFile.Each then
 * leaves the row out.
 */
using System.Globalization;
using System.Reflection;
using System.Text.Json;

namespace Lamplight.Game.State;

/// <summary>Fills a record's public fields from the texts of a row. Columns that name no such field are passed over.</summary>
static class TableRecord<T> where T : class, new()
{
    /// <summary>
    /// A row with fewer cells than its header ends in a comma: three cells under five columns do.
    /// </summary>
    static readonly JsonDocumentOptions Lenient = new() { AllowTrailingCommas = true };

    static readonly Dictionary<string, FieldInfo> Fields =
        typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public).ToDictionary(field => field.Name);

    public static T From(string row)
    {
        using var json = JsonDocument.Parse(row, Lenient);
        var record = new T();
        foreach (var column in json.RootElement.EnumerateObject())
            if (Fields.TryGetValue(column.Name, out var field) && Value(field, column.Value.ToString()) is { } value)
                field.SetValue(record, value);
        return record;
    }

    /// <summary>
    /// Null, for other field types, leaves the field's initial value.
    /// </summary>
    static object? Value(FieldInfo field, string text)
    {
        if (field.FieldType == typeof(string)) return text;
        if (field.FieldType == typeof(bool)) return text is "1" or "true" or "True";
        // The cast cuts decimals off: 2.9 becomes 2.
        if (field.FieldType == typeof(int)) return (int)Number(field, text);
        if (field.FieldType == typeof(float)) return (float)Number(field, text);
        return null;
    }

    /// <summary>
    /// An empty cell throws too.
    /// </summary>
    static double Number(FieldInfo field, string text) =>
        double.TryParse(text, NumberStyles.Float, null, out var number)
            ? number
            : throw new FormatException($"{field.Name} is \"{text}\", which is no number");
}
