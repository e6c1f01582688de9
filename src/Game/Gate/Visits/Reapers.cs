namespace Lamplight.Game.Gate;

/// <summary>
/// The player has paid for a harvest at once, and these people are to be seen bringing it in. The goods wait for nobody. Where the
/// crew of the beds isn't paid, few of them come.
/// </summary>
public sealed class Reapers : Visit
{
    const int MostHands = 8;
    const int Hand = Ids.farmmerID, OtherHand = 481;
    const float Harvest = 4;

    public Greenhouse beds = null!;

    /// <summary>Whoever pays again while they are there has them at work already.</summary>
    public static void SendTo(Greenhouse beds)
    {
        if (beds.ID == Ids.greenHouseID && !Visitors.Object.All<Reapers>().Any(visit => visit.Exists() && visit.beds == beds))
            Begin<Reapers>(visit => visit.beds = beds);
    }

    protected override IEnumerable<Wait> Come()
    {
        var hands = Math.Max((int)((1 - (beds.data.curProduceMat?.curTeam?.GetBackPayRate() ?? 0)) * MostHands), 1);
        var people = new List<Client>();
        for (var i = 0; i < hands && beds.Exists(); i++)
        {
            if (Reaper() is { } reaper) people.Add(reaper);
            yield return NextFrame;
        }
        for (var began = Now; Now - began < Harvest && beds.Exists();)
        {
            foreach (var reaper in people.Where(reaper => reaper.Lives() && Chance.Roll(.6f))) Cut(reaper);
            yield return Seconds(.5f);
        }
        foreach (var reaper in people)
        {
            if (!reaper.Lives()) continue;
            reaper.FillBag(-1);
            reaper.TransState(ActionState.leave);
            reaper.SetMaxSpeed(Chance.Range(5.5f, 7));
            yield return Seconds(.2f);
        }
    }

    Client? Reaper()
    {
        if (Bring(Chance.Roll(.3f) ? Hand : OtherHand, "reaper") is not { } reaper) return null;
        reaper.Position = beds.GetGatherPos();
        reaper.SetShowByState(ActionState.goHaverest);
        reaper.TransState(ActionState.waitForCommand);
        if (Chance.Roll(.5f) && BubbleLayer.Here.IsQuietAround(reaper.Position)) reaper.Say("我们到了！");
        return reaper;
    }

    void Cut(Client reaper)
    {
        reaper.SetTarget(beds.GetGatherPos());
        reaper.mAnimator?.Play("attackAdmin");
        MyTool.SetVFX(reaper.Object, VFX.fx_haverest, reaper.Position + reaper.Object.Forward + .8f * Vector3.UnitY, false, 2);
    }
}
