namespace Lamplight.Game.Buildings;

/// <summary>Walks to and fro along the road, at the pace of the legs.</summary>
public sealed class Stroll : Script
{
    /// <summary>Units to the right of where it begins, or to the left if below 0.</summary>
    public float by = 6;
    public float speed = 1.6f;

    Vector3 home;
    bool isBack;

    protected override void Start()
    {
        home = Object.Position;
        Face();
    }

    protected override void Update()
    {
        var goal = isBack ? home.X : home.X + by;
        var way = goal - Object.Position.X;
        Object.Position += new Vector3(MathF.CopySign(MathF.Min(MathF.Abs(way), speed * Delta), way), 0, 0);
        if (MathF.Abs(way) > .05f) return;
        isBack = !isBack;
        Face();
    }

    void Face() => Object.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, (by > 0) == isBack ? -Side : Side);

    const float Side = 1.3f; // radians; a little of the face stays in sight
}
