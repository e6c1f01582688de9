namespace Lamplight.Game.Weather;

/// <summary>The one storm of the map: a round field of clouds that drifts a little within itself.</summary>
public sealed class WorldDisaster : Script
{
    public int range = 100, step = 20;
    public SceneObject disasterSingG = null!;
    /// <summary>Says which weather it is, where it comes nearest to the lamp.</summary>
    public SceneObject kind = null!;
    /// <summary>Made anew for each place of the field.</summary>
    public string disasterSign = "Prefabs/World/DisasterSign";

    protected override void Start()
    {
        var toLamp = -Object.Position;
        if (toLamp.Length() > range) kind.Position = Vector3.Normalize(toLamp) * range * .58f;
        var places = range / step;
        for (var i = 0; i < 2 * places; i++)
            for (var j = 0; j < 2 * places; j++)
            {
                var place = new Vector3((i - places) * step, 5, (j - places) * step);
                if (place.Length() > range) continue;
                var sign = Stage.Resources.Make(disasterSign)!;
                sign.SetParent(disasterSingG, keepPlace: false);
                sign.Position = place + new Vector3(Chance.Range(-5f, 5f), Chance.Range(0f, 12f), Chance.Range(-5f, 5f));
                // Clouds of one size in rows would be a field of cabbages.
                sign.Scale = new Vector3(MathF.Pow(Chance.Range(.72f, 1.32f), 2));
                sign.Angles = new Vector3(0, Chance.Range(-35f, 35f), 0);
                if (sign.Find("cloud") is { } cloud) cloud.Position = new Vector3(Chance.Range(-6f, 6f), 0, Chance.Range(-6f, 6f));
                if (sign.Find("flash") is { } flash)
                {
                    // Only below its southern edge no other cloud hides the bolt.
                    flash.Active = place.Z < -.45f * range && (i + j) % 2 == 0;
                    if (flash.Active) sign.Scale = new Vector3(1.6f);
                    flash.Angles = -sign.Angles;
                }
            }
    }
}
