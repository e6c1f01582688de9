namespace Lamplight.Game.Defence;

// Those who come in a mob: for their money, or on the evening on which the lights went out.
public static partial class WaveMakeup
{
    const int NightRaidersHelp = 100;

    /// <summary>The first kind of those who are owed something, by what they did here.</summary>
    static int FirstOfTheUnpaid(int type) => type switch { 0 => 655, 1 => 615, 2 => 635, 6 => 675, _ => 695 };

    /// <summary>They still carry their placards.</summary>
    public static bool IsDemandPayMon(int monId) => monId is >= 615 and <= 699 && (monId - 615) % 20 <= 4;

    /// <summary>The war of unpaid workers or of a wronged merchant, with whoever has joined them.</summary>
    public static List<List<Dictionary<int, int>>> CountDemandPayMonDicIDList(int maxWave, int type, int unitedAreaId)
    {
        var first = FirstOfTheUnpaid(type);
        var (alliedFrom, alliedTo) = unitedAreaId switch { >= 1 and <= 9 => (680, 693), NightRaidersHelp => (500, 529), _ => (0, -1) };
        var strength = 2 * (int)GetTotalAttackPreWave();
        var ranks = Ranks.Of(Game.monsterDefData.Values.Where(kind => kind.active == 1 && kind.activeLevel <= Game.ResearchLevel
            && (kind.ID >= first && kind.ID <= first + 4 || kind.ID >= alliedFrom && kind.ID <= alliedTo)), strength / 2, first, int.MaxValue);
        return [.. Enumerable.Range(0, maxWave).Select(_ => MakeMob(ranks, strength / 10 * maxWave, 50 * Chance.Range(1, 3), few: 5, some: 10, many: 20))];
    }

    /// <summary>The very first attack, against all guns that the town ever had. None of these has had time to grow tough: two count as one.</summary>
    public static List<List<Dictionary<int, int>>> CountGuildMonDicIDList(int maxWave)
    {
        const int together = 300_000, lastKind = 522;
        var points = 2 * together / maxWave;
        var ranks = Ranks.Of(Game.monsterDefData.Values.Where(kind => kind.active == 1 && kind.ID is >= FirstOfTheDead and <= lastKind),
            points / 2, FirstOfTheDead);
        return [.. Enumerable.Range(0, maxWave).Select(_ => MakeMob(ranks, points, 100 * Chance.Range(2, 3), few: 8, some: 20, many: 40))];
    }

    /// <summary>Half of the points go to one weak kind, most of the rest to a tougher one; a few of the toughest, then whoever fits.</summary>
    static List<Dictionary<int, int>> MakeMob(Ranks ranks, int points, int most, int few, int some, int many)
    {
        var (left, count) = (points, 0);
        var groups = new List<Dictionary<int, int>>();
        Fill(Chance.Pick(ranks.Low), many, points / 2, most * 2 / 3);
        if (ranks.Mid.Count > 0) Fill(Chance.Pick(ranks.Mid), some, points / 5, most / 3);
        if (ranks.High.Count > 0) Fill(Chance.Pick(ranks.High), few, 0, most / 4);
        for (var i = 0; i < 3 && left >= 1; i++) Add(Chance.Pick(ranks.Low), many);
        Chance.Shuffle(groups);
        return groups;

        void Fill(ActorData kind, int size, int until, int atMost)
        {
            count = 0;
            do Add(kind, size);
            while (left > until && count < atMost);
        }

        void Add(ActorData kind, int size)
        {
            groups.Add(new Dictionary<int, int> { [kind.ID] = size });
            left -= size * kind.GetDefHP();
            count += size;
        }
    }
}
