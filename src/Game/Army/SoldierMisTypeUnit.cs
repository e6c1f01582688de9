/*
 * Shows the errands of one type as a card that folds and unfolds. The card fills its title and
 * hands the layout to ErrandList, which sizes the card and fills the rows. The fold state lives in
 * ExplorePanelB: a click calls Unfold, and the panel then fills its cards again, which brings the
 * new state back here.
 */
namespace Lamplight.Game.Army;

/// <summary>All errands of one kind under their title.</summary>
public sealed class SoldierMisTypeUnit : Script
{
    const float Closed = 188, Gap = 12;

    public Label misType = null!, misInfo = null!, misCondition = null!;
    public Sprite objIcon = null!;
    public Button showDetailBut = null!;
    public Grid misG = null!;

    public void FlashData(int type, ExplorePanelB panel)
    {
        (misType.text, misInfo.text, misCondition.text) =
            (Text($"soldierMisType_{type}"), Text($"soldierMisTypeInfo_{type}"), Text($"soldierMisTypeCondition_{type}"));
        objIcon.sprite = type == 0 ? "1111" : "shield";
        ErrandList.Show(this, misType.Object.Parent!, misG, showDetailBut, Closed, Gap, panel, Errands.Instance.OfType(type));
    }
}

/// <summary>The errands below a card that can be unfolded.</summary>
static class ErrandList
{
    const float Row = 200;

    public static void Show(Script card, SceneObject head, Grid rows, Button unfold, float closed, float gap, ExplorePanelB panel,
        IEnumerable<ExploreDataB> errands)
    {
        var isOpen = panel.IsUnfolded(card);
        // Listed once, so that the height and the rows come from the same errands.
        var list = errands.ToList();
        (unfold.icon, unfold.Click, rows.Active) = (isOpen ? "fold" : "unfold", () => panel.Unfold(card), isOpen);
        var widget = card.Get<Widget>()!;
        widget.size.Y = closed + (isOpen ? gap + Row * list.Count : 0);
        head.Position = new Vector3(0, (widget.size.Y - closed) / 2, 0);
        rows.size.Y = Row * list.Count;
        // Positions count from the card's middle. With three errands the open card is 800 high,
        // the head sits at 306 and the rows at (800 - 600) / 2 - 188 - 12 = -100.
        rows.At = new Vector2(0, (widget.size.Y - rows.size.Y) / 2 - closed - gap);
        if (isOpen) rows.Fill(list, (SoldierMisUnit row, ExploreDataB errand) => row.FlashData(errand));
    }
}
