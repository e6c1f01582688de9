namespace Lamplight.Game.Tests.Defence;

/// <summary>The turret as players use it: guns come into service, fire, run out, are improved and mended.</summary>
public sealed class TurretTests
{
    static Battery Turret => GameInfo.Instance.battery!;

    static Monster Attacker(float x, int id = 500)
    {
        var monster = HomeBattle.Instance.CreateMon(id, true, 5)!;
        monster.Position = new Vector3(x, 30.2f, 5);
        return monster;
    }

    [Fact]
    public void The_main_gun_drives_off_a_lone_walker_and_pays_for_it()
    {
        using var play = Play.InBunker();
        play.Game.AddObjToWareHouse(Ids.bulletID, 50, true);
        var stock = play.Game.GetObjStoredNum(Ids.bulletID);
        var walker = Attacker(9);
        play.Run(20);
        Assert.True(!walker.Exists() || walker.isDead, $"still has {walker.data.curHp}");
        Assert.InRange(play.Game.GetObjStoredNum(Ids.bulletID), stock - 20, stock - 1);
        Assert.Equal(0, play.Stage.Log.Faults);
    }
}
