namespace Lamplight.Game.Hud;

/// <summary>A punched card on the board: a team and what it does, or a thing and how long it lasts.</summary>
public sealed partial class TopUnitDetailUnit : Script
{
    public Label title = null!, info = null!, lastTime = null!;
    public Sprite icon = null!;
    public int objId;
}
