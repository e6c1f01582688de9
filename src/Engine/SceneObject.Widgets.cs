namespace Lamplight.Engine;

/// <summary>Knows how many visible widgets stand here and below, so that nobody has to look for them.</summary>
public sealed partial class SceneObject
{
    internal int WidgetsInside { get; private set; }

    internal void CountWidgets(int change)
    {
        if (change == 0) return;
        for (var at = this; at != null; at = at.parent) at.WidgetsInside += change;
        Stage.Widgets.OrderChanged();
    }
}
