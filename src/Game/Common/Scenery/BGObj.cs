namespace Lamplight.Game.Common;

/// <summary>The sky and all that stands below it show the weather. On every 28th day the moon is red.</summary>
public sealed class BGObj : Script
{
    const int Month = 28;
    const float SecondsToChange = 3;

    static readonly Dictionary<Disaster, string> Weathers = new()
    {
        [Disaster.inWind] = "wind", [Disaster.inRain] = "rain", [Disaster.inFlash] = "flash", [Disaster.inSGS] = "sand",
        [Disaster.inFog] = "fog", [Disaster.inDry] = "dry",
    };

    const float HardlySeenAt = 20, EachUnit = .1f; // height of the eye, and what it adds

    Sky sky = null!;
    Every flicker = new(.5f);
    bool flickers;

    protected override void Start()
    {
        sky = Get<Sky>()!;
        Follow(1);
    }

    protected override void Update()
    {
        Follow(Delta / SecondsToChange);
        DisturbPicture();
    }

    /// <summary>A magnetic storm gets into the picture itself, the more the higher one stands. Deep in the rock and far from home nobody sees it.</summary>
    void DisturbPicture()
    {
        if (Stage.Shown.MainEye is not { } eye) return;
        var storm = MyTool.InHome && sky.weather == Weathers[Disaster.inSGS] ? sky.strength : 0;
        eye.grain = storm * Math.Clamp((eye.Object.WorldPosition.Y - HardlySeenAt) * EachUnit, 0, 1);
        if (eye.grain == 0) return;
        if (flicker.Due()) flickers = !flickers && Chance.Roll(.1f);
        if (flickers) eye.grain *= Chance.Range(.5f, 1.5f);
    }

    void Follow(float step)
    {
        if (TimeSystem.InstanceOrNull is not { } time) return;
        sky.bloodMoon = Towards(sky.bloodMoon, (int)time.curDay % Month == Month - 1 ? 1 : 0, step);
        var (kind, strength) = HomeWeatherManager.InstanceOrNull?.InSky ?? (Disaster.fine, 1);
        FollowWeather(Weathers.GetValueOrDefault(kind, "fine"), strength, step);
    }

    /// <summary>The old weather goes before the new one comes.</summary>
    void FollowWeather(string weather, float strength, float step)
    {
        if (sky.weather == weather) sky.strength = Towards(sky.strength, strength, step);
        else if ((sky.strength = Towards(sky.strength, 0, step)) == 0 || sky.weather == "fine") (sky.weather, sky.strength) = (weather, 0);
    }

    static float Towards(float value, float to, float step) => value + Math.Clamp(to - value, -step, step);
}
