namespace Lamplight.Game.Buildings;

/// <summary>A branch of the research tree: the level of the research centre that opens it, and everything it opens.</summary>
public sealed class SCStepLevelUnit : Script
{
    const float Space = 14; // to the next branch

    public Label lockTip = null!;
    public Sprite trunk = null!, badge = null!, lockSign = null!;
    public Grid nodes = null!;

    public List<SCNodeUnit> unitList = [];

    public void FlashData(int scType, int RcLevel, List<int> scIdList)
    {
        ShowLevel(RcLevel);
        unitList.Clear();
        nodes.Fill(scIdList, (SCNodeUnit node, int id) =>
        {
            node.ID = id;
            node.FlashData();
            var isFirst = unitList.Count % nodes.columns == 0;
            var isAlone = isFirst && unitList.Count == scIdList.Count - 1;
            node.Widen(isAlone, isAlone ? nodes.size.X : nodes.cellSize.X);
            LeadTo(node, isFirst);
            unitList.Add(node);
        });
        Grow((scIdList.Count + nodes.columns - 1) / nodes.columns);
    }

    /// <summary>What was known before anybody came bears no level.</summary>
    void ShowLevel(int level)
    {
        var isLocked = GameInfo.Instance.ResearchLevel < level;
        (badge.Active, lockSign.Active) = (level >= 0, isLocked);
        lockTip.text = (level + 1).ToString();
        lockTip.colour = isLocked ? Tones.Dim : Tones.Amber;
        badge.grey = isLocked;
        trunk.colour = isLocked ? Tones.Closed : Tones.Amber;
    }

    /// <summary>From the trunk to the first node of a line, then from node to node.</summary>
    void LeadTo(SCNodeUnit node, bool isFirstInLine)
    {
        var toTrunk = nodes.At.X - trunk.At.X - nodes.size.X / 2;
        var length = isFirstInLine ? toTrunk : nodes.gap.X;
        node.link.size = node.link.size with { X = length };
        node.link.At = new Vector2(-(node.Get<Widget>()!.size.X + length) / 2, 0);
    }

    void Grow(int lines)
    {
        var height = lines * (nodes.cellSize.Y + nodes.gap.Y) - nodes.gap.Y;
        nodes.size = nodes.size with { Y = height };
        trunk.size = trunk.size with { Y = height + Space };
        Get<Widget>()!.size = new Vector2(Get<Widget>()!.size.X, height + Space);
        badge.At = badge.At with { Y = (height - nodes.cellSize.Y) / 2 };
    }
}
