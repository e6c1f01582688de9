using Lamplight.Game.Tests.Army;
using Lamplight.Tests;

namespace Lamplight.Game.Tests.Defence;

[Trait("Category", "Speed")]
public sealed class RaidSpeedTests
{
    [Fact]
    public void A_frame_with_300_attackers()
    {
        using var play = Play.InBunker(difficulty: 1).FightAtOnce();
        TimeSystem.Instance.curDay = 20.55f;
        play.Game.battery!.data.hp = 100_000_000;
        var battle = HomeBattle.Instance;
        Figures.Say("a frame at home, before the raid", Figures.Measure(() => play.Stage.Step(1 / 60f), times: 300));
        battle.monDicListList = [[new() { [500] = 130, [501] = 80, [504] = 60 }, new() { [511] = 30 }]];
        battle.SetMonAttackEvent(true, -1);
        play.Run(150);
        var before = GC.GetAllocatedBytesForCurrentThread();
        var frame = Figures.Measure(() => play.Stage.Step(1 / 60f), times: 300);
        var garbage = (GC.GetAllocatedBytesForCurrentThread() - before) / 300d / 1024;
        Figures.Say($"a frame with {battle.LastMonNum()} attackers before the turret, without drawing", frame);
        Figures.Say("garbage of that frame", garbage, "KB");
    }

    /// <summary>Six squads against everybody who can come at once.</summary>
    [Fact]
    public void A_frame_with_60_soldiers_against_300()
    {
        using var play = Play.InBunker(difficulty: 1).FightAtOnce();
        TimeSystem.Instance.curDay = 20.55f;
        play.Game.battery!.data.hp = 100_000_000;
        var camp = play.BuildCamp(level: 40, squads: 6);
        foreach (var (kind, x) in new[] { (1703, 12), (1704, 14), (1710, 8), (1711, 6), (1720, 5), (1730, 13) })
            play.Squad(camp, kind, 10).TakePosts(x);
        foreach (var soldier in play.Game.battery.soliderList) (soldier.data.baseHp, soldier.data.curHp) = (10_000_000, 10_000_000);
        HomeBattle.Instance.monDicListList = [[new() { [500] = 130, [501] = 80, [504] = 60 }, new() { [511] = 30 }]];
        HomeBattle.Instance.SetMonAttackEvent(true, -1);
        for (var second = 0; second < 60; second++)
        {
            play.Run(1);
            foreach (var foe in HomeBattle.Instance.baseMonsList) (foe.data.baseHp, foe.data.curHp) = (10_000_000, 10_000_000);
        }
        var frame = Figures.Measure(() => play.Stage.Step(1 / 60f), times: 300);
        Figures.Say($"a frame with {play.Game.battery.soliderList.Count} soldiers against {HomeBattle.Instance.LastMonNum()}, without drawing",
            frame);
    }
}
