using System.Buffers;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Lamplight.Engine.Saving;

/// <summary>A public field that lives only while the game runs.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotSavedAttribute : Attribute;

/// <summary>
/// Records as JSON of their public fields: numbers, texts, truths, enumerations as numbers, vectors, and lists of these.
/// Dictionaries and other records are left out. Fields that the text lacks keep what the constructor gave them.
/// </summary>
public static class Json
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        NumberHandling = JsonNumberHandling.AllowReadingFromString | JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        AllowTrailingCommas = true,
        Converters = { new VectorConverter<Vector2>(2), new VectorConverter<Vector3>(3) },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { KeepPlainFields } },
    };

    /// <summary>Most records are the same at the next save, and so is their text: then it is the one that was made before.</summary>
    static readonly ConditionalWeakTable<object, string> written = [];

    [ThreadStatic] static ArrayBufferWriter<byte>? bytes;
    [ThreadStatic] static Utf8JsonWriter? writer;
    [ThreadStatic] static char[]? letters;

    public static string Write<T>(T record) where T : class
    {
        var now = Letters(record);
        if (written.TryGetValue(record, out var before) && now.SequenceEqual(before)) return before;
        var text = now.ToString();
        written.AddOrUpdate(record, text);
        return text;
    }

    /// <summary>At the end of a longer text.</summary>
    public static void Write<T>(T record, StringBuilder into) where T : class => into.Append(Letters(record));

    /// <summary>Good until the next record is written.</summary>
    static ReadOnlySpan<char> Letters(object record)
    {
        bytes ??= new ArrayBufferWriter<byte>();
        writer ??= new Utf8JsonWriter(bytes, new JsonWriterOptions { Encoder = Options.Encoder });
        bytes.ResetWrittenCount();
        writer.Reset();
        JsonSerializer.Serialize(writer, record, record.GetType(), Options);
        if (letters == null || letters.Length < bytes.WrittenCount) letters = new char[2 * bytes.WrittenCount];
        return letters.AsSpan(0, Encoding.UTF8.GetChars(bytes.WrittenSpan, letters));
    }

    /// <summary>The record, or none when the text is empty or no JSON of such a record.</summary>
    public static T? Read<T>(string? text) where T : class
    {
        if (string.IsNullOrWhiteSpace(text)) return null;
        try
        {
            return JsonSerializer.Deserialize<T>(text, Options);
        }
        catch (Exception exception) when (exception is JsonException or NotSupportedException or FormatException)
        {
            if (!Stage.Stands) return null;
            Stage.Current.Log.Write($"A saved {typeof(T).Name} could not be read: {exception.Message}");
            Stage.Current.Store.Unreadable.Add(typeof(T).Name);
            return null;
        }
    }

    static void KeepPlainFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var property = type.Properties[i];
            if (property.AttributeProvider is not System.Reflection.FieldInfo field || !IsPlain(property.PropertyType)
                || field.IsDefined(typeof(NotSavedAttribute), false)) type.Properties.RemoveAt(i);
            else if (property.PropertyType == typeof(string)) NeverNull(property);
        }
    }

    static void NeverNull(JsonPropertyInfo text)
    {
        var get = text.Get!;
        text.Get = record => get(record) ?? "";
        var set = text.Set!;
        text.Set = (record, value) => set(record, value ?? "");
    }

    static bool IsPlain(Type type) =>
        type.IsPrimitive || type.IsEnum || type == typeof(string) || type == typeof(Vector2) || type == typeof(Vector3)
        || (type.IsArray && IsPlain(type.GetElementType()!))
        || (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) && IsPlain(type.GenericTypeArguments[0]));

    sealed class VectorConverter<T>(int parts) : JsonConverter<T> where T : struct
    {
        static readonly string[] Names = ["x", "y", "z"];

        public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        {
            var read = JsonSerializer.Deserialize<Dictionary<string, float>>(ref reader, options) ?? [];
            var (x, y, z) = (read.GetValueOrDefault("x"), read.GetValueOrDefault("y"), read.GetValueOrDefault("z"));
            return parts == 2 ? (T)(object)new Vector2(x, y) : (T)(object)new Vector3(x, y, z);
        }

        public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            for (var i = 0; i < parts; i++)
                writer.WriteNumber(Names[i], value is Vector2 flat ? flat[i] : ((Vector3)(object)value)[i]);
            writer.WriteEndObject();
        }
    }
}
