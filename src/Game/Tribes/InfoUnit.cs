/*
 * Gathers the parts of one log row in public fields; ShowSample shows either the patience bar with
 * goToBut or unActiveTip, never both.
 */
namespace Lamplight.Game.Tribes;

/// <summary>A row of the information centre's log.</summary>
public sealed partial class InfoUnit : Script
{
    public bool isActive;

    public Label infoContent = null!, infoTime = null!, actorName = null!, priceRate = null!, waitTime = null!, unActiveTip = null!;
    public Sprite actorIcon = null!;
    public Bar waiterSlider = null!;
    public Widget butG = null!;
    public Button goToBut = null!, agreeBut = null!, refuseBut = null!;
}
