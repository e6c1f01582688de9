namespace Lamplight.Game.Explore;

/// <summary>What a hand of stud is worth. As cards can come twice, there may even be five of a kind.</summary>
public static class StudHand
{
    const int Whole = 5, Ace = 14;

    enum Kind { High, Pair, TwoPairs, Three, Straight, Flush, FullHouse, Four, StraightFlush, Five }

    /// <summary>The higher number wins. First counts the kind, then the numbers by how often they come, then the suit of the highest card.</summary>
    public static long Worth(IReadOnlyList<PlayingCard> hand)
    {
        var groups = hand.GroupBy(card => card.Height).Select(group => (Height: group.Key, Count: group.Count()))
            .OrderByDescending(group => group.Count).ThenByDescending(group => group.Height).ToList();
        var heights = groups.ConvertAll(group => group.Height);
        var isLow = heights is [Ace, 5, 4, 3, 2]; // only here an ace counts one
        if (isLow) heights = [5, 4, 3, 2, 1];
        var isStraight = heights.Count == Whole && heights[0] - heights[^1] == Whole - 1;
        var isFlush = hand.Count == Whole && hand.All(card => card.Suit == hand[0].Suit);

        long worth = (int)KindOf(groups[0].Count, groups.Count > 1 ? groups[1].Count : 0, isStraight, isFlush);
        for (var i = 0; i < Whole; i++) worth = worth * 16 + (i < heights.Count ? heights[i] : 0);
        return worth * 8 + hand.Where(card => !isLow || card.Height != Ace).MaxBy(card => (card.Height, card.Suit)).Suit;
    }

    static Kind KindOf(int most, int next, bool isStraight, bool isFlush) => (most, next) switch
    {
        (5, _) => Kind.Five,
        _ when isStraight && isFlush => Kind.StraightFlush,
        (4, _) => Kind.Four,
        (3, 2) => Kind.FullHouse,
        _ when isFlush => Kind.Flush,
        _ when isStraight => Kind.Straight,
        (3, _) => Kind.Three,
        (2, 2) => Kind.TwoPairs,
        (2, _) => Kind.Pair,
        _ => Kind.High,
    };
}
