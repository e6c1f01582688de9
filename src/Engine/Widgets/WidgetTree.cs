using System.Numerics;
using System.Runtime.InteropServices;
using Lamplight.Engine.Input;
using Lamplight.Engine.Show;

namespace Lamplight.Engine.Widgets;

/// <summary>
/// All visible widgets of a stage in the order in which they cover each other. The order is worked out anew only
/// when widgets come, go or change places; where they stand is worked out once a frame.
/// </summary>
public sealed class WidgetTree(Stage stage) : IStagePart
{
    /// <summary>A widget, where the one above it stands in this list, and its place in the painting order.</summary>
    record struct Member(Widget Widget, int Parent, int Depth, int PaintedAt);

    readonly List<Member> members = [];
    readonly List<PlacedWidget> placed = [];
    bool isOrdered, isPlaced;
    TextInput? focus;
    SceneObject? speaker;

    /// <summary>The lowest first. Good for painting until the next frame.</summary>
    public ReadOnlySpan<PlacedWidget> Placed
    {
        get
        {
            if (!isOrdered || !isPlaced) Place();
            return CollectionsMarshal.AsSpan(placed);
        }
    }

    /// <summary>The line that hears the keys; none most of the time.</summary>
    public TextInput? Focus
    {
        get => focus.Exists() && focus.Object.IsShown ? focus : null;
        set => focus = value;
    }

    /// <summary>A short sound of the interface, by its name in content/sounds; it doesn't stand anywhere.</summary>
    public void PlaySound(string name, float pitch = 1)
    {
        if (!speaker.Exists()) speaker = new SceneObject("Interface sounds", stage: stage) { Survives = true };
        var sound = speaker.Scripts.OfType<Sound>().FirstOrDefault(s => s.use == name) ?? speaker.Add<Sound>();
        (sound.use, sound.pitch) = (name, pitch);
        sound.Play();
    }

    internal Widget? Hovered { get; set; }

    /// <summary>The topmost widget at this point that catches taps; what is faded out wholly can't be hit.</summary>
    public Widget? At(Vector2 point) => FindTopmost(point, widget => widget.CatchesTaps);

    internal Widget? FindTopmost(Vector2 point, Predicate<Widget> wanted)
    {
        var all = Placed;
        for (var i = all.Length - 1; i >= 0; i--)
            if (all[i].Alpha > 0 && all[i].Covers(point) && wanted(all[i].Widget)) return all[i].Widget;
        return null;
    }

    /// <summary>The topmost widget anywhere on the screen for which this holds.</summary>
    internal Widget? FindTopmost(Predicate<Widget> wanted)
    {
        var all = Placed;
        for (var i = all.Length - 1; i >= 0; i--)
            if (wanted(all[i].Widget)) return all[i].Widget;
        return null;
    }

    /// <summary>Where a widget stands just now; none while it is hidden.</summary>
    public PlacedWidget? PlaceOf(Widget widget)
    {
        foreach (ref readonly var place in Placed)
            if (place.Widget == widget) return place;
        return null;
    }

    internal void OrderChanged() => isOrdered = false;

    /// <summary>Something may have moved since the last frame.</summary>
    internal void Refresh() => isPlaced = false;

    void IStagePart.Step(Stage _, FramePhase phase)
    {
        if (phase is FramePhase.Begin or FramePhase.End) Refresh();
    }

    void Place()
    {
        if (!isOrdered) PutInOrder();
        for (var i = 0; i < members.Count; i++)
        {
            if (members[i].Widget.depth != members[i].Depth)
            {
                PutInOrder();
                i = -1;
                continue;
            }
            Place(members[i]);
        }
        isPlaced = true;
    }

    void Place(Member member)
    {
        var all = CollectionsMarshal.AsSpan(placed);
        ref var place = ref all[member.PaintedAt];
        var widget = member.Widget;
        var thing = widget.Object;
        var (middle, scale, turn) = (thing.WorldPosition, thing.WorldScale, thing.WorldRotation);
        place.Widget = widget;
        place.Middle = new Vector2(middle.X, middle.Y);
        place.Scale = new Vector2(scale.X, scale.Y);
        place.Size = widget.size * place.Scale;
        place.Turn = turn.IsIdentity ? 0 : 2 * MathF.Atan2(turn.Z, turn.W);
        place.Alpha = widget.alpha;
        place.Clip = Area.Everything;
        if (member.Parent < 0) return;
        ref readonly var parent = ref all[members[member.Parent].PaintedAt];
        place.Alpha *= parent.Alpha;
        place.Clip = parent.Widget.clips ? parent.Clip.Within(Area.Around(parent.Middle, parent.Size)) : parent.Clip;
    }

    void PutInOrder()
    {
        members.Clear();
        placed.Clear();
        var roots = stage.Objects.Roots;
        Visit(roots, -1, behind: true);
        Visit(roots, -1, behind: false);
        isOrdered = true;
    }

    void Visit(SceneObject thing, int parent)
    {
        var member = parent;
        if (thing.ShownWidget is { } widget)
        {
            member = members.Count;
            members.Add(new Member(widget, parent, widget.depth, -1));
        }
        if (thing.WidgetsInside > 1 || thing.ShownWidget == null) Visit(thing.Children, member, behind: true);
        if (member != parent)
        {
            members[member] = members[member] with { PaintedAt = placed.Count };
            placed.Add(default);
        }
        if (thing.WidgetsInside > 1 || thing.ShownWidget == null) Visit(thing.Children, member, behind: false);
    }

    /// <summary>Siblings of depth 0, nearly always all of them, are taken as they stand; only others have to be sorted.</summary>
    void Visit(IReadOnlyList<SceneObject> siblings, int parent, bool behind)
    {
        var hasOthers = false;
        for (var i = 0; i < siblings.Count; i++)
        {
            var thing = siblings[i];
            if (thing.WidgetsInside == 0) continue;
            var depth = DepthOf(thing);
            if (depth != 0) hasOthers |= depth < 0 == behind;
            else if (!behind) Visit(thing, parent);
        }
        if (hasOthers) VisitByDepth(siblings, parent, behind);
    }

    void VisitByDepth(IReadOnlyList<SceneObject> siblings, int parent, bool behind)
    {
        foreach (var thing in siblings.Where(s => DepthOf(s) is not 0 and var depth && depth < 0 == behind).OrderBy(DepthOf).ToArray())
            Visit(thing, parent);
    }

    /// <summary>A panel whose own object is no widget lies as deep as the highest of its views.</summary>
    static int DepthOf(SceneObject thing)
    {
        if (thing.ShownWidget is { } widget) return widget.depth;
        if (thing.Parent != null || thing.WidgetsInside == 0) return 0;
        var depth = int.MinValue;
        foreach (var child in thing.Children)
            if (child.ShownWidget is { } view) depth = Math.Max(depth, view.depth);
        return depth == int.MinValue ? 0 : depth;
    }
}
