namespace Lamplight.Game.Rocket;

/// <summary>A crew fits a component into a part of the Ember, or refits the part itself.</summary>
public sealed class PartJob : ShaftJob
{
    const float LooksRound = 3;

    public int key; // the component, or the part

    bool isDone;

    public RocketPart? Part => PartFor(key);

    /// <summary>The last blow itself may have done it.</summary>
    bool IsFitted => key >= RocketPart.FirstComponent && Part!.GetPartItemCurNum(key % 100) > 0;

    protected override int Mission => CrewMission.Repair;
    protected override ActionState Work => ActionState.doRepair;

    public override Price Price => key < RocketPart.FirstComponent || !GameInfo.Instance.itemDefData.TryGetValue(key, out var component)
        ? Price.Nothing : Price.Coins(component.GetBuildingCost());

    public static RocketPart? PartFor(int key) => RocketManager.Instance.GetRockpartByID(key < RocketPart.FirstComponent ? key : key / 100);

    protected override void Awake() => Part!.OnBuilding();

    /// <summary>While a finished crew waits for the lift, another one may have begun here.</summary>
    protected override void OnEnd()
    {
        if (!isDone) Part!.OnJobLeft();
    }

    protected override IEnumerable<Wait> Story(bool isThere)
    {
        var part = Part!;
        Vector3 Place() => part.GetRepairPos(key);
        void Begin(Client member)
        {
            (member.rocketPart, member.rePairedPartIndex) = (part, key);
            member.Hold("wrench");
        }

        if (isThere) StandAt(Place, Begin);
        else
        {
            yield return ToEnd(RideDown(() => part.Position));
            yield return ToEnd(GetOff(Place, Begin));
        }
        for (var look = new Every(LooksRound); !part.IsRePaired() && !IsFitted;)
        {
            yield return NextFrame;
            if (look.Due())
                foreach (var idler in members.Where(member => member.actionState != Work)) SetToWork(idler, Begin);
        }
        if (!IsFitted) part.OnReapairRockpart(key);
        if (key >= RocketPart.FirstComponent && !IsFitted) PayBack("shaft_part_gone");
        foreach (var member in members) // a late blow would count for whoever comes next
        {
            member.StopRoutines();
            member.TransState(ActionState.stay, true);
        }
        part.OnJobLeft();
        (isDone, IsOwed) = (true, false);
        yield return Until(() => Lift.Call(members, part.Position));
        yield return Until(() => Lift.Waits(members));
        yield return ToEnd(RideUp());
    }
}
