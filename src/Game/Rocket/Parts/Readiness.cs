namespace Lamplight.Game.Rocket;

/// <summary>How ready the Ember is to leave: five shares from 0 to 1, and what they make together.</summary>
public static class Readiness
{
    public const float Enough = .8f;

    public const int Components = 18;
    const int Seats = 6, MoreSeats = 3;

    static T Part<T>(int id) where T : RocketPart => (T)RocketManager.Instance.GetRockpartByID(id)!;

    public static RocketTanks Tanks => Part<RocketTanks>(RocketPart.Tanks);
    public static float GetFuelRate() => Tanks.GetFuelRate();

    public static int Tests => Part<RocketEnginie>(RocketPart.Engine).data.fireTestNum;
    public static float GetEngingRate() => Part<RocketEnginie>(RocketPart.Engine).GetStabilityV();

    public static int Fitted => RocketManager.Instance.rockPartList.Skip(1).Sum(part => part.FinishComponetNum());
    public static float GetComponentRate() => Fitted / (float)Components;

    public static List<ActorData> Passengers => Part<RockHotalOrDormancy>(RocketPart.PassengerDeck).actorDataList;
    public static int GetMaxActorNum() => SeatsAfter(GameInfo.Instance.UserData.periodNum);

    /// <summary>Each Ember takes more people than the last one.</summary>
    public static int SeatsAfter(int flown) => Seats + MoreSeats * flown;

    public static float GetActorRate() => MathF.Min(1, Passengers.Count / (float)GetMaxActorNum());

    public static float GetSupplyRate() => Part<RockSpaceWarehouse>(RocketPart.Hold).GetSupplyRate();

    /// <summary>Bad weather: below 0 it is here, at 0 on its way. The launch doesn't wait for it.</summary>
    public static int GetWeatherState() => HomeWeatherManager.Current != Disaster.fine ? -1
        : HomeWeatherManager.InstanceOrNull?.nextDisasData != null ? 0 : 1;

    /// <summary>The same for the next raid.</summary>
    public static int GetSafeState() => (TimeSystem.Instance.zombieBattleDay - (int)TimeSystem.Instance.curDay) switch
    {
        0 => -1,
        > 0 and < 4 => 0, // days
        _ => 1,
    };

    /// <summary>What is worst holds everything down. Passengers count only there, so a perfect ship is nine tenths ready.</summary>
    public static float Total
    {
        get
        {
            var (fuel, engine, components, supplies) = (GetFuelRate(), GetEngingRate(), GetComponentRate(), GetSupplyRate());
            var least = new[] { fuel, engine, components, supplies, GetActorRate() }.Min();
            return ((fuel + engine + components + supplies) / 5 + least) / 2;
        }
    }

    /// <summary>Whether it may be fired; what is missing by a rounding error isn't missing.</summary>
    public static bool CanLeave => Total >= Enough - .0001f;
}
