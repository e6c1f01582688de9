using System.Numerics;

namespace Lamplight.Engine.Widgets;

/// <summary>
/// A window onto something larger, moved by finger, mouse or wheel. Its first child is what moves (put all rows into
/// it); further children stand still.
/// </summary>
public class ScrollView : Widget
{
    internal const float WheelStep = 140;
    /// <summary>How quickly a thrown list comes to rest.</summary>
    const float Friction = 4;
    const float ThumbWidth = 10;

    public bool sideways;
    /// <summary>A window that opens anew begins where it was left.</summary>
    public bool keepsPlace;
    /// <summary>Switched off while something is dragged out of it.</summary>
    public bool canScroll = true;

    /// <summary>How far it is scrolled from its beginning, in units.</summary>
    public float Offset { get; private set; }

    float speed, dragged;
    bool isHeld;
    Frame? thumb;

    public ScrollView() => (clips, catches) = (true, true);

    /// <summary>How far it can be scrolled.</summary>
    public float Range => MathF.Max(0, ContentLength - Length);

    SceneObject? Content => Object.Children.Count > 0 && Object.Children[0].Name != "thumb" ? Object.Children[0] : null;
    float Length => sideways ? size.X : size.Y;

    /// <summary>The length of all that can be scrolled.</summary>
    public float ContentLength => Content is { } content && Extent.Below(content) is { } area ? sideways ? area.Size.X : area.Size.Y : 0;

    /// <summary>Back to the beginning.</summary>
    public void Reset() => (Offset, speed) = (0, 0);

    /// <summary>Towards the end by so many units.</summary>
    public void ScrollBy(float distance)
    {
        if (canScroll) Offset = Math.Clamp(Offset + distance, 0, Range);
        Arrange();
    }

    /// <summary>Scrolls just so far that this part of the content shows; of one that is too large, its beginning.</summary>
    public void Reveal(SceneObject part)
    {
        Arrange();
        var at = Object.ToLocal(part.WorldPosition);
        var half = part.Get<Widget>() is { } widget ? widget.size / 2 : Vector2.Zero;
        var (low, high) = sideways ? (at.X - half.X, at.X + half.X) : (at.Y - half.Y, at.Y + half.Y);
        var (before, after) = sideways ? (low + size.X / 2, high - size.X / 2) : (size.Y / 2 - high, -size.Y / 2 - low);
        var toEnd = MathF.Max(0, MathF.Min(before, after));
        var toStart = MathF.Max(0, -before);
        Offset = Math.Clamp(Offset + (toStart > 0 ? -toStart : toEnd), 0, Range);
        Arrange();
    }

    internal bool TakesDrag(Vector2 way, float tolerance)
    {
        var (along, across) = sideways ? (MathF.Abs(way.X), MathF.Abs(way.Y)) : (MathF.Abs(way.Y), MathF.Abs(way.X));
        return canScroll && along > tolerance && along >= across && Range > 0;
    }

    internal void DragBy(Vector2 way)
    {
        isHeld = true;
        var distance = (sideways ? -way.X : way.Y) / Object.WorldScale.Y;
        dragged += distance;
        ScrollBy(distance);
    }

    /// <summary>The finger lets go; the list goes on by itself for a while.</summary>
    internal void Throw() => isHeld = false;

    protected override void LateUpdate()
    {
        var seconds = Clock.RealDelta;
        if (isHeld)
        {
            if (seconds > 0) speed = float.Lerp(speed, dragged / seconds, .5f);
            dragged = 0;
        }
        else if (MathF.Abs(speed) > 5)
        {
            ScrollBy(speed * seconds);
            speed *= MathF.Exp(-Friction * seconds);
        }
        else speed = 0;
        Offset = Math.Clamp(Offset, 0, Range);
        Arrange();
        ShowThumb();
    }

    void Arrange()
    {
        if (Content is not { } content || Extent.Below(content) is not { } area) return;
        var place = content.Position;
        if (sideways) place.X = -size.X / 2 - area.Low.X - Offset;
        else place.Y = size.Y / 2 - area.High.Y + Offset;
        if (place != content.Position) content.Position = place;
    }

    void ShowThumb()
    {
        if (Content == null) return;
        thumb ??= Part<Frame>("thumb", 1000);
        thumb.Active = Range > 1;
        if (!thumb.Active) return;
        thumb.style = "scroll.thumb";
        var length = MathF.Max(40, Length * Length / ContentLength);
        var way = (Length - length) * (.5f - Offset / Range);
        thumb.size = sideways ? new Vector2(length, ThumbWidth) : new Vector2(ThumbWidth, length);
        thumb.At = sideways ? new Vector2(-way, (ThumbWidth - size.Y) / 2) : new Vector2((size.X - ThumbWidth) / 2, way);
    }
}
