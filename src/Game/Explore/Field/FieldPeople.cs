namespace Lamplight.Game.Explore;

/// <summary>
/// Those who wait in a cell. Robbers walk about, with their rope and a red frame round the ground that they hold; an arrow says where
/// they look.
/// </summary>
public sealed class FieldPeople
{
    const int Traveller = 200;
    const float WalkSeconds = .4f, Pulses = 3, PulsesAfterParty = 7;

    /// <summary>Where one of them stands in his cell, which way he is turned, and how; 0 as the one who is met.</summary>
    sealed record Part(int Who, string Pose, float Turn, float X, float Z, float Y = 0);

    static readonly Part[] Gang =
    [
        new(0, "wait", 30, -.5f, .1f), new(410, "idle", -20, .75f, .3f), new(411, "wait", 10, .1f, .9f), new(412, "idle", -30, -.6f, 1.6f),
        new(410, "wait", 25, .75f, 1.7f),
    ];

    static readonly Dictionary<exploreEventType, Part[]> Casts = new()
    {
        [exploreEventType.beg] = [new(0, "sit", 0, 0, .4f)],
        [exploreEventType.plots] = [new(0, "sit", -50, .9f, .7f, .3f)],
        [exploreEventType.scatteredDeal] = [new(0, "wave", 20, .3f, -1)],
        [exploreEventType.deal] = [new(0, "wave", 20, .6f, -1.6f)],
        [exploreEventType.game] = [new(441, "sit", -40, -.7f, .2f), new(804, "sit", 40, .8f, .3f)],
        [exploreEventType.assisting] = [new(360, "wave", 10, -.7f, .7f, 1.86f), new(200, "wave", -20, .6f, .8f, 1.86f)],
        [exploreEventType.pepleAskforHelp] = [new(0, "wave", 0, -.4f, 0), new(361, "wait", -20, .7f, .5f)],
        [exploreEventType.tellFindHold] = [new(0, "sit", 25, .3f, .8f)],
        [exploreEventType.rob] = Gang, [exploreEventType.robAFExplore] = Gang, [exploreEventType.pepleRob] = Gang,
    };

    readonly SceneObject thing;
    readonly List<Figure> figures = [];
    SceneObject? frame, arrow;
    Vector3 walksFrom;
    ExploreFieldUnit at;
    float walked = 1;

    public static bool Lives(ExploreEventData met) => Casts.ContainsKey(met.type);

    /// <summary>They come and go, and the ground stays as it is.</summary>
    public static bool Walks(ExploreEventData? met) => met is { IsRobbery: true };

    public FieldPeople(ExploreEventData met, ExploreFieldUnit unit, SceneObject parent)
    {
        at = unit;
        thing = new SceneObject(met.type.ToString(), parent) { Position = FieldLand.PlaceOf(unit) };
        var cast = Casts[met.type];
        foreach (var part in met.IsRobbery ? cast.Take(unit.totalHP) : cast) Add(part, met);
        if (!met.IsRobbery) return;
        new SceneObject("rope", thing).Add(new Model { use = met.IsToll ? "field.toll" : "field.rope" });
        (frame = new SceneObject("range", thing)).Add(new Model { use = "field.range" });
        (arrow = new SceneObject("arrow", thing)).Add(new Model { use = "field.look" });
    }

    void Add(Part part, ExploreEventData met)
    {
        var who = part.Who > 0 && !met.IsToll ? part.Who : Math.Max(met.meetActor, Traveller);
        var body = new SceneObject("who", thing) { Position = new Vector3(part.X, part.Y, part.Z), Angles = new Vector3(0, part.Turn, 0) };
        figures.Add((Figure)body.Add(new Figure { look = "p." + who + ClothesOf(who), pose = part.Pose, phase = part.X * 5 + part.Z }));
    }

    /// <summary>Plain people have more than one coat between them.</summary>
    string ClothesOf(int who) => who is >= Traveller and < 400 && who % 50 == 0 && CellLook.Variant(at) % 4 is > 0 and var coat ? "." + coat : "";

    /// <summary>They belong to this cell now, and walk there if they don't stand in it yet.</summary>
    public void Follow(ExploreFieldUnit unit, float seconds)
    {
        if (unit != at)
        {
            (at, walksFrom, walked) = (unit, thing.Position, 0);
            foreach (var figure in figures) figure.Play("walk");
        }
        if (walked < 1)
        {
            walked = MathF.Min(1, walked + seconds / WalkSeconds);
            thing.Position = Vector3.Lerp(walksFrom, FieldLand.PlaceOf(unit), walked);
            if (walked >= 1)
                foreach (var figure in figures) figure.Play("wait");
        }
        if (frame == null) return;
        var beat = MathF.Sin(thing.Stage.Clock.Now * (unit.findSomthing ? PulsesAfterParty : Pulses));
        frame.Scale = new Vector3(1 + .03f * beat, 1, 1 + .03f * beat);
        (arrow!.Angles, arrow.Position) = (new Vector3(0, 0, -90 * (int)unit.dir), BesideThem(unit.dir));
        arrow.Get<Model>()!.tint = unit.findSomthing ? Colour.White : new Colour(.85f, .8f, .8f);
        foreach (var (figure, part) in figures.Zip(Gang)) figure.Object.Angles = new Vector3(0, FieldLand.Turns[(int)unit.dir] + part.Turn / 2, 0);
    }

    /// <summary>
    /// Beside those who look that way. What stands in the next cell hides neither the one over their heads nor the one at their
    /// feet, which floats before all that.
    /// </summary>
    static Vector3 BesideThem(Dir dir) => dir switch
    {
        Dir.up => new Vector3(0, 3.3f, 0),
        Dir.down => new Vector3(0, 3.4f, -7.2f),
        _ => new Vector3(1.25f * dir.Way().X, 1.5f, -2),
    };

    public void Leave() => thing.Destroy();
}
