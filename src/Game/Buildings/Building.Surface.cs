/*
 * Gives the operations of a room in their plainest form, with neutral answers: actions return
 * without changing anything, and queries give zero, false, null or an empty collection. A few say
 * a little more, such as BuildingIsOver, which reads the data, and OnAddOneTeam, which makes a
 * team from a stamp. Kinds derived from Building can replace only the virtual ones.
 */
using Lamplight.Engine;
using Lamplight.Game.Common;
using Lamplight.Game.Explore;
using Lamplight.Game.People;
using Lamplight.Game.State;

namespace Lamplight.Game.Buildings;

// What is being built just now.
public partial class Building
{
    [NotBuilt] public virtual void UpdateFunctionPreSec() { }
    [NotBuilt] public virtual void RealTimeUpdate() { }
    [NotBuilt] public virtual void BuildingProcess() { }
    [NotBuilt] public virtual int GetCurPower() => 0;
    [NotBuilt] public virtual void OnClickBuf() { }
    [NotBuilt] public void InitExploreBuilding() { }
    [NotBuilt] public void InitWorkTime() { }
    [NotBuilt] public void InieBuilingClickUnit() { }
    [NotBuilt] public void DestroyBuildingMood() { }
    [NotBuilt] public void TurnOffBuilding() { }
    [NotBuilt] public void ShowLackPower() { }
    [NotBuilt] public void ShowWarwarring(bool force) { }
    [NotBuilt] public void DoorOpen() { }
    [NotBuilt] public void DoorClose() { }
    [NotBuilt] public void GetKey() { }
    /// <summary>
    /// Both sides may be null, as an empty line has no item in processDataDic.
    /// </summary>
    [NotBuilt] public int GetStepType(ItemData? left, ItemData? right) => 0;
    [NotBuilt] public void InitSetList() { }
    [NotBuilt] public bool SetIsActived(int id) => false;
    [NotBuilt] public SetData? GetSetData(int id) => null;

    [NotBuilt] public void BuildingSelf() { }
    [NotBuilt] public void OnBuildingUnit(ProjectTeamData? team) { }
    /// <summary>
    /// Rests on the saved flag alone, the one by which InitBuildingUnit shows the finished model;
    /// time and teams play no part.
    /// </summary>
    [NotBuilt] public bool BuildingIsOver() => data.hasBuilded;
    [NotBuilt] public virtual void FinishBuilding() { }

    [NotBuilt] public bool CanUpGrade(bool showTip) => false;
    /// <summary>
    /// The same number as the initial value of upgradeInterval, but not read from it: changing that
    /// field leaves this answer at 10.
    /// </summary>
    [NotBuilt] public int GetUpgradeInterval() => 10;
    [NotBuilt] public void OnUpgradeAction(ProjectTeamData? team) { }
    [NotBuilt] public void UpgradeAtOnce() { }
    [NotBuilt] public void CancalUpgrade() { }
    /// <summary>
    /// An empty sequence, not null, so a caller can run or enumerate it and is done at once.
    /// </summary>
    [NotBuilt] public virtual IEnumerable<Wait> ShowUpGrapeTip() => [];
    [NotBuilt] public IEnumerable<Wait> ShowActiveTip() => [];

    [NotBuilt] public Dictionary<int, int> GetDemolishBackedMats() => [];
    [NotBuilt] public void BuildingBeDemolish() { }

    [NotBuilt] public virtual void InitActorList() { }
    [NotBuilt] public virtual void InitAdminActor() { }
    [NotBuilt] public virtual void AddAdmin() { }
    [NotBuilt] public virtual void AddAdminExp(float exp) { }
    [NotBuilt] public virtual void OnAddOrSubAdminForFactory(ActorBase actor, bool isAdd) { }
    [NotBuilt] public virtual void ShowHideActor() { }
    [NotBuilt] public virtual void ActorLeave() { }
    [NotBuilt] public void LeaveAdmin(ActorBase actor) { }
    [NotBuilt] public ActorData? GetActorDataByDateStamp(int stamp) => null;
    /// <summary>
    /// Callers must be ready for null, whatever the stamp.
    /// </summary>
    [NotBuilt] public ActorBase? GetActorByDateStamp(int stamp) => null;
    [NotBuilt] public void OnHiringOrFiringOnActorByRoom(ActorBase actor, bool isHiring) { }
    /// <summary>
    /// Only the stamp is filled in. The team isn't entered in teamList, and belongBuilding isn't
    /// set here as LoadTeams does for loaded teams.
    /// </summary>
    [NotBuilt] public ProjectTeamData OnAddOneTeam(int buildingDataStamp) => new() { belongDataStamp = buildingDataStamp };
    [NotBuilt] public void OnAddOneTeam(ProjectTeamData team) { }
    [NotBuilt] public ActorData? GetOneIdleActorData() => null;
    [NotBuilt] public void OnAddWorkTeam(ProjectTeamData team) { }
    [NotBuilt] public void ClearWorkTeam() { }
    [NotBuilt] public void OnSubWorkTeam(int misType) { }
    [NotBuilt] public List<ProjectTeamData> GetWorkingTeamListForSelf() => [];
}
