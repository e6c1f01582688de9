using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Buildings;

/// <summary>The room where the bunker learns; its level opens most of the game.</summary>
public sealed class ResearchCenter : Building
{
    public ScienceData? curScData; // what is being researched

    [NotBuilt] public void AddItemClip(int objId, int clipNum) { }
    [NotBuilt] public bool ScienceIsActievd(int id) => id < 2;
}
