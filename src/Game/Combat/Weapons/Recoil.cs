namespace Lamplight.Game.Combat;

/// <summary>What jumps whenever its gun is heard: a barrel is pushed back and glides home, an arm throws.</summary>
public sealed class Recoil : Script
{
    public Sound fireAudio = null!;
    /// <summary>How far a shot pushes it, and turns it round z in degrees.</summary>
    public Vector3 push;
    public float turn;
    /// <summary>Seconds until it is all the way out, and until it is home again.</summary>
    public float goes = .05f, returns = .3f;

    Vector3 home, homeAngles;
    int heard;
    float since = float.MaxValue;

    protected override void Awake() => (home, homeAngles) = (Object.Position, Object.Angles);

    protected override void Update()
    {
        if (fireAudio.Starts != heard) (heard, since) = (fireAudio.Starts, 0);
        else if (since > goes + returns) return;
        since += Delta;
        var part = since < goes ? since / goes : MathF.Max(0, 1 - (since - goes) / returns);
        part *= part;
        Object.Position = home + push * part;
        Object.Angles = homeAngles with { Z = homeAngles.Z + turn * part };
    }
}
