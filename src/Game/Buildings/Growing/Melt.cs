namespace Lamplight.Game.Buildings;

/// <summary>What the smelter makes one piece of, a row of melts. Its number is that of the material that comes out.</summary>
public sealed class Melt
{
    public int ID;
    public int matA, matANum, matB, matBNum;

    static List<Melt>? all;

    public static IReadOnlyList<Melt> All => all ??= TableFile.Records<Melt>("melts");

    public Price Charge => Price.Of(matA, matANum).And(matB, matBNum);
}
