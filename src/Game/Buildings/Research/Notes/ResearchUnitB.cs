namespace Lamplight.Game.Buildings;

/// <summary>Goods that a factory can learn to make by sheer practice.</summary>
public sealed class ResearchUnitB : ResearchRow
{
    ItemData Item => GameInfo.Instance.itemDefData[data.forItemId];

    protected override int Have => Centre.GetBuildingExp(Item.building);
    protected override int Need => Item.activeExp;
    protected override string Lack => "此类建筑生产经验值不足！";
    protected override IEnumerable<int> Things => ItemUnit.RecipeOf(Item).Select(part => part.Key);

    protected override void Pay() => Centre.SetBuildingExp(Item.building, -Need);
}
