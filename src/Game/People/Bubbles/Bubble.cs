namespace Lamplight.Game.People;

/// <summary>Something that floats over a head or a thing; <see cref="BubbleLayer"/> finds it a place of its own.</summary>
public abstract class Bubble : Script
{
    internal Vector2? Shift; // how far it had to give way, in units of the interface; none until it is placed

    public Widget Widget => Get<Widget>()!;

    /// <summary>The point of the world over which it floats; none hides it.</summary>
    public abstract Vector3? Anchor { get; }

    /// <summary>The room it takes on the screen at scale 1, round its own middle.</summary>
    public abstract Vector2 Room { get; }

    public virtual float Scale => 1;

    /// <summary>Follows its anchor; the others are placed by whoever shows them.</summary>
    public virtual bool Floats => true;

    /// <summary>Keeps its place right over the head; the others find theirs above it.</summary>
    public virtual bool StaysPut => false;

    /// <summary>A name waits as long as something that matters more stands in its place.</summary>
    public virtual bool IsName => false;

    /// <summary>Small marks may lie over others.</summary>
    public virtual bool GivesWay => true;

    protected override void OnEnable() => BubbleLayer.Here.Add(this);
    protected override void OnDisable() => BubbleLayer.InstanceOrNull?.Remove(this);

    public void DoDestry()
    {
        if (this.Exists()) Object.Destroy();
    }
}
