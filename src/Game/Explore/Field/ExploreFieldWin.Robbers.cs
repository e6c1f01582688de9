namespace Lamplight.Game.Explore;

// Robbers stand until they have been in sight for a turn. Then they walk one cell whenever the party does, and after it if they see it.
public sealed partial class ExploreFieldWin
{
    const float RobberSight = 3, SmellsParty = 1.45f;

    IEnumerable<Wait> MoveOtherEventUnit()
    {
        var gangs = ground.unitList.Where(cell => cell is { IsRobber: true, isActive: true }).ToList();
        Chance.Shuffle(gangs);
        var moved = gangs.Where(gang => gang.canMove).ToList().ConvertAll(Move);
        foreach (var gang in gangs.Where(gang => gang.IsRobber)) gang.canMove = true;
        if (moved.Exists(target => target != null)) yield return Seconds(RobbersSeconds);
        if (!moved.Contains(here)) yield break;
        Ask(here); // they have caught up
        yield return Until(() => curMetUnit == null);
    }

    bool RobCanFindExplore(ExploreFieldUnit gang)
    {
        if (!gang.isActive || !curExploreUnit.isShow) return false;
        var distance = gang.DistanceTo(here);
        return distance <= RobberSight && (gang.findSomthing && distance < SmellsParty || gang.dir.Sees(gang.WayTo(here)));
    }

    /// <summary>Where they go to; none if they stay.</summary>
    ExploreFieldUnit? Move(ExploreFieldUnit gang)
    {
        var seesParty = RobCanFindExplore(gang);
        if (gang.findSomthing && !curExploreUnit.isShow)
        {
            gang.findSomthing = false;
            Notices.ShowLine("跟丢了");
            return null;
        }
        var ways = ground.Around(gang).Where(cell => cell.IsFree).OrderBy(cell => cell.DistanceTo(here)).ToList();
        if (ways.Count == 0) return null;
        gang.findSomthing = seesParty;
        // Who sees nobody strolls about, and rather away than by chance into the party.
        var target = seesParty || ways.Count == 1 ? ways[0] : Chance.Pick(ways[1..]);
        gang.MoveTo(target);
        return target;
    }

    /// <summary>Four cells round the party somebody gets up, best where nobody sees it.</summary>
    ExploreFieldUnit? PlaceRobbers()
    {
        var free = ground.Near(here, 4).Where(cell => cell.IsFree).ToList();
        var hidden = free.Where(cell => !cell.isActive).ToList();
        if ((hidden.Count > 0 ? hidden : free) is not { Count: > 0 } places) return null;
        var place = Chance.Pick(places);
        place.eventData = maker.Make(exploreEventType.robAFExplore);
        return place;
    }

    void ActiveRobAFGather()
    {
        if (Chance.Roll(.3f) && PlaceRobbers() != null) Run(MyTool.ShowTipDelayE(Text("你的采集似乎惊动了周围的强盗。"), 1));
    }

    public void OnResPoneAsAgreeExpedition()
    {
        if (!Chance.Roll(.8f) || PlaceRobbers() is not { } ambush) return;
        (ambush.eventData!.befEffectEvent, ambush.canMove) = (curExploreUnit.curEventData, true);
        Run(MyTool.ShowTipDelayE(Text("你的探索似乎惊动了周围的强盗。"), 3));
    }

    /// <summary>Whoever was sent away comes back with others, who ask again or don't ask any more.</summary>
    public void OnResPoneAsRefusePepole()
    {
        if (ground.unitList.Where(cell => !cell.isActive && cell.IsFree).ToList() is { Count: > 0 } hidden)
            Chance.Pick(hidden).eventData = maker.Make(Chance.Roll(.5f) ? exploreEventType.pepleAskforHelp : exploreEventType.pepleRob);
    }
}
