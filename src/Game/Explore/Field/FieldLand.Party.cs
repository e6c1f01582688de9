namespace Lamplight.Game.Explore;

// The party: a few people with a lantern, and the dots that they leave behind.
public sealed partial class FieldLand
{
    const float WalkSeconds = .35f, Hidden = .45f, LanternPower = 3.6f;
    const int LongestTrail = 14;
    const float MakeRoom = 8;
    static readonly Vector3 BeforeGate = new(.3f, 0, -1.9f);

    /// <summary>How people are turned who walk that way: up, right, down, left. They look round a little, so that one sees who they are.</summary>
    public static readonly float[] Turns = [-150, -65, 0, 65];
    static readonly Vector3[] Places = [new(.35f, 0, -1.2f), new(-.75f, 0, -.3f), new(.1f, 0, .9f), new(.95f, 0, .3f), new(-.5f, 0, 1.6f)];

    readonly List<Figure> walkers = [];
    ExploreFieldUnit? standsAt;
    Vector3 walksFrom;
    float walked = 1;

    void MakeParty()
    {
        foreach (var (hero, place) in field.curExploreUnit.data.actorDataList.Zip(Places))
            walkers.Add((Figure)new SceneObject("hero", party) { Position = place }
                .Add(new Figure { look = "p." + hero.ID, pose = "idle", phase = place.X * 4 }));
        standsAt = field.here;
        (party.Position, mark.Position) = (Place(), PlaceOf(field.here));
    }

    /// <summary>Before whoever waits there, not in his lap, and before a gate rather than behind its posts.</summary>
    Vector3 Place() => PlaceOf(field.here) + (field.here.isEnter || field.here.isExit ? BeforeGate
        : field.here.eventData != null && field.curExploreUnit.isShow ? new Vector3(0, 0, -1.5f) : default);

    void Follow(float seconds)
    {
        if (field.here != standsAt) SetOut(standsAt!, field.here);
        if (walked >= 1) party.Position = Vector3.Lerp(party.Position, Place(), MathF.Min(1, MakeRoom * seconds));
        else
        {
            walked = MathF.Min(1, walked + seconds / WalkSeconds);
            party.Position = Vector3.Lerp(walksFrom, Place(), walked);
            if (walked >= 1)
                foreach (var walker in walkers) walker.Play("idle");
        }
        var unit = field.curExploreUnit;
        for (var i = 0; i < walkers.Count; i++)
        {
            walkers[i].Object.Angles = new Vector3(0, Turns[(int)unit.dir] + 12 * (i - 1), 0);
            walkers[i].opacity = unit.isShow ? 1 : Hidden;
        }
        lantern.power = unit.isShow ? LanternPower : LanternPower * Hidden;
    }

    void SetOut(ExploreFieldUnit from, ExploreFieldUnit to)
    {
        (standsAt, walksFrom, walked) = (to, party.Position, 0);
        mark.Position = PlaceOf(to);
        foreach (var walker in walkers) walker.Play("walk");
        MyTool.SetAudio("step");
        var isAcross = from.y == to.y;
        new SceneObject("dots", trail) { Position = (PlaceOf(from) + PlaceOf(to)) / 2 }
            .Add(new Model { use = isAcross ? "field.trail.x" : "field.trail.z" });
        if (trail.Children.Count > LongestTrail) trail.Children[0].Destroy();
    }
}
