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
}
