namespace Lamplight.Game.Tests.Defence;

public sealed class RaidTests
{
    /// <summary>The night of a raid, with the dead on their way.</summary>
    static Play AtNight(float day = 20.55f, int seed = 1)
    {
        var play = Play.InBunker(seed: seed, difficulty: 1);
        TimeSystem.Instance.curDay = day;
        return play;
    }

    [Fact]
    public void The_dead_cross_the_field_and_hurt_the_turret()
    {
        using var play = AtNight();
        var battle = HomeBattle.Instance;
        battle.monDicListList = [[new() { [500] = 20 }]];
        var whole = play.Game.battery!.data.hp;
        battle.SetMonAttackEvent(true, -1);
        play.Run(90);
        Assert.True(HomeBattle.IsOn);
        Assert.InRange(battle.LastMonNum(), 15, 20);
        Assert.True(play.Game.battery.data.hp < whole, "nobody reached the turret");
        Assert.Equal(0, play.Stage.Log.Faults);
    }
}
