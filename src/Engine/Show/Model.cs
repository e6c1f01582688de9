namespace Lamplight.Engine.Show;

/// <summary>
/// A thing made of a text model, such as a room, a door or a gun. Models are written in metres: an object of
/// scale 1 shows them at <see cref="ArtScale"/> units a metre, so nobody else needs that number.
/// </summary>
[OwnObject]
public sealed class Model : Drawn
{
    /// <summary>Units of the world for each metre of a model; the same for people.</summary>
    public const float ArtScale = 1.6f;

    /// <summary>The name of the model in content/models.</summary>
    public string use = "";
    /// <summary>Its lamps, from 0 (dark) to 1.</summary>
    public float power = 1;
    /// <summary>How far it is built, from 0 to 1.</summary>
    public float built = 1;
    public float damage;
    /// <summary>Whether its moving parts run.</summary>
    public bool working;
    public Colour tint = Colour.White;
    public float opacity = 1;
}
