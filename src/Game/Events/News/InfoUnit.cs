namespace Lamplight.Game.Events;

/// <summary>A message on the strip: plain news, or something that somebody at the gate still wants to hear about.</summary>
public sealed partial class InfoUnit : Script
{
    public Label infoContent = null!, infoTime = null!, actorName = null!, priceRate = null!, waitTime = null!, unActiveTip = null!;
    public Sprite actorIcon = null!;
    public Bar waiterSlider = null!;
    public Button goToBut = null!;
    public EventData? data;
    public bool isActive;
}
