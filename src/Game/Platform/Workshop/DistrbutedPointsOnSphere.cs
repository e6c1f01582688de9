namespace Lamplight.Game.Platform;

/// <summary>A soft ball that jumps.</summary>
public sealed class DistrbutedPointsOnSphere : SoftBodyBase
{
    const float GoldenAngle = 2.3999631f, PushesFor = .5f;

    public int num = 100;
    public float radius = 1, jumpForceV = 200;
    public Button build = null!, jump = null!;

    float jumpedAt = float.NegativeInfinity;

    protected override void Start()
    {
        build.Click = () => CreatPointOnSphere(num, radius);
        jump.Click = () => jumpedAt = Now;
        CreatPointOnSphere(num, radius);
    }

    /// <summary>Evenly over the whole ball, along a spiral from the lower pole to the upper one.</summary>
    void CreatPointOnSphere(int count, float size) => Build(Enumerable.Range(0, count).Select(i =>
    {
        var y = (2 * i + 1f) / count - 1;
        var (sin, cos) = MathF.SinCos(GoldenAngle * i);
        return new Vector3(cos * MathF.Sqrt(1 - y * y), y, sin * MathF.Sqrt(1 - y * y)) * size;
    }));

    protected override void Update()
    {
        base.Update();
        if (Now - jumpedAt > PushesFor) return;
        // The upper half pulls the rest along, which is what makes it wobble.
        foreach (var point in points.Where(point => point.Position.Y > centerPos.Y - .3f)) point.AddForce(new Vector3(0, jumpForceV * Delta, 0));
    }
}
