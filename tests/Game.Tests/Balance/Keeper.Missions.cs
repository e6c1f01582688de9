namespace Lamplight.Game.Tests.Balance;

// What the chain of main missions asks for and wouldn't come about by itself.
public sealed partial class Keeper
{
    static MissionData? Asked => Missions.Instance.curMainMisData is { } mission && !mission.IsFinished() ? mission : null;

    /// <summary>The room that a mission wants to see built, or none.</summary>
    static int RoomAsked => Asked is { type: misType.createBuilind } mission ? mission.conditionId : 0;

    /// <summary>The room that a mission wants to see raised, or none.</summary>
    static int RaiseAsked => Asked?.type.ToString() is { } kind && kind.StartsWith("upgradeBuilding_") ? int.Parse(kind[16..]) : 0;

    static bool IsAskedFor(ScienceData research) => Asked is { type: misType.activeSC } mission && mission.conditionId == research.ID
        || RoomAsked > 0 && research.type == (int)scienceType.buildingActive && research.forItemId == RoomAsked
        || research.type == ResearchCenter.UnlocksItem && GradeAsked > 0
            && GameInfo.Instance.itemDefData.GetValueOrDefault(research.forItemId)?.step == GradeAsked;

    /// <summary>The colour of the goods that a mission wants to see sold, or none.</summary>
    static int GradeAsked => Asked?.type switch { misType.saleHighClassGoodNum => 1, misType.saleLegendGoodNum => 2, _ => 0 };

    static int MealsAsked => Asked is { type: misType.foodNum } mission ? mission.defNum + 20 : 0;

    /// <summary>A mission wants something that only an airship brings.</summary>
    static bool IsSwapAsked => Asked is { type: misType.gatherMat } mission && DealTable.IsSpecial(mission.conditionId);

    void DoAsAsked()
    {
        switch (Asked)
        {
            case { type: misType.soldierMis } mission: SendSquad(mission.conditionId); break;
            case { type: misType.addNorPipes }: LayPipes(); break;
        }
    }

    void SendSquad(int where)
    {
        if (Game.camp is not { } camp || !camp.Exists()
            || camp.teamList.Find(team => !team.InWork && team.actorDateStampList.Count > 0) is not { } squad) return;
        CampPanelB.Instance.FlashDataAdmin(camp);
        Stage.Objects.Every<CampTeamUIUnit>().FirstOrDefault(card => card.data == squad)?.OnSendOneTeam(where == CrewMission.Patrol
            ? where
            : CrewMission.Expedition, 600, where == CrewMission.Patrol ? 0 : where);
        CampPanelB.Instance.OnExit();
    }

    void LayPipes()
    {
        if (SteamManager.InstanceOrNull is not { inBuilding: false, steamLevel: < SteamManager.HighPressure } pipes) return;
        if (CanPay("steam pipes", pipes.Price)) pipes.UpGradeSteamSys();
    }
}
