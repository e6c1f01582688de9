namespace Lamplight.Game.Rocket;

/// <summary>A way to break a boulder: what it costs, how long a crew needs, and how far the bang is felt.</summary>
public sealed record Breaking(int Coins, int Charge, VFX Dust)
{
    const int Charges = 10;

    /// <summary>Seconds of work for so many people.</summary>
    public required Func<int, int> Seconds { get; init; }

    /// <summary>From the end of the work to the moment when it bursts: time to step aside.</summary>
    public float Fuse { get; init; } = .5f;

    /// <summary>Boulders this near break as well.</summary>
    public float Reach { get; init; }

    public bool IsBlast => Charge > 0;

    public Price Price => Price.Coins(Coins).And(Charge, IsBlast ? Charges : 0);

    /// <summary>By hand, with grenades, with bombs. The place in this list is what is saved.</summary>
    public static readonly Breaking[] Ways =
    [
        new(5000, 0, VFX.fx_StoneDestroyA) { Seconds = people => 600 - 30 * people },
        new(2000, Ids.grenadeID, VFX.fx_StoneDestroyB) { Seconds = _ => 60, Reach = 5 },
        new(1000, Ids.bombID, VFX.fx_StoneDestroyC) { Seconds = _ => 10, Reach = 8, Fuse = 6 },
    ];
}
