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

    protected override void Update() => age += Delta;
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
    public Colour colour = Colour.White;
    public bool glows;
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
    /// <summary>Brightness and colour of sun or moon.</summary>
    public float intensity = 1;
    public Colour light = Colour.White;
}
