using System.Collections.Concurrent;

namespace Lamplight.Desktop.Sound;

/// <summary>All sounds by name. Each is made when it is first asked for, beside the game, and kept.</summary>
public sealed class SoundLibrary
{
    const int PiecesKept = 2;
    /// <summary>So many takes are made of a sound that varies, unless it lasts longer than this; then one is enough.</summary>
    const int Takes = 3;
    const float Short = 3;

    /// <summary>However many sounds are wanted at once, the game keeps most of the machine.</summary>
    static readonly TaskFactory Makers = new(new ConcurrentExclusiveSchedulerPair(
        TaskScheduler.Default, Math.Max(1, Environment.ProcessorCount / 4)).ConcurrentScheduler);

    readonly SoundText text = new();
    readonly LinkedList<Recipe> pieces = []; // of music, the one last asked for at the end
    readonly ConcurrentDictionary<(Recipe, int Take), Lazy<Task<Tape>>> made = [];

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

    /// <summary>The first name of each sound of one file, as they stand there.</summary>
    public IEnumerable<string> NamesIn(string file) =>
        text.Recipes.Values.Distinct().Where(recipe => recipe.Place.StartsWith(file + " ")).Select(recipe => recipe.Name);

    /// <summary>The first name of a sound that has several.</summary>
    public string NameOf(string name) => RecipeOf(name)?.Name ?? name;

    /// <summary>Seconds; 0 for a sound that nobody wrote.</summary>
    public float LengthOf(string name) => RecipeOf(name)?.Length ?? 0;

    /// <summary>How much it may differ from one time to the next.</summary>
    public float VariationOf(string name) => RecipeOf(name)?.Varies ?? 0;

    /// <summary>The sound, or none while it is being made and for one that nobody wrote.</summary>
    /// <param name="take">Any number; until that take is made, the first one is heard.</param>
    public Tape? Find(string name, int take = 0)
    {
        if (RecipeOf(name) is not { } recipe) return null;
        if (recipe.IsMusic) ForgetOldPieces(recipe);
        var first = Make(recipe, 0);
        if (!Waits && !first.IsCompletedSuccessfully) return null;
        var wanted = recipe.Varies > 0 && recipe.Length < Short ? Make(recipe, take % Takes) : first;
        return Waits || wanted.IsCompletedSuccessfully ? wanted.Result : first.Result;
    }

    Task<Tape> Make(Recipe recipe, int take) => made.GetOrAdd((recipe, take), _ => new(() => Makers.StartNew(() =>
    {
        var rate = recipe.GoesRound ? Synthesiser.Rate / 2 : Synthesiser.Rate;
        return new Tape(new Synthesiser(text.Recipes, rate, take).Render(recipe), rate, recipe.GoesRound);
    }))).Value;

    /// <summary>Music is made again when its turn comes; one piece fades into the next, so few are heard at once.</summary>
    void ForgetOldPieces(Recipe asked)
    {
        lock (pieces)
        {
            if (pieces.Last?.Value == asked) return;
            pieces.Remove(asked);
            pieces.AddLast(asked);
            // One that is still being made is waited for; thrown away, it would be begun anew for ever.
            if (pieces.Count <= PiecesKept || !Make(pieces.First!.Value, 0).IsCompleted) return;
            made.TryRemove((pieces.First.Value, 0), out _);
            pieces.RemoveFirst();
        }
    }

    /// <summary>Folders before the name don't count.</summary>
    Recipe? RecipeOf(string name) => text.Recipes.GetValueOrDefault(name[(name.LastIndexOf('/') + 1)..]);
}
