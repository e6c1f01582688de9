namespace Lamplight.Game.Screens;

/// <summary>
/// Lets a card of a list open downwards. The grid makes room for it, its neighbours close, and the list scrolls so far that
/// all of it shows.
/// </summary>
public sealed class Fold : Script
{
    public Widget body = null!; // what always shows; the detail hangs on it
    public SceneObject detail = null!;
    public Button toggle = null!;
    public Widget? mask; // marks the whole card
    public float height; // that the detail takes

    public bool isOpen;

    /// <summary>The detail is about to show and wants to be filled.</summary>
    public Action? Opens;

    float closedHeight;

    protected override void Awake()
    {
        closedHeight = Get<Widget>()!.size.Y;
        toggle.Click = Toggle;
        Set(isOpen);
    }

    public void Set(bool open)
    {
        isOpen = open;
        if (open) Opens?.Invoke();
        detail.Active = open;
        toggle.icon = open ? "fold" : "unfold";
        var card = Get<Widget>()!;
        card.size.Y = closedHeight + (open ? height : 0);
        mask?.size.Y = card.size.Y;
        // The card's middle moves down as it grows.
        body.At = new Vector2(0, open ? height / 2 : 0);
    }

    public void Toggle()
    {
        foreach (var neighbour in Parent?.Children.ToArray() ?? [])
            if (neighbour != Object) neighbour.Get<Fold>()?.Set(false);
        Set(!isOpen);
        Object.GetAbove<Grid>()?.Arrange();
        if (isOpen) Object.GetAbove<ScrollView>()?.Reveal(Object);
    }
}
