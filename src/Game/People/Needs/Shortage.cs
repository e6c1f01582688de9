namespace Lamplight.Game.People;

/// <summary>What it is like to lack air, food or medicine. All three take the same course; this is how they differ.</summary>
sealed class Shortage
{
    public static readonly Shortage Air = new()
    {
        Feeling = person => person.oxyenFelling, StepSeconds = 120, HoldsInBattle = true, TurnsGrey = true,
        Complaint = "无法呼吸了！！", Moan = Audio.cough, Tint = part => new Colour(1 - part, 1 - 0.5f * part, 1),
        Rage = new("快憋死了！！", 20, 4, 10, 1), GivesUp = "有人员因为缺氧离开！", Parting = "left_air",
        LastWords = "要死了！！", Trace = VFX.fx_rot, Illness = "ill_air", Fate = "dead_air", Death = "有人员因为缺氧死去！",
    };

    public static readonly Shortage Food = new()
    {
        Feeling = person => person.foodFelling, StepSeconds = 90,
        Complaint = "饿晕了！！", Tint = part => Colour.Mix(new Colour(0.6f, 0.6f, 0.6f), Colour.White, part),
        Rage = new("给口吃的吧！！", 5, 0, 0.5f, 2), Relief = "终于有吃的了！", GivesUp = "有人员非常饥饿！", SparesSoldiers = true,
        LastWords = "要饿死了！！", Trace = VFX.fx_rot, Illness = "ill_food", Fate = "dead_food", Death = "有人员因为饥饿死去！",
    };

    public static readonly Shortage Medicine = new()
    {
        Feeling = person => person.hygienceFelling, StepSeconds = 90, TurnsGrey = true,
        Complaint = "好难受！！", Moan = Audio.cough, Tint = part => new Colour(1 - 0.5f * part, 1, 1 - part),
        Rage = new("到处是病毒！！", 20, 4, 10, 1),
        LastWords = "要死了！！", Trace = VFX.fx_actorPoisoning, Illness = "ill_medicine", Fate = "dead_medicine", Death = "有人因为感染病毒死去！",
    };

    /// <summary>Somebody shouts and runs about, so many rounds.</summary>
    public sealed record Outburst(string Words, int Rounds, float Slowest, float Fastest, float Pause);

    public required Func<ActorData, float> Feeling { get; init; }
    public required float StepSeconds { get; init; }
    public bool HoldsInBattle { get; init; } // the others are forgotten under fire
    public required string Complaint { get; init; }
    public Audio Moan { get; init; } = Audio.ah;
    public required Func<float, Colour> Tint { get; init; }
    public required Outburst Rage { get; init; }
    public string? Relief { get; init; }
    public string? GivesUp { get; init; }
    /// <summary>What is told of somebody of the bunker who leaves for it, by name; none where nobody leaves.</summary>
    public string? Parting { get; init; }
    public bool SparesSoldiers { get; init; }
    public required string LastWords { get; init; }
    public required VFX Trace { get; init; }
    public bool TurnsGrey { get; init; }
    /// <summary>What is told of somebody of the bunker, by name: {0} who, {1} their trade.</summary>
    public required string Illness { get; init; }
    public required string Fate { get; init; }
    public required string Death { get; init; } // of a stranger
}
