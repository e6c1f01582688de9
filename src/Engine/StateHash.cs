using System.Numerics;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Lamplight.Engine;

public sealed partial class Stage
{
    /// <summary>
    /// One number for all that stands on the stage: places, plain public fields, clock and chance.
    /// Two runs with the same seed and the same taps give the same number.
    /// </summary>
    public ulong StateHash()
    {
        var hash = new StateHash();
        hash.Add(Chance.State);
        hash.Add(Clock.Now);
        foreach (var root in Objects.Roots) hash.Add(root);
        return hash.Value;
    }
}

/// <summary>Adds up what a scene object is, in an order that doesn't depend on addresses.</summary>
struct StateHash()
{
    static readonly Dictionary<Type, FieldInfo[]> Fields = [];

    public ulong Value { get; private set; } = 14695981039346656037;

    public void Add(SceneObject thing)
    {
        Add(thing.Name);
        Add(thing.Position);
        Add(thing.Rotation);
        Add(thing.Scale);
        Add(thing.Active ? 1 : 0);
        foreach (var script in thing.Scripts) Add(script);
        foreach (var child in thing.Children) Add(child);
    }

    void Add(Script script)
    {
        Add(script.GetType().Name);
        foreach (var field in FieldsOf(script.GetType())) Add(field.GetValue(script));
    }

    void Add(object? value)
    {
        switch (value)
        {
            case string text: Add(text); break;
            case Enum member: Add(Convert.ToInt64(member)); break;
            case bool truth: Add(truth ? 1 : 0); break;
            case int number: Add(number); break;
            case float number: Add(number); break;
            case Vector2 vector: Add(vector); break;
            case Vector3 vector: Add(vector); break;
        }
    }

    public void Add(string text)
    {
        foreach (var letter in text) Mix(letter);
    }

    public void Add<T>(T value) where T : unmanaged
    {
        foreach (var part in MemoryMarshal.AsBytes(new ReadOnlySpan<T>(in value))) Mix(part);
    }

    void Mix(ulong part) => Value = (Value ^ part) * 1099511628211;

    static FieldInfo[] FieldsOf(Type type)
    {
        lock (Fields)
        {
            if (Fields.TryGetValue(type, out var fields)) return fields;
            return Fields[type] = type.GetFields(BindingFlags.Instance | BindingFlags.Public)
                .Where(f => f.FieldType.IsPrimitive || f.FieldType.IsEnum || f.FieldType == typeof(string)
                    || f.FieldType == typeof(Vector2) || f.FieldType == typeof(Vector3))
                .ToArray();
        }
    }
}
