using System.Collections.Concurrent;

namespace Lamplight.Desktop.Sound;

/// <summary>All sounds by name. Each is made when it is first asked for, beside the game, and kept.</summary>
public sealed class SoundLibrary
{
    const int PiecesKept = 3;

    readonly SoundText text = new();
    readonly LinkedList<Recipe> pieces = []; // of music, the one last asked for at the end
    readonly ConcurrentDictionary<Recipe, Lazy<Task<Tape>>> made = [];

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

    /// <summary>The sound, or none while it is being made and for one that nobody wrote.</summary>
    public Tape? Find(string name)
    {
        if (RecipeOf(name) is not { } recipe) return null;
        if (recipe.IsMusic) ForgetOldPieces(recipe);
        var task = made.GetOrAdd(recipe, r => new(() => Task.Run(() => new Tape(new Synthesiser(text.Recipes).Render(r))))).Value;
        return Waits || task.IsCompletedSuccessfully ? task.Result : null;
    }

    /// <summary>Music is made again when its turn comes; one piece fades into the next, so few are heard at once.</summary>
    void ForgetOldPieces(Recipe asked)
    {
        lock (pieces)
        {
            if (pieces.Last?.Value == asked) return;
            pieces.Remove(asked);
            pieces.AddLast(asked);
            if (pieces.Count <= PiecesKept) return;
            made.TryRemove(pieces.First!.Value, out _);
            pieces.RemoveFirst();
        }
    }

    /// <summary>Folders before the name don't count.</summary>
    Recipe? RecipeOf(string name) => text.Recipes.GetValueOrDefault(name[(name.LastIndexOf('/') + 1)..]);
}
