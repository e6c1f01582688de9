using Lamplight.Engine.Widgets;

namespace Lamplight.Engine;

/// <summary>Knows its visible widget and how many stand below, so that nobody has to look for them.</summary>
public sealed partial class SceneObject
{
    internal Widget? ShownWidget { get; private set; }
    internal int WidgetsInside { get; private set; }

    internal void Show(Widget widget)
    {
        if (ShownWidget != null) return;
        ShownWidget = widget;
        CountWidgets(1);
    }

    internal void Hide(Widget widget)
    {
        if (ShownWidget != widget) return;
        ShownWidget = null;
        CountWidgets(-1);
    }

    void CountWidgets(int change)
    {
        if (change == 0) return;
        for (var at = this; at != null; at = at.parent) at.WidgetsInside += change;
        Stage.Widgets.OrderChanged();
    }
}
