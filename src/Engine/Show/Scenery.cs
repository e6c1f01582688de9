using System.Numerics;
using Lamplight.Engine.Widgets;

namespace Lamplight.Engine.Show;

/// <summary>A moving light: muzzle, alarm, explosion, searchlight.</summary>
[OwnObject]
public sealed class Lamp : Drawn
{
    public Colour colour = new(1, .75f, .48f);
    public float range = 6, power = 1;
    /// <summary>How restless it burns, from 0 to 1.</summary>
    public float flicker;
}

/// <summary>Particles by the name of an effect in content/effects.</summary>
[OwnObject]
public sealed class Effect : Drawn
{
    public string use = "";
    public Colour tint = Colour.White;
    public float size = 1;
    /// <summary>No new particles; those in the air fly on.</summary>
    public bool stopped;
    /// <summary>Game seconds since it began.</summary>
    public float age;

    /// <summary>What it remembers of its way, so that smoke stays behind.</summary>
    const float Remembered = 4;

    readonly List<(float Age, Vector3 Place)> way = [];

    /// <summary>At what age it was stopped.</summary>
    public float StoppedAt { get; private set; } = float.MaxValue;

    /// <summary>Where it was at this age.</summary>
    public Vector3 PlaceAt(float thatAge)
    {
        for (var i = way.Count - 1; i >= 0; i--)
        {
            if (way[i].Age > thatAge && i > 0) continue;
            if (i == way.Count - 1) return way[i].Place;
            var part = Math.Clamp((thatAge - way[i].Age) / (way[i + 1].Age - way[i].Age), 0, 1);
            return Vector3.Lerp(way[i].Place, way[i + 1].Place, part);
        }
        return Position;
    }

    protected override void Update() => age += Delta;

    /// <summary>When everything has moved.</summary>
    protected override void LateUpdate()
    {
        StoppedAt = stopped ? MathF.Min(StoppedAt, age) : float.MaxValue;
        // Taken from a pool again, it begins anew.
        if (way.Count > 0 && age < way[^1].Age) way.Clear();
        var place = Position;
        // While it stands still, one entry is enough: the last one moves along in time.
        if (way.Count > 1 && way[^1].Place == place && way[^2].Place == place) way[^1] = (age, place);
        else way.Add((age, place));
        if (age - way[0].Age > Remembered && way.Count > 2) way.RemoveAt(0);
    }
}

/// <summary>A line through points, local to its object.</summary>
[OwnObject]
public sealed class Line : Drawn
{
    public List<Vector3> points = [];
    public float width = .1f, endWidth = -1;
    public Colour colour = Colour.White;
    public bool glows;
    /// <summary>From one dot to the next; 0 = unbroken.</summary>
    public float dots;
}

/// <summary>Words that stand in the world, on a plate if they shall be read over anything.</summary>
[OwnObject]
public sealed class Text3D : Drawn
{
    public string text = "";
    /// <summary>Where the object stands in the words.</summary>
    public Align align = Align.Centre;
    /// <summary>A frame that fits itself round the words, or none.</summary>
    public string plate = "";
    public Colour plateColour = Colour.White;
    public bool outline;
    /// <summary>Height of a letter in world units.</summary>
    public float size = 1;
    /// <summary>What has to hold the words, width and height: longer ones get smaller letters. 0 = as long as they are.</summary>
    public Vector2 room;
    public Colour colour = Colour.White;
}

/// <summary>A flat picture that faces the viewer, such as a thing lying about.</summary>
[OwnObject]
public sealed class Billboard : Drawn
{
    public string picture = "";
    public float size = 1;
    public Colour colour = Colour.White;
    /// <summary>Turned round the line of sight, in degrees.</summary>
    public float turn;
    /// <summary>Above 0 the picture is a frame of this width, stretched in its middle.</summary>
    public float width;
    /// <summary>How much of the picture shows, from 0 to 1, beginning at one side or going round like a clock.</summary>
    public float fill = 1;
    public FillFrom from = FillFrom.Radial;
}

/// <summary>Time of day and weather over the town.</summary>
public sealed class Sky : Drawn
{
    /// <summary>0 = sunrise, 0.5 = sunset, 1 = the next sunrise.</summary>
    public float hour = .3f;
    /// <summary>fine, rain, flash, fog, wind, sand, snow, dry.</summary>
    public string weather = "fine";
    /// <summary>How strong the weather is, from 0 to 1.</summary>
    public float strength = 1;
    public float bloodMoon;
    /// <summary>How much of the town on the horizon still has power, from 0 to 1. It fails house by house.</summary>
    public float townLights;
    /// <summary>Brightness and colour of sun or moon.</summary>
    public float intensity = 1;
    public Colour light = Colour.White;
}
