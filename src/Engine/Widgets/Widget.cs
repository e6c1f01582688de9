using System.Numerics;
using Lamplight.Engine.Input;

namespace Lamplight.Engine.Widgets;

/// <summary>
/// A rectangle of the interface; also the invisible group of others. Its object's place is its middle, in units of
/// the interface from its parent's middle: an upright screen is 1080 wide, a wide one 1080 high, y points up.
/// </summary>
[OwnObject]
public class Widget : Script
{
    public Vector2 size;
    /// <summary>Among its siblings the higher one lies on top; below 0 it lies behind its parent.</summary>
    public int depth;
    /// <summary>Opacity of this widget and all below it.</summary>
    public float alpha = 1;
    public Colour colour = Colour.White;
    /// <summary>Taps end here even if nothing happens, so that they don't reach what lies behind.</summary>
    public bool catches;
    /// <summary>What stands below it is cut off at its edges.</summary>
    public bool clips;
    /// <summary>A key of content/texts: words that explain it to whoever rests on it with the mouse, or holds it with a finger.</summary>
    public string tip = "";

    /// <summary>The same from the code, for words with figures in them; it goes before the key.</summary>
    public Func<string>? Tip;
    /// <summary>A tap: pressed and released here.</summary>
    public Action? Click;
    /// <summary>Pressed (true) and released (false).</summary>
    public Action<bool>? Press;
    /// <summary>The finger that began here moves or ends. Such a widget doesn't scroll the list it stands in.</summary>
    public Action<Touch>? Drag;
    /// <summary>Escape, the back key or the right mouse button: called for the topmost widget that has one.</summary>
    public Action? Back;

    /// <summary>Where the middle stands, from the parent's middle.</summary>
    public Vector2 At
    {
        get => new(Object.Position.X, Object.Position.Y);
        set => Object.Position = new Vector3(value, Object.Position.Z);
    }

    /// <summary>Switched on; parents may still hide it.</summary>
    public bool Active { get => Object.Active; set => Object.Active = value; }

    public bool IsHovered { get; internal set; }
    public bool IsPressed { get; internal set; }

    /// <summary>Whether a tap here ends at this widget.</summary>
    public virtual bool CatchesTaps => catches || Click != null || Press != null || Drag != null;

    internal virtual bool IsExplained => tip.Length > 0 || Tip != null;
    internal virtual string Explanation => Tip != null ? Tip() : tip.Length > 0 ? Stage.Texts[tip] : "";

    /// <summary>A drag that begins here stays here and doesn't scroll a list.</summary>
    internal virtual bool HoldsDrag => Drag != null;
    /// <summary>To be held does something, so that nobody can hold it to read about it.</summary>
    internal virtual bool TakesHolding => Press != null || Drag != null;

    internal virtual void Pressed() => Press?.Invoke(true);
    internal virtual void Released() => Press?.Invoke(false);
    internal virtual void Clicked()
    {
        if (Click == null) return;
        Stage.Widgets.PlaySound("click");
        Click();
    }

    internal virtual void Dragged(Touch touch) => Drag?.Invoke(touch);
    /// <summary>Called in each frame while it is pressed.</summary>
    internal virtual void Held(float seconds) { }

    /// <summary>A child that this widget needs for itself; one of that name that is there already is used.</summary>
    private protected T Part<T>(string name, int partDepth = 0) where T : Widget, new()
    {
        if (Object.Find(name)?.Get<T>() is { } part) return part;
        part = new SceneObject(name, Object).Add<T>();
        (part.depth, part.catches) = (partDepth, false);
        return part;
    }

    protected override void OnEnable() => Object.Show(this);

    protected override void OnDisable()
    {
        IsHovered = IsPressed = false;
        Object.Hide(this);
    }
}
