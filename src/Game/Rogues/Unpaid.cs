/*
 * Stages a wage protest before the turret. Come brings a leader who carries the demand, gathers
 * followers behind him, and then calls Chant every two seconds until he no longer waits for an
 * answer. If the committee's debts are settled elsewhere, Come answers for him, which spares the
 * player a second reply. Whoever begins the visit must set committee and speaker before Come runs.
 */
namespace Lamplight.Game.Rogues;

/// <summary>People with placards before the turret. One of them speaks for all who are owed something.</summary>
public sealed class Unpaid : Visit
{
    const int Worker = 480, LastWorker = 489;

    public Committee committee = null!;
    public ActorData speaker = null!;
    public bool isCrowd;

    protected override IEnumerable<Wait> Come()
    {
        var wish = new EventData("protestWages_Content")
        {
            isNormalInfo = false, type = infoType.protestWages, actorId = ActorData.KindOf(speaker.ID),
            actorData = speaker, actorName = speaker.actorName,
        };
        // Followers, noise and the answer all depend on the leader, so without him the visit ends
        // here.
        if (Bring(Known(speaker.ID), "protest", wish) is not { } leader) yield break;
        leader.mGangs = committee;
        var crew = Committee.CrewOf(speaker);
        leader.GoEventPos();
        leader.SetMaxSpeed(Chance.Range(3.5f, 4.5f));
        leader.SetProtestPai(0);
        var kinds = committee.protestActorList.ConvertAll(creditor => Known(creditor.ID));
        // A crew outranks isCrowd; a speaker with neither gets two followers.
        var followers = crew != null ? Chance.Range(18, 24) : isCrowd ? Chance.Range(15, 19) : 2;
        for (var i = followers; i > 0 && leader.Exists(); i--)
        {
            var follower = Follow(leader, Chance.Roll(.7f) ? Chance.Range(Worker, LastWorker) : Chance.Pick(kinds), 3.5f, 4.5f);
            follower?.team = crew; // once it is paid they go
            if (Chance.Roll(.3f)) follower?.SetProtestPai(0);
            yield return NextFrame;
        }
        yield return Seconds(2);
        if (Game.battery is { } turret) InfoTipManager.Tell(Text(isCrowd ? "过来一群抗议示威者！！" : "有人在抗议示威！！"), infoTipType.warning, 20, turret.Position);
        while (GateVisit.WaitsForAnswer(leader))
        {
            Chant(leader);
            yield return Seconds(2);
            if (committee.IsSettled() && leader.Exists()) leader.OnResPonseEvent(true); // paid at home meanwhile
        }
    }

    /// <summary>Only who has worked outside is known as a visitor; the others come as workers of all trades.</summary>
    int Known(int id) => Game.clientDefData.ContainsKey(ActorData.KindOf(id)) ? ActorData.KindOf(id) : Chance.Range(Worker, LastWorker);

    /// <summary>
    /// Does nothing until the leader stands waiting, so calls made while he is still walking are
    /// harmless.
    /// </summary>
    void Chant(Client leader)
    {
        if (leader.actionState != ActionState.waitForEvent) return;
        MyTool.HearAt("protestCrowd", leader.Position);
        var crowd = leader.mCrew.FindAll(member => member.Exists());
        if (crowd.Count == 0) return;
        // Stragglers 12 or more away keep following; a later call turns them into protesters once
        // they have caught up.
        foreach (var member in crowd.Where(member =>
            member.actionState == ActionState.follow && Vector3.Distance(member.Position, leader.Position) < 12))
        {
            member.TransState(ActionState.doProtestForWage);
        }
        // Picks from the whole crowd, stragglers included; the return above guarantees there is
        // somebody to pick.
        var loudest = Chance.Pick(crowd);
        loudest.mAnimator?.Play("cheer");
        if (Chance.Roll(.5f)) loudest.Say(Chance.Pick(RogueTalk.Chants));
    }
}
