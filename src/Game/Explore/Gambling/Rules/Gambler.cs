namespace Lamplight.Game.Explore;

/// <summary>A card of the deck: suits 1 to 4 (diamonds, clubs, hearts, spades), numbers 1 (ace) to 13 (king).</summary>
public readonly record struct PlayingCard(int Suit, int Number)
{
    const int Ace = 1, AboveKing = 14;

    /// <summary>An ace lies above the king.</summary>
    public int Height => Number == Ace ? AboveKing : Number;
}

/// <summary>Who sits at the table for one round, and what they hold.</summary>
public sealed class Gambler(bool isPlayer)
{
    public readonly bool isPlayer = isPlayer;
    public bool isGiveup; // stands, or has put the gun down
    public bool isWin;
    public readonly List<PlayingCard> hasedPaiList = []; // in the order dealt

    public PlayingCard GetLastPuke() => hasedPaiList[^1];
}
