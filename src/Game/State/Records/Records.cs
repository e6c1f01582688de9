using System.Collections;
using System.Reflection;

namespace Lamplight.Game.State;

/// <summary>Copies plain records field by field.</summary>
public static class Records
{
    public static void Copy<T>(T from, T to, params IReadOnlyCollection<string> except) where T : class
    {
        foreach (var field in FieldsOf(typeof(T)))
            if (!except.Contains(field.Name)) field.SetValue(to, field.GetValue(from));
    }

    /// <summary>After a copy of all fields: lists and dictionaries that no longer belong to the original too.</summary>
    public static void GiveOwnLists<T>(T copy) where T : class
    {
        foreach (var field in FieldsOf(typeof(T)))
            if (field.GetValue(copy) is (IList or IDictionary) and var shared)
                field.SetValue(copy, Activator.CreateInstance(field.FieldType, shared));
    }

    static FieldInfo[] FieldsOf(Type type) => type.GetFields(BindingFlags.Instance | BindingFlags.Public);
}
