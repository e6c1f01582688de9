namespace Lamplight.Game.Screens;

/// <summary>A lamp that swells and fades once a second, as long as whatever it belongs to is under power.</summary>
public sealed class WorkingLight : Script
{
    float randomV; // so that not all lamps of a room breathe together

    protected override void Start() => randomV = Chance.Range(0, 9);

    protected override void Update() => Get<Sprite>()!.alpha = Pulse(Now + randomV);

    /// <summary>Between a quarter and one and a quarter: it rests for a moment at its brightest.</summary>
    public static float Pulse(float time) => MathF.Min(1, (MathF.Sin(time * MathF.Tau) + 1.5f) / 2);
}
