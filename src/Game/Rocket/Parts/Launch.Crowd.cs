namespace Lamplight.Game.Rocket;

// Everybody who stays and looks up.
public sealed partial class Launch
{
    const int OnTheRoad = 14;
    const float Earshot = 20;
    const float ShaftFrom = 28.5f;
    const float DoorsFrom = 31, DoorsTo = 56; // nobody shall stand on them when they open
    static readonly string[] Shouts = ["ember_leaves", "ember_leaves_2", "ember_leaves_3", "ember_leaves_4", "ember_leaves_5", "ember_leaves_6"];

    int shouts;

    void GatherCrowd()
    {
        // Whoever was at work below has come up long ago, and whoever has a ticket is aboard.
        foreach (var person in Stage.Objects.Every<ActorBase>().Where(person => person.Exists()
            && (person.Position is { Y: < 20, X: > ShaftFrom } || Readiness.Passengers.Contains(person.data))).ToList())
        {
            person.Object.Active = false;
        }
        foreach (var walker in Stage.Objects.Every<ActorBase>()
            .Where(person => person.Exists() && person.Position is { Y: > 29, X: > DoorsFrom and < DoorsTo }).ToList())
        {
            walker.StandStill();
            walker.Position = walker.Position with { X = DoorsFrom - Chance.Range(1f, 12) };
            walker.TransState(ActionState.idle, true);
        }
        for (var i = 0; i < OnTheRoad; i++)
        {
            if (Visitors.Instance.CreateCustomer(Chance.Range(0, 3), "watcher") is not { } watcher) continue;
            watcher.StandStill();
            watcher.Position = new Vector3(-12 + 2.8f * i + Chance.Range(-.8f, .8f), Altitude.Road, Chance.Range(-.4f, 2.4f));
            watcher.TransState(ActionState.idle);
            watcher.Object.Angles = new Vector3(0, Chance.Range(-60f, -20), 0);
        }
    }

    /// <summary>Some cheer, some wave, and one or two shout, each in turn.</summary>
    void Cheer()
    {
        var people = Stage.Objects.Every<ActorBase>().Where(person => person.Lives() && person.Object.IsShown).ToList();
        foreach (var person in people.Where(_ => Chance.Roll(.5f))) person.mAnimator?.Play(Chance.Roll(.6f) ? "cheer" : "wave");
        var near = people.FindAll(person => Vector3.Distance(person.Position, eye.LooksAt) < Earshot);
        if (near.Count > 0) Speak(Chance.Pick(near));
    }

    /// <summary>The display with all its bubbles is away, so the words hang by themselves.</summary>
    void Speak(ActorBase person)
    {
        var bubble = BubbleLayer.Here.Make<MoodUnit>();
        bubble.actor = person;
        bubble.ShowMood(Shouts[shouts++ % Shouts.Length], Mood.none);
        bubble.Object.Destroy(2.4f);
    }

    /// <summary>Where most people are at work or at rest.</summary>
    static Vector3 FullestRoom =>
        HomeFieldManager.Instance.GetAllBuilding().Where(room => room.Exists() && room.Position.Y < 20)
            .MaxBy(room => room.actorList.Count(person => person.Exists() && person.Object.IsShown))?.Position ?? WholeBunker;
}
