/*
 * Moves a part around the pose it had at Start. Each frame Update adds a sine offset to that
 * stored pose, so errors don't pile up, while a nonzero rotMode turns it onward from its current
 * angles.
 */
namespace Lamplight.Game.Buildings;

/// <summary>A part that shakes, swings or spins while its room works.</summary>
public sealed class BuildingWorking : Script
{
    public Vector3 posShakeV, rotShakeV, scaleShakeV;
    public float posfre = 50, rotfre = 50, scalefre = 30;
    public int rotMode; // 0 swings, else it spins
    public bool isMulSpeed;

    Vector3 oriPos, oriRot, oriScale;
    float offset;

    protected override void Start()
    {
        (oriPos, oriRot, oriScale) = (Object.Position, Object.Angles, Object.Scale);
        offset = Chance.Range(0f, 10);
    }

    protected override void Update()
    {
        var strength = isMulSpeed ? 1.5f : 0.8f;
        if (posShakeV != Vector3.Zero) Object.Position = oriPos + posShakeV * strength * Swing(posfre, 10) * 0.01f;
        if (rotShakeV != Vector3.Zero && rotMode == 0) Object.Angles = oriRot + rotShakeV * strength * Swing(rotfre, 3);
        else if (rotShakeV != Vector3.Zero) Object.Angles += rotShakeV * Delta;
        if (scaleShakeV != Vector3.Zero) Object.Scale = oriScale + scaleShakeV * Swing(scalefre, 1.5f) * 0.01f;
    }

    /// <summary>
    /// At a rate of 50 the sine advances 25 radians a second normally, and 500 in a speed-up when
    /// fast is 10.
    /// </summary>
    float Swing(float rate, float fast) => MathF.Sin(Now * rate * (isMulSpeed ? fast : 0.5f) + offset);
}
