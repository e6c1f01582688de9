/*
 * Turns the words of the command line into one immutable set of choices. Read walks the words from
 * left to right and takes the plain flags itself, while With handles a name that has a value and
 * returns a changed copy, so a later word overrides an earlier one of the same name. Numbers pass
 * through one strict parser, and whatever isn't understood ends in a FormatException whose message
 * can be shown as it is.
 */
using System.Globalization;

namespace Lamplight.Desktop;

/// <summary>What the player or developer wrote behind "./play".</summary>
public sealed record Options
{
    public const string Help = """
        ./play                                   opens the game
        ./play --workshop                        test benches, and the game with a console; it has saved games of its own
        ./play --look NAME --to FILE.png         saves a picture of a scene, prefab, panel or situation
        ./play --look A,B,C --to FOLDER          the same for several at once, which is much quicker
        ./play --taps FILE --to FOLDER           plays a list of taps and saves a picture at each mark; with --look it begins there
        ./play --taps - --to FOLDER              the same with taps that are typed one by one, to play by hand without a window
        ./play --pictures FILE.txt --to FILE.png saves a sheet of what a file of content/pictures draws
        ./play --sound NAME --to FILE.wav        saves a sound of content/sounds to listen to, or as FILE.png to look at
        ./play --sound FILE.txt --to FILE.png    saves a sheet of what a file of content/sounds makes
          --game week-2 (the kept game that --look goes on with: see tests/Game.Tests/Games)
          --hear FILE.wav (with --taps: saves what was heard, and a list of it as FILE.txt)
          --watch (with --taps: in a window, as fast as in play)
          --size 1080x1920    --language en|zh    --seed 7 (same chance and calendar each time)
          --data FOLDER (saved games)
          --wait SECONDS (before --look takes its picture)    --wide UNITS (of the world, for a thing without a camera)
        """;

    /// <summary>In place of a file with taps.</summary>
    public const string Typed = "-";

    public string? Look { get; init; }
    public string? Taps { get; init; }
    public string? Game { get; init; }
    public string? Pictures { get; init; }
    public string? Sound { get; init; }
    public string? To { get; init; }
    public string? Data { get; init; }
    public string? Hear { get; init; }
    public string? Language { get; init; }
    public int? Seed { get; init; }
    public float Wait { get; init; } = 3;
    public float Wide { get; init; } = 12;
    public int Width { get; init; } = 1080;
    public int Height { get; init; } = 1920;
    public bool WantsHelp { get; init; }
    public bool IsWorkshop { get; init; }
    public bool IsWatched { get; init; }

    /// <summary>Whoever only tries something out must not change the player's own games.</summary>
    public bool IsTrial => (Look ?? Taps ?? Pictures) != null;

    /// <summary>Saves pictures by itself and ends; nobody sits before it.</summary>
    public bool WorksAlone => IsTrial && !IsWatched;

    /// <summary>
    /// No words at all give the defaults. With "--look", "a", "--seed", "7" the loop body runs for
    /// i = 0 and i = 2, because a value is consumed together with its name.
    /// </summary>
    public static Options Read(string[] words)
    {
        var options = new Options();
        for (var i = 0; i < words.Length; i++)
        {
            var name = words[i];
            // Help wins at once: the words behind it aren't examined, so mistakes there raise no
            // error. Where a name before it takes it as its value, it isn't seen as a wish for
            // help.
            if (name is "--help" or "-h") return options with { WantsHelp = true };
            if (name is "--workshop" or "--watch")
            {
                options = name == "--watch" ? options with { IsWatched = true } : options with { IsWorkshop = true };
                continue;
            }
            // Whatever gets this far must have a value, and the last word has nothing behind it.
            // An unknown last word ends here too, hence the two explanations in the message.
            if (i + 1 == words.Length) throw new FormatException($"{name} needs a value, or isn't known; ./play --help lists all.");
            options = options.With(name, words[++i]);
        }
        return options;
    }

    /// <summary>
    /// A value that fails its guard, such as "fr" for --language or "1080" without a height for
    /// --size, falls through to the last arm and is reported there together with its name.
    /// </summary>
    Options With(string name, string value) => name switch
    {
        "--look" => this with { Look = value },
        "--taps" => this with { Taps = value },
        "--game" => this with { Game = value },
        "--pictures" => this with { Pictures = value },
        "--sound" => this with { Sound = value },
        "--to" => this with { To = value },
        "--hear" => this with { Hear = value },
        "--data" => this with { Data = value },
        "--language" when value is "en" or "zh" => this with { Language = value },
        "--seed" => this with { Seed = (int)Number(name, value) },
        "--wait" => this with { Wait = Number(name, value) },
        "--wide" => this with { Wide = MathF.Max(.1f, Number(name, value)) },
        "--size" when value.Split('x') is [var width, var height] =>
            this with { Width = Pixels(width), Height = Pixels(height) },
        _ => throw new FormatException($"{name} {value} isn't known; ./play --help lists what is."),
    };

    /// <summary>
    /// Sizes out of range are moved to the nearest limit instead of refused: "50x9000" becomes 100
    /// by 8000.
    /// </summary>
    static int Pixels(string text) => Math.Clamp((int)Number("--size", text), 100, 8000);

    /// <summary>
    /// The invariant culture makes "1.5" mean the same on every system. The bound keeps the casts
    /// to int for seeds and pixels in range, and it refuses NaN as well, since no comparison with
    /// NaN is true.
    /// </summary>
    static float Number(string name, string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && MathF.Abs(number) < 1e9f
            ? number : throw new FormatException($"{name} needs a number, not \"{text}\".");
}
