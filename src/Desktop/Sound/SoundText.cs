/*
 * Turns lines of text into recipes by name and collects the mistakes it meets instead of stopping
 * at them. Read splits a text into lines and words and keeps hold of the recipe begun last; Begin
 * makes and registers it, and the lines below add layers to a sound, or parts and tracks to music.
 * The helpers throw a FormatException for a word they can't read, which Read turns into a problem
 * with its file and line. Recipes and problems pile up over several calls, while the preset
 * loudness holds for one text.
 */
using System.Globalization;

namespace Lamplight.Desktop.Sound;

/// <summary>Reads content/sounds; the format stands in the README there.</summary>
public sealed class SoundText
{
    const string Rest = ".", Held = "-";
    /// <summary>
    /// Before an instrument it marks a track that only joins in; within a step the same sign ties
    /// the notes of a chord.
    /// </summary>
    const char JoinsIn = '+';
    const float SoftHiss = 7000; // brighter noise hurts

    readonly Dictionary<string, Recipe> recipes = new(StringComparer.OrdinalIgnoreCase);
    readonly List<string> problems = [];
    /// <summary>
    /// Null until a "loudness" line comes; Begin copies it into each new recipe, whose own
    /// "loudness=" goes before it.
    /// </summary>
    float? loudness; // of what follows in this file

    public IReadOnlyDictionary<string, Recipe> Recipes => recipes;
    public IReadOnlyList<string> Problems => problems;

    public void Read(string file, string text)
    {
        Recipe? current = null;
        loudness = null;
        var number = 0;
        foreach (var line in text.Split('\n'))
        {
            number++;
            // Null splits at any white space, so the carriage return of a Windows line end
            // vanishes too.
            var words = line.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0 || words[0].StartsWith("//")) continue;
            try
            {
                if (words[0] == "loudness") loudness = Number(words.ElementAtOrDefault(1) ?? "");
                else if (words[0] is "sound" or "music") current = Begin(words, $"{file} line {number}");
                else if (current == null) throw new FormatException("nothing can stand before the first \"sound\" or \"music\"");
                else if (current.IsMusic) ReadMusic(words, current);
                else current.Layers.Add(ReadLayer(words));
            }
            catch (FormatException mistake)
            {
                problems.Add($"{file} line {number}: {mistake.Message}");
            }
        }
    }

    Recipe Begin(string[] words, string place)
    {
        if (words.Length < 2) throw new FormatException("a sound needs a name");
        var recipe = new Recipe(words[1], place) { Loudness = loudness, Step = words[0] == "music" ? .25f : 0 };
        // Options come before names: each "with" makes a new recipe, and only the last may be
        // registered, as Read adds the layers and parts to that one. An option that throws leaves
        // no name behind.
        foreach (var (name, value) in Options(words[1..].Where(word => word.Contains('='))))
            recipe = name switch
            {
                "step" when recipe.IsMusic => recipe with { Step = MathF.Max(.01f, Number(value)) },
                "plays" when recipe.IsMusic => recipe with { Plays = value },
                "loudness" => recipe with { Loudness = Number(value) },
                "varies" => recipe with { Varies = Number(value) },
                "round" => recipe with { Round = Number(value) },
                "hall" => recipe with { Hall = Number(value) },
                "size" => recipe with { Size = MathF.Max(.05f, Number(value)) },
                "dense" => recipe with { Dense = Number(value) },
                "wide" => recipe with { Wide = Math.Clamp(Number(value), 0, 1) },
                _ => throw new FormatException($"a {words[0]} has no \"{name}\""),
            };
        // Several names share one recipe. A name already taken, in whatever case, stays with its
        // first owner and is reported, while the other names still count.
        foreach (var name in words[1..].Where(word => !word.Contains('=')))
            if (!recipes.TryAdd(name, recipe)) problems.Add($"{place}: \"{name}\" is already at {recipes[name].Place}");
        return recipe;
    }

    static Layer ReadLayer(string[] words)
    {
        if (!Enum.TryParse<Wave>(words[0], ignoreCase: true, out var wave))
            throw new FormatException($"\"{words[0]}\" is no wave ({string.Join(", ", Enum.GetNames<Wave>()).ToLowerInvariant()})");
        // Play filters only if Below.From is above 0, so noise is dulled unless "below=" says
        // otherwise, and other waves pass unfiltered.
        var layer = new Layer { Wave = wave, Below = wave == Wave.Noise ? new Slide(SoftHiss, SoftHiss) : default };
        foreach (var (name, value) in Options(words[1..]))
            layer = name switch
            {
                "pitch" => layer with { Pitch = ReadSlide(value) },
                "at" => layer with { At = Number(value) },
                "for" => layer with { For = Number(value) },
                "swell" => layer with { Swell = Number(value) },
                "fade" => layer with { Fade = Number(value) },
                "sharp" => layer with { Sharp = Number(value) },
                "volume" => layer with { Volume = Number(value) },
                "wobble" => layer with { Wobble = Number(value) },
                "wobbleBy" => layer with { WobbleBy = Number(value) },
                "throb" => layer with { Throb = Number(value) },
                "below" => layer with { Below = ReadSlide(value) },
                "above" => layer with { Above = ReadSlide(value) },
                "ring" => layer with { Ring = Number(value) },
                "metal" => layer with { Metal = Number(value) },
                "metalBy" => layer with { MetalBy = Number(value) },
                "rough" => layer with { Rough = Number(value) },
                "times" => layer with { Times = Math.Clamp((int)Number(value), 1, 1000) },
                "every" => layer with { Every = Number(value) },
                "loose" => layer with { Loose = Number(value) },
                _ => throw new FormatException($"a layer has no \"{name}\""),
            };
        return layer;
    }

    /// <summary>
    /// "part" opens a part and later tracks go to the newest one; tracks before any "part" get one
    /// without a letter.
    /// </summary>
    static void ReadMusic(string[] words, Recipe piece)
    {
        if (words[0] == "part")
        {
            piece.Parts.Add(new Part(words.ElementAtOrDefault(1) ?? throw new FormatException("a part needs a letter")));
            return;
        }
        if (piece.Parts.Count == 0) piece.Parts.Add(new Part(""));
        piece.Parts[^1].Tracks.Add(ReadTrack(words));
    }

    static Track ReadTrack(string[] words)
    {
        // Options count only between the instrument and the first note; behind that, a word with
        // "=" is read as a note and refused.
        var options = words[1..].TakeWhile(word => word.Contains('=')).ToArray();
        var steps = words[(1 + options.Length)..].Where(word => word != "|").ToArray();
        if (steps.Length == 0) throw new FormatException("a track needs notes");
        var notes = new int[steps.Length][];
        var lengths = new int[steps.Length];
        for (var i = 0; i < steps.Length; i++)
        {
            // "C4+E4 - . G4" gives the notes [0, 4], [], [], [7] and the lengths 2, 1, 1, 1. The
            // length at a rest or held step is not used, since its chord is empty.
            notes[i] = steps[i] is Rest or Held ? [] : [.. steps[i].Split('+').Select(Note)];
            lengths[i] = 1 + steps[(i + 1)..].TakeWhile(step => step == Held).Count();
        }
        var track = new Track(words[0].TrimStart(JoinsIn), notes, lengths) { JoinsIn = words[0][0] == JoinsIn };
        foreach (var (name, value) in Options(options))
            track = name switch
            {
                "volume" => track with { Volume = ReadSlide(value) },
                "side" => track with { Side = Math.Clamp(Number(value), -1, 1) },
                _ => throw new FormatException($"a track has no \"{name}\""),
            };
        return track;
    }

    /// <summary>
    /// Splits at the first "="; if a name comes twice, the last value wins. A bare word is the
    /// pitch, so "string 440&gt;220 for=.5" needs no "pitch=".
    /// </summary>
    static Dictionary<string, string> Options(IEnumerable<string> words)
    {
        var options = new Dictionary<string, string>();
        foreach (var word in words)
        {
            var equals = word.IndexOf('=');
            if (equals > 0) options[word[..equals]] = word[(equals + 1)..];
            else options["pitch"] = word;
        }
        return options;
    }

    /// <summary>
    /// A single value stands for both ends and so stays constant; "440&gt;220" goes from one to the
    /// other.
    /// </summary>
    static Slide ReadSlide(string text)
    {
        var places = text.Split('>').Select(Frequency).ToArray();
        return places.Length > 2 ? new Slide(places[0], places[1], places[2]) : new Slide(places[0], places[^1]);
    }

    /// <summary>
    /// A letter in front means a note, reckoned from C4 at 261.63 Hz: A4 is 9 half tones up, about
    /// 440. Plain numbers are kept at .01 or more, a track's volume included.
    /// </summary>
    static float Frequency(string text) =>
        text.Length > 0 && char.IsLetter(text[0]) ? 261.63f * MathF.Pow(2, Note(text) / 12f) : MathF.Max(.01f, Number(text));

    /// <summary>Half tones from C4: "C4" is 0, "F#3" is -6.</summary>
    static int Note(string text)
    {
        // The place in the string is the half tone; the blanks stand for the black keys, which are
        // written with "#".
        var tone = text.Length == 0 ? -1 : "C D EF G A B".IndexOf(char.ToUpperInvariant(text[0]));
        var sharp = text.Contains('#') ? 1 : 0;
        // A blank would be found in the string as well, hence its own test. An empty text stops at
        // the first condition, before text[0] is touched.
        if (tone < 0 || text[0] == ' ' || text.Length != 2 + sharp || !char.IsAsciiDigit(text[^1]))
            throw new FormatException($"\"{text}\" is no note such as C4 or F#3");
        return tone + sharp + (text[^1] - '4') * 12;
    }

    /// <summary>
    /// Reads a point as the decimal sign whatever the language of the computer.
    /// </summary>
    static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) ? number
            : throw new FormatException($"\"{text}\" is no number");
}
