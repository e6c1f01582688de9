namespace Lamplight.Game.Explore;

/// <summary>What a place looks like where something can be dug up, towed away or picked up.</summary>
public static class FieldDeposits
{
    const int Scrap = 11, Rubber = 14;

    static readonly string[] Cars = ["badCar", "badCarB"];

    public static string ModelOf(int material, int variant) => material switch
    {
        Scrap => Cars[variant % 2],
        Rubber => variant % 3 < 2 ? Cars[variant % 3] : "field.mat.14",
        _ => $"field.mat.{material}{(variant % 2 == 0 ? "" : ".1")}",
    };
}
