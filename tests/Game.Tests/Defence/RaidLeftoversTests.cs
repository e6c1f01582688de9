namespace Lamplight.Game.Tests.Defence;

public sealed class RaidLeftoversTests
{
    /// <summary>After a night of fire the bunker is as tidy as before: nothing that was shot, thrown or hurt stays in the scene.</summary>
    [Fact]
    public void A_raid_leaves_nothing_behind()
    {
        using var play = Play.InBunker(difficulty: 1).FightAtOnce();
        play.Game.researchCenter!.data.level = 5;
        TimeSystem.Instance.curDay = 20.55f;
        var turret = play.Game.battery!;
        turret.turnOnPower = turret.data.weaponDataDic[0].isAuto = true;
        play.Game.AddObjToWareHouse(Ids.bulletID, 3000, true);
        Fight(play); // the first one fills the pools
        var before = play.Stage.Objects.All.Count();
        Fight(play);
        Assert.InRange(play.Stage.Objects.All.Count() - before, -1000, 150);
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    /// <summary>Whoever loses to a neighbour pays and signs; the next time there is already a treaty to point at.</summary>
    [Fact]
    public void A_lost_war_ends_with_one_treaty()
    {
        using var play = Play.InBunker(difficulty: 1);
        play.Game.curCoinNum = 5000;
        for (var war = 0; war < 2; war++)
        {
            Reparations.Instance.FlashData(2);
            Reparations.Instance.backButForFail.Click!();
        }
        Assert.Equal([AgreementData.Truce],
            AgreeMentSystem.Instance.activedAgreementList.Where(treaty => treaty.tribeId == 2).Select(treaty => treaty.type));
        Assert.Equal(5000 - 2 * Reparations.Amount, play.Game.curCoinNum);
    }

    static void Fight(Play play)
    {
        TimeSystem.Instance.curDay = 20.55f;
        play.Game.battery!.data.hp = play.Game.battery.data.GetDefHP();
        HomeBattle.Instance.monDicListList = [[new() { [500] = 60, [504] = 10, [517] = 3 }]];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        for (var i = 0; i < 600 && HomeBattle.Instance.IsFought; i++)
        {
            play.Run(1);
            if (play.Find<HomeBattleWin>() is { view.Active: true } page) play.Stage.Tap(page.backBut);
        }
        Assert.False(HomeBattle.Instance.IsFought);
        play.Run(15);
    }
}
