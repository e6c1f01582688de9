namespace Lamplight.Engine.Show;

/// <summary>The volumes of music and effects in decibels: 0 = as recorded, -80 = silent.</summary>
public sealed class Mixer
{
    const float Silence = -80;

    readonly Dictionary<string, float> levels = new() { ["BGM_volume"] = 0, ["FX_volume"] = 0 };

    /// <summary>How many seconds a sound lasts; told by whoever knows the sounds.</summary>
    public Func<string, float> LengthOf { get; set; } = _ => 1;

    public float Get(string level) => levels[level];

    /// <summary>"BGM_volume" or "FX_volume"; another name is no level of this mixer and does nothing.</summary>
    public bool Set(string level, float decibels)
    {
        if (!levels.ContainsKey(level) || float.IsNaN(decibels)) return false;
        levels[level] = Math.Clamp(decibels, Silence, 20);
        return true;
    }

    /// <summary>The factor by which a group's sounds are louder or softer.</summary>
    public float Loudness(SoundGroup group)
    {
        var decibels = levels[group == SoundGroup.Music ? "BGM_volume" : "FX_volume"];
        return decibels <= Silence ? 0 : MathF.Pow(10, decibels / 20);
    }
}
