using System.Numerics;

namespace Lamplight.Game.Tutorial;

/// <summary>A photograph in the handbook. Of what hasn't been met yet there is an outline and what people say about it.</summary>
public sealed partial class HandbookUnit : Script
{
    /// <summary>Degrees. Whoever glued these in had other things to do.</summary>
    static readonly float[] Crooked = [-1.4f, .8f, -.4f, 1.6f, .3f, -1.1f, 1.2f];

    public int id;
    public Sprite icon = null!;
    public Label unitName = null!;
    public Widget clickSprite = null!;
    public bool isActive = true;

    void GlueIn() => Object.Rotation = Turn.FromAngles(new Vector3(0, 0, Crooked[id % Crooked.Length]));
}
