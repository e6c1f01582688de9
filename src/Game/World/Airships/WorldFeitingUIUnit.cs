/*
 * Shows an airship's name and power, the bar as a part of the full store and the words as the days
 * it lasts, and each FlashData replaces what the load button does with the caller's action.
 */
namespace Lamplight.Game.World;

/// <summary>A goods airship at home that could be loaded.</summary>
public sealed class WorldFeitingUIUnit : Script
{
    public Label feitingName = null!, powerV = null!;
    public Bar power = null!;
    public Button loadBut = null!;

    public void FlashData(FeitingData airship, Action load)
    {
        feitingName.text = airship.FeitingName();
        (power.value, powerV.text) = (airship.PowerPart, Days(airship.PowerLasts));
        power.colour = Tones.Stamina(power.value);
        loadBut.Click = load;
    }
}
