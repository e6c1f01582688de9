namespace Lamplight.Game.State;

/// <summary>How hard a game is: what the choice of a difficulty writes into the settings.</summary>
/// <param name="DayTime">Seconds of work that a day counts for: the fewer, the more customers and goods it brings.</param>
public sealed record Difficulty(
    int DayTime, float WeatherRate, float WeatherTime, int WaveStrength, float MonsterGrowth, float MonsterLoot,
    float TraderPrices, float TraderGoods, int LastDay)
{
    static readonly Difficulty[] Levels =
    [
        new(DayTime: 480, WeatherRate: 0.25f, WeatherTime: 1, WaveStrength: 17000, MonsterGrowth: 0.4f, MonsterLoot: 0.15f,
            TraderPrices: 0.4f, TraderGoods: 1.5f, LastDay: 400),
        new(DayTime: 517, WeatherRate: 0.35f, WeatherTime: 2, WaveStrength: 30000, MonsterGrowth: .82f, MonsterLoot: 0.12f,
            TraderPrices: 0.6f, TraderGoods: 1, LastDay: 300),
        new(DayTime: 680, WeatherRate: 0.8f, WeatherTime: 2, WaveStrength: 38000, MonsterGrowth: .88f, MonsterLoot: 0.05f,
            TraderPrices: 0.2f, TraderGoods: 0.5f, LastDay: 500),
    ];

    /// <summary>None for -1, which keeps the saved settings.</summary>
    public static Difficulty? Of(int level) => level >= 0 && level < Levels.Length ? Levels[level] : null;

    public void ApplyTo(GameSettingData settings)
    {
        settings.oneDayTime = DayTime;
        (settings.weatherRate, settings.weatherTime) = (WeatherRate, WeatherTime);
        (settings.preWaveZombieAttak, settings.monGrownRate, settings.monOutputRate) = (WaveStrength, MonsterGrowth, MonsterLoot);
        (settings.businessPriceRate, settings.businessGoodNumV) = (TraderPrices, TraderGoods);
        settings.DieLine = LastDay;
    }
}
