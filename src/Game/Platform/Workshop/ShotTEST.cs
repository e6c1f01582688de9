/*
 * Makes a ball whenever one is due while the toggle is on, and sends it off along the muzzle's own
 * Z axis.
 */
namespace Lamplight.Game.Platform;

/// <summary>Throws balls from a muzzle, as long as it is switched on.</summary>
public sealed class ShotTEST : Script
{
    const float Interval = .3f, Lifetime = 5;

    public SceneObject shotDirT = null!;
    public Toggle shot = null!;
    public float speed = 20;

    Every next = new(Interval);

    protected override void Update()
    {
        if (!shot.on || !next.Due() || Stage.Resources.Make("Platform/Workshop/TestBall", Object) is not { } ball) return;
        var way = Vector3.Transform(Vector3.UnitZ, shotDirT.WorldRotation);
        // The turned vector keeps its length of 1, so the ball starts one unit ahead of the muzzle
        // and flies at exactly speed.
        ball.WorldPosition = shotDirT.WorldPosition + way;
        ball.Get<Body>()!.Velocity = way * speed;
        ball.Destroy(Lifetime);
    }
}
