namespace Lamplight.Game.Combat;

/// <summary>
/// How one of the dead gets about, strikes and falls, how much bigger than people it is, what a shot meets, which shot it
/// throws now and then instead of its blow, and from how far it shoots at most.
/// </summary>
public sealed record Physique(string Walks, string Runs, string Strikes, string Falls = "die", float Size = 1,
    Surface Hide = Surface.flesh, string Throws = "", int Reaches = 21)
{
    /// <summary>So much faster than drawn at most; beyond that feet may slide.</summary>
    const float Hastiest = 1.7f;

    static readonly Dictionary<int, Physique> Dead = new()
    {
        [500] = new("shamble", "zombie", "claw"),
        [501] = new("sprint", "sprint", "claw", "drop"),
        [502] = new("waddle", "roll", "slam", "crumple", 1.15f),
        [503] = new("scuttle", "scuttle", "claw", "drop", .85f),
        [504] = new("zombie", "run", "pick", Hide: Surface.armour),
        [506] = new("ram", "ram", "slam", "drop", 1.25f, Surface.armour),
        [507] = new("waddle", "stomp", "cleave", "crumple", 1.6f),
        [508] = new("stomp", "stomp", "slam", "drop", 2.1f),
        [509] = new("lug", "lug", "hurl"),
        [510] = new("parade", "run", "cleave", "crumple", 1.35f),
        [511] = new("advance", "run", "shoot"),
        [512] = new("advance", "run", "aim", "crumple", 1.1f, Surface.armour),
        [514] = new("swagger", "ram", "slam", "die", 1.4f),
        [515] = new("waddle", "stomp", "slam", "crumple", 1.4f, Surface.armour),
        [516] = new("hop", "hop", "spit", "drop"),
        [517] = new("hover", "hover", "claw", "drop"),
        [518] = new("glide", "glide", "spit", "crumple", 1.7f, Throws: "pod"),
        [519] = new("shamble", "zombie", "shoot", "crumple", 1.35f, Reaches: 24),
        [522] = new("mourn", "zombie", "hoe", "crumple", 1.45f),
        [540] = new("shamble", "zombie", "claw", "drop"),
    };

    /// <summary>Units a second at which feet stay where they touch the ground, for each gait as drawn.</summary>
    static readonly Dictionary<string, float> Paces = new()
    {
        ["shamble"] = 1.1f, ["zombie"] = .9f, ["waddle"] = .8f, ["sprint"] = 5.5f, ["scuttle"] = 2.7f,
        ["hop"] = 2.2f, ["roll"] = 6.9f, ["lug"] = 2.5f,
        ["advance"] = 1, ["ram"] = 1.9f, ["parade"] = .95f, ["swagger"] = .9f, ["glide"] = 2, ["stomp"] = .75f,
        ["mourn"] = .8f, ["run"] = 3.8f, ["hover"] = 3,
    };

    /// <summary>None for the living: they are built like everybody.</summary>
    public static Physique? Of(int id) => Dead.GetValueOrDefault(id);

    /// <summary>What the dead do where people would box or cower.</summary>
    public string Stands(string likePeople) => likePeople switch { "fight" => Strikes, "cower" => "held", _ => likePeople };

    public void Move(Figure figure, float speed, bool runs)
    {
        var gait = runs ? Runs : Walks;
        figure.Play(gait, MathF.Min(Hastiest, speed / Size / Paces[gait]));
    }
}
