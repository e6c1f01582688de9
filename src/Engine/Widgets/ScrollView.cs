namespace Lamplight.Engine.Widgets;

/// <summary>
/// A window onto something larger, moved by finger, mouse or wheel. Its first child is what moves (put all rows into
/// it); further children stand still.
/// </summary>
public partial class ScrollView : Widget
{
    public bool sideways;
    /// <summary>Switched off while something is dragged out of it.</summary>
    public bool canScroll = true;

    public ScrollView() => (clips, catches) = (true, true);
}
