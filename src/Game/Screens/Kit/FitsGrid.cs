namespace Lamplight.Game.Screens;

/// <summary>A window that is just as high as what the grid in it shows.</summary>
public sealed class FitsGrid : Script
{
    public Grid content = null!;
    public float margin = 30;

    protected override void LateUpdate()
    {
        content.FitHeight();
        Get<Widget>()!.size.Y = content.size.Y + 2 * margin;
    }
}
