namespace Lamplight.Game.Explore;

/// <summary>Places where something can be dug up, towed away or picked up: how much it is, and what they look like.</summary>
public static class FieldDeposits
{
    const int Scrap = 11, Rubber = 14;
    const int Cheap = 12; // coins a piece

    static readonly string[] Cars = ["badCar", "badCarB"];

    /// <summary>Whatever is dear lies deeper: fewer pieces for the same sweat.</summary>
    public static int Pieces(int material, int ifCheap) =>
        Math.Max(1, ifCheap * Cheap / Math.Max(Cheap, GameInfo.Instance.matDefData[material].defPrice));

    public static string ModelOf(int material, int variant) => material switch
    {
        Scrap => Cars[variant % 2],
        Rubber => variant % 3 < 2 ? Cars[variant % 3] : "field.mat.14",
        _ => $"field.mat.{material}{(variant % 2 == 0 ? "" : ".1")}",
    };
}
