/*
 * A row that sells either the next level of one attribute or one more gun, depending on whether
 * attribute is set. FlashData chooses the case, and Level, Most and Price follow it, so the
 * button's functions from Awake serve both. A purchase changes the gun's record directly, has the
 * rack set up its guns again, then redraws this row and the card that holds it.
 */
namespace Lamplight.Game.Defence;

/// <summary>One attribute of a gun and the price of its next level; or the price of one more gun.</summary>
public sealed class BatteryWeaponDetailUnit : Script
{
    public Sprite attrIcon = null!;
    public Label attrTitle = null!, curAttrV = null!, attrLv = null!;
    public PriceLine cost = null!;
    public Button upgradeBut = null!;

    WeaponData data = new();
    BatteryWeaponUnit? weaponUnit;
    WeaponAttribute? attribute; // none for one more gun

    protected override void Awake()
    {
        upgradeBut.Click = OnUpgrade;
        upgradeBut.Enabled = () => CanRise && Price.CanPay();
        upgradeBut.Why = () => CanRise ? Price.WhyInShort() : Text("已达最大等级");
        upgradeBut.Lead = () => CanRise && Price.LeadToLacking();
    }

    /// <summary>For the finger: one more gun does most, then its attack. Whoever can't pay for that yet is shown something that helps today.</summary>
    public int Use => attribute == null ? upgradeBut.CanBeUsed ? 4 : 0
        : (attribute.Number == 0 && CanRise ? 1 : 0) + (upgradeBut.CanBeUsed ? 2 : 0);

    /// <summary>
    /// Without an attribute the row counts guns: 2 of 4 can rise, 4 of 4 can't.
    /// </summary>
    int Level => attribute?.Level(data) ?? data.curWeaponNum;
    int Most => attribute?.Cap(data) ?? data.maxWeaponNum;
    bool CanRise => Level < Most;

    Price Price => attribute is { } one
        ? Price.Coins(data.GetUpgradeCost(one.Number, byCoin: true))
        : Price.Of(data.addNumMatId, data.GetAddWeaponNumCost());

    public void FlashData(int attrType, WeaponData data, BatteryWeaponUnit? card = null)
    {
        (this.data, attribute, weaponUnit) = (data, WeaponAttribute.Of(attrType), card);
        attrIcon.sprite = attribute?.Key ?? "skillAtlas/" + data.ID;
        attrTitle.text = Text(attribute?.Key ?? "武器卡位");
        curAttrV.text = attribute?.Value(data) ?? $"{data.curWeaponNum}/{data.maxWeaponNum}";
        // Levels are stored from 0 but shown from 1: level 2 with cap 5 reads 3/6. A cap below 1
        // reads as locked.
        attrLv.text = attribute == null ? "" : Most < 1 ? Text("未解锁") : $"{Level + 1}{Tones.InDim("/" + (Most + 1))}";
        upgradeBut.text = Text(attribute == null ? "卡位+1" : "升级");
        upgradeBut.about = Level;
        cost.Object.Active = CanRise;
        if (CanRise) cost.Show(Price.Parts[0]);
    }

    void OnUpgrade()
    {
        // Price is reckoned from the record at each access, so one copy is kept for asking and
        // paying, before the level rises.
        var price = Price;
        if (!CanRise || !price.Ask()) return;
        price.Pay();
        // Level returns a reference, so the increment lands in the gun's own record.
        if (attribute != null) attribute.Level(data)++;
        else data.curWeaponNum++;
        Deeds.Tell(Deed.AddedGun);
        // Sets up the guns by the new record and marks the turret for saving.
        GameInfo.Instance.battery?.guns.Changed();
        Notices.ShowLine(Text(attribute != null ? "升级成功！" : "添加成功"));
        FlashData(attribute?.Number ?? WeaponAttribute.AnotherGun, data, weaponUnit);
        weaponUnit?.FlashAction();
    }
}
