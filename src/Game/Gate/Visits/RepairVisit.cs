namespace Lamplight.Game.Gate;

/// <summary>One of the bunker's crews mends something, and hired hands come up the road to help.</summary>
public abstract class RepairVisit : Visit
{
    public const int StaminaOfCrew = 200;

    public ProjectTeamData crew = null!;

    /// <summary>There is still something to mend.</summary>
    protected virtual bool IsNeeded => true;

    protected abstract void SetToWork(Client worker);

    /// <summary>The crew begins at once, the hands follow one after the other.</summary>
    protected IEnumerable<Wait> GoToWork(int hand, int otherHand, float slowest, float fastest)
    {
        crew.state = ActionState.goRepair;
        foreach (var member in crew.GetTeamActor().OfType<Client>()) SetToWork(member);
        for (var hands = Chance.Range(18, 24); hands > 0 && IsNeeded; hands--)
        {
            if (Bring(Chance.Roll(.7f) ? hand : otherHand, "worker") is { } worker)
            {
                ProjectTeamManager.Instance.InitTeam(crew, worker);
                SetToWork(worker);
                worker.SetMaxSpeed(Chance.Range(slowest, fastest));
            }
            yield return NextFrame;
        }
    }
}
