namespace Lamplight.Game.Explore;

/// <summary>
/// One table for an evening: the money on it, the deck and the two gamblers of the present round. What is played there is a
/// <see cref="TableGame"/>.
/// </summary>
public sealed class GamblingTable(Chance chance, Dealer dealer, ITableShow show)
{
    public const int Chips = 3;
    const int Suits = 4, Numbers = 13;

    public readonly Chance chance = chance;
    public readonly Dealer dealer = dealer;
    public readonly ITableShow show = show;

    public int capital; // what each side brings
    public int curCapital; // what the player has on the table
    public int otherCapital; // and the dealer
    public int curStake; // the pot
    public int curCallStakeIndex; // every further stake must be at least this chip
    public int laid; // by the player in this round
    public List<int> stakeList = []; // the worth of the three chips
    public List<Gambler> gamblerList = []; // in the order in which they act
    public int waveNum; // betting turns, or rounds of shots, that are over

    /// <summary>The player may bet now.</summary>
    public bool isAsked;
    /// <summary>The dealer has to match whatever the player lays.</summary>
    public bool isFollowed;

    public Gambler Player => GetGamber(true);
    public Gambler Other => GetGamber(false);

    public Gambler GetGamber(bool isPlayer) => gamblerList.Find(gambler => gambler.isPlayer == isPlayer)!;

    public static int ChipOf(int capital, int index) => capital / 20 << index + 1;

    /// <summary>Fresh hands, a full deck and a dealer whose purse is full again.</summary>
    public void Prepare(int capital)
    {
        this.capital = otherCapital = capital;
        stakeList = [.. Enumerable.Range(0, Chips).Select(index => ChipOf(capital, index))];
        gamblerList = [new(true), new(false)];
        (curStake, curCallStakeIndex, waveNum, laid) = (0, 0, 0, 0);
        isAsked = isFollowed = false;
    }

    /// <summary>With the revolver there is only one stake: everything.</summary>
    public void StakeEverything() => stakeList = [.. Enumerable.Repeat(capital, Chips)];

    public int Call => stakeList[curCallStakeIndex];

    public bool BothCanPay => otherCapital >= Call && curCapital >= Call;

    /// <summary>The key of what speaks against this chip; none if it can be laid.</summary>
    public string? WhyNot(int index) =>
        index < curCallStakeIndex ? "不得低于当前牌桌下注筹码金额"
        : stakeList[index] > curCapital ? "lackCoin"
        : isFollowed && stakeList[index] > otherCapital ? "gamble_too_high"
        : null;

    /// <summary>The player's bet. False where it isn't their turn or the chip can't be laid.</summary>
    public bool OnStakeByPlayer(int index)
    {
        if (!isAsked || WhyNot(index) != null) return false;
        isAsked = false;
        Lay(Player, index);
        return true;
    }

    public void OnStakeByOther(int index) => Lay(Other, index);

    public void Lay(Gambler gambler, int index)
    {
        var value = stakeList[index];
        if (gambler.isPlayer) (curCapital, laid) = (curCapital - value, laid + value);
        else otherCapital -= value;
        (curCallStakeIndex, curStake) = (index, curStake + value);
        show.Stake(gambler, index, value);
    }

    /// <summary>An onlooker throws a few coins on whoever they like better.</summary>
    public void OnStakeByAroundPerson()
    {
        var value = chance.Range(1, 5) * (capital / 10);
        curStake += value;
        show.Stake(null, Chips - 1, value);
    }

    public void OnGiveUpByPlayer()
    {
        if (!isAsked) return;
        isAsked = false;
        OnGiveUp(Player);
    }

    public void OnGiveUp(Gambler gambler)
    {
        foreach (var other in gamblerList.Where(other => other != gambler)) other.isWin = true;
    }

    /// <summary>Every card comes from a full deck, so that nobody can count them.</summary>
    public PlayingCard GetRandomPuke() => new(chance.Range(1, Suits), chance.Range(1, Numbers));

    public void FaPaiToGamber(bool isPlayer, bool isFront)
    {
        var (gambler, card) = (GetGamber(isPlayer), GetRandomPuke());
        gambler.hasedPaiList.Add(card);
        show.Deal(gambler, card, isFront);
    }

    public void Discard(Gambler gambler, int place)
    {
        gambler.hasedPaiList.RemoveAt(place);
        show.Discard(gambler, place);
    }

    /// <summary>Pictures count ten and an ace one.</summary>
    public static int Get21PointNum(Gambler gambler) => gambler.hasedPaiList.Sum(card => Math.Min(10, card.Number));

    /// <summary>Whoever was dealt the higher last card.</summary>
    public Gambler GetMaxPukeGamber() => gamblerList.MaxBy(gambler => (gambler.GetLastPuke().Height, gambler.GetLastPuke().Suit))!;

    public void ReOrderGamblerList(bool playerIsFirst)
    {
        if (gamblerList[0].isPlayer != playerIsFirst) gamblerList.Reverse();
    }

    /// <summary>The dealer calls, and raises now and then; never above what both can pay.</summary>
    public int GetStakeNumForOther()
    {
        var higher = curCallStakeIndex + 1;
        var raises = higher < Chips && stakeList[higher] <= Math.Min(curCapital, otherCapital) && chance.Roll(dealer.raises / 100f);
        if (raises) show.Remark("raises");
        return raises ? higher : curCallStakeIndex;
    }

    /// <summary>The pot, or a part of it, goes to the player if they have won. What the dealer wins is gone.</summary>
    /// <returns>What the round has brought the player.</returns>
    public int DoCleaning(int parts = 1)
    {
        var won = Player.isWin ? curStake / parts : 0;
        curCapital += won;
        (curStake, curCallStakeIndex) = (0, 0);
        return won - laid;
    }
}
