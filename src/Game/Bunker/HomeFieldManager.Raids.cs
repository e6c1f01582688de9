using Lamplight.Game.Common;
using Lamplight.Game.Defence;

namespace Lamplight.Game.Bunker;

// The bunker under attack.
public sealed partial class HomeFieldManager
{
    public List<Monster> baseMonsList = []; // who attacks just now

    [NotBuilt] public bool InBattle() => false;

    /// <summary>Draws tonight's lone visitors from among the dead.</summary>
    [NotBuilt] public void CreateNightZombieEvent() { }

    /// <summary>Changes how much of this week's safety is left, from 0 to 100.</summary>
    [NotBuilt] public void SetWeekSaveV(float change) { }
}
