namespace Lamplight.Game.Combat;

/// <summary>One restless line of light or lightning from here to a place: between needles, or from a leader to its crew.</summary>
public sealed class LineFxUnit : Script
{
    const int Corners = 5;

    public Line lineRender = null!;
    public SceneObject? endPoint;
    public float lineWidth = .12f;
    /// <summary>How far its corners stray, in parts of its length.</summary>
    public float stray = .09f;

    /// <summary>The object looks at the place already; the line is stretched to it and looks different each time.</summary>
    public void FlashData(Vector3 targetPos)
    {
        var length = Vector3.Distance(Position, targetPos);
        lineRender.points.Clear();
        for (var i = 0; i <= Corners; i++)
            lineRender.points.Add(new Vector3(0, 0, length * i / Corners)
                + (i is 0 or Corners ? Vector3.Zero : Chance.InSphere() * (length * stray)));
        lineRender.width = lineWidth * Chance.Range(.2f, 1);
        lineRender.endWidth = lineRender.width * 1.5f;
        endPoint?.Position = new Vector3(0, 0, length);
    }
}
