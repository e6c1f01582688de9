namespace Lamplight.Game.Gate;

/// <summary>
/// People who need a roof. Their leader asks for all of them; let in, they settle before a room for a day or two. Both are
/// remembered over a load: the question, and that they already sit inside.
/// </summary>
public abstract class Refugees : GateVisit
{
    protected abstract infoType Reason { get; }
    protected abstract string Words { get; }
    protected abstract int RefugeesType { get; }
    protected abstract (int Least, int Most) Followers { get; }
    protected virtual (float, float) Speed => (3.7f, 4);

    protected virtual int Leader => GetCivilianID();

    protected override EventData? Wish()
    {
        coming ??= new RandomEvent();
        if (coming.actorId < 1) (coming.actorId, coming.itemNum) = (Leader, Chance.Range(Followers.Least, Followers.Most));
        return new EventData { type = Reason, isNormalInfo = false, content = Words, actorId = coming.actorId, objNum = coming.itemNum + 1 };
    }

    protected override void BringAlong(Client visitor)
    {
        visitor.visit = this;
        visitor.refugeesType = RefugeesType;
        visitor.SetMaxSpeed(Chance.Range(3.7f, 4));
        for (var i = 0; i < coming!.itemNum; i++)
            if (Follow(visitor, GetCivilianID(), Speed.Item1, Speed.Item2) is { } follower) follower.refugeesType = RefugeesType;
    }

    /// <summary>The leader stays where the others are; followers may be talked into buying something.</summary>
    public override void OnTapped(Client member)
    {
        if (member.actionState != ActionState.doSomthingAsAsylum || member.provokeNum <= 2 && !Chance.Roll(.5f)) return;
        MainUIPanel.InstanceOrNull?.CreateProvokeUnit(member);
        Persuasion.CallActorToBuySomthing(member);
    }
}

/// <summary>Bad weather has taken their roof.</summary>
public sealed class AskForAsylumByWeatherEvent : Refugees
{
    protected override infoType Reason => infoType.askForAsylumByWeather;
    protected override string Words => "天气太糟糕了，已经没有可以躲避的地方，能在你们这里避过这可恶的天气么。";
    protected override int RefugeesType => 1;
    protected override (int, int) Followers => (10, 19);
    protected override int Leader => 361;
}

/// <summary>Somebody is after them.</summary>
public sealed class AskForAsylumByChareEvent : Refugees
{
    public override int CrewEvent => 5;
    public override InfoTipData Announce(RandomEvent coming) => RunAroundEvent.UnknownPeople(coming);

    protected override infoType Reason => infoType.askForAsylumByChare;
    protected override string Words => "有人在追杀我们，能救救我们么，让我在你们这里躲一阵！要不我死定了!";
    protected override int RefugeesType => 2;
    protected override (int, int) Followers => (1, 4);
    protected override (float, float) Speed => (4, 5);
}
