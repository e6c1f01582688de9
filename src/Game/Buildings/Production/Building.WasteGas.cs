using Lamplight.Game.Common;
using Lamplight.Game.Explore;

namespace Lamplight.Game.Buildings;

// Waste gas and the crews that collect it.
public partial class Building
{
    [NotBuilt] public void OnCleanWaste(ProjectTeamData team) { }
    [NotBuilt] public bool WasteIsClean() => true;
    [NotBuilt] public void FinishCleanWaste(ProjectTeamData team) { }
    [NotBuilt] public void CallGasGatherByAdmin() { }
    [NotBuilt] public void CallGasGatherByAuto(int gasRate) { }
    [NotBuilt] public void SetAutoGather(bool isOn) { }

    /// <summary>Tells that a crew has finished something here, not too often.</summary>
    [NotBuilt] public void ShowActionIsOverTip(string text) { }

    /// <summary>One blow of the harvest.</summary>
    public virtual void OnHavereest(ProjectTeamData team) { }

    public virtual int GetHavestCost() => Chance.Range(2000, 4999);
}
