/*
 * Asks the clock once a second and switches the glowing things only when night begins or ends; the
 * sway moves each frame of the night.
 */
namespace Lamplight.Game.Bunker;

/// <summary>The searchlight of an airship: at night it glows and sways.</summary>
public sealed class FeitingLight : Script
{
    public List<SceneObject> growList = []; // what glows

    bool isNight;
    Every second = new(1);

    protected override void Awake() => Shine(false);

    protected override void Update()
    {
        if (isNight)
        {
            // Two sines give -2 to 2, so sway stays within 0 to 4 and the angle within 0 to 60.
            var sway = MathF.Sin(0.2f * Now) + MathF.Sin(Now + 25) + 2;
            Object.Angles = new Vector3(0, 0, 15 * sway);
        }
        if (second.Due() && TimeSystem.InstanceOrNull is { } clock && clock.IsNight() != isNight) Shine(!isNight);
    }

    void Shine(bool atNight)
    {
        isNight = atNight;
        foreach (var glow in growList) glow.Active = atNight;
    }
}
