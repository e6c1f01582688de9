/*
 * Runs a round with the revolver. LayAntes puts everything at stake; Play then has the gun loaded,
 * settles who begins, and repeats onlookers' money and Shots until IsWon. IRevolverShow carries
 * out each step, while OnShot and OnCancel record what the shooter has done.
 */
namespace Lamplight.Game.Explore;

/// <summary>One revolver, everything on the table, and onlookers who make the pot grow until somebody is hit.</summary>
public sealed class Roulette(GamblingTable table, IRevolverShow gun) : TableGame(table)
{
    public readonly Revolver revolver = new();

    public override void LayAntes()
    {
        // Lay reads a chip's worth at the moment it is laid, so this has to come before the antes.
        table.StakeEverything();
        base.LayAntes();
    }

    /// <summary>The onlookers keep half of it.</summary>
    public override int Settle() => table.DoCleaning(parts: 2);

    public override IEnumerable<Wait> Play()
    {
        Call("双方下注完毕，开始上弹！！！");
        yield return Seconds(2);
        yield return Wait.ToEnd(gun.Load(revolver));
        Call("上弹完毕！！！");
        yield return Seconds(2);
        Call("转枪。看谁第一枪！！！");
        yield return Seconds(1);
        // The show reports who begins through this callback; the next line already reads the new
        // order.
        yield return Wait.ToEnd(gun.TurnAround(table.ReOrderGamblerList));
        Call(table.gamblerList[0].isPlayer ? "玩家先开枪！！！" : "对方先开枪");
        yield return Seconds(2);
        for (; !IsWon; table.waveNum++)
        {
            Call("围观人下注");
            // Grows with each turn and each loaded round: a draw of 8 in the second turn with
            // three rounds makes 8 * 2 * 3 = 48.
            yield return Wait.ToEnd(gun.Gather(Chance.Range(7, 10) * (table.waveNum + 1) * revolver.Rounds));
            Show.Tip("进行命运之神的裁决！！！！");
            yield return Seconds(2);
            yield return Wait.ToEnd(Shots());
        }
    }

    void Call(string words)
    {
        Show.Tip(words);
        Show.Ring();
    }

    IEnumerable<Wait> Shots()
    {
        for (var i = 0; i < table.gamblerList.Count && !IsWon; i++)
        {
            var shooter = table.gamblerList[i];
            yield return Wait.ToEnd(gun.Shoot(this, shooter, i));
            if (shooter.isGiveup) Show.Tip("枪手放弃了。。。");
            // Giving up lasts for one shot only; the same gambler is asked again in the next turn.
            shooter.isGiveup = false;
            yield return Seconds(1);
        }
    }

    /// <summary>True when a round was in the chamber: then the shooter has won.</summary>
    public bool OnShot(Gambler shooter) => shooter.isWin = revolver.Fire();

    /// <summary>
    /// Leaves the revolver as it is, so the same chamber stays under the hammer.
    /// </summary>
    public void OnCancel(Gambler shooter) => shooter.isGiveup = true;
}
