namespace Lamplight.Game.Gate;

/// <summary>
/// Many people on the road who want nothing of the bunker, until the player talks them into it: a tap may send one of them
/// shopping. Two crowds at once would be a riot, so the second one waits.
/// </summary>
public abstract class RoadCrowd : Visit
{
    protected readonly List<ActorBase> crowd = [];
    protected Vector3 origin, destination;

    public override bool CanCome(RandomEvent coming) => !Stage.Current.Objects.Every<RoadCrowd>().Any(other => other.Exists());

    /// <summary>From one end of the road to the other, either way.</summary>
    protected void ChooseWay()
    {
        var ends = Home.enterOrleaveArea;
        (origin, destination) = (ends[0].WorldPosition, ends[1].WorldPosition);
        if (Chance.Roll(.5f)) (origin, destination) = (destination, origin);
    }

    protected Client? Join(int kind, showType type, float slowest, float fastest)
    {
        if (Bring(kind, "crowd") is not { } member) return null;
        member.showType = type;
        member.Position = origin + new Vector3(Chance.Range(-1f, 1), 0, 0);
        member.TransState(ActionState.randomRun);
        member.SetMaxSpeed(Chance.Range(slowest, fastest));
        member.SetTarget(destination);
        crowd.Add(member);
        return member;
    }

    /// <summary>Whoever has come to the end of the road is gone; whoever has turned back, or was bitten, goes their own way.</summary>
    protected void LetGo(float near, Func<Vector3, Vector3, float> distance)
    {
        for (var i = crowd.Count - 1; i >= 0; i--)
        {
            var member = crowd[i];
            var isOnTheWay = member.Exists() && member.actionState is ActionState.randomRun or ActionState.dizzy && !member.isDead;
            var hasArrived = member.Exists() && distance(member.Position, destination) < near;
            if (isOnTheWay && !hasArrived) continue;
            if (hasArrived) member.DoDestroy();
            crowd.RemoveAt(i);
        }
    }

    /// <summary>The player teases a member of the crowd. The first time it may only shrug.</summary>
    public override void OnTapped(Client member)
    {
        if (member.showType == showType.none || !crowd.Contains(member) || !IsReady(member)) return;
        if (member.provokeNum <= 1 && !Chance.Roll(.5f)) return;
        MainUIPanel.InstanceOrNull?.CreateProvokeUnit(member);
        React(member);
        member.Hold("", onBack: true); // nobody shops with a mattress
        member.showType = showType.none;
        crowd.Remove(member);
    }

    protected virtual bool IsReady(Client member) => true;

    protected virtual void React(Client member) => Persuasion.CallActorToBuySomthing(member);
}
