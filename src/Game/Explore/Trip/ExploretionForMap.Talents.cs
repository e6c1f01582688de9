namespace Lamplight.Game.Explore;

// What the party is good at when nobody tells it what to do: talking, and cards.
public sealed partial class ExploretionForMap
{
    const int EvenChance = 50, BestChance = 90, LuckForOnePercent = 10;

    ActorData? Talker => Best(hero => hero.eloquenceEff);
    ActorData? Gambler => Best(hero => hero.gamble);

    ActorData? Best(Func<ActorData, int> talent) => data.actorDataList.MaxBy(talent) is { } hero && talent(hero) > 0 ? hero : null;

    int ChanceToWin => Math.Min(BestChance, EvenChance + (Gambler?.gamble ?? 0) / LuckForOnePercent);

    /// <summary>What to expect of them, for whoever thinks of leaving it to them.</summary>
    public string OwnWay =>
        Event.IsRobbery && Talker is { } talker ? string.Format(Text("journey_talker"), talker.actorName, talker.eloquenceEff)
        : Event.type == exploreEventType.game && Gambler is { } gambler ? string.Format(Text("journey_gambler"), gambler.actorName, ChanceToWin)
        : Text("journey_own_way");

    /// <summary>Whoever has a way with words tries that first. Robbers who step aside get nothing, and thank for nothing.</summary>
    bool TalkThemRound()
    {
        if (Talker is not { } talker || !Stage.Chance.Roll(talker.eloquenceEff * .01f)) return false;
        Notices.ShowLine(string.Format(Text("journey_talked"), talker.actorName));
        return true;
    }
}
