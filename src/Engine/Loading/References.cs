using System.Reflection;

namespace Lamplight.Engine.Loading;

/// <summary>Finds what a file means by "view/list", "..", "list/*" or a name that occurs once.</summary>
/// <param name="own">What stands in the same file.</param>
/// <param name="all">What stands in all files that are built together; nothing else is looked at.</param>
sealed class References(References.Scope own, References.Scope all)
{
    /// <summary>These objects and all below them. A scene has ten thousand and asks for hundreds, so they are looked up by name.</summary>
    public sealed class Scope(IReadOnlyList<SceneObject> roots)
    {
        readonly Lazy<ILookup<string, SceneObject>> byName = new(() => roots.SelectMany(WithAllBelow).ToLookup(thing => thing.Name));

        public bool IsTop(SceneObject thing) => roots.Contains(thing);

        /// <summary>What a name or a path that begins with a name leads to, if there is one.</summary>
        public SceneObject? Only(string path)
        {
            var slash = path.IndexOf('/');
            var found = slash < 0
                ? byName.Value[path]
                : byName.Value[path[..slash]].Select(thing => thing.Find(path[(slash + 1)..])).OfType<SceneObject>();
            var first = found.Take(2).ToList();
            return first.Count < 2 ? first.FirstOrDefault() : throw new FormatException($"several objects are called \"{path}\"");
        }

        static IEnumerable<SceneObject> WithAllBelow(SceneObject thing) => thing.Children.SelectMany(WithAllBelow).Prepend(thing);
    }

    public static bool IsReference(Type type)
    {
        var one = Values.ItemOf(type) ?? type;
        return one == typeof(SceneObject) || one == typeof(Action) || one.IsInterface || typeof(Script).IsAssignableFrom(one);
    }

    /// <summary>Throws a FormatException that says what is missing.</summary>
    public object Find(string text, Type type, SceneObject from)
    {
        if (type == typeof(Action)) return FindOperation(text, from);
        if (Values.ItemOf(type) is not { } item) return Part(FindObject(text, from), text, type);
        var found = new List<object?>();
        foreach (var path in Values.Items(text))
        {
            if (path != "*" && !path.EndsWith("/*")) found.Add(Part(FindObject(path, from), path, item));
            else foreach (var child in FindObject(path == "*" ? "." : path[..^2], from).Children)
                if (PartOrNull(child, item) is { } part) found.Add(part);
        }
        return Values.MakeList(type, found);
    }

    static object Part(SceneObject thing, string path, Type type) =>
        PartOrNull(thing, type) ?? throw new FormatException($"\"{path}\" has no {type.Name}");

    static object? PartOrNull(SceneObject thing, Type type) =>
        type == typeof(SceneObject) ? thing : thing.Scripts.FirstOrDefault(type.IsInstanceOfType);

    /// <summary>Seen from the object itself, then from each one above it, then anywhere in the file, then in the others.</summary>
    SceneObject FindObject(string path, SceneObject from)
    {
        if (path == ".") return from;
        for (var at = from; at != null; at = all.IsTop(at) ? null : at.Parent)
            if (at.Find(path) is { } near) return near;
        return own.Only(path) ?? all.Only(path) ?? throw new FormatException($"no object \"{path}\"");
    }

    /// <summary>An operation without arguments of the nearest script here or above.</summary>
    static Action FindOperation(string name, SceneObject from)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        for (var at = from; at != null; at = at.Parent)
            foreach (var script in at.Scripts)
                if (script.GetType().Assembly != typeof(Script).Assembly && script.GetType().GetMethod(name, any, []) is { } method)
                    return method.ReturnType == typeof(void) ? method.CreateDelegate<Action>(script) : () => method.Invoke(script, null);
        throw new FormatException($"no script here or above has an operation \"{name}\"");
    }
}
