namespace Lamplight.Game.Combat;

/// <summary>
/// One shot of a gun at several moments side by side: before it, the flash, on its way, the hit, and what stays. Each picture
/// is the same shot, fired a little earlier than in the one before; so all of them move, until the moment comes for which
/// the sheet was made. It shows what the prefabs of guns and shots hold, not what the rules do with them.
/// </summary>
public sealed partial class ShotSheet : Script
{
    const float Ground = .06f, Near = 3.2f;

    public int gun;
    /// <summary>A place on the turret where it stands; without one each picture has a gun of its own.</summary>
    public SceneObject? mounted;
    /// <summary>Seconds after the shot in each picture; below zero it is still to come.</summary>
    public List<float> moments = [-1, .06f, .4f, .95f, 3];
    /// <summary>When the pictures are as the moments say.</summary>
    public float at = 4;
    public Vector3 toNext = new(9.6f, 0, 0);

    /// <summary>Where the gun and its goal stand in each picture.</summary>
    public Vector3 place = new(-3.2f, .1f, 2.4f), goal = new(2.8f, 0, 2.5f);
    /// <summary>How long a shot flies and how high it rises on its way.</summary>
    public float flies = .8f, rises = 1.6f;
    /// <summary>Several shots: one after the other, and how far they stray.</summary>
    public int shots = 1;
    public float every = .2f;
    public Vector3 strays = new(.7f, 0, .9f);
    /// <summary>Above 0 it ends so high over its goal; upright it doesn't look where it flies.</summary>
    public float hovers;
    public bool staysUpright;
    /// <summary>It hovers only because it is round: what it leaves lies on the ground.</summary>
    public bool rolls;
    /// <summary>Degrees a second.</summary>
    public float spins;
    /// <summary>It leaves the picture at the top and comes down on its goal.</summary>
    public bool fallsFromTheSky;

    /// <summary>Who stands there, and what the hit does to them.</summary>
    public List<string> figures = ["500 shamble", "501 zombie", "504 zombie"];
    public string does = "thrown";
    /// <summary>Parts of the shot that are shown on its way, when it lands, and a while after that.</summary>
    public List<string> onItsWay = [], lands = ["hitVfx"], later = [];
    public float laterAfter = 1;
    public bool keepsBody;
    /// <summary>What reaches farther than a bay is wide, is shown smaller.</summary>
    public float reach = 1;
    /// <summary>What it lets go of, how many, and how each of them bursts.</summary>
    public string releases = "", bursts = "";
    public int released = 24;

    readonly HashSet<Figure> struck = [];

    protected override void Start()
    {
        for (var i = 0; i < moments.Count; i++)
        {
            var picture = new SceneObject($"{moments[i]}s", Object) { Position = toNext * i };
            var weapon = Stage.Resources.Make($"Prefabs/Gun/{gun}", mounted ?? picture)!;
            weapon.Get<Weapon>()?.Enabled = false; // it only poses
            if (mounted == null) weapon.Position = place;
            else mounted.Active = true;
            for (var rail = 0; Part(weapon, "rail" + rail) is { } empty; rail++)
                new SceneObject("loaded", empty).Add(new Model { use = $"shot.{gun}" });
            if (mounted == null)
                Write(picture, new Vector3(-4.5f, 3.5f, 6), moments[i] < 0 ? $"{gun}  {Text("weapon_" + gun)}" : $"+{moments[i]:0.00} s");
            var crowd = figures.Select((words, number) => Add(picture, words.Split(' '), number)).ToList();
            if (moments[i] >= 0) Run(Fire(picture, weapon, crowd, at - moments[i]));
        }
    }

    static void Write(SceneObject picture, Vector3 place, string words) =>
        new SceneObject("words", picture) { Position = place }.Add(new Text3D { text = words, size = .5f, outline = true, align = Align.Left });

    Figure Add(SceneObject picture, string[] words, int number)
    {
        var person = new SceneObject(words[0], picture)
        {
            Position = goal + new Vector3(number * .9f - .6f, 0, number % 3 * 1.1f - .9f), Angles = new Vector3(0, 60 - number * 9, 0),
        };
        return (Figure)person.Add(new Figure { look = "p." + words[0], pose = words[1], phase = number * 1.7f });
    }

    IEnumerable<Wait> Fire(SceneObject picture, SceneObject weapon, List<Figure> crowd, float after)
    {
        yield return Seconds(after);
        var flash = Part(weapon, "fireVfx");
        Part(weapon, "cover")?.TurnTo(new Vector3(0, 0, -95), .3f);
        if (Part(weapon, "laser") is { } beam) Run(Burn(picture, weapon, beam, Part(weapon, "mizzleT")!, crowd));
        for (var i = 0; i < shots; i++)
        {
            Part(weapon, "fireAudio")!.Get<Sound>()!.Play();
            flash?.Active = true;
            var muzzle = Part(weapon, "rail" + i) ?? Part(weapon, "mizzleT") ?? weapon;
            muzzle.Find("loaded")?.Active = false;
            Run(Fly(picture, muzzle.WorldPosition, crowd, i));
            yield return Seconds(every);
        }
        if (flash.Exists() && flash.Get<UiFx>() == null) flash.Active = false;
    }

    static SceneObject? Part(SceneObject thing, string name) => thing.FindBelow(part => part.Name == name);

    void Strike(List<Figure> crowd, Vector3 at)
    {
        foreach (var figure in crowd)
            if (Vector3.Distance(figure.Position, at with { Y = figure.Position.Y }) < Near && struck.Add(figure)) Run(Suffer(figure, at));
    }

    /// <summary>Whoever is thrown flies, turns over and lies; the others stay where they are.</summary>
    IEnumerable<Wait> Suffer(Figure figure, Vector3 from)
    {
        const float Flight = .75f;
        var start = figure.Position;
        figure.Play(does);
        if (does == "burn") figure.Object.Add(new Effect { use = "fx_fireOnBody", size = 1.3f });
        if (does != "thrown") yield break;
        var way = new Vector3(MathF.Max(.6f, start.X - from.X + .8f), 0, (start.Z - from.Z) * .6f);
        for (var since = 0f; since < Flight; since += Delta)
        {
            var part = since / Flight;
            figure.Position = start + way * part + new Vector3(0, 11 * part * (1 - part), 0);
            yield return NextFrame;
        }
        figure.Position = start + way;
        figure.Play("die");
        figure.phase = 1;
    }
}
