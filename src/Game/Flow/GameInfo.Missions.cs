/*
 * Keeps the game's mission lists and the numbers of guide bubbles as public state on the shared
 * GameInfo; the lists start empty rather than null, so they can be walked before anything fills
 * them.
 */
using Lamplight.Game.Common;
using Lamplight.Game.Flow;

namespace Lamplight.Game.State;

// Missions and guide bubbles.
public sealed partial class GameInfo
{
    public List<MissionData> weekMissionList = [];
    public List<MissionData> mainActiveMisList = [];
    public List<MissionData> guidMisList = [];
    /// <summary>
    /// Null until somebody sets it, unlike the lists, so check before reading.
    /// </summary>
    public MissionData? curMainMisData;
    public List<int> guidList = []; // bubbles already shown

    [NotBuilt] public void FlashMissionData(misType type, int addedNum, int conditionId) { }
    [NotBuilt] public void FlashAchievment(achievmentType type, int addV, int forObjId) { }
    [NotBuilt] public IEnumerable<Engine.Wait> LoadMisDataE() => [];
    [NotBuilt] public void FlashGuid(GuidType type) { }
    [NotBuilt] public void LoadGuidData() { }
}
