namespace Lamplight.Game.Tribes;

/// <summary>What is saved of a tribe.</summary>
public sealed partial class TribeData
{
    public int saleMatCost; // owed for the materials of its land
}
