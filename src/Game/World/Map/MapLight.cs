namespace Lamplight.Game.World;

/// <summary>The hour of the bunker over the whole country: by day its lamps burn low and the fog is pale.</summary>
public sealed class MapLight : Script
{
    const float NightLight = 1.7f, LandByDay = .16f, HomeByDay = .5f;
    static readonly Colour FogByNight = Colour.Parse("62608C"), FogByDay = Colour.Parse("E4DCE8");

    public Sky sky = null!;
    public Model land = null!, home = null!;
    public List<Effect> fog = [];

    protected override void OnEnable() => Show();
    protected override void Update() => Show();

    void Show()
    {
        if (TimeSystem.InstanceOrNull is not { } clock) return;
        sky.hour = clock.GetDayRate();
        // The sun stands highest at a quarter of the day and is gone at half of it.
        var day = Math.Clamp(MathF.Sin(sky.hour * MathF.Tau) * 3 + .5f, 0, 1);
        sky.intensity = float.Lerp(NightLight, 1, day);
        (land.power, home.power) = (float.Lerp(1, LandByDay, day), float.Lerp(1, HomeByDay, day));
        foreach (var bank in fog) bank.tint = Colour.Mix(FogByNight, FogByDay, day);
    }
}
