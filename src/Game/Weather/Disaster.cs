namespace Lamplight.Game.Weather;

/// <summary>Weather over the bunker, and, from 10 on, what can befall a tribe.</summary>
public enum Disaster
{
    fine, inWind, inRain, inFlash, inSGS, inFog, inDry, inCivilStrife = 10, inFamine, inPlague,
}
