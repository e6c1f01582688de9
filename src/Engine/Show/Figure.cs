namespace Lamplight.Engine.Show;

/// <summary>
/// A person or monster: a model of body parts, moved by poses. Its face looks along -z, so it sits on a child
/// that is turned by 180 degrees; then people look where their object's front (+z) points.
/// </summary>
[OwnObject]
public sealed class Figure : Drawn
{
    /// <summary>The name of the person's model.</summary>
    public string look = "";
    public string pose = "idle";
    /// <summary>How quickly the pose moves; 1 = as drawn.</summary>
    public float pace = 1;
    /// <summary>Where in its movement the pose stands, in radians; goes on by itself.</summary>
    public float phase;
    /// <summary>Models of what is in the hand and on the back, or nothing.</summary>
    public string held = "", back = "";
    /// <summary>So many times as big as people.</summary>
    public float size = 1;
    public Colour tint = Colour.White;
    /// <summary>A bright flash of the whole body, from 0 to 1.</summary>
    public float flash;
    public float opacity = 1;

    /// <summary>Shows a pose from its beginning; one that already runs goes on.</summary>
    public void Play(string name, float atPace = 1)
    {
        pace = atPace;
        if (pose == name) return;
        (pose, phase) = (name, 0);
    }

    protected override void Update() => phase += Delta * pace;
}
