namespace Lamplight.Game.Tests.Rocket;

public class LaunchTests
{
    [Fact]
    public void The_Ember_leaves_and_the_game_goes_on_as_it_was_saved_before()
    {
        var store = new Store();
        using (var play = Play.InBunker(store))
        {
            Readiness.Tanks.data.fuelCapcityList = [2000, 1500, 1000];
            HomeWeatherManager.Instance.ShowCurWeather(new DisasterData(Disaster.inRain, 5000, 0));
            Launch.Begin();
            play.Run(2);
            play.Stage.Input.GoBack(); // nobody misses the first flight by a slip of the finger
            play.Run(18);
            Assert.False(play.Archive.MaySave);
            Assert.Equal("fine", HomeWeatherManager.Instance.sky!.weather); // they have waited until it stopped
            play.Stage.Input.GoBack();
            play.Run(.5f);
            Assert.False(ExitPanel.Instance.view.Active); // nobody is asked for how long they'll be away
            HomeBattle.Instance.AttackPlayerHome(waves: 1, tribe: 4, isWildMon: true, gangs: null); // too late for that
            play.Game.AddOrSubCoin(12345); // whatever happens now is a dream
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            play.RunUntil(() => Launch.Instance.flown.alpha == 1, most: 30);
            Assert.Equal(1, Launch.Instance.flown.alpha);
            play.RunUntil(() => Launch.Instance.evening.Active, most: 30);
            var late = Visitors.Instance.CreateCustomer(0, "late")!; // comes up when all others have gone in
            play.Run(.1f);
            Assert.False(late.Object.Active);
            play.RunUntil(() => GameInfo.InstanceOrNull == null, most: 60);
            Assert.Null(GameInfo.InstanceOrNull); // back on the first screen
            play.Run(.2f);
            Assert.True(StarGamePanel.Instance.star.Active);
            play.HasNoFaults();
        }
        using (var play = Play.InBunker(store))
        {
            Assert.Equal([2000, 1500, 1000], Readiness.Tanks.data.fuelCapcityList);
            Assert.True(play.Game.curCoinNum < 12345);
            Assert.Equal(Disaster.inRain, HomeWeatherManager.Current);
            Assert.True(play.Archive.MaySave);
            Assert.InRange(RocketManager.Instance.GetRockpartByID(RocketPart.Engine)!.Position.Y, -66, -65);
            Launch.Begin();
            play.Run(30);
            play.Stage.Tap(Launch.Instance.skipBut); // the second time it can be left in mid-air
            play.Run(5);
            Assert.Null(GameInfo.InstanceOrNull);
        }
        Assert.Equal(1, store.Int(Launch.HasFlown)); // it was the same one
    }

    [Fact]
    public void Whoever_flies_is_neither_seen_nor_heard_among_those_who_stay()
    {
        using var play = Play.GoOnWith("launch");
        var deck = (RockHotalOrDormancy)RocketManager.Instance.GetRockpartByID(RocketPart.PassengerDeck)!;
        foreach (var soldier in AdminstorManager.Instance.soldierDataList) deck.OnAddOrSubActor(soldier, true);
        Launch.Begin();
        for (var second = 0; second < 20; second++)
        {
            play.Run(1);
            Assert.DoesNotContain(play.Stage.Objects.Every<ActorBase>(), person => person.Object.IsShown && Readiness.Passengers.Contains(person.data));
            Assert.DoesNotContain(BubbleLayer.Here.Object.All<MoodUnit>(), words => words.Speaks && words.actor is { Object.IsShown: false });
            if (second == 10) // the countdown is heard in the rooms
                Assert.Contains(play.Stage.Objects.Every<ActorBase>(), person => person.Object.IsShown && Vector3.Distance(person.Position, Launch.Instance.eye.LooksAt) < 8);
        }
    }

    [Fact]
    public void Whoever_is_under_attack_has_to_win_first()
    {
        using var play = Play.InBunker();
        HomeBattle.Instance.AttackPlayerHome(waves: 1, tribe: 4, isWildMon: true, gangs: null);
        play.Run(1); // the horn still sounds
        Launch.Begin();
        Assert.False(Launch.IsOn);
        Assert.Contains($"waringLine {play.Stage.Texts["ember_fight_first"]}", play.Said);
    }
}
