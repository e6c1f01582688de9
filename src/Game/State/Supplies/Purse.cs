namespace Lamplight.Game.State;

/// <summary>
/// The player's money: coins, also those on their way, pure water and lucky coins. The sums stand in the records that are
/// saved. Callers ask first whether enough is there; here nothing falls below 0 or runs over.
/// </summary>
public sealed class Purse(GameInfo game)
{
    /// <summary>Seconds from a sale until its coins can be spent, when the display has shown how many they are.</summary>
    const float WayHome = 2.2f;

    readonly Queue<(int Coins, float At)> coming = [];

    /// <summary>The coins held and those that still come, on their way or from a gambling table.</summary>
    public int AllCoins => Sum(Sum(game.curCoinNum, game.data.comingCoinNum), game.data.tableCoinNum);

    public void AddCoins(int value)
    {
        game.curCoinNum = Sum(game.curCoinNum, value);
        if (value < 0) Deeds.Tell(Deed.SpentCoins, -value);
    }

    /// <summary>They are the player's already: a game that is saved or left meanwhile has them.</summary>
    public void AddCoinsSoon(int value)
    {
        game.data.comingCoinNum += value;
        coming.Enqueue((value, game.Stage.Clock.Now + WayHome));
    }

    /// <summary>Somebody takes coins along to a gambling table. If the game breaks off there, what is left of them is home again.</summary>
    public void TakeAlong(int coins) => (game.curCoinNum, game.data.tableCoinNum) = (game.curCoinNum - coins, coins);

    /// <summary>They come home with what they have now.</summary>
    public void BringHome(int taken)
    {
        var left = game.data.tableCoinNum;
        game.data.tableCoinNum = 0;
        BringHome(taken, left);
    }

    /// <summary>Coins that somebody has taken along are not spent: the books only know how much more or less comes back.</summary>
    public void BringHome(int taken, int left)
    {
        game.curCoinNum = Sum(game.curCoinNum, taken);
        AddCoins(left - taken);
    }

    public void AddWater(int value)
    {
        if (value == 0) return;
        game.curdiamond = Sum(game.curdiamond, value);
        if (value < 0)
        {
            if (game.ResearchLevel > 0) InfoTipManager.Tell(Text("消耗纯净水") + "x" + -value);
            Deeds.Tell(Deed.SpentWater, -value);
        }
        // The payment and what it bought are saved together at the end of this frame.
        ArchiveInfo.InstanceOrNull?.SaveSoon();
    }

    public void AddLuckyCoins(int value) => game.curLuckyCoin = Sum(game.curLuckyCoin, value);

    internal void TakeWhatHasCome()
    {
        while (coming.TryPeek(out var next) && game.Stage.Clock.Now >= next.At)
        {
            coming.Dequeue();
            game.data.comingCoinNum -= next.Coins;
            AddCoins(next.Coins);
        }
    }

    /// <summary>After loading: what was on its way when the game was saved has arrived.</summary>
    internal void Open()
    {
        coming.Clear();
        (game.curCoinNum, game.data.comingCoinNum, game.data.tableCoinNum) = (AllCoins, 0, 0);
    }

    static int Sum(int held, int value) => (int)Math.Clamp((long)held + value, 0, int.MaxValue);
}
