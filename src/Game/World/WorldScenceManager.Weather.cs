/*
 * Keeps the one storm in worldDisaster, where Disaster.fine stands for none. FlashDisaster starts
 * one at a weekly renewal, UpdateWeather ages and moves it each second, and SetDisaster replaces
 * it, passes it to disasterUnit and has TellWeather copy the weather to outposts, armies and
 * airships.
 */
namespace Lamplight.Game.World;

// One storm at a time crosses the country.
public sealed partial class WorldScenceManager
{
    const int QuietDays = 10;
    static readonly Vector3 Wind = new(.03f, 0, .006f);

    public WorldDisaster? disasterUnit;
    public DisasterData worldDisaster = Calm;

    static DisasterData Calm => new(Disaster.fine, -1, 0);

    /// <summary>The weather at a place of the map.</summary>
    public Disaster WeatherAt(Vector3 place) =>
        worldDisaster.disaster != Disaster.fine && Vector3.Distance(place, Position + worldDisaster.curPos) < WorldDisaster.Range
            ? worldDisaster.disaster
            : Disaster.fine;

    /// <summary>A new storm for the week, once the first ones are over.</summary>
    void FlashDisaster()
    {
        // Day 11 is the first on which a storm can start here.
        if (TimeSystem.Instance.curDay <= QuietDays || worldDisaster.disaster != Disaster.fine) return;
        SetDisaster(new DisasterData((Disaster)Chance.Range((int)Disaster.inWind, (int)Disaster.inDry), 1500, 0)
        {
            // Relative to the map's own position, which WeatherAt adds.
            curPos = GetAreaLocalPos(Chance.Range(0, maxIndex - 1), Chance.Range(0, maxIndex - 1)),
        });
    }

    /// <summary>
    /// The record must be in place before TellWeather, since WeatherAt reads it.
    /// </summary>
    public void SetDisaster(DisasterData disaster)
    {
        worldDisaster = disaster;
        disasterUnit?.FlashDisaster(disaster);
        TellWeather();
    }

    void TellWeather()
    {
        foreach (var post in worldStrongpointUnitList) post.curDisaster = WeatherAt(post.Position);
        foreach (var army in worldArmyList) army.curDisaster = WeatherAt(army.Position);
        foreach (var airship in worldFeitingUnitList) airship.curDisaster = WeatherAt(airship.Position);
    }

    void UpdateWeather()
    {
        if (worldDisaster.disaster == Disaster.fine) return;
        // While delayTime lasts the storm stands still, but WeatherAt already counts it. With a
        // defCycle of 5 it then moves four times and ends at the fifth step.
        if (worldDisaster.delayTime >= 1) worldDisaster.delayTime--;
        else if (++worldDisaster.curCycle >= worldDisaster.defCycle) SetDisaster(Calm);
        else
        {
            // Storms come from the west.
            worldDisaster.curPos += Wind;
            disasterUnit?.Object.Position = worldDisaster.curPos;
            TellWeather();
        }
    }
}
