namespace Lamplight.Game.Screens;

/// <summary>The three widths of all windows: a choice beside something, a question or the facts of one thing, and whatever has lists.</summary>
public enum WindowWidth { Small = 640, Medium = 860, Large = 1000 }

/// <summary>
/// What all windows have in common: the title at the left, the cross at the right, perhaps a picture behind both, and below
/// them in one column what stands in the <c>Use</c>. <see cref="FitsGrid"/> makes it as high as that.
/// </summary>
public sealed class Window : Script
{
    const float WithPicture = 330, WithTitle = 114, CornerButtons = 200, UnderCross = 104, Gap = 16;
    /// <summary>Pictures reach to the border, the dark plate of the title into it; all else leaves a little room.</summary>
    const float Inset = 5, Beyond = 10;

    public WindowWidth width = WindowWidth.Large;
    /// <summary>Of content/texts. A window without a title begins with its content, such as the photograph of a room.</summary>
    public string key = "";
    /// <summary>A sprite in front of the title, and one behind it from edge to edge.</summary>
    public string icon = "", picture = "";
    /// <summary>Without it the player has to choose one of the buttons.</summary>
    public bool cross = true;
    /// <summary>As high as its content. Otherwise it keeps the size it is given, and what is in it stands beside it in the layout.</summary>
    public bool fits = true;
    /// <summary>Begins a second column in a wide window.</summary>
    public SceneObject? beside;
    /// <summary>With this one the first column goes on.</summary>
    public SceneObject? beneath;
    /// <summary>Where the screen is wide, a window with lists that have more columns there may be wider, too.</summary>
    public float widthInWide;
    /// <summary>The second column begins with something as wide as itself, which has to stand below the cross.</summary>
    public bool underCross;

    public SceneObject close = null!;
    public Grid all = null!;
    public Widget top = null!, head = null!;
    public Sprite photo = null!, sign = null!, signIcon = null!;
    public Label title = null!, note = null!;

    /// <summary>What the window is about, if that isn't always the same.</summary>
    public string Title { set => title.text = value; }
    /// <summary>A small line under the title.</summary>
    public string Note { set => note.text = value; }

    /// <summary>It tells about something in the lower half of a wide picture, and leaves that in sight.</summary>
    public bool AtTop { set => Get<FitsGrid>()!.atTop = value; }

    /// <summary>What has no width of its own.</summary>
    readonly List<Widget> asWide = [];

    protected override void Awake()
    {
        Get<FitsGrid>()!.Enabled = fits;
        (all.beside, all.beneath) = (beside, beneath);
        asWide.AddRange(all.Object.Children.Select(child => child.Get<Widget>()).OfType<Widget>().Where(widget => widget.size.X == 0));
        if (fits) FitWidth(Frame.size.X = (int)width);
        else FitHalf();
        if (key.Length > 0) title.key = key;
        // Whoever opens it for the first time may have chosen already what it shows.
        if (signIcon.sprite.Length == 0) signIcon.sprite = icon;
        if (photo.sprite.Length == 0) photo.sprite = picture;
        close.Active = cross;
    }

    protected override void OnEnable() => Arrange();
    protected override void LateUpdate() => Arrange();

    Frame Frame => Get<Frame>()!;

    void FitWidth(float whole)
    {
        top.size.X = all.size.X = whole - 2 * Get<FitsGrid>()!.margin;
        foreach (var widget in asWide) widget.size.X = all.size.X - 2 * Inset;
    }

    /// <summary>At the left in a wide window, where the other half holds something else.</summary>
    void FitHalf()
    {
        FitWidth(MathF.Min(Frame.size.X, (int)width));
        var margin = Get<FitsGrid>()!.margin;
        all.size.Y = top.size.Y;
        all.At = (Frame.size - all.size) / 2 * new Vector2(-1, 1) + new Vector2(margin, -margin);
    }

    void Arrange()
    {
        if (!fits) FitHalf();
        else if (widthInWide > 0) FitWidth(Frame.size.X = Stage.Screen.Breadth >= 1 ? widthInWide : (int)width);
        top.Active = title.Shown.Length > 0 || photo.sprite.Length > 0;
        // A plain title has a line under it, from edge to edge: both columns begin below that.
        if (underCross) all.besideCorner = top.Active && photo.sprite.Length == 0 ? WithTitle + all.gap.Y : UnderCross;
        if (!top.Active) return;
        photo.Active = photo.sprite.Length > 0;
        head.Active = !photo.Active;
        if (photo.Active) ShowPicture();
        else PlaceHead();
        sign.Active = signIcon.Active && signIcon.sprite.Length > 0;

        var (left, middle) = (-top.size.X / 2, top.size.Y / 2 - 55);
        sign.At = new Vector2(left + sign.size.X / 2 + 4, middle);
        if (sign.Active) left += sign.size.X + 4;
        left += Gap;
        var room = top.size.X / 2 - CornerButtons - left;
        (title.size.X, note.size.X) = (room, room);
        var hasNote = note.Shown.Length > 0;
        title.At = new Vector2(left + room / 2, middle + (hasNote ? 18 : 0));
        note.At = new Vector2(left + room / 2, middle - 30);
    }

    void ShowPicture()
    {
        top.size.Y = WithPicture + photo.Get<GrowingPhoto>()!.Growth;
        photo.size.X = top.size.X;
        foreach (var part in photo.Object.Children) part.Get<Widget>()!.size.X = top.size.X;
    }

    /// <summary>The dark plate under the title reaches down to the line on which the tabs stand, if there are any.</summary>
    void PlaceHead()
    {
        top.size.Y = WithTitle;
        var tabs = all.Object.Children.ElementAtOrDefault(1)?.Get<Tabs>()?.Get<Widget>();
        var border = 2 * (Get<FitsGrid>()!.margin - Beyond);
        head.size = new Vector2(Frame.size.X - border, top.size.Y + Beyond + (tabs == null ? 0 : all.gap.Y + tabs.size.Y));
        head.At = new Vector2(-all.At.X - top.At.X, (top.size.Y - head.size.Y) / 2 + Beyond);
    }
}
