/*
 * Draws one strike's card from the values passed to Show and keeps none of them, so a change
 * appears only after another call.
 */
namespace Lamplight.Game.Defence;

/// <summary>A strike with all guns of one kind at once.</summary>
public sealed class WeaponSkillUnit : Script, IHasSample
{
    public Sprite weaponIcon = null!, CD = null!, costIcon = null!;
    public Label mulNumLabel = null!, costNum = null!, skillName = null!;

    /// <summary>
    /// With loaded below 1 the icon is grey at .45 alpha and the seconds show; at 1, the default,
    /// it is full and they are hidden.
    /// </summary>
    public void Show(int id, int bullet, int cost, float loaded = 1, int seconds = 0, bool canPay = true)
    {
        (weaponIcon.sprite, weaponIcon.grey, weaponIcon.alpha) = ("skillAtlas/" + id, loaded < 1, loaded < 1 ? .45f : 1);
        skillName.key = "skill_" + id;
        CD.fill = loaded;
        (mulNumLabel.Active, mulNumLabel.text) = (loaded < 1, seconds.ToString());
        (costIcon.sprite, costNum.text) = (bullet.ToString(), cost.ToString());
        if (!canPay) costNum.colour = Tones.Bad;
    }

    void IHasSample.ShowSample() => Show(2, 1047, 6);
}
