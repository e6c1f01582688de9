namespace Lamplight.Game.Defence;

/// <summary>
/// The clock waits while the gate is held, the sky doesn't: dusk is over with the first shots, the moon goes on with each wave, and
/// during the last one it grows pale.
/// </summary>
public sealed class LongNight : Script
{
    const float Dark = .61f, Paling = .96f; // parts of a day
    const float Pace = .003f; // of them in a second

    float? hour;

    protected override void Update()
    {
        if (HomeWeatherManager.InstanceOrNull is not { } sky) return;
        var battle = HomeBattle.Instance;
        if (battle.InBattle() && TimeSystem.Instance.IsNight())
        {
            var due = Dark + (Paling - Dark) * battle.curWave / Math.Max(1, battle.maxWave - 1);
            hour ??= TimeSystem.Instance.GetDayRate();
            sky.shownHour = hour = Math.Max(hour.Value, Math.Min(due, hour.Value + Pace * Delta));
        }
        else if (hour != null && !battle.IsFought) sky.shownHour = hour = null;
    }
}
