/*
 * A card for one kind of gun, with its ammunition, its main attributes and a fold of upgrade rows.
 * FlashData takes a new record and closes the fold; FlashAction redraws the same record and leaves
 * the fold alone, so a row can call it after a purchase. The rows are filled only when the fold
 * opens. A kind that isn't active shows a button to its research instead of its details.
 */
namespace Lamplight.Game.Defence;

/// <summary>One kind of gun on the turret, or the other kind that shares its place.</summary>
public sealed class BatteryWeaponUnit : Script
{
    const int MostAttributes = 5, Partner = 10;
    const float RowHeight = 172, Margin = 26, Low = 0.25f;

    public Sprite weaponIcon = null!, bulletIcon = null!;
    public Label weaponName = null!, weaponNum = null!, bulletNum = null!;
    public Button switchBut = null!, activeTip = null!, detailBut = null!;
    public SceneObject infoG = null!;
    public Grid attrList = null!, details = null!;
    public Bar bulletSlider = null!;
    public Fold fold = null!;

    WeaponData data = new();

    static GameInfo Game => GameInfo.Instance;

    protected override void Awake()
    {
        fold.Opens = ShowDitail;
        switchBut.Click = OnSwitch;
        activeTip.Click = OnResearch;
        // The floor of 1 keeps the division defined when the capacity is 0.
        bulletSlider.Value = () => Stock / MathF.Max(1, data.GetMaxBulletCapcity());
        // A quarter or less counts as low: of 200 rounds, 50 are marked and 51 aren't.
        bulletNum.Text = () =>
            $"{(bulletSlider.Value!() > Low ? Stock.ToString() : Tones.InBad(Stock.ToString()))}{Tones.InDim("/" + data.GetMaxBulletCapcity())}";
    }

    int Stock => Game.GetObjStoredNum(data.bulletId);

    public void FlashData(WeaponData data)
    {
        this.data = data;
        // Rows in an open fold would still belong to the previous gun.
        fold.Set(false);
        FlashAction();
    }

    /// <summary>After something about the gun has changed.</summary>
    public void FlashAction()
    {
        (weaponIcon.sprite, bulletIcon.sprite) = ("skillAtlas/" + data.ID, data.bulletId.ToString());
        weaponName.text = Text("weapon_" + data.ID);
        weaponIcon.grey = !data.isActive;
        Get<Widget>()!.tip = "weaponInfo_" + data.ID;
        (infoG.Active, activeTip.Active, detailBut.Active) = (data.isActive, !data.isActive, data.isActive);
        weaponNum.text = data.isActive ? data.Number : "";
        // Attributes whose step is 0 or less are left out before the first five are taken, so they
        // use up no place.
        attrList.Fill(WeaponAttribute.All.Where(attribute => attribute.Step(data) > 0).Take(MostAttributes),
            (AttrUnit sign, WeaponAttribute attribute) => sign.FlashData(attribute.Key, attribute.Value(data), attribute.Level(data)));
    }

    void ShowDitail()
    {
        var improvements = data.GetUpgradeAttrList();
        details.Fill(improvements, (BatteryWeaponDetailUnit row, int number) => row.FlashData(number, data, this));
        // Two rows stand side by side, and the integer division rounds up: 5 improvements need 3
        // lines, so 3 * 172 + 26 = 542.
        var height = (improvements.Count + 1) / 2 * RowHeight + Margin;
        fold.height = height + 10;
        var frame = details.Object.Parent!.Get<Widget>()!;
        frame.size.Y = height;
        // Moving down by half the height keeps the upper edge at -108 however tall the frame
        // grows, as its position is that of its middle.
        frame.At = new Vector2(0, -108 - height / 2);
        details.At = new Vector2(0, (height - Margin) / 2);
    }

    /// <summary>Each place on the turret has two kinds of gun.</summary>
    void OnSwitch()
    {
        // Kind 3 leads to 13, and 13 back to 3.
        var other = data.ID < Partner ? data.ID + Partner : data.ID - Partner;
        // The partner may still be locked. The panel lists only active kinds, so this is how a
        // locked one comes into view. Without a record the card stays as it is.
        if (Game.battery!.data.weaponDataDic.TryGetValue(other, out var partner)) FlashData(partner);
    }

    void OnResearch()
    {
        // Without matching research the panel stays open and nothing happens.
        if (Game.FindScience((int)scienceType.weaponActive, data.ID) is not { } research) return;
        BatteryPanel.InstanceOrNull?.OnExit();
        SciencePanel.InstanceOrNull?.ShowResearch(research);
    }
}
