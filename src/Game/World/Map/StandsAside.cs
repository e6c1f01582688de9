namespace Lamplight.Game.World;

/// <summary>In a wide picture a window stands at one side of the map, and never over what it tells about.</summary>
public sealed class StandsAside : Script
{
    const float Margin = 20;

    public Widget window = null!;

    bool isLeft;

    /// <summary>It opens for what lies there: at the right, unless that would be covered.</summary>
    public void OpenFor(Vector3 place)
    {
        if (WorldCamContral.InstanceOrNull is not { } eye) return;
        var free = Stage.Screen.Width / 2 - 2 * Margin - window.size.X;
        isLeft = Stage.Screen.ToUi(place, eye.cam).X > free;
    }

    protected override void LateUpdate()
    {
        var scale = window.Object.WorldScale.Y;
        var way = Stage.Screen.Breadth < 1 ? 0 : (Stage.Screen.Width / 2 - Margin) / scale - window.size.X / 2;
        window.At = new Vector2(isLeft ? -way : way, 0);
    }
}
