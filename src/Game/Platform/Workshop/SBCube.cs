/*
 * Lays out an even grid of points for the base class to turn into balls and springs; each tap of
 * the optional button takes the next length.
 */
namespace Lamplight.Game.Platform;

/// <summary>A soft box, short or long.</summary>
public sealed class SBCube : SoftBodyBase
{
    static readonly int[] Lengths = [1, 2, 4];

    public int intervalNum = 2, type;
    public Button? build;

    protected override void Start()
    {
        build?.Click = () =>
        {
            type = (type + 1) % Lengths.Length;
            CreateSbCubeGrid();
        };
        CreateSbCubeGrid();
    }

    /// <summary>
    /// With intervalNum 2 and type 1 this gives 3 × 5 × 3 = 45 points, half a unit apart, in a box
    /// 2 units long.
    /// </summary>
    void CreateSbCubeGrid() => Build(
        from i in Enumerable.Range(0, intervalNum + 1)
        from j in Enumerable.Range(0, Lengths[type] * intervalNum + 1)
        from k in Enumerable.Range(0, intervalNum + 1)
        select new Vector3(j, i, k) / intervalNum);
}
