namespace Lamplight.Game.Bunker;

/// <summary>Weather and disasters over the bunker.</summary>
public sealed partial class HomeWeatherManager : Manager<HomeWeatherManager>
{
    const float SkyPace = 0.02f; // parts of a day in a second
    const float Jump = 0.05f; // a game was loaded

    public DisasterData? curDisaster;
    public Sky? sky;

    /// <summary>The clock moves in steps, the sun doesn't.</summary>
    protected override void Update()
    {
        if (sky == null || TimeSystem.InstanceOrNull is not { } clock) return;
        var ahead = clock.GetDayRate() - sky.hour;
        if (ahead < -0.5f) ahead++; // a new day begins where the old one ends
        if (MathF.Abs(ahead) < Jump) ahead = Math.Clamp(ahead, -SkyPace * Delta, SkyPace * Delta);
        sky.hour = (sky.hour + ahead + 1) % 1;
    }

    /// <summary>How many customers one radio call brings in this weather.</summary>
    [NotBuilt] public int GetCallClientNum() => 10;

    /// <summary>What the player should know about it.</summary>
    [NotBuilt] public string GetDisasterInfo(DisasterData disaster) => Text(disaster.disaster.ToString());
}
