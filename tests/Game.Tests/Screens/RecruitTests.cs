/*
 * Checks how managers and crews are called in, what that costs, and when a call is refused. The
 * tests hand a building to the shared CallAdminWin, press its buttons or call its handler, and
 * then compare the water left and the visitors who came. Managers arrive as visitors after some
 * game time and wait as applicants, while a crew is judged at once by the level and the residents
 * of its quarters. A new Bunker for each case starts with 500 water.
 */
namespace Lamplight.Game.Tests.Screens;

/// <summary>Calling people who want to live and work here.</summary>
public sealed class RecruitTests : IDisposable
{
    readonly Bunker bunker = new();

    static CallAdminWin Window => CallAdminWin.Instance;

    public void Dispose() => bunker.Dispose();

    [Fact]
    public void Managers_come_for_the_water_that_the_window_shows()
    {
        var house = HomeFieldManager.Instance.GetBuildingByID(Ids.adminHouseID) ?? bunker.Room(42, Ids.adminHouseID);
        Window.FlashData(house);
        // One tap raises the call to two managers, which is why 10 water are paid and two visitors
        // are counted below.
        bunker.Tap(Window.addNumBut);
        bunker.Tap(Window.callAdminBut);
        Assert.Equal((490, false), (bunker.Game.curdiamond, Window.IsOpen));

        Window.FlashData(house);
        Assert.False(Window.IsOpen); // a second call at once goes unheard
        bunker.Play.Run(30);
        Assert.Equal(2, HomeFieldManager.Instance.allClientsList.Count(visitor => visitor.eventData?.type == infoType.askForJob));
        Window.FlashData(house);
        Assert.True(Window.IsOpen);
    }

    /// <summary>What was paid for is kept: the beds, and the place in the queue, also in a fright.</summary>
    [Fact]
    public void Whoever_was_called_waits_until_there_is_an_answer()
    {
        var house = HomeFieldManager.Instance.GetBuildingByID(Ids.adminHouseID) ?? bunker.Room(42, Ids.adminHouseID);
        // As many are called as there are free beds, so the applicants hold all of them and the
        // button must give that as its reason.
        var free = house.data.GetMaxActorNum() - house.actorList.Count;
        RandomSystem.Instance.CallActorByBuilding([902], house, free, true);
        bunker.Play.Run(30);
        Assert.Equal(free, AskJobWin.Applicants().Count());
        Window.FlashData(house);
        Assert.Equal(bunker.Game.Stage.Texts["staff_beds_kept"], Window.callAdminBut.Why!());

        AdminstorManager.Instance.adminstorDataList.Add(new ActorData(902) { dateStamp = 7 }); // the very first come by themselves
        // A dead applicant drops out of the queue at once, and after a few seconds of play
        // somebody else has taken the place.
        AskJobWin.Applicants().First().TransState(ActionState.death, true);
        Assert.Equal(free - 1, AskJobWin.Applicants().Count());
        bunker.Play.Run(10);
        Assert.Equal(free, AskJobWin.Applicants().Count());
    }

    [Theory]
    [InlineData(0, 50, "已达建筑最大队伍数量！")]
    [InlineData(1, 50, "新工程队添加后将超过建筑最大人员数量！", 4)]
    [InlineData(1, 50, "")]
    [InlineData(1, 26, "", 3, 3)] // three lost nights have used up the water
    public void Another_crew_needs_a_place_and_three_beds(int level, int price, string refusal, int residents = 3, int lostNights = 0)
    {
        bunker.Game.UserData.raidsLost = lostNights;
        var quarters = HomeFieldManager.Instance.GetBuildingByID(Ids.trainRoomID)!;
        // Level 0 has no room for another team. At level 1 three residents leave enough beds for a
        // crew of three, but four do not.
        quarters.data.level = level;
        while (quarters.actorList.Count < residents) quarters.actorList.Add(quarters.actorList[0]);
        // The lost nights, the level and the residents have to be set before this, as the window
        // is filled from the building and the price is read next.
        Window.FlashData(quarters);
        Assert.Equal(price, Window.GetCallCost());

        Window.OnCallActor();
        // A refusal must cost nothing: the water stays at 500, and the reason is given as a
        // warning line.
        Assert.Equal(refusal == "" ? 500 - price : 500, bunker.Game.curdiamond);
        if (refusal != "") Assert.Contains("waringLine " + refusal, bunker.Play.Said);
    }
}
