/*
 * Stages a stand-off between two crowds that turns into a brawl if the player taps often enough.
 * Come drives it all: it fills both sides, lets OnTapped count while they face each other, runs
 * Fight or has them threaten, then sends them off. Fight moves the wounded from left or right into
 * hurt, so later steps pass them by. Only once isOver is set does a tap send the wounded shopping,
 * and Come lasts until nobody left in hurt exists.
 */
namespace Lamplight.Game.Gate;

/// <summary>
/// Two crowds meet on the road and look at each other. Whoever teases them long enough sees a fight, and sells bandages to the
/// losers; otherwise they part with threats.
/// </summary>
public sealed class StreetBattle : RoadCrowd
{
    const int Enough = 10;
    const float Patience = 30;

    readonly List<Client> left = [], right = [], hurt = [];
    int provoked;
    bool isOver;

    public override int CrewEvent => 2;

    public override InfoTipData Announce(RandomEvent coming) => RunAroundEvent.UnknownPeople(coming);

    protected override IEnumerable<Wait> Come()
    {
        CreateEventInfo("未知身份的人群在对峙", 10);
        var spot = new Vector3(Chance.Range(-5f, 5), ActorBase.Surface, 1);
        for (var i = Chance.Range(15, 19); i > 0; i--)
        {
            MarchIn(left, 0, spot, -1);
            MarchIn(right, 1, spot, 1);
            yield return NextFrame;
        }
        yield return Seconds(5);
        foreach (var fighter in left.Concat(right)) fighter.showType = showType.duizhi;
        Some(left, 10, fighter => SayLater(fighter, "终于来了！", Chance.Range(0f, 3)));
        Some(right, 10, fighter => SayLater(fighter, "真怕你们不来了！", Chance.Range(0f, 3)));
        Some([.. left, .. right], 8, fighter => SayLater(fighter, ActorAttrManager.GetFightMeetChat(), Chance.Range(8f, 30)));
        CreateEventInfo("他们依然在对峙", 15);
        // Ten taps aren't enough, the eleventh ends the wait. Lost patience or a home battle ends
        // it too, and with provoked still at 10 or less they part with threats.
        for (var began = Now; provoked <= Enough && Now - began < Patience && !HomeBattle.IsOn;) yield return NextFrame;
        if (provoked > Enough)
            yield return ToEnd(Fight());
        else
        {
            Some(left, 10, fighter => SayLater(fighter, "下次在收拾你们！", Chance.Range(0f, 2)));
            Some(right, 10, fighter => SayLater(fighter, "下次你们死定了！", Chance.Range(0f, 2)));
        }
        isOver = true;
        // This walks both lists across many frames, and a change to either would throw. Fight,
        // which removes people, has to be over by now; OnTapped touches only hurt.
        foreach (var fighter in left.Concat(right))
        {
            if (!fighter.Lives()) continue;
            fighter.TransState(left.Contains(fighter) ? ActionState.escape : ActionState.leave);
            yield return NextFrame;
        }
        yield return Until(() => !hurt.Exists(fighter => fighter.Exists()));
    }

    /// <summary>
    /// Each side's destination lies at least 2 from spot, so two opponents have 4 or more between
    /// them. When Join brings nobody, this side stays one shorter, so left and right may differ in
    /// number.
    /// </summary>
    void MarchIn(List<Client> side, int end, Vector3 spot, int direction)
    {
        (origin, destination) = (Home.enterOrleaveArea[end].WorldPosition, spot + new Vector3(direction * Chance.Range(2, 7), 0, 0));
        if (Join(GetCivilianID(), showType.none, 7, 10) is not { } fighter) return;
        if (Chance.Roll(.8f)) fighter.InitAdditons(ActorAttrManager.GetAdditionByType(0));
        else if (Chance.Roll(.5f)) fighter.FillBag(-1);
        fighter.TransState(ActionState.waitForCommand); // whoever arrives waits for the others
        side.Add(fighter);
    }

    static void Some(List<Client> side, int each, Action<Client> act)
    {
        // Goes by place in the list, from the first: of 18 people with each = 10, those at 0 and
        // 10 act. Whoever no longer exists is skipped without a substitute.
        for (var i = 0; i < side.Count; i += each)
            if (side[i].Exists()) act(side[i]);
    }

    /// <summary>Before the fight a tap provokes, afterwards it shows the wounded where the chemist is.</summary>
    public override void OnTapped(Client member)
    {
        // While the brawl lasts, a tap on the wounded does nothing: isOver is false, and their
        // showType is hurt, not duizhi, so provoked doesn't rise either.
        if (hurt.Contains(member) && isOver)
        {
            (member.showType, member.animalContralBySpeed) = (showType.none, true);
            hurt.Remove(member);
            Persuasion.CallActorToBuySomthingByType(member, Ids.drugFactoryID);
        }
        else if (member.showType == showType.duizhi && ++provoked > Enough) MainUIPanel.InstanceOrNull?.CreateProvokeUnit(member);
    }

    IEnumerable<Wait> Fight()
    {
        CreateEventInfo("他们打起来了！", 5);
        Some(left, 5, fighter => SayLater(fighter, "为了家园", Chance.Range(0f, 5)));
        Some(right, 5, fighter => SayLater(fighter, "为了兄弟", Chance.Range(0f, 5)));
        Some([.. left, .. right], 10, fighter => SayLater(fighter, ActorAttrManager.GetFightChat(), Chance.Range(0f, 10)));
        // A home battle is noticed only between bouts; one under way is played to its end.
        for (var bout = Chance.Range(5, 9); bout > 0 && !HomeBattle.IsOn; bout--)
        {
            left.RemoveAll(fighter => !fighter.Exists());
            right.RemoveAll(fighter => !fighter.Exists());
            // Pairs go by place in the list: with 17 against 15, two sit this bout out. ToList is
            // needed because SetActorHurt removes people from left and right while the pairs are
            // walked, and a lazy Zip would throw.
            var pairs = left.Zip(right).ToList();
            foreach (var (one, other) in pairs)
            {
                // They meet half way.
                var place = (one.Position + other.Position) / 2 + new Vector3(Chance.Range(-1f, 1), 0, 0);
                one.SetTarget(place);
                other.SetTarget(place);
            }
            yield return Seconds(1.5f);
            foreach (var (one, other) in pairs)
            {
                if (!Fists.AreClose(one, other, 2.5f)) continue;
                Fists.Exchange(one, other);
                yield return Seconds(.1f);
                if (!one.Exists() || !other.Exists()) continue;
                one.OnAttAckedAndFly(other.Position);
                other.OnAttAckedAndFly(one.Position);
                if (!Chance.Roll(.2f)) continue;
                SetActorHurt(one, left);
                SetActorHurt(other, right);
            }
            Surge();
            yield return Seconds(Chance.Range(2f, 3.5f));
        }
        Some([.. left, .. right], 10, fighter => SayLater(fighter, ActorAttrManager.GetAfFightChat(), Chance.Range(0f, 2)));
    }

    /// <summary>The whole brawl rolls on along the road, and past the turret.</summary>
    void Surge()
    {
        var spot = new Vector3(Chance.Range(-25f, 25), ActorBase.Surface, Chance.Range(0f, 3));
        foreach (var fighter in left.Concat(right))
            if (fighter.Exists() && !fighter.inFlyAndFall) fighter.SetTarget(spot + new Vector3(Chance.Range(-10f, 10), 0, 0));
    }

    /// <summary>Limps home, slowly.</summary>
    void SetActorHurt(Client fighter, List<Client> side)
    {
        side.Remove(fighter);
        hurt.Add(fighter);
        fighter.showType = showType.hurt;
        SayLater(fighter, ActorAttrManager.hurtActorChat(), Chance.Range(1, 29));
        fighter.Run(SetActorHurtAction(fighter));
    }

    static IEnumerable<Wait> SetActorHurtAction(Client fighter)
    {
        yield return Seconds(1.5f);
        fighter.StandOrFall(fall: true);
        fighter.TransState(ActionState.leave);
        fighter.SetMaxSpeed(.4f);
        yield return Seconds(40);
        fighter.StandOrFall(fall: false);
        // Only those still on their way out speed up; whoever has taken up another state in these
        // 40 seconds keeps their speed.
        if (fighter.actionState == ActionState.leave) fighter.SetMaxSpeed(2);
    }
}
