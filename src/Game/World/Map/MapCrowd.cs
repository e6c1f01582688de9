namespace Lamplight.Game.World;

/// <summary>
/// From afar a sign stands for an army, a band or a garrison. Whoever comes near sees people: of the kinds that are there, and the
/// more the more there are.
/// </summary>
public sealed class MapCrowd : Script
{
    const float NearerThan = 130, Larger = 2.7f, HeadsForOne = 8, Least = 3;
    const float LookBelow = 1000; // a soldier on the map bears the number of a good

    public int most = 6, columns = 3;
    public float apart = 4.6f;
    /// <summary>How far somebody stands from the place that is due; a crowd isn't a parade.</summary>
    public float stray = .6f;
    public string pose = "idle";
    /// <summary>What they do while blows fall.</summary>
    public string strikes = "fight";
    /// <summary>What stands for them from afar.</summary>
    public SceneObject? sign;
    /// <summary>Only there together with them.</summary>
    public SceneObject? ring;

    SceneObject? crowd;
    MapUnit unit = null!;
    int shown;
    string acts = "";

    protected override void Awake() => unit = Object.GetAbove<MapUnit>()!;

    protected override void LateUpdate()
    {
        var isNear = Stage.Shown.MainEye is { flatSize: > 0 and < NearerThan } eye && IsInPicture(eye);
        if (isNear)
        {
            Gather();
            Act(unit.IsStriking ? strikes : pose);
        }
        crowd?.Active = isNear;
        sign?.Active = !isNear;
        ring?.Active = isNear;
    }

    bool IsInPicture(Eye eye) =>
        MathF.Max(MathF.Abs(Position.X - eye.Position.X) / MathF.Max(1, Stage.Screen.Aspect), MathF.Abs(Position.Z - eye.Position.Z)) < eye.flatSize;

    /// <summary>Made when somebody first looks, and again when many have gone or come.</summary>
    void Gather()
    {
        var people = unit.People.ToList();
        var count = (int)Math.Clamp(people.Sum(kind => kind.Value) / HeadsForOne, Least, most);
        if (count == shown || people.Count == 0) return;
        (shown, acts) = (count, "");
        crowd?.Destroy();
        crowd = new SceneObject("crowd", Object);
        var rows = (count + columns - 1) / columns;
        for (var i = 0; i < count; i++)
        {
            var inRow = Math.Min(columns, count - i / columns * columns);
            var place = new Vector3((i % columns - (inRow - 1) / 2f) * apart, 0, ((rows - 1) / 2f - i / columns) * apart)
                + Chance.InSphere() * new Vector3(stray, 0, stray);
            var person = new SceneObject("person", crowd)
            {
                Position = place, Scale = new Vector3(Larger), Angles = new Vector3(0, Chance.Range(-30f, 30), 0),
            };
            person.Add(FigureOf(people[i % people.Count].Key, i));
        }
    }

    void Act(string what)
    {
        if (acts == what || crowd == null) return;
        acts = what;
        foreach (var figure in crowd.All<Figure>()) figure.pose = what;
    }

    Figure FigureOf(int kind, int number)
    {
        var row = SoldierKinds.IsSoldier(kind) ? SoldierKinds.Of(kind) : null;
        return new Figure
        {
            look = "p." + (kind > LookBelow ? kind - LookBelow : kind), phase = number * 1.7f,
            held = row is { weaponId: > 0 } ? "held." + row.weaponId : "",
        };
    }
}
