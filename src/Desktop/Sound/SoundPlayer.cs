using System.Numerics;
using Lamplight.Engine;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.Sound;

/// <summary>Plays what sounds on the stage, as loud as the mixer says and as the listener's distance allows.</summary>
public sealed class SoundPlayer(SoundLibrary library, Voices voices)
{
    /// <summary>Eighty people walk about; more than this many at once of one kind are only noise.</summary>
    const int MostAlike = 4;
    /// <summary>Seconds; two blows at the same moment are one, and most of a blow is over soon.</summary>
    const float TooClose = .03f, Said = .2f;
    const float Inaudible = .02f;
    const float AsideCounts = .8f, FarIsDull = .85f;
    const float MusicGlide = .7f, LoopGlide = .25f;

    /// <summary>What is heard for a sound of the stage; it differs a little each time.</summary>
    record Heard(Voice Voice, int Start, string Use, float Began, float Pitch, float Level, bool IsSilent = false);

    readonly Dictionary<Engine.Show.Sound, Heard> playing = [];
    readonly List<Engine.Show.Sound> over = [];
    readonly Random chance = new();

    /// <summary>Tells whoever wants to know which sound begins.</summary>
    public Action<string>? Began { get; set; }

    /// <summary>Once a frame. The listener is the eye through which the player looks.</summary>
    public void Update(Stage stage, Eye? eye)
    {
        foreach (var (sound, heard) in playing)
            if (!sound.IsPlaying || sound.Starts != heard.Start || sound.use != heard.Use) over.Add(sound);
        foreach (var sound in over) Stop(sound);
        over.Clear();

        foreach (var thing in stage.Shown.Of<Engine.Show.Sound>())
        {
            var sound = (Engine.Show.Sound)thing;
            if (!sound.IsPlaying) continue;
            if (playing.TryGetValue(sound, out var known)) Tune(known, sound, stage, eye);
            else if (library.Find(sound.use, take: chance.Next(100)) is { } tape) Start(sound, tape, stage, eye);
        }
    }

    /// <summary>Silence while nobody sees the game; the next frame goes on from here.</summary>
    public void Hush()
    {
        foreach (var heard in playing.Values) heard.Voice.Paused = true;
    }

    void Start(Engine.Show.Sound sound, Tape tape, Stage stage, Eye? eye)
    {
        // The same piece goes on when the next scene plays it, too.
        var goesOn = sound.loop ? voices.Leaving(tape) : null;
        var voice = goesOn ?? new Voice(tape, sound.loop, sound.group == SoundGroup.Music ? MusicGlide : sound.loop ? LoopGlide : Voice.Quick);
        var varies = library.VariationOf(sound.use);
        var heard = new Heard(voice, sound.Starts, sound.use, stage.Clock.RealNow,
            Pitch: 1 + varies * (chance.NextSingle() * 2 - 1), Level: 1 - 2 * varies * chance.NextSingle());
        Tune(heard, sound, stage, eye);
        // What is too far away, or one too many, stays silent to its end.
        if (!sound.loop && (voice.Left + voice.Right < Inaudible || !HasRoom(sound.use, heard.Began)))
        {
            playing[sound] = heard with { IsSilent = true };
            return;
        }
        playing[sound] = heard;
        voice.Leaves = false;
        if (goesOn == null) voices.Add(sound.loop ? voice : voice.AtOnce());
        Began?.Invoke(sound.use);
    }

    /// <summary>The last shot of a salvo is heard; what makes room for it is the end of the first.</summary>
    bool HasRoom(string use, float now)
    {
        use = library.NameOf(use);
        var alike = playing.Where(pair => !pair.Value.IsSilent && library.NameOf(pair.Value.Use) == use).ToArray();
        if (alike.Any(pair => now - pair.Value.Began < TooClose)) return false;
        if (alike.Length < MostAlike) return true;
        var (oldest, heard) = alike.MinBy(pair => pair.Value.Began);
        if (now - heard.Began < Said) return false;
        heard.Voice.Leaves = true;
        playing[oldest] = heard with { IsSilent = true };
        return true;
    }

    void Stop(Engine.Show.Sound sound)
    {
        playing[sound].Voice.Leaves = true;
        playing.Remove(sound);
    }

    static void Tune(Heard heard, Engine.Show.Sound sound, Stage stage, Eye? eye)
    {
        var (loudness, side) = (sound.volume * heard.Level * stage.Mixer.Loudness(sound.group), 0f);
        var voice = heard.Voice;
        if (sound.placed > 0 && eye != null)
        {
            var seen = Vector3.Transform(sound.Position, eye.View);
            var halfPicture = eye.flatSize > 0 ? eye.flatSize / 2 : MathF.Abs(seen.Z) * MathF.Tan(eye.fieldOfView * MathF.PI / 360);
            var distance = halfPicture + AsideCounts * new Vector2(seen.X, seen.Y).Length();
            var nearness = Math.Clamp((sound.far - distance) / MathF.Max(.01f, sound.far - sound.near), 0, 1);
            loudness *= sound.Position.Y < eye.lowest ? 0 : 1 + (nearness * nearness - 1) * sound.placed;
            voice.Brightness = 1 - (1 - nearness) * FarIsDull * sound.placed;
            side = Math.Clamp(seen.X / MathF.Max(1, halfPicture), -1, 1) * sound.placed;
        }
        voice.Left = loudness * MathF.Min(1, 1 - side * .7f);
        voice.Right = loudness * MathF.Min(1, 1 + side * .7f);
        voice.Pitch = sound.pitch * heard.Pitch;
        voice.Fullness = sound.fullness;
        voice.Paused = sound.IsPaused;
    }
}
