namespace Lamplight.Game.Explore;

/// <summary>What one of the games pays in the long run, a row of gamblingGames.</summary>
public sealed class Odds
{
    public int ID;
    public int back; // of 100 air cans laid by somebody who only calls

    public static Odds? Of(int game) => TableFile.Records<Odds>("gamblingGames").Find(row => row.ID == game);
}
