using System.Reflection;

namespace Lamplight.Engine.Loading;

/// <summary>Finds what a file means by "view/list", "..", "list/*" or a name that occurs once.</summary>
/// <param name="own">What stands at the top of the same file.</param>
/// <param name="roots">The same of all files that are built together; nothing else is looked at.</param>
sealed class References(IReadOnlyList<SceneObject> own, IReadOnlyList<SceneObject> roots)
{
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
        for (var at = from; at != null; at = roots.Contains(at) ? null : at.Parent)
            if (at.Find(path) is { } near) return near;
        return Only(own, path) ?? Only(roots, path) ?? throw new FormatException($"no object \"{path}\"");
    }

    static SceneObject? Only(IReadOnlyList<SceneObject> roots, string path)
    {
        var all = roots.SelectMany(WithAllBelow).Select(thing => Follow(thing, path)).OfType<SceneObject>().Take(2).ToList();
        return all.Count < 2 ? all.FirstOrDefault() : throw new FormatException($"several objects are called \"{path}\"");
    }

    static SceneObject? Follow(SceneObject thing, string path)
    {
        var slash = path.IndexOf('/');
        if (slash < 0) return thing.Name == path ? thing : null;
        return thing.Name.AsSpan().SequenceEqual(path.AsSpan(0, slash)) ? thing.Find(path[(slash + 1)..]) : null;
    }

    static IEnumerable<SceneObject> WithAllBelow(SceneObject thing) =>
        thing.Children.SelectMany(WithAllBelow).Prepend(thing);

    /// <summary>An operation without arguments of the nearest script here or above.</summary>
    static Action FindOperation(string name, SceneObject from)
    {
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        for (var at = from; at != null; at = at.Parent)
            foreach (var script in at.Scripts)
                if (script.GetType().Assembly != typeof(Script).Assembly && script.GetType().GetMethod(name, all, []) is { } method)
                    return method.ReturnType == typeof(void) ? method.CreateDelegate<Action>(script) : () => method.Invoke(script, null);
        throw new FormatException($"no script here or above has an operation \"{name}\"");
    }
}
