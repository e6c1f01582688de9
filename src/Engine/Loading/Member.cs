/*
 * Gives fields and properties of scripts one common face for reading and writing by reflection. Of
 * looks up the members of a script type by name and keeps the result, so Find searches a type only
 * on first use.
 */
using System.Reflection;

namespace Lamplight.Engine.Loading;

/// <summary>A public field or property of a script that a file may fill.</summary>
sealed class Member
{
    /// <summary>
    /// Either a FieldInfo or a PropertyInfo, as Find creates no other; the casts in Get and Set
    /// rely on it.
    /// </summary>
    readonly MemberInfo info;

    Member(MemberInfo info, Type type) => (this.info, Type) = (info, type);

    public Type Type { get; }
    public string Name => info.Name;
    public bool IsField => info is FieldInfo;

    public object? Get(object of) => info is FieldInfo field ? field.GetValue(of) : ((PropertyInfo)info).GetValue(of);

    public void Set(object of, object? value)
    {
        if (info is FieldInfo field) field.SetValue(of, value);
        else ((PropertyInfo)info).SetValue(of, value);
    }

    static readonly Dictionary<Type, Dictionary<string, Member>> Known = [];

    public static IReadOnlyDictionary<string, Member> Of(Type type)
    {
        // The table is static and shared by all callers, so both lookup and filling happen under
        // the lock.
        lock (Known)
        {
            if (!Known.TryGetValue(type, out var members)) Known[type] = members = Find(type);
            return members;
        }
    }

    static Dictionary<string, Member> Find(Type type)
    {
        var members = new Dictionary<string, Member>();
        // From the script up to its ancestors, so that a hidden member doesn't come back.
        for (var at = type; at != null && at != typeof(Script); at = at.BaseType)
        {
            // DeclaredOnly keeps each step to one class, and TryAdd lets the most derived member
            // of a name win. The walk ends before Script, so its own members can't be filled.
            const BindingFlags own = BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly;
            foreach (var field in at.GetFields(own))
                if (!field.IsInitOnly) members.TryAdd(field.Name, new Member(field, field.FieldType));
            // An init setter counts as public too; indexers are left out because Get and Set pass
            // no index.
            foreach (var property in at.GetProperties(own))
                if (property is { CanRead: true, SetMethod.IsPublic: true } && property.GetIndexParameters().Length == 0)
                    members.TryAdd(property.Name, new Member(property, property.PropertyType));
        }
        return members;
    }
}
