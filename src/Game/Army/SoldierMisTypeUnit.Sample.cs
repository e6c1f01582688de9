/*
 * Draws a card with the errands of one type straight from the definitions, with the fold state
 * passed in instead of asked of the panel.
 */
namespace Lamplight.Game.Army;

public sealed partial class SoldierMisTypeUnit
{
    const float Closed = 188, Row = 200;

    internal void Show(int type, bool open)
    {
        (misType.text, misInfo.text, misCondition.text) = (Text($"soldierMisType_{type}"), Text($"soldierMisTypeInfo_{type}"), Text($"soldierMisTypeCondition_{type}"));
        (objIcon.sprite, showDetailBut.icon, misG.Active) = (type == 0 ? "1111" : "shield", open ? "fold" : "unfold", open);
        ExploreDataB[] errands = [.. GameInfo.Instance.exploreMisDefData.Values.Where(errand => errand.type == type)];
        var card = Get<Widget>()!;
        // With two errands an open card is 188 + 12 + 400 = 600 high, a closed one 188.
        card.size.Y = Closed + (open ? 12 + Row * errands.Length : 0);
        misType.Object.Parent!.Position = new Vector3(0, (card.size.Y - Closed) / 2, 0);
        misG.size.Y = Row * errands.Length;
        misG.At = new Vector2(0, (card.size.Y - misG.size.Y) / 2 - Closed - 12);
        var index = 0;
        // Arguments are evaluated left to right, so index grows only after hasSquad is read: the
        // second row is 62% done, the fifth has no squad.
        misG.Fill(errands, (SoldierMisUnit row, ExploreDataB errand) => row.Show(errand, hasSquad: index != 4, done: index++ == 1 ? .62f : -1));
    }
}
