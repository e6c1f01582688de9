using Lamplight.Engine;
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Bunker;

/// <summary>Weather and disasters over the bunker.</summary>
public sealed partial class HomeWeatherManager : Manager<HomeWeatherManager>
{
    public DisasterData? curDisaster;

    /// <summary>How many customers one radio call brings in this weather.</summary>
    [NotBuilt] public int GetCallClientNum() => 10;

    /// <summary>What the player should know about it.</summary>
    [NotBuilt] public string GetDisasterInfo(DisasterData disaster) => GUItool.LabeStrSet(disaster.disaster.ToString());
}
