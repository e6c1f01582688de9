namespace Lamplight.Game.Gate;

/// <summary>Somebody who walks up to the turret and wants an answer. The visit lasts until they have one, or have given up.</summary>
public abstract class GateVisit : Visit
{
    /// <summary>What they want; none when there is nobody who would come.</summary>
    protected abstract EventData? Wish();

    /// <summary>There is a place to wait, and nobody of the same face stands there already.</summary>
    public override bool CanCome(RandomEvent coming) =>
        Game.battery is { } turret && turret.Exists() && turret.waitPersonDic.Count < turret.maxWaitOrderNum
        && !Visitors.allClientsList.Exists(visitor => visitor.Exists() && visitor.eventData != null && visitor.data.ID == coming.actorId);

    protected override IEnumerable<Wait> Come()
    {
        if (Wish() is not { } wish || IsSettled(wish) || Visitors.CreateRandomEventClient(wish, coming) is not { } visitor) yield break;
        BringAlong(visitor);
        if (coming is { curFeedBack: true })
        {
            visitor.isKnownGuest = true; // was let in before the game was loaded
            visitor.OnResPonseEvent(true);
        }
        yield return Until(() => !WaitsForAnswer(visitor));
        // A raid is no answer, and neither is a bite or a gale: once it is over they try again.
        var isLost = !visitor.Exists() || visitor.isDead;
        if (coming is { curFeedBack: false } again && !visitor.isHeard && (isLost || visitor.actionState == ActionState.escape))
        {
            coming = null; // another visit
            if (isLost) again.delayTime = (int)(.5f * TimeSystem.Instance.oneDayTime); // by daylight
            RandomSystem.Instance.Expect(again);
        }
        if (coming is { curFeedBack: true }) yield return Until(() => !IsSheltered(visitor));
    }

    /// <summary>The game was left while they packed up: what was agreed is paid for and under way.</summary>
    bool IsSettled(EventData wish) => coming is { curFeedBack: true } && Matter.Of(wish).EndsWithYes;

    /// <summary>Whoever and whatever else comes with them.</summary>
    protected virtual void BringAlong(Client visitor) { }

    /// <summary>Who shelters here has time. The leader stays where the others are; they may be talked into buying something.</summary>
    public override void OnTapped(Client member)
    {
        if (member.actionState != ActionState.doSomthingAsAsylum || member.provokeNum <= 2 && !Chance.Roll(.5f)) return;
        MainUIPanel.InstanceOrNull?.CreateProvokeUnit(member);
        Persuasion.CallActorToBuySomthing(member);
    }

    /// <summary>The player has let him in: he sits before a room, or is on the way there.</summary>
    public static bool IsSheltered(Client? visitor) =>
        visitor.Exists() && visitor.actionState is ActionState.goAsylumPos or ActionState.doSomthingAsAsylum;

    /// <summary>Also with a night raider on top of him, or in the air: whoever gets up again still wants to know.</summary>
    public static bool WaitsForAnswer(Client visitor) =>
        visitor.Exists() && visitor.actionState is ActionState.goWaitForEvent or ActionState.waitForEvent or ActionState.bited or ActionState.dizzy;
}
