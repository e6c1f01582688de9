namespace Lamplight.Game.Explore;

/// <summary>
/// How one of the four games is played, from the opening stakes until somebody has won. The routine waits for the player only
/// by the table's own flags, so a script can play it as well as a hand.
/// </summary>
public abstract class TableGame(GamblingTable table)
{
    protected const int PlayersSide = -300, DealersSide = 300;

    protected readonly GamblingTable table = table;

    protected ITableShow Show => table.show;
    protected Chance Chance => table.chance;
    protected bool IsWon => table.gamblerList.Exists(gambler => gambler.isWin);

    public abstract IEnumerable<Wait> Play();

    /// <summary>What both sides lay before anything is dealt.</summary>
    public virtual void LayAntes()
    {
        table.Lay(table.Player, 0);
        table.Lay(table.Other, 0);
    }

    /// <summary>Pays out the pot.</summary>
    /// <returns>What the round has brought the player.</returns>
    public virtual int Settle() => table.DoCleaning();

    public static TableGame Of(int type, GamblingTable table, IRevolverShow revolver) => type switch
    {
        0 => new Roulette(table, revolver), 1 => new ShowHand(table), 2 => new TwentyOne(table), _ => new Pairs(table),
    };

    protected static Wait Seconds(float seconds) => Wait.Seconds(seconds);

    protected IEnumerable<Wait> WaitForPlayer()
    {
        while (table.isAsked) yield return Wait.Frame;
    }

    protected void Ask(string words, bool canCall, bool canGiveUp)
    {
        Show.Tip(words, PlayersSide);
        Show.Ring();
        table.isAsked = true;
        Show.Ask(canCall, canGiveUp);
    }

    protected void Announce(string words)
    {
        Show.Tip(words, DealersSide);
        Show.Ring();
    }

    protected void Decide(bool playerWins) => table.GetGamber(playerWins).isWin = true;

    /// <summary>The hand that is worth more wins; between equals the player's.</summary>
    protected void Compare(long players, long dealers)
    {
        var playerWins = players >= dealers;
        Decide(playerWins);
        Show.Tip(playerWins ? "玩家大！！！" : "庄家大！！！");
    }
}
