using System.Numerics;
using Lamplight.Engine.Show;

namespace Lamplight.Desktop.World.Drawing;

/// <summary>Colours of light, air and sky at one hour. All are as on the screen, except the two lights.</summary>
public readonly record struct HourLight(float Hour, Vector3 Around, Vector3 Beam, Vector3 Air, Vector3 High, Vector3 Middle, Vector3 Low)
{
    public static HourLight Mix(HourLight a, HourLight b, float part) => new(
        a.Hour + (b.Hour - a.Hour) * part, Vector3.Lerp(a.Around, b.Around, part), Vector3.Lerp(a.Beam, b.Beam, part),
        Vector3.Lerp(a.Air, b.Air, part), Vector3.Lerp(a.High, b.High, part), Vector3.Lerp(a.Middle, b.Middle, part),
        Vector3.Lerp(a.Low, b.Low, part));
}

/// <summary>What hour and weather do to everything above ground.</summary>
public sealed class Daylight
{
    static readonly HourLight[] Hours =
    [
        new(0, new(.26f, .22f, .33f), new(1.15f, .62f, .42f), C(0xC08A86), C(0x2B3560), C(0x8A6A92), C(0xFFBE92)),
        new(.08f, new(.32f, .31f, .40f), new(1.30f, .95f, .70f), C(0xC9A79A), C(0x3F639A), C(0x8FA6C0), C(0xFFDDB4)),
        new(.25f, new(.36f, .38f, .46f), new(1.38f, 1.18f, .95f), C(0xB9B7B0), C(0x4A7CB4), C(0x93B6CE), C(0xEBDDBE)),
        new(.40f, new(.34f, .29f, .36f), new(1.55f, .95f, .52f), C(0xC68E70), C(0x34467E), C(0xB07E8C), C(0xFFC886)),
        new(.47f, new(.30f, .22f, .32f), new(1.50f, .72f, .34f), C(0xA4625C), C(0x1B2140), C(0xA04E68), C(0xFFB56A)),
        new(.53f, new(.20f, .17f, .31f), new(.62f, .34f, .36f), C(0x6A4560), C(0x0F1430), C(0x4C3560), C(0xC8685C)),
        new(.60f, new(.10f, .15f, .25f), new(.30f, .42f, .62f), C(0x3A4D60), C(0x070B1A), C(0x16264A), C(0x3E5A78)),
        new(.92f, new(.10f, .15f, .25f), new(.30f, .42f, .62f), C(0x3A4D60), C(0x070B1A), C(0x16264A), C(0x3E5A78)),
        new(1, new(.26f, .22f, .33f), new(1.15f, .62f, .42f), C(0xC08A86), C(0x2B3560), C(0x8A6A92), C(0xFFBE92)),
    ];

    public HourLight Now { get; private set; }
    /// <summary>Towards sun or moon, as its light falls on people and houses.</summary>
    public Vector3 ToSun { get; private set; }
    /// <summary>0 by day, 1 at night.</summary>
    public float Night { get; private set; }
    public float BloodMoon { get; private set; }
    public float TownLights { get; private set; }
    /// <summary>How well a beam of light shows in the air, from 0 to 1.</summary>
    public float Darkness => Math.Clamp(1.25f - Vector3.Dot(Now.Middle, new Vector3(.7f)), .06f, 1);
    public float Hour { get; private set; }
    public Weather Weather { get; private set; } = Weather.Fine;
    public float Strength { get; private set; }
    /// <summary>Lightning, from 0 to 1.</summary>
    public float Flash { get; private set; }
    public float FogStart { get; private set; }
    public float FogDensity { get; private set; }

    /// <param name="mayLeap">Nobody looks closely.</param>
    public void Update(Sky? sky, Eye eye, float time, bool mayLeap)
    {
        var hour = sky == null ? .45f : sky.hour - MathF.Floor(sky.hour);
        if (!Tiles.AreSmall || IsSeenLater(hour, mayLeap)) Hour = hour;
        Weather = Weather.Named(sky?.weather ?? "fine");
        Strength = sky?.strength ?? 0;
        BloodMoon = sky?.bloodMoon ?? 0;
        TownLights = sky?.townLights ?? 0;
        Night = Smooth((Hour - .5f) / .1f) * Smooth((1 - Hour) / .08f);
        Flash = Weather.HasLightning ? Strength * Lightning(time) : 0;
        Now = AtHour(Hour);
        Redden();
        AddWeather(sky);
        var day = Math.Clamp(Hour * 2, 0, 1);
        ToSun = Vector3.Normalize(Night > .5f ? new Vector3(.5f, .7f, -.3f)
            : new Vector3(-MathF.Cos(day * MathF.PI) * .75f, .38f + .4f * MathF.Sin(day * MathF.PI), -.32f));
        // A camera that looks down sees farther; from straight above, as on the map, nothing lies behind anything.
        var down = -Vector3.Transform(Vector3.UnitZ, eye.Object.WorldRotation).Y;
        FogStart = (down > .2f ? 16 : 11) * (1 - .8f * Weather.Fog * Strength);
        FogDensity = (down > .9f ? 0 : down > .2f ? .034f : .02f) * (1 + 3 * Weather.Fog * Strength);
    }

    /// <summary>Changes in steps too small to see, so that a finished layer can be kept for a while.</summary>
    public int State => HashCode.Combine(Hour, Weather, (int)(Strength * 20), (int)(BloodMoon * 20), (int)(TownLights * 40), Flash);

    /// <summary>Changes in a few steps from day to night, for what the light hardly reaches.</summary>
    public int Trace => (int)(Vector3.Dot(Now.Around + Now.Beam + new Vector3(2 * Flash), new Vector3(3)));

    /// <summary>
    /// Whether the sun has gone on, or light and air have changed, by what an eye can tell. For each such step a processor has to
    /// paint all that lies outside.
    /// </summary>
    bool IsSeenLater(float hour, bool mayLeap)
    {
        const float Step = 1 / 600f, Leap = 1 / 150f, Colour = 1.5f / 255, Light = .02f;
        var (passed, now, then) = (MathF.Abs(hour - Hour), AtHour(hour), AtHour(Hour));
        return passed >= Leap || passed >= Step
            && (!mayLeap || Differ(now.Beam, then.Beam, Light) || Differ(now.Around, then.Around, Light / 2) || Differ(now.Air, then.Air, Colour)
                || Differ(now.High, then.High, Colour) || Differ(now.Middle, then.Middle, Colour) || Differ(now.Low, then.Low, Colour));

        static bool Differ(Vector3 one, Vector3 other, float seen) => Vector3.Abs(one - other) is var by && MathF.Max(by.X, MathF.Max(by.Y, by.Z)) > seen;
    }

    /// <summary>The same as the shaders' "sky": around, beam, direction, air with start of the fog, its density.</summary>
    public void Values(Span<Vector4> values)
    {
        var flash = new Vector3(1.2f, 1.4f, 1.9f) * Flash;
        values[0] = new Vector4(Now.Around + flash * .5f, 0);
        values[1] = new Vector4(Now.Beam + flash, 0);
        values[2] = new Vector4(ToSun, 0);
        // Things in the haze take the colour that the sky has just above the ground.
        var haze = Vector3.Lerp(Now.Air, Now.Low, .3f);
        values[3] = new Vector4(BeforeTone(haze.X), BeforeTone(haze.Y), BeforeTone(haze.Z), FogStart);
        values[4] = new Vector4(FogDensity, Weather.Cover.X * Strength, Weather.Cover.Y * Strength, Weather.Cover.Z * Strength);
    }

    /// <summary>The light that the shaders' tone curve turns into this part of a colour.</summary>
    static float BeforeTone(float shown)
    {
        var y = MathF.Min(shown * shown, .98f);
        float a = 2.51f - 2.43f * y, b = .03f - .59f * y;
        return (-b + MathF.Sqrt(b * b + .56f * a * y)) / (2 * a);
    }

    static HourLight AtHour(float hour)
    {
        var next = Array.FindIndex(Hours, light => light.Hour > hour);
        if (next < 0) return Hours[^1];
        var (before, after) = (Hours[next - 1], Hours[next]);
        return HourLight.Mix(before, after, Smooth((hour - before.Hour) / (after.Hour - before.Hour)));
    }

    void Redden()
    {
        if (BloodMoon <= 0) return;
        var blood = Now with
        {
            Around = Now.Around * new Vector3(1.7f, .62f, .7f), Beam = new Vector3(.78f, .17f, .15f),
            Air = C(0x6A2A34), High = C(0x16060E), Middle = C(0x4A1220), Low = C(0xA83A34),
        };
        Now = HourLight.Mix(Now, blood, BloodMoon);
    }

    void AddWeather(Sky? sky)
    {
        var clouded = Now;
        // By night moonlight is left in the dustiest air.
        var grey = Vector3.Lerp(Vector3.Dot(Now.Air, new Vector3(.33f)) * Weather.Tint, Now.Air, .6f * Night);
        clouded = clouded with
        {
            Beam = Now.Beam * (1 - .7f * MathF.Max(Weather.Clouds, Weather.Colouring)),
            Around = Now.Around * (1 - .1f * Weather.Clouds) * Weather.Tint,
            Air = grey, Low = Vector3.Lerp(Now.Low, grey * 1.1f, .8f), Middle = Vector3.Lerp(Now.Middle, grey * .8f, .75f),
            High = Vector3.Lerp(Now.High, grey * .5f, .6f),
        };
        Now = HourLight.Mix(Now, clouded, Strength * MathF.Max(Weather.Clouds, Weather.Colouring));
        if (sky == null) return;
        var light = sky.light;
        Now = Now with { Beam = Now.Beam * sky.intensity * new Vector3(light.R, light.G, light.B) };
    }

    /// <summary>Two short flashes in a row, every few seconds.</summary>
    static float Lightning(float time)
    {
        var round = (int)(time / 3.7f);
        var since = time - round * 3.7f - Models.Noise.At(round, 5) * 2;
        return Burst(since) + .7f * Burst(since - .16f);

        static float Burst(float since) => since is < 0 or > .25f ? 0 : 1 - since / .25f;
    }

    static float Smooth(float part)
    {
        part = Math.Clamp(part, 0, 1);
        return part * part * (3 - 2 * part);
    }

    static Vector3 C(int hex) => new Vector3(hex >> 16 & 255, hex >> 8 & 255, hex & 255) / 255;
}

/// <summary>What a kind of weather does to light and air.</summary>
public sealed record Weather(string Name, float Clouds = 0, float Fog = 0, bool HasLightning = false)
{
    public static readonly Weather Fine = new("fine");

    static readonly Weather[] All =
    [
        Fine,
        new("rain", Clouds: .75f, Fog: .15f) { Tint = new(.86f, .96f, 1.12f), Cover = new(0, 1, 0) },
        new("flash", Clouds: .95f, Fog: .2f, HasLightning: true) { Tint = new(.76f, .88f, 1.14f), Cover = new(0, .8f, 0) },
        new("fog", Clouds: .85f, Fog: .52f) { Tint = new(1.02f, 1.04f, 1.06f) },
        new("wind", Clouds: .6f, Fog: .1f) { Tint = new(.86f, 1, 1.04f) },
        new("sand", Clouds: .6f, Fog: .3f) { Colouring = 1, Tint = new(1.34f, .98f, .62f), Cover = new(0, 0, 1) },
        new("snow", Clouds: .42f, Fog: .12f) { Tint = new(1.02f, 1.12f, 1.28f), Cover = new(1, 0, 0) },
        new("dry", Clouds: .4f, Fog: .2f) { Tint = new(1.34f, 1.04f, .68f), Cover = new(0, 0, .4f) },
    ];

    public Vector3 Tint { get; init; } = Vector3.One;
    /// <summary>How much it colours light and air, where that is more than its clouds do.</summary>
    public float Colouring { get; init; }
    /// <summary>What it lays on all that lies open: snow, water, sand, each from 0 to 1.</summary>
    public Vector3 Cover { get; init; }

    public static Weather Named(string name) => Array.Find(All, weather => weather.Name == name) ?? Fine;
}
