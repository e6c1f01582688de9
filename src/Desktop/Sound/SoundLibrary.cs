using System.Collections.Concurrent;

namespace Lamplight.Desktop.Sound;

/// <summary>All sounds by name. Each is made when it is first asked for, beside the game, and kept.</summary>
public sealed class SoundLibrary
{
    readonly SoundText text = new();
    readonly ConcurrentDictionary<Recipe, Lazy<Task<float[]>>> made = [];

    /// <summary>Makes a sound at once while everybody waits; for whoever works quicker than real time.</summary>
    public bool Waits { get; init; }

    public SoundLibrary(string folder)
    {
        if (!Directory.Exists(folder)) return;
        foreach (var file in Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            text.Read(Path.GetFileName(file), File.ReadAllText(file));
    }

    /// <summary>Lines that could not be read, each with its file and number.</summary>
    public IReadOnlyList<string> Problems => text.Problems;

    public IEnumerable<string> Names => text.Recipes.Keys;

    /// <summary>Seconds; 0 for a sound that nobody wrote.</summary>
    public float LengthOf(string name) => RecipeOf(name)?.Length ?? 0;

    /// <summary>How much it may differ from one time to the next.</summary>
    public float VariationOf(string name) => RecipeOf(name)?.Varies ?? 0;

    /// <summary>The samples, or none while they are being made and for a sound that nobody wrote.</summary>
    public float[]? Find(string name)
    {
        if (RecipeOf(name) is not { } recipe) return null;
        var task = made.GetOrAdd(recipe, r => new(() => Task.Run(() => new Synthesiser(text.Recipes).Render(r)))).Value;
        return Waits || task.IsCompletedSuccessfully ? task.Result : null;
    }

    /// <summary>Folders before the name don't count.</summary>
    Recipe? RecipeOf(string name) => text.Recipes.GetValueOrDefault(name[(name.LastIndexOf('/') + 1)..]);
}
