namespace Lamplight.Game.People;

/// <summary>
/// One kind of work that a crew does on a site: how it gets there, what a blow looks like and does, and when it is over.
/// The rows stand in <see cref="CrewJobs"/>; the work itself is one routine of <see cref="Client"/>.
/// </summary>
sealed record CrewJob(ActionState Go, ActionState Do)
{
    /// <summary>In the hand, and on the back.</summary>
    public string Tool { get; init; } = "hammer";

    /// <summary>Where the site is; none, and there is nothing to do here.</summary>
    public required Func<Client, Vector3?> Place { get; init; }

    /// <summary>How near to its site a person has to be to begin.</summary>
    public Func<Client, bool> IsThere { get; init; } = _ => true;

    /// <summary>Asked before each blow.</summary>
    public required Func<Client, bool> IsOver { get; init; }
    public Action<Client> Finish { get; init; } = client => client.GoHomeWithTeam();

    /// <summary>Some go on until the site is done, whatever they are told.</summary>
    public bool IsStubborn { get; init; }

    public string Blow { get; init; } = "attackAdmin";
    public float Hop { get; init; } = 0.4f;
    public VFX Effect { get; init; } = VFX.fx_repaireBuilding;

    /// <summary>What a blow does to the site.</summary>
    public required Action<Client> Work { get; init; }

    /// <summary>Between the blow and the step to the next place.</summary>
    public float Pause { get; init; } = 1;
    public (float Least, float Most) Rest { get; init; } = (0.5f, 2);

    /// <summary>What they show or say now and then; a text without a mood is spoken.</summary>
    public (float Likelihood, Mood Mood) Pride { get; init; } = (0.5f, Mood.cool);
    public (float Likelihood, string Text) Remark { get; init; }
}
