/*
 * Draws the two enhancement badges of a room when FlashData is called. It hides the whole object
 * unless the room has StrengthSigns and is at level 4 or above, then hands each badge to Show.
 */
namespace Lamplight.Game.Buildings;

/// <summary>Shows the two enhancements of a room as soon as it may have them.</summary>
public sealed class superSetSign : Script
{
    /// <summary>Rooms of lower levels have no enhancements.</summary>
    const int LevelBefore = 3;

    static readonly Colour Missing = new(0.2f, 0.2f, 0.2f, 0.4f), Faint = new(1, 1, 1, 0.35f);

    public Billboard? typeABG, typeBBG, typeAIcon, typeBIcon;
    public Text3D? stepA, stepB;

    public void FlashData(Building building)
    {
        Object.Active = building.StrengthSigns != null && building.data.level > LevelBefore;
        if (!Object.Active || building.StrengthSigns is not { } signs) return;
        Show(typeABG, typeAIcon, stepA, signs.A, building.data.strongTypeA, new Colour(0.4f, 0.9f, 1));
        Show(typeBBG, typeBIcon, stepB, signs.B, building.data.strongTypeB, new Colour(0.5f, 0.9f, 0.5f));
    }

    /// <summary>
    /// A level of 0 or less counts as not bought: the plate turns dark, the icon faint and the
    /// number empty. Each widget may be missing and is then skipped.
    /// </summary>
    static void Show(Billboard? back, Billboard? icon, Text3D? step, string name, int level, Colour colour)
    {
        var isActive = level > 0;
        back?.colour = isActive ? colour : Missing;
        icon?.picture = "UIIcon/" + name;
        icon?.colour = isActive ? Colour.White : Faint;
        step?.text = isActive ? level.ToString() : "";
    }
}
