using Lamplight.Engine;
using Lamplight.Game.Buildings;
using Lamplight.Game.Common;
using Lamplight.Game.State;

namespace Lamplight.Game.Bunker;

/// <summary>The bunker as a whole: its rooms, caves and gate.</summary>
public sealed partial class HomeFieldManager : Manager<HomeFieldManager>, IStartsWithGame
{
    public bool needSave;
    public ResearchCenter? researchCenter;
    public PowerStation? powerStation;
    public LiveArea? liveArea;
    public List<Cave> allCaveList = [];

    StartStep IStartsWithGame.StartStep => StartStep.Bunker;

    [NotBuilt] public void Init() { }
    [NotBuilt] public void FlashHome(bool inHome) { }
    [NotBuilt] public void GetBuildingPart(int partId) { }
}
