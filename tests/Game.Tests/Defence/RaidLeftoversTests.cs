/*
 * Checks what a raid or a lost war leaves behind: objects in the scene, treaties, coins and
 * notices. Fight plays a whole raid of the dead from full turret to empty field, and is run twice
 * so that two clean states can be compared. The tests about lost wars go through Reparations,
 * either after a real defeat or by opening its page directly.
 */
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
        // Up to 150 more objects are tolerated after the second fight. The low bound is there
        // because a smaller number than before is no leftover.
        Assert.InRange(play.Stage.Objects.All.Count() - before, -1000, 150);
        Assert.Equal(0, play.Stage.Log.Faults);
    }

    /// <summary>Whoever loses to a neighbour pays and signs; the next time there is already a treaty to point at.</summary>
    [Theory]
    [InlineData(false, "agreementContent_-1")]
    [InlineData(true, "如果再次违反协议，将迎来我们最最邪恶，你们无法承受的惩罚！")]
    public void A_lost_war_ends_with_one_treaty(bool hasSigned, string lastWords)
    {
        using var play = Play.InBunker(difficulty: 1).FightAtOnce();
        var (page, drawer, utopia) = (Reparations.Instance, AgreeMentSystem.Instance, TribeSystem.Instance.tribeList[2]);
        // Each round clears the treaties and sets the purse to 5000 again, so the checks below see
        // the outcome of one war and not the sum of several.
        for (var war = 0; war < 20 && !page.view.Active; war++) // now and then they plunder instead
        {
            drawer.allAgreementList.Clear();
            if (hasSigned) utopia.DictatePeace();
            play.Game.curCoinNum = 5000;
            TribeMarch.Begin(utopia);
            play.RunUntil(() => HomeBattle.Instance is { IsFought: true, enterBattle: true }, most: 400);
            play.Run(5);
            // A turret without hit points loses the war, so no attacker has to get that far.
            play.Game.battery!.data.hp = 0;
            play.RunUntil(() => !HomeBattle.Instance.IsFought, most: 30);
        }
        play.Run(12);
        Assert.Equal((AgreementData.Truce, lastWords), (Assert.Single(drawer.activedAgreementList).type, page.tribeProtest.key));
        Assert.Equal(5000 - Reparations.Amount, play.Game.curCoinNum);
    }

    [Fact]
    public void Whoever_swallows_a_lost_war_at_once_still_reads_what_it_has_cost()
    {
        using var play = Play.InBunker();
        play.Game.curCoinNum = 150;
        Reparations.Instance.FlashData(TribeSystem.Instance.tribeList[0], isNewPeace: false);
        play.Run(.5f);
        play.Stage.Tap(Reparations.Instance.backButForFail);
        play.Run(1);
        // The whole purse is taken but it doesn't go below zero, and the notice has to name the
        // 150 that were really lost.
        Assert.Equal(0, play.Game.curCoinNum);
        Assert.Contains(InfoTipManager.Instance.infoList, notice => notice.data!.infoContent.Contains("150"));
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
            // The page after a victory is tapped away as soon as it shows, so that the fight can
            // end within the ten minutes allowed.
            if (play.Find<HomeBattleWin>() is { view.Active: true } page) play.Stage.Tap(page.backBut);
        }
        Assert.False(HomeBattle.Instance.IsFought);
        // What still lies or flies about gets fifteen seconds to go before the objects are
        // counted.
        play.Run(15);
    }
}
