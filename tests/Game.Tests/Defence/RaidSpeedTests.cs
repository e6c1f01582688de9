/*
 * Measures what a minute of close fighting costs when six squads of ten meet 300 attackers. Melee
 * prepares the crowd and plays its first minute, and the measured action runs one more minute on
 * the play it returns.
 */
using Lamplight.Game.Tests.Army;
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Defence;

[Trait("Category", "Speed")]
public sealed class RaidSpeedTests
{
    /// <summary>Six squads against everybody who can come at once.</summary>
    [Fact]
    public void A_minute_of_60_soldiers_against_300() => Figures.Cost("a minute of 60 soldiers against 300", Melee, play => play.Run(60));

    static Play Melee()
    {
        var play = Play.InBunker(difficulty: 1).FightAtOnce();
        TimeSystem.Instance.curDay = 20.55f;
        play.Game.battery!.data.hp = 100_000_000;
        var camp = play.BuildCamp(level: 40, squads: 6);
        foreach (var (kind, x) in new[] { (1703, 12), (1704, 14), (1710, 8), (1711, 6), (1720, 5), (1730, 13) })
            play.Squad(camp, kind, 10).TakePosts(x);
        // Soldiers and turret get so many hit points that nobody drops out and makes the work
        // lighter.
        foreach (var soldier in play.Game.battery.soliderList) (soldier.data.baseHp, soldier.data.curHp) = (10_000_000, 10_000_000);
        // 130 + 80 + 60 in the first group and 30 in the second make the 300.
        HomeBattle.Instance.monDicListList = [[new() { [500] = 130, [501] = 80, [504] = 60 }, new() { [511] = 30 }]];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        for (var second = 0; second < 60; second++)
        {
            play.Run(1);
            // Attackers arrive bit by bit, so the hit points are set anew each second to reach the
            // newcomers as well.
            foreach (var foe in HomeBattle.Instance.baseMonsList) (foe.data.baseHp, foe.data.curHp) = (10_000_000, 10_000_000);
        }
        return play;
    }
}
