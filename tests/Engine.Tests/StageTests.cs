/*
 * Checks the core of the engine: the life of scripts, routines, places in the tree of objects, the
 * calendar and repeatable chance. Small scripts record what is called on them, and a test compares
 * the record after stepping the stage by known times. Objects join the stage that exists when they
 * are made, so each test that needs one creates it first.
 */
using System.Numerics;

namespace Lamplight.Engine.Tests;

public class StageTests
{
    sealed class Diary : Script
    {
        /// <summary>
        /// Shared by all diaries so that the order between objects can be seen. A test puts a new
        /// list here before it starts.
        /// </summary>
        public static List<string> Lines = [];
        public string who = "";
        void Note(string what) => Lines.Add($"{who} {what}");
        protected override void Awake() => Note("awake");
        protected override void OnEnable() => Note("enable");
        protected override void Start() { Note("start"); Run(Story()); }
        protected override void Update() => Note("update");
        protected override void LateUpdate() => Note("late");
        protected override void OnDisable() => Note("disable");
        protected override void OnDestroy() => Note("destroy");

        IEnumerable<Wait> Story()
        {
            Note("begins");
            yield return NextFrame;
            Note("goes on");
        }
    }

    [Fact]
    public void A_script_lives_from_awake_to_destroy_in_a_fixed_order()
    {
        using var stage = new Stage();
        var lines = Diary.Lines = [];
        SceneObject thing;
        // Holds back Awake until the block ends, so that who is set before the first note is
        // written.
        using (stage.Objects.Assemble())
        {
            thing = new SceneObject("a");
            thing.Add<Diary>().who = "a";
            new SceneObject("b", thing).Add<Diary>().who = "b";
            Assert.Empty(lines);
        }
        // All are awake before the first is enabled, parents before children, so OnEnable can rely
        // on the others.
        Assert.Equal(["a awake", "b awake", "a enable", "b enable"], lines);

        lines.Clear();
        stage.Step(.1f);
        // A routine runs up to its first wait within Run, so "begins" comes in the middle of the
        // start phase.
        Assert.Equal(["a start", "a begins", "b start", "b begins", "a update", "b update", "a late", "b late"], lines);

        lines.Clear();
        stage.Step(.1f);
        // Waiting routines go on after all updates and before the late ones.
        Assert.Equal(["a update", "b update", "a goes on", "b goes on", "a late", "b late"], lines);

        lines.Clear();
        thing.Destroy();
        // The object counts as gone at once, and its children go with it.
        Assert.False(thing.Exists());
        stage.Step(.1f);
        Assert.Equal(["a disable", "b disable", "a destroy", "b destroy"], lines);
        Assert.Empty(stage.Objects.All);
    }

    sealed class Clumsy : Script
    {
        public int updates;
        protected override void Update()
        {
            // Counted before the throw, so the number shows that a script is still called after it
            // has failed.
            updates++;
            throw new InvalidOperationException("stumbled");
        }
    }

    [Fact]
    public void A_fault_in_one_script_is_logged_with_its_path_and_stops_nobody()
    {
        using var stage = new Stage();
        var clumsy = new SceneObject("child", new SceneObject("parent")).Add<Clumsy>();
        var other = new SceneObject("other").Add<Clumsy>();
        stage.Run(1, .1f);
        // One second in steps of 0.1 makes ten updates, each of which throws.
        Assert.Equal(10, clumsy.updates);
        Assert.Equal(10, other.updates);
        Assert.Contains(stage.Log.Lines, line => line.Contains("parent/child") && line.Contains("stumbled"));
    }

    sealed class LastWish : Script
    {
        public int goodbyes;
        /// <summary>
        /// Destroys an object that is already being destroyed, which must not lead to a second
        /// OnDestroy.
        /// </summary>
        protected override void OnDisable() => Object.Destroy();
        protected override void OnDestroy()
        {
            goodbyes++;
            new SceneObject("ghost", Object).Add<Clumsy>();
        }
    }

    [Fact]
    public void Whoever_dies_dies_once_and_nothing_lives_on_below()
    {
        using var stage = new Stage();
        var dead = new SceneObject("dead").Add<LastWish>();
        dead.Object.Destroy();
        // Added between the call to Destroy and the step that carries it out, while the next one
        // comes after that step. Neither may ever be updated.
        var late = new SceneObject("late", dead.Object).Add<Clumsy>();
        stage.Step(.1f);
        var tooLate = new SceneObject("too late", dead.Object).Add<Clumsy>();
        stage.Run(1, .1f);
        Assert.Equal((1, 0, 0), (dead.goodbyes, late.updates, tooLate.updates));
        Assert.Empty(stage.Objects.All);
        // Any update of a Clumsy would be logged as a fault, so zero also covers the ghost, which
        // no variable here refers to.
        Assert.Equal(0, stage.Log.Faults);
    }

    sealed class Walker : Script
    {
        public List<string> steps = [];
        public IEnumerable<Wait> Outer()
        {
            steps.Add("out");
            // Starts the inner story as a routine of its own and waits for it, whereas ToEnd below
            // runs it as part of the same one.
            yield return Run(Inner());
            steps.Add("back");
        }
        public IEnumerable<Wait> Twice()
        {
            yield return ToEnd(Inner());
            yield return ToEnd(Inner());
            steps.Add($"{Now:0.0}");
        }
        IEnumerable<Wait> Inner()
        {
            yield return Seconds(1);
            steps.Add("in");
        }
    }

    [Fact]
    public void Routines_follow_game_time_and_end_with_their_object()
    {
        using var stage = new Stage();
        var walker = new SceneObject("walker").Add<Walker>();
        walker.Run(walker.Outer());
        stage.Clock.Scale = .5f;
        // 1.5 seconds at half speed are .75 of game time, short of the inner wait of 1; the next
        // second brings it to 1.25.
        stage.Run(1.5f, .1f);
        Assert.Equal(["out"], walker.steps);
        stage.Run(1, .1f);
        Assert.Equal(["out", "in", "back"], walker.steps);

        walker.Run(walker.Outer());
        // Hiding the object ends both its routines, and showing it again doesn't revive them. Only
        // the "out" that Run wrote at once is added, which makes four.
        walker.Object.Active = false;
        walker.Object.Active = true;
        stage.Run(5, .1f);
        Assert.Equal(4, walker.steps.Count);
        Assert.Equal(0, stage.Routines.Count);
    }

    [Fact]
    public void A_story_within_a_story_takes_no_frame_more_than_its_own_waits()
    {
        using var stage = new Stage();
        var walker = new SceneObject("walker").Add<Walker>();
        walker.Run(walker.Twice());
        stage.Run(3, .1f);
        // Two waits of 1 second end at exactly 2.0; a single lost frame would show as 2.1.
        Assert.Equal(["in", "in", "2.0"], walker.steps);
    }

    [Fact]
    public void Places_turn_and_grow_with_the_parent()
    {
        using var stage = new Stage();
        var parent = new SceneObject("parent") { Position = new(10, 0, 0), Angles = new(0, 90, 0), Scale = new(2) };
        var child = new SceneObject("child", parent) { Position = new(0, 0, 1) };
        // The child's (0, 0, 1) is doubled to 2, turned by 90 degrees onto the x axis and moved by
        // 10, which gives 12.
        Near(new(12, 0, 0), child.WorldPosition);
        Near(new(1, 0, 0), child.Forward);
        Near(new(0, 90, 0), parent.Angles);
        // Setting the world position goes the other way: 4 above the parent, divided by its scale,
        // is a local 2.
        child.WorldPosition = new(10, 4, 0);
        Near(new(0, 2, 0), child.Position);
        parent.Position = new(0, 0, 0);
        // Moving the parent must be felt by the child although nothing was set on it.
        Near(new(0, 4, 0), child.WorldPosition);

        // Compares with a tolerance, since the turning leaves rounding errors.
        static void Near(Vector3 expected, Vector3 actual) =>
            Assert.True((expected - actual).Length() < 1e-3f, $"{expected} is not {actual}");
    }

    [Fact]
    public void The_calendar_goes_on_when_the_machines_clock_is_set_back()
    {
        var machine = new DateTime(2027, 10, 31, 2, 59, 0);
        var clock = new Clock();
        clock.SetCalendar(() => machine);
        var before = clock.Calendar;
        machine = machine.AddHours(-1);
        // This reading is also what lets the clock notice the step back; it holds its time instead
        // of following.
        Assert.Equal(before, clock.Calendar);
        machine = machine.AddMinutes(5);
        // Only the steps forward are added up: the machine shows 2:04, the calendar 3:04.
        Assert.Equal(before.AddMinutes(5), clock.Calendar);
    }

    [Fact]
    public void The_same_seed_gives_the_same_state()
    {
        // Places, chance and a second of steps all feed the hash, so anything in them that didn't
        // come from the seed would make two runs differ.
        ulong Play(int seed)
        {
            using var stage = new Stage(seed);
            for (var i = 0; i < 5; i++) new SceneObject("thing") { Position = stage.Chance.InSphere() };
            stage.Run(1);
            return stage.StateHash();
        }
        Assert.Equal(Play(7), Play(7));
        Assert.NotEqual(Play(7), Play(8));
    }

    [Fact]
    public void Neighbouring_seeds_share_no_numbers()
    {
        var rows = Enumerable.Range(0, 100).Select(seed => new Chance(seed))
            .SelectMany(chance => Enumerable.Range(0, 50).Select(_ => chance.Range(0, int.MaxValue)));
        // 5000 draws from about two billion values hardly ever meet by accident, so ten repeats
        // are generous. Seeds that only shifted one common sequence by a place would leave about
        // 149 different numbers.
        Assert.InRange(rows.Distinct().Count(), 4990, 5000);
    }
}
