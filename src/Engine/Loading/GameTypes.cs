#pragma warning disable RS0030 // Looks for the program's own parts, not for data.

using System.Reflection;

namespace Lamplight.Engine.Loading;

/// <summary>The game's own assemblies, and the scripts in them by their names.</summary>
static class GameTypes
{
    static readonly Lazy<Assembly[]> Found = new(FindAssemblies);
    static readonly Lazy<ILookup<string, Type>> Scripts = new(FindScripts);

    public static IReadOnlyList<Assembly> Assemblies => Found.Value;

    /// <summary>Two scripts with one name in different folders: the game's goes before the engine's.</summary>
    public static Type? Script(string name) => Scripts.Value[name].FirstOrDefault();

    /// <summary>Everything beside the program that belongs to the game, also what no code has touched yet.</summary>
    static Assembly[] FindAssemblies()
    {
        var prefix = typeof(GameTypes).Namespace!.Split('.')[0] + ".";
        var beside = Directory.GetFiles(AppContext.BaseDirectory, "*.dll")
            .Select(file => Path.GetFileNameWithoutExtension(file))
            .Where(name => name.StartsWith(prefix))
            .Select(Assembly.Load);
        var loaded = AppDomain.CurrentDomain.GetAssemblies().Where(assembly => assembly.FullName!.StartsWith(prefix));
        return beside.Concat(loaded).Distinct().ToArray();
    }

    static ILookup<string, Type> FindScripts() => Assemblies
        .OrderBy(assembly => assembly == typeof(Script).Assembly)
        .SelectMany(assembly => assembly.GetTypes())
        .Where(type => type.IsSubclassOf(typeof(Script)) && !type.IsAbstract && !type.ContainsGenericParameters)
        .ToLookup(type => type.Name);
}
