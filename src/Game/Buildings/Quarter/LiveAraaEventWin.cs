namespace Lamplight.Game.Buildings;

/// <summary>The day's gambling game of the living area, with up to three idle managers.</summary>
public sealed partial class LiveAraaEventWin : Script
{
    public SceneObject view = null!;
    public Button closeBut = null!, eventBut = null!;
    public AreaWindow window = null!;
    public Frame eventG = null!;
    public Sprite gameIcon = null!;
    public Label eventName = null!, words = null!, capitalNum = null!, noEventTip = null!;
    public Grid players = null!;
}
