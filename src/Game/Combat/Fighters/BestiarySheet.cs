namespace Lamplight.Game.Combat;

/// <summary>The dead side by side, for pictures: each in its own build and size, or in whatever happens to it.</summary>
public sealed class BestiarySheet : Script
{
    /// <summary>Who: "500", or "500 strikes" for somebody who does something else than the others.</summary>
    public List<string> monsters = [];
    /// <summary>walks, runs, strikes, falls; or the name of a pose. Several: one row of all monsters for each.</summary>
    public List<string> does = ["walks"];
    public Vector3 toNext = new(2.4f, 0, 0), toNextRow = new(0, 0, 2.6f);
    public float turn = 58;
    /// <summary>How far somebody may stand from the place that is due. A crowd isn't in order otherwise, either.</summary>
    public float stray;
    /// <summary>Above each its name, or what the movement is called.</summary>
    public bool named, saysWhat;

    /// <summary>What else is seen of whoever is in this state.</summary>
    static readonly Dictionary<string, (string Effect, float Height)> Marks = new()
    {
        ["burn"] = ("fx_fireOnBody", 0), ["shock"] = ("fx_lighted", 0), ["dizzy"] = ("fx_dizzy", 0), ["held"] = ("held", 0),
    };

    protected override void Start()
    {
        for (var row = 0; row < does.Count; row++)
            for (var i = 0; i < monsters.Count; i++)
                Add((stray > 0 ? Chance.Pick(monsters) : monsters[i]).Split(' '), does[row], toNext * i + toNextRow * row, i + row * 3);
    }

    void Add(string[] words, string deed, Vector3 place, int number)
    {
        var build = Physique.Of(int.Parse(words[0])) ?? new Physique("walk", "run", "fight");
        if (words.Length > 1) deed = words[1];
        place += Chance.InSphere() * new Vector3(stray, 0, stray);
        var pose = deed switch
        {
            "walks" => build.Walks, "runs" => build.Runs, "strikes" => build.Strikes, "falls" or "lies" => build.Falls, _ => deed,
        };
        var body = new SceneObject(words[0], Object) { Position = place, Angles = new Vector3(0, turn, 0) };
        body.Add(new Figure
        {
            look = "p." + words[0], pose = pose, size = build.Size,
            phase = deed switch { "lies" => 1, "falls" => .34f, "hit" => .04f, _ => number * 1.3f },
            pace = deed is "lies" or "falls" or "hit" ? 0 : 1,
        });
        if (Marks.TryGetValue(deed, out var mark))
            new SceneObject("mark", Object) { Position = place + new Vector3(0, mark.Height * build.Size, 0) }
                .Add(new Effect { use = mark.Effect, size = 1.25f * build.Size });
        var overHead = new Vector3(0, 2.9f * build.Size + .2f, 0);
        var beforeFeet = new Vector3(0, .2f, -2.2f - number % 2 * 1.2f);
        if (deed == "strikes") // seen best a moment after the picture begins
            new SceneObject("blow", Object) { Position = place + new Vector3(-1.5f, 1.4f, -.4f) * build.Size }
                .Add(new Effect { use = "strike." + words[0], size = build.Size, age = -.32f });
        if (named || saysWhat)
            new SceneObject("name", Object) { Position = place + (named ? beforeFeet : overHead) }
                .Add(new Text3D { text = named ? GUItool.NameOf(int.Parse(words[0])) : pose, size = .36f, outline = true });
    }
}
