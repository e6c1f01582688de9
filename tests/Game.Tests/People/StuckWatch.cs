/*
 * Counts for each person how many looks in a row a trouble has lasted, and keeps a case when the
 * count reaches that trouble's limit. Look must be called once per second of play, since it counts
 * calls and doesn't measure time. It first finds out who is standing, then brings the Memory of
 * each living person up to date and notes deaths. Report and IsEmpty tell what was found.
 */
namespace Lamplight.Game.Tests;

/// <summary>Looks at everybody once a second and notes who got stuck, and why.</summary>
public sealed class StuckWatch(Stage stage)
{
    /// <summary>
    /// State and Place are those of the last look. The numbers are looks in a row and fall back to
    /// 0 as soon as their condition fails, while WasBitten stays true once it is set.
    /// </summary>
    sealed class Memory
    {
        public ActionState State;
        public Vector3 Place;
        public int InState, Still, OnLadder, InRock, InSomebody;
        public bool WasBitten;
    }

    /// <summary>
    /// States that should come to an end by themselves. Whoever stays in one of them for 240 looks
    /// is noted as never arriving; a long stay in other states, such as idle, is no trouble.
    /// </summary>
    static readonly ActionState[] OnTheWay =
    [
        ActionState.goToBuilding, ActionState.goWaitForEvent, ActionState.goBackAndRest, ActionState.leave, ActionState.escape,
        ActionState.goUpgrade, ActionState.goRepair, ActionState.goBuildingUnit, ActionState.goHaverest, ActionState.goPlant,
        ActionState.goGetGas, ActionState.askforAdmin, ActionState.waitForCommand, ActionState.talkWithPlayer, ActionState.dizzy,
    ];

    const int Flies = 1; // of the ways in which monsters move

    readonly Dictionary<ActorBase, Memory> memories = [];
    /// <summary>
    /// A dead body may be seen at several looks, so whoever was already noted is remembered here.
    /// </summary>
    readonly HashSet<ActorBase> dead = [];
    readonly Dictionary<string, List<string>> found = [];

    /// <summary>Each kind of trouble with how often it happened and the first three cases.</summary>
    public string Report =>
        string.Join("\n", found.Select(trouble => $"{trouble.Value.Count} x {trouble.Key}: {string.Join("; ", trouble.Value.Take(3))}"));

    public bool IsEmpty => found.Count == 0;

    public void Look(List<ActorBase> people)
    {
        // Only people who are shown, alive, on their feet and nearly at rest can stand inside one
        // another; those who walk past each other don't count.
        var standing = people.Where(person =>
            person is { show: true, isDead: false, inClimb: false, IsSeated: false } && person.curVelocity.Length() < 0.1f).ToList();
        // The dead are noted with 0 of 0 seconds, which Note accepts at once. Night raiders and
        // the bitten are left out.
        foreach (var person in people)
            if (!person.isDead) Look(person, standing);
            else if (dead.Add(person) && !IsVictimOfTheNight(person)) Note("dies", 0, 0, person);
        // Forgets whoever no longer exists. The keys are copied to a list first, so that nothing
        // is removed from what is being walked through.
        foreach (var gone in memories.Keys.Where(person => !person.Exists()).ToList()) memories.Remove(gone);
    }

    /// <summary>Night raiders die, and so do those whom they bite while no player looks after them.</summary>
    bool IsVictimOfTheNight(ActorBase person) => person is Monster || memories.TryGetValue(person, out var memory) && memory.WasBitten;

    /// <summary>
    /// State and Place are compared with the last look before they are overwritten, so that step
    /// has to stay behind the comparisons.
    /// </summary>
    void Look(ActorBase person, List<ActorBase> standing)
    {
        if (!memories.TryGetValue(person, out var memory)) memories[person] = memory = new Memory();
        var isSame = memory.State == person.actionState;
        memory.InState = isSame ? memory.InState + 1 : 0;
        memory.WasBitten |= person.actionState == ActionState.bited;
        var hasMoved = Vector3.Distance(memory.Place, person.Position) > 0.05f;
        // True only for somebody whose path is switched on, has a goal, isn't finished and allows
        // some speed. Without an aiPath it is false, and standing still is then no trouble.
        var walks = person.aiPath is { Enabled: true, IsAtEnd: false, HasDestination: true, maxSpeed: > 0.1f };
        memory.Still = walks && !hasMoved ? memory.Still + 1 : 0;
        memory.OnLadder = person.inClimb ? memory.OnLadder + 1 : 0;
        var isInTheAir = person.inClimb || person.inFlyAndFall || person is Monster { motionType: Flies }
            || person.actionState == ActionState.climbForDestroyRock; // down a rope from boulder to boulder
        // Climbers, fallers and flyers may be where the walk map is closed, so only the others are
        // held to it.
        memory.InRock = person.show && !isInTheAir && !stage.WalkMap.IsOpen(person.Position) ? memory.InRock + 1 : 0;
        memory.InSomebody = standing.Contains(person)
            && standing.Exists(other => other != person && Vector3.Distance(other.Position, person.Position) < 0.4f)
            ? memory.InSomebody + 1
            : 0;
        (memory.State, memory.Place) = (person.actionState, person.Position);

        Note("walks on the spot", memory.Still, 20, person);
        Note("hangs on a ladder", memory.OnLadder, 40, person);
        Note("stands in rock or air", memory.InRock, 15, person);
        Note("stands inside somebody", memory.InSomebody, 30, person);
        if (OnTheWay.Contains(person.actionState)) Note("never arrives", memory.InState, 240, person);
    }

    void Note(string trouble, int seconds, int tooLong, ActorBase person)
    {
        // Equal and not greater: a count grows by one per look and meets its limit once, so 50
        // looks in rock give one case, at the 15th. A new spell after a break is noted again.
        if (seconds != tooLong) return;
        if (!found.TryGetValue(trouble, out var cases)) found[trouble] = cases = [];
        cases.Add($"{person.GetType().Name} {person.data.ID} {person.actionState} "
                + $"at {person.Position:0.0} to {person.aiPath?.Destination:0.0} after {stage.Clock.Now:0} s");
    }
}
