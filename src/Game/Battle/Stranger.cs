namespace Lamplight.Game.Battle;

/// <summary>
/// Somebody on the road because of whom it has come to blows: he wanted money, or called for help. He answers the party before the
/// fight and has the last word after it, also with a broken nose.
/// </summary>
sealed class Stranger
{
    const int FieldBattle = 11, Traveller = 200;

    readonly ExploreEventData met;
    readonly ActorData who;

    Stranger(ExploreEventData met)
    {
        this.met = met;
        who = new ActorData(Math.Max(met.meetActor, Traveller));
        who.actorName = ActorAttrManager.GetActorName(who.ID);
    }

    /// <summary>None for caravans, who have pages of their own.</summary>
    public static Stranger? Of(IFieldParty? party) =>
        party is { Event: { IsRobbery: true } or { type: exploreEventType.assisting } } ? new(party.Event) : null;

    public void Answer() => Say(met.IsRobbery ? met.noResultInfo : met.yesResultInfo);

    public void HaveLastWord(bool isWin) => Say((met.IsRobbery, isWin) switch
    {
        (true, true) => "你们居然。。。比我们还野蛮。。。这不科学啊。。。",
        (true, false) => "也不看看这里是谁的地盘。现在要收你们3倍保护费了。",
        (_, true) => "field_last_helped_won",
        _ => "field_last_helped_lost",
    });

    void Say(string words)
    {
        if (words != "") DialogPanel.Instance.FlashData([new ChatData(who, words) { type = FieldBattle }], false);
    }
}
