using Lamplight.Engine;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.Sound;

/// <summary>Plays what sounds on the stage, as loud as the mixer says and as the listener's distance allows.</summary>
public sealed class SoundPlayer(SoundLibrary library, Voices voices)
{
    readonly Dictionary<Engine.Show.Sound, (Voice Voice, int Start)> playing = [];
    readonly List<Engine.Show.Sound> over = [];

    /// <summary>Once a frame. The listener is the eye through which the player looks.</summary>
    public void Update(Stage stage, Eye? eye)
    {
        foreach (var (sound, (voice, start)) in playing)
            if (!sound.IsPlaying || sound.Starts != start) over.Add(sound);
        foreach (var sound in over) Stop(sound);
        over.Clear();

        foreach (var thing in stage.Shown.Of<Engine.Show.Sound>())
        {
            var sound = (Engine.Show.Sound)thing;
            if (!sound.IsPlaying) continue;
            if (playing.TryGetValue(sound, out var known)) Tune(known.Voice, sound, stage, eye);
            else if (library.Find(sound.use) is { } samples) Start(sound, samples, stage, eye);
        }
    }

    /// <summary>Silence while nobody sees the game.</summary>
    public void StopAll()
    {
        foreach (var (voice, _) in playing.Values) voices.Remove(voice);
        playing.Clear();
    }

    void Start(Engine.Show.Sound sound, float[] samples, Stage stage, Eye? eye)
    {
        var voice = new Voice(samples, sound.loop);
        Tune(voice, sound, stage, eye);
        playing[sound] = (voice, sound.Starts);
        voices.Add(voice.AtOnce());
    }

    void Stop(Engine.Show.Sound sound)
    {
        voices.Remove(playing[sound].Voice);
        playing.Remove(sound);
    }

    static void Tune(Voice voice, Engine.Show.Sound sound, Stage stage, Eye? eye)
    {
        var (loudness, side) = (sound.volume * stage.Mixer.Loudness(sound.group), 0f);
        if (sound.placed > 0 && eye != null)
        {
            var seen = System.Numerics.Vector3.Transform(sound.Position, eye.View);
            var distance = seen.Length();
            var nearness = Math.Clamp((sound.far - distance) / MathF.Max(.01f, sound.far - sound.near), 0, 1);
            loudness *= 1 + (nearness * nearness - 1) * sound.placed;
            side = Math.Clamp(seen.X / MathF.Max(1, distance), -1, 1) * sound.placed;
        }
        voice.Left = loudness * MathF.Min(1, 1 - side * .7f);
        voice.Right = loudness * MathF.Min(1, 1 + side * .7f);
        voice.Pitch = sound.pitch;
        voice.Paused = sound.IsPaused;
    }
}
