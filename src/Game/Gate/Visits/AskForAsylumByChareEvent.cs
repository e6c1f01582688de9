namespace Lamplight.Game.Gate;

/// <summary>
/// Somebody is after them, and they need a roof. Their leader asks for all of them; let in, they settle before a room for a day
/// or two. Both are remembered over a load: the question, and that they already sit inside.
/// </summary>
public sealed class AskForAsylumByChareEvent : GateVisit
{
    const int Kind = 5;
    const int BuysForAll = 2; // as the kind of refugee

    Client? guest; // already inside

    public override int CrewEvent => Kind;
    public override InfoTipData Announce(RandomEvent coming) => RunAroundEvent.UnknownPeople(coming);

    /// <summary>Somebody was let in without having asked. He is remembered like those who did.</summary>
    public static RandomEvent TakeIn(Client guest)
    {
        var known = new RandomEvent { crewEventTypeIndex = Kind, actorId = guest.data.ID, curFeedBack = true };
        Begin<AskForAsylumByChareEvent>(visit => (visit.coming, visit.guest, guest.visit) = (known, guest, visit));
        return known;
    }

    protected override IEnumerable<Wait> Come() => guest == null ? base.Come() : [Until(() => !IsSheltered(guest))];

    protected override EventData? Wish()
    {
        if (coming!.actorId < 1) (coming.actorId, coming.itemNum) = (GetCivilianID(), Chance.Range(1, 4));
        return new EventData
        {
            type = infoType.askForAsylumByChare, isNormalInfo = false, actorId = coming.actorId, objNum = coming.itemNum + 1,
            content = "有人在追杀我们，能救救我们么，让我在你们这里躲一阵！要不我死定了!",
        };
    }

    protected override void BringAlong(Client visitor)
    {
        visitor.visit = this;
        visitor.refugeesType = BuysForAll;
        visitor.SetMaxSpeed(Chance.Range(3.7f, 4));
        for (var i = 0; i < coming!.itemNum; i++)
            if (Follow(visitor, GetCivilianID(), 4, 5) is { } follower) follower.refugeesType = BuysForAll;
    }
}
