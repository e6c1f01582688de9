/*
 * Takes guests through the deck, from reaching it to walking home. OnActorReched gives them a bed,
 * a place in the queue for pods, or sends them off; queued sleepers stay in actorList until
 * OnAgreeOrderEvent brings the player's answer. UpdateFunction calls PassSecondInHotel, which lets
 * one finished bed at a time go through CheckOut. Beds and pods change at once, while the walking
 * runs on in waiting steps, so each of these checks after its wait that the guest still exists.
 */
namespace Lamplight.Game.Rocket;

// Who comes, what they pay, and how they leave.
public sealed partial class RockHotalOrDormancy
{
    const int MostWaiting = 5, LostHonour = -5;
    const float Squeezes = .3f, SleepsAlone = .3f, LeavesSample = .03f;

    public SceneObject door = null!;

    readonly List<Client> actorList = []; // sleepers in front of the door

    Vector3 Door => Position + new Vector3(-4.6f, .1f, 0);

    Vector3 InQueue(int place) => Position + new Vector3(-8.2f - .9f * place, .1f, .6f);

    public override void OnActorReched(Client actor)
    {
        // Those who are gone are cleared out first, or they would use up the five waiting places.
        actorList.RemoveAll(sleeper => !sleeper.Exists() || IsOnTheWayHome(sleeper));
        // TryBed changes the bed it accepts, and Exists stops there. Each taken bed with room
        // beside makes its own roll: with three of those and none free, a guest gets in with 1 -
        // .7 * .7 * .7 = 66%.
        if (IsHotel && bedDataList.Exists(bed => TryBed(bed, actor))) Run(Enter(actor));
        else if (!IsHotel && Free > 0 && actorList.Count < MostWaiting) Run(Queue(actor));
        else Run(SendOff(actor, NoPlace));
    }

    /// <summary>The first in a bed pays for it; up to two more squeeze in for nothing.</summary>
    bool TryBed(BedData bed, Client guest)
    {
        if (bed.state == BedData.Free)
        {
            bed.payNum += GetOriPriceV();
            bed.isOnlyOne = Chance.Roll(SleepsAlone);
        }
        else if (bed.state != BedData.Taken || !bed.HasRoomBeside || !Chance.Roll(Squeezes)) return false;
        bed.EnterActor(guest.data.ID);
        needSave = true;
        return true;
    }

    /// <summary>
    /// Enter books no place; a bed or pod is filled by the caller beforehand, if at all.
    /// </summary>
    IEnumerable<Wait> Enter(Client guest)
    {
        Deeds.Tell(Deed.TookAboard);
        actorList.Remove(guest);
        CountOff(guest);
        guest.TransState(ActionState.reachRockEnter);
        guest.StandStill();
        guest.Object.MoveToWorld(Door, 1);
        SwingDoor();
        yield return Seconds(1);
        if (guest.Exists()) guest.DoDestroy();
    }

    /// <summary>Open for a moment, and shut again: it's cold in the shaft.</summary>
    void SwingDoor()
    {
        MyTool.HearAt("doorOpen", Door);
        door.StopTweens();
        door.TurnTo(new Vector3(0, 90, 0), .3f);
        door.TurnTo(Vector3.Zero, .3f).After(.9f);
    }

    /// <summary>
    /// The text for pods names the loss of 5 itself, so it has to change together with LostHonour.
    /// </summary>
    string NoPlace => IsHotel ? "太空旅店没有床位了，顾客生气的离开了。" : "休眠室没有闲置的休眠舱了，顾客生气的离开了。声望-5";

    IEnumerable<Wait> SendOff(Client guest, string reason)
    {
        actorList.Remove(guest);
        guest.TransState(ActionState.waitForOrder);
        guest.ShowMood(Furniture);
        yield return Seconds(1);
        // Whoever vanished during that second costs no honour and gets no line.
        if (!guest.Exists()) yield break;
        Tell(reason);
        if (!IsHotel) Game.AddOrSubPopularity(LostHonour);
        CountOff(guest);
        RocketGuests.SendHome(guest, Chance.Range(4f, 6), Mood.angry);
    }

    /// <summary>Many guests have much to complain about, but one line for it.</summary>
    void Tell(string key) => InfoTipManager.Tell(OwnWords.Anew(key), place: Position, about: this);

    IEnumerable<Wait> Queue(Client sleeper)
    {
        actorList.Add(sleeper);
        sleeper.StandStill();
        // Everyone moves up to close gaps; a newcomer who finds two waiting gets place 2, at -8.2
        // - .9 * 2 = -10 along x from the deck.
        foreach (var (place, waiting) in actorList.Index()) waiting.Object.MoveToWorld(InQueue(place), waiting == sleeper ? 2 : 1);
        yield return Seconds(2);
        if (!sleeper.Exists()) yield break;
        // The price is fixed with the offer: OnAgreeOrderEvent later pays this coinNum, whatever
        // the rate is by then.
        sleeper.eventData = new EventData
        {
            content = "赶紧把我冷藏起来,带我飞离这儿，这里的生活我烦透了！", type = infoType.rocketEvent, actor = sleeper, actorId = sleeper.data.ID,
            objId = Ids.diamondID, objNum = 1, coinNum = GetOriPriceV() * Chance.Range(1, 9), priceRate = Chance.Range(100, 499),
        };
        sleeper.TransState(ActionState.waitForEvent);
    }

    /// <summary>The player has answered a sleeper.</summary>
    public void OnAgreeOrderEvent(Client actor, bool isAgree)
    {
        if (!actorList.Contains(actor)) return;
        if (!isAgree && HomeBattle.Instance.IsFought) // nobody has turned them away but the guns
        {
            actorList.Remove(actor);
            RocketGuests.SendHome(actor, Chance.Range(4f, 6), Mood.none);
        }
        else if (!isAgree) Run(SendOff(actor, "ember_sleeper_refused"));
        else if (IsHotel) Run(Enter(actor)); // while they waited, the pods have gone: a bed for the night, on the house
        else if (dormancyDataList.Find(pod => pod.state == DormancyData.Free) is { } pod)
        {
            RocketGuests.Pay(actor, actor.eventData!.coinNum, isPaidNow: true);
            pod.EnterActor(actor.data.ID);
            needSave = true;
            Run(Enter(actor));
        }
        else Run(SendOff(actor, NoPlace));
    }

    void PassSecondInHotel()
    {
        var isDone = false; // one door, one guest at a time
        // After the first finished bed the rest aren't asked this time, so two that end together
        // leave in different rounds.
        foreach (var bed in bedDataList)
            if (bed.state == BedData.Taken && !isDone) isDone = bed.PassSecond();
        // Find expects a bed whose PassSecond returned true to have no stayTime left; otherwise
        // null would reach CheckOut.
        if (isDone) CheckOut(bedDataList.Find(bed => bed is { state: BedData.Taken, stayTime: <= 0 })!);
    }

    void CheckOut(BedData bed)
    {
        if (Chance.Roll(LeavesSample)) TakeSample();
        // Pay and IDs are handed over before Reset touches the bed.
        Run(GoOut(bed.curActorId, bed.payNum));
        foreach (var other in new[] { bed.actorBId, bed.actorCId }.Where(guest => guest > 0)) Run(GoOut(other, 0));
        data.weekProfitV += bed.payNum;
        if (bed.Reset()) Tell("太空旅店有床位损坏");
        needSave = true;
        SwingDoor();
    }

    /// <summary>What lies in the till is counted already: whoever leaves the game now doesn't lose it.</summary>
    IEnumerable<Wait> GoOut(int kind, int pays)
    {
        // If no figure can be made, nobody is seen leaving, but CheckOut still adds the money to
        // the week's profit.
        if (Visitors.Instance.CreatClient(kind, null) is not { } guest) yield break;
        guest.StandStill();
        guest.Position = Door;
        guest.TransState(ActionState.idle);
        guest.Object.MoveToWorld(GetRandomPos(), 1);
        yield return Seconds(pays > 0 ? 1 : Chance.Range(1f, 1.5f));
        if (!guest.Exists()) yield break;
        if (pays > 0) RocketGuests.Pay(guest, pays, isPaidNow: false);
        RocketGuests.SendHome(guest, Chance.Range(3f, 5), Mood.happy);
    }

    static void TakeSample()
    {
        // The whole part of curDay is the day and the rest the hour: 12.75 gives day 12, hour 18.
        var (chance, day) = (Stage.Current.Chance, TimeSystem.Instance.curDay);
        RocketManager.Instance.resourceCenter?.ActiveOnGene(new GeneData
        {
            getDay = (int)day, getHour = (int)(day % 1 * 24), quality = chance.Range(50, 99), special = chance.Range(50, 99),
        });
    }
}
