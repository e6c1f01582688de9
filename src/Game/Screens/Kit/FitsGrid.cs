namespace Lamplight.Game.Screens;

/// <summary>
/// A window that is just as high as what the grid in it shows. One that has two columns in a wide window stands at the
/// lower edge there: the room that it belongs to can be seen over it.
/// </summary>
public sealed class FitsGrid : Script
{
    public Grid content = null!;
    public float margin = 30;
    /// <summary>Under the content, if more shall be free there than elsewhere.</summary>
    public float? below;
    /// <summary>In a wide window with two columns: at the upper edge, because what it is about lies under it.</summary>
    public bool atTop;

    float upperEdge, height; // since it was opened

    /// <summary>Rooms bring one of their own.</summary>
    GrowingPhoto? Photo => Object.All<GrowingPhoto>().FirstOrDefault(photo => photo.Object.IsShown);

    /// <summary>The window has opened or closed. If it leaves the bunker in sight, that moves with it.</summary>
    public void MakeWay(UnitBase? room, bool isOpen)
    {
        if (content.IsFolded) CamContrallor.InstanceOrNull?.MakeWayForWindow(room, isOpen);
    }

    protected override void OnEnable() => upperEdge = 0;

    protected override void LateUpdate()
    {
        content.FitHeight();
        if (content.beside != null) Photo?.Fill(content);
        var window = Get<Widget>()!;
        var under = below ?? margin;
        window.size.Y = content.size.Y + margin + under;
        content.At = new Vector2(0, (under - margin) / 2);
        if (content.beside == null)
        {
            if (HasPages) KeepTabsInPlace(window);
            return;
        }
        window.size.X = content.size.X * (content.IsFolded ? 2 : 1) + (content.IsFolded ? content.gap.X : 0) + 2 * margin;
        var down = margin + (window.size.Y - Stage.Screen.Height / Object.WorldScale.Y) / 2;
        window.At = content.IsFolded ? new Vector2(0, atTop ? -down : down) : Vector2.Zero;
    }

    bool HasPages => content.Object.Children.Any(child => child.Get<Tabs>() != null);

    /// <summary>A lower page hangs from where the highest one began.</summary>
    void KeepTabsInPlace(Widget window)
    {
        // A page that has just been turned to may still find its height.
        if (height == window.size.Y) upperEdge = MathF.Max(upperEdge, height / 2);
        height = window.size.Y;
        window.At = new Vector2(0, MathF.Max(0, upperEdge - height / 2));
    }
}
