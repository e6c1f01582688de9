using Lamplight.Engine;
using Lamplight.Game.Buildings;
using Lamplight.Game.Bunker;
using Lamplight.Game.Events;
using Lamplight.Game.People;
using Lamplight.Game.State;

namespace Lamplight.Game.Tests.Screens;

/// <summary>The road of an applicant: they arrive at the turret, the player taps the bubble and answers.</summary>
public sealed class ApplicantTests : IDisposable
{
    readonly Bunker bunker = new();

    static AskJobWin Application => EventShowPanel.Instance.askJobWin;

    Building Home(int id) => HomeFieldManager.Instance.GetActivedBuildingListByID(id) is [var home, ..] ? home : bunker.Room(42, id);

    Client Arrives(int kind, Building home)
    {
        bunker.Play.Find<RandomSystem>().CallActorByBuilding([kind], home, 1, true);
        bunker.Play.Run(30);
        return HomeFieldManager.Instance.allClientsList.Single(visitor => visitor.eventData?.type == infoType.askForJob);
    }

    [Theory]
    [InlineData(GameInfo.stoneAndSteamWorkerID, GameInfo.trainRoomID, 3)]
    [InlineData(902, GameInfo.adminHouseID, 1)]
    public void Whoever_asks_for_work_waits_at_the_turret_and_moves_in(int kind, int homeId, int people)
    {
        var home = Home(homeId);
        var residents = home.actorList.Count;
        var applicant = Arrives(kind, home);
        Assert.Equal(ActionState.waitForEvent, applicant.actionState);

        applicant.InteractMood();
        bunker.Tap(Application.agreeBut);

        Assert.Equal(residents + people, home.actorList.Count);
        Assert.False(applicant.Exists());
        Assert.False(EventShowPanel.Instance.IsOpen);
    }

    [Fact]
    public void A_full_house_keeps_the_applicant_waiting_and_a_refused_one_leaves()
    {
        var home = Home(GameInfo.adminHouseID);
        var applicant = Arrives(902, home);
        while (home.actorList.Count < home.data.GetMaxActorNum()) home.actorList.Add(applicant);
        var staff = AdminstorManager.Instance.adminstorDataList.Count;

        EventShowPanel.Instance.ShowEvent(applicant.eventData!);
        Application.OnAgree(true);
        Assert.Equal(ActionState.waitForEvent, applicant.actionState);

        Application.OnAgree(false);
        bunker.Play.Run(2);
        Assert.Equal(ActionState.leave, applicant.actionState);
        Assert.Equal(staff, AdminstorManager.Instance.adminstorDataList.Count);
    }

    public void Dispose() => bunker.Dispose();
}
