using Lamplight.Game.Common;
using Lamplight.Game.People;
using Lamplight.Game.State;

namespace Lamplight.Game.Bunker;

// The first three people who want to work here. There is no bed yet, so they build one.
public sealed partial class HomeFieldManager
{
    const int FirstHome = 41;

    /// <summary>Nothing happens where a crew is already at home or its room stands.</summary>
    public void CallFirstCrew()
    {
        var staff = AdminstorManager.Instance;
        if (!staff.isInit || staff.crewDataList.Count > 0 || GetCaveByIndex(FirstHome) is not { building: null } cave) return;
        cave.BuildingForceById(GameInfo.trainRoomID);
        if (cave.building is not { } home) return;
        var first = Game.clientDefData[GameInfo.stoneAndSteamWorkerID].Clone();
        (first.dateStamp, first.pos) = (MyTool.GetTimeStamp(count: 3), home.GetRandomPos());
        first.InitActorName();
        staff.OnAddActor(first, home, ActorAttrManager.GetTeamName(0));
        cave.SendBuilders(home);
    }
}
