namespace Lamplight.Game.Buildings;

/// <summary>A ring that closes as something gets finished; yellow during a speed-up.</summary>
public sealed class MeshCicleRender : Script
{
    public float angleDegree = 360;
    public bool isMulSpeed;

    static readonly Colour Normal = new(0.27f, 0.75f, 0.3f);

    public void Flash()
    {
        if (Get<Billboard>() is not { } ring) return;
        (ring.fill, ring.from, ring.colour) = (angleDegree / 360, FillFrom.Radial, isMulSpeed ? Colour.Yellow : Normal);
    }
}
