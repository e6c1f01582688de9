namespace Lamplight.Game.Hud;

// Coins that fly to the purse are the player's already: they are booked on arrival, or at once when the game is saved.
public sealed partial class MainUIPanel
{
    const float FlightTime = 2.2f; // until the number beside the purse has been seen

    sealed record CoinFlight(int Coins);

    readonly List<CoinFlight> coinsInFlight = [];

    /// <summary>Lets coins fly from a place to the purse; they are credited there only if <paramref name="needAdd"/> is set.</summary>
    public void GetCoinAction(int coinNum, Vector3 from, bool needAdd)
    {
        if (needAdd)
        {
            var flight = new CoinFlight(coinNum);
            coinsInFlight.Add(flight);
            Run(Land(flight));
        }
        ShowCoinsFly(coinNum, OnView(from));
    }

    /// <summary>Coins that are credited already fly from a button to the purse.</summary>
    public void GetCoinAction(int coinNum, Widget from) => ShowCoinsFly(coinNum, OnView(from));

    IEnumerable<Wait> Land(CoinFlight flight)
    {
        yield return Seconds(FlightTime);
        if (coinsInFlight.Remove(flight)) GameInfo.Instance.AddOrSubCoin(flight.Coins);
    }

    /// <summary>Credits the coins that still fly towards the purse.</summary>
    public void FlushPendingCoins()
    {
        var coins = coinsInFlight.Sum(flight => flight.Coins);
        coinsInFlight.Clear();
        if (coins != 0) GameInfo.Instance.AddOrSubCoin(coins);
    }
}
