namespace Lamplight.Game.Common;

/// <summary>The buttons at the edges of a map, which are away while a window lies over it.</summary>
public sealed class AwayUnderWindows : Script
{
    public List<Button> buttons = [];

    protected override void LateUpdate()
    {
        foreach (var button in buttons) button.Active = Panels.OverGame == 0;
    }
}
