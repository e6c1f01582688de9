/*
 * Parses written text into an object of a requested type. Read picks the parser by type and calls
 * itself for each item of a list; Vector, Scale and Turn can also be called directly. Vectors and
 * turns go through Numbers, which splits at spaces and hands each part to Number, so that commas
 * stay free to separate list items. Number and Numbers answer text that doesn't fit with a
 * FormatException that quotes it.
 */
using System.Collections;
using System.Globalization;
using System.Numerics;

namespace Lamplight.Engine.Loading;

/// <summary>Turns what stands in a file into numbers, vectors, colours, choices and lists of them.</summary>
static class Values
{
    /// <summary>The type of a list's items, or none for what is no list.</summary>
    public static Type? ItemOf(Type type) =>
        type.IsArray ? type.GetElementType()
        : type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>) ? type.GetGenericArguments()[0]
        : null;

    /// <summary>
    /// Builds exactly the given array or List type, so that the result fits a field of that type.
    /// ItemOf must find an item type for it.
    /// </summary>
    public static object MakeList(Type type, IReadOnlyList<object?> items)
    {
        var itemType = ItemOf(type)!;
        if (type.IsArray)
        {
            var array = Array.CreateInstance(itemType, items.Count);
            for (var i = 0; i < items.Count; i++) array.SetValue(items[i], i);
            return array;
        }
        var list = (IList)Activator.CreateInstance(type)!;
        foreach (var item in items) list.Add(item);
        return list;
    }

    /// <summary>
    /// Empty items vanish: "a, ,b," gives "a" and "b".
    /// </summary>
    public static IEnumerable<string> Items(string text) =>
        text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    /// <summary>Throws a FormatException that says what was expected.</summary>
    public static object? Read(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        // For a List of Vector2, "1 2, 3 4" is cut at the comma and each half is read again, which
        // gives two vectors.
        if (ItemOf(type) is { } item) return MakeList(type, Items(text).Select(part => Read(part, item)).ToList());
        if (type == typeof(string)) return text.Replace("\\n", "\n");
        if (type == typeof(Colour)) return Colour.Parse(text);
        if (type.IsEnum) return Enum.TryParse(type, text, ignoreCase: true, out var member) ? member
            : throw new FormatException($"\"{text}\" is none of {string.Join(", ", Enum.GetNames(type))}");
        // A bool is primitive too, so it has to be caught before Number to get its own message.
        if (type == typeof(bool)) return bool.TryParse(text, out var truth) ? truth
            : throw new FormatException($"\"{text}\" is neither true nor false");
        // The var pattern only names the array; a wrong count has already thrown inside Numbers.
        if (type == typeof(Vector2)) return Numbers(text, 2) is var n ? new Vector2(n[0], n[1]) : default;
        if (type == typeof(Vector3)) return Vector(text);
        if (type == typeof(Vector4)) return Numbers(text, 4) is var m ? new Vector4(m[0], m[1], m[2], m[3]) : default;
        if (type == typeof(Quaternion)) return Turn(text);
        if (type.IsPrimitive) return Number(text, type);
        throw new FormatException($"a {type.Name} can't be written in a file");
    }

    /// <summary>"1 2 3"; without the third number z is 0.</summary>
    public static Vector3 Vector(string text)
    {
        var numbers = Numbers(text, 2, 3);
        return new Vector3(numbers[0], numbers[1], numbers.Length > 2 ? numbers[2] : 0);
    }

    /// <summary>One number for all three directions, or three.</summary>
    public static Vector3 Scale(string text)
    {
        var numbers = Numbers(text, 1, 3);
        return numbers.Length == 1 ? new Vector3(numbers[0]) : Vector(text);
    }

    /// <summary>Degrees: one number turns in the picture's plane, three round x, y and z.</summary>
    public static Quaternion Turn(string text)
    {
        var numbers = Numbers(text, 1, 3);
        return Engine.Turn.FromAngles(numbers.Length == 1 ? new Vector3(0, 0, numbers[0]) : Vector(text));
    }

    static object Number(string text, Type type)
    {
        try
        {
            // The invariant culture keeps 1.5 the same where decimals are written with a comma.
            // "300" for a byte overflows and is reported below like any other misfit.
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException)
        {
            throw new FormatException($"\"{text}\" is no {(type == typeof(int) ? "whole number" : "number")}");
        }
    }

    /// <summary>
    /// When most is left at 0, the count must be exactly least; with 2 and 3, two or three numbers
    /// pass.
    /// </summary>
    static float[] Numbers(string text, int least, int most = 0)
    {
        var parts = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        if (parts.Length < least || parts.Length > Math.Max(least, most))
            throw new FormatException($"\"{text}\" isn't {least} numbers");
        return parts.Select(part => (float)Number(part, typeof(float))).ToArray();
    }
}
