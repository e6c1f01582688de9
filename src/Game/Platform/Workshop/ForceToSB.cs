namespace Lamplight.Game.Platform;

/// <summary>A steady push on a body, as long as it is switched on.</summary>
public sealed class ForceToSB : Script
{
    public Vector3 forceV;
    public Toggle push = null!;

    protected override void Update()
    {
        if (push.on) Get<Body>()!.AddForce(forceV);
    }
}
