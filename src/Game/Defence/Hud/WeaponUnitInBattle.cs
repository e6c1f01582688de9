namespace Lamplight.Game.Defence;

/// <summary>One kind of gun on the weapon bar of the battle.</summary>
public sealed class WeaponUnitInBattle : Script, IHasSample
{
    public SceneObject noSetTip = null!, objG = null!, powerG = null!, activeSprite = null!;
    public Sprite weaponIconA = null!, weaponIconB = null!, CD = null!;
    public Label weaponName = null!, powerV = null!, numLabel = null!, mulNumLabel = null!;
    public Toggle autoBut = null!;
    public Bar numSlider = null!;

    public void ShowEmpty()
    {
        noSetTip.Active = true;
        objG.Active = false;
    }

    /// <param name="loaded">From 0 to 1, when it can fire again.</param>
    public void Show(int id, int bullets, int room, float loaded = 1, int seconds = 0, int power = 0, bool fires = false, bool chosen = false)
    {
        weaponIconA.sprite = weaponIconB.sprite = "skillAtlas/" + id;
        weaponName.key = "weapon_" + id;
        var full = (float)bullets / room;
        (CD.fill, CD.colour, weaponIconA.fill) = (loaded, loaded < 1 ? Tones.Amber : Tones.Good, loaded);
        (mulNumLabel.Active, mulNumLabel.text) = (loaded < 1, seconds.ToString());
        (numSlider.value, numSlider.colour) = (full, full < .25f ? Tones.Bad : Tones.Amber);
        (numLabel.text, numLabel.colour) = (bullets.ToString(), full < .25f ? Tones.Bad : Colour.White);
        (powerG.Active, powerV.text) = (power > 0, power.ToString());
        (autoBut.on, activeSprite.Active) = (fires, chosen);
    }

    void IHasSample.ShowSample() => Show(0, 860, 1200, fires: true);
}
