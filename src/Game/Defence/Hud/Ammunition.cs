namespace Lamplight.Game.Defence;

/// <summary>How much a gun has left to fire, shown alike wherever the battle shows guns.</summary>
static class Ammunition
{
    const float Little = .25f;

    /// <summary>How much of what a gun should have in store is there.</summary>
    public static float FillOf(WeaponData gun) =>
        gun.GetMaxBulletCapcity() is > 0 and var room ? (float)GameInfo.Instance.GetObjStoredNum(gun.bulletId) / room : 0;

    /// <summary>Red when little is left.</summary>
    public static void Show(Bar bar, Label figures, float full)
    {
        var isLow = full < Little;
        (bar.value, bar.colour) = (full, isLow ? Tones.Bad : Tones.Amber);
        figures.colour = isLow ? Tones.Bad : Colour.White;
    }
}
