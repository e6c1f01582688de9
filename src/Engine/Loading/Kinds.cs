namespace Lamplight.Engine.Loading;

/// <summary>
/// One example of each class that derives from <typeparamref name="T"/>, found by its type: whoever writes a new kind adds a
/// file and no line to any list. The examples are shared by all stages, so they only answer questions.
/// </summary>
public static class Kinds<T> where T : class
{
    public static IReadOnlyList<T> All { get; } = [.. GameTypes.Assemblies
        .SelectMany(assembly => assembly.GetTypes())
        .Where(type => type.IsSubclassOf(typeof(T)) && type is { IsAbstract: false, ContainsGenericParameters: false }
            && type.GetConstructor(Type.EmptyTypes) != null)
        .OrderBy(type => type.FullName, StringComparer.Ordinal)
        .Select(type => (T)Activator.CreateInstance(type)!)];
}
