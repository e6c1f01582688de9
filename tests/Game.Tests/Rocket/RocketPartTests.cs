/*
 * Follows the parts of the Ember from the first cleared boulder to the stories its archive tells.
 * The first two tests deal with rooms: they open when their boulder goes, and take components that
 * a crew hammers in. The other two deal with the archive, once through a saved game and once
 * through a notice that has to wait for another talk.
 */
namespace Lamplight.Game.Tests.Rocket;

public class RocketPartTests
{
    static RocketManager Ember => RocketManager.Instance;

    [Fact]
    public void Each_boulder_that_goes_frees_the_next_part_which_is_told_once()
    {
        using var play = Play.InBunker();
        Assert.DoesNotContain(Ember.rockPartList, part => part.CanShowUI());
        Assert.Equal(0, Ember.GetLostPartId());
        var boulders = Ember.stoneManager.stoneList;
        foreach (var boulder in boulders.SkipLast(1)) boulder.Object.Active = false;
        // The boulder that is left lies by the first part, 200, which therefore stays shut while
        // the other six open.
        Assert.Equal([false, true, true, true, true, true, true], Ember.rockPartList.Select(part => part.CanShowUI()));

        play.Run(3);
        var news = $"waringLine {play.Stage.Texts["201"]}{play.Stage.Texts["激活"]}";
        Assert.Single(play.Said, news);
        Ember.GetRockpartByID(200)!.OnClick();
        Assert.Contains($"waringLine {play.Stage.Texts["当前部件周围还有巨石未清理，不能交互"]}", play.Said);
    }

    [Fact]
    public void Fourteen_blows_and_one_more_fit_a_component()
    {
        using var play = Play.InBunker();
        var room = Ember.GetRockpartByID(201)!;
        play.Game.AddObjToWareHouse(20101, 2, true);
        room.OnBuilding();
        for (var blow = 0; blow < 14; blow++)
        {
            Assert.False(room.IsRePaired());
            room.OnReapairRockpart(20101);
        }
        // After fourteen blows the room counts as repaired, but the component isn't fitted yet;
        // the fifteenth call does that, takes one of the two from the warehouse and ends the
        // building.
        Assert.Equal((true, 0), (room.IsRePaired(), room.FinishComponetNum()));
        room.OnReapairRockpart(20101);
        Assert.Equal((false, 1, 1), (room.inBuilding, room.FinishComponetNum(), play.Game.GetObjStoredNum(20101)));
        room.OnGetOnePart(20101); // there is one already, so the spare stays in the warehouse
        Assert.Equal((1, 1), (room.FinishComponetNum(), play.Game.GetObjStoredNum(20101)));
    }

    [Fact]
    public void The_archive_remembers_people_pages_and_achievements()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            var archive = Ember.resourceCenter!;
            Assert.Equal(play.Game.achievementDefData.Keys, archive.data.achievmentList.Select(achievement => achievement.ID));
            play.Game.FlashAchievment(achievmentType.mulSpeedNum, 3, -1);
            archive.ActiveOneActor(new ActorData { ID = 812 });
            // The division comes first: calls 4 and 5 both give 2 * 7 = day 14. So 80 calls make
            // 40 weeks, each sent twice.
            for (var settled = 0; settled < 80; settled++) archive.ActiveOnLog(new LogData(settled / 2 * 7, "a_b\"α")); // each week twice
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
        }
        using (Play.InBunker(store))
        {
            var archive = Ember.resourceCenter!;
            Assert.Contains(812, archive.data.activedActorIdList);
            // Doubles are dropped and the log ends at 31 entries, days 0 to 210. The quote,
            // underscore and Greek letter must come through saving unchanged.
            Assert.Equal((31, 30 * 7, "a_b\"α"), (archive.logList.Count, archive.logList[30].dayNum, archive.logList[30].logStr));
            Assert.Equal(3, archive.data.achievmentList.First(achievement => achievement.type == "mulSpeedNum").curV);
        }
    }

    [Fact]
    public void Somebody_at_home_tells_each_story_once()
    {
        const int firstDiary = 171;
        using var play = Play.InBunker();
        (play.Game.researchCenter!.data.level, TimeSystem.Instance.curDay) = (1, 5.1f);
        var before = play.Game.GetObjStoredNum(play.Game.plotsDefData[firstDiary].rewardId);
        Play.Employ(play.Game.researchCenter);
        play.Run(8);
        var notice = play.Stage.Objects.Every<InfoTipUnit>().Single(notice => notice.opens != null);
        // The tap is kept, because it is used twice: first in vain during another talk, then for
        // real.
        var tap = notice.Get<Widget>()!.Click!;
        DialogPanel.Instance.FlashData(play.Game.misEventDefData.Values.First().chatList, true);
        tap();
        play.Run(2);
        Assert.True(notice.Exists()); // it waits until the other talk is over
        ReadOn();

        tap();
        play.Run(1);
        Assert.DoesNotContain(notice, InfoTipManager.Instance.infoList); // or its place in the feed would stay empty
        ReadOn();
        Assert.Contains(firstDiary, Ember.resourceCenter!.data.activedPlotsIdList);
        // The reward has come once, although the notice was tapped twice.
        Assert.Equal(before + play.Game.plotsDefData[firstDiary].rewardNum, play.Game.GetObjStoredNum(play.Game.plotsDefData[firstDiary].rewardId));
        Assert.DoesNotContain(Ember.resourceCenter.GetUnActivePlotList(true), story => story.ID == firstDiary);
        play.HasNoFaults();

        // Going back moves the talk on by a line or closes it. The limit of 20 keeps a talk that
        // never ends from hanging the test, and the last second lets what follows the talk take
        // effect.
        void ReadOn()
        {
            for (var line = 0; line < 20 && DialogPanel.SomebodyTalks; line++)
            {
                play.Run(.5f);
                play.Stage.Input.GoBack();
            }
            play.Run(1);
        }
    }
}
