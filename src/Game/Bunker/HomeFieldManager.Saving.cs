namespace Lamplight.Game.Bunker;

// What the bunker itself remembers: how safe the week still is, and the weapons that the player has sold. Raiders carry them.
public sealed partial class HomeFieldManager
{
    static readonly int[] HandWeapons = [50, 1043, 1045, 1046, 1061, 1063, 1065], Guns = [1064, 1066],
        Launchers = [1071, 1072], JetPacks = [1069];

    public List<int> handWeaponList = [.. HandWeapons], gunWeaponList = [.. Guns], rpgList = [.. Launchers], jetpackList = [.. JetPacks];
    public Dictionary<int, int> saleWeaponDic = []; // pieces by their number
    public int weekSaveV; // 0 to 100: streets round the bunker that soldiers have swept this week

    SaveStep ISaved.SaveStep => SaveStep.Bunker;

    void ISaved.Save(int slot, bool whole)
    {
        if (whole || needSave) SaveCurData(slot);
    }

    public void SaveCurData(int slot)
    {
        needSave = false;
        Stage.Store.Set("weekSaveKey_" + slot, weekSaveV);
        Stage.Store.Set("worldInfoKey_" + slot, worldInfoNum);
        Stage.Store.Set("saleWeaponKey_" + slot, string.Concat(saleWeaponDic.Select(sold => $"{sold.Key}_{sold.Value},")));
    }

    /// <summary>A piece that can't be read costs only itself.</summary>
    public void LoadCurData()
    {
        if (Stage.Store.Has("weekSaveKey_" + ArchiveInfo.Slot)) weekSaveV = Stage.Store.Int("weekSaveKey_" + ArchiveInfo.Slot);
        if (Stage.Store.Has("worldInfoKey_" + ArchiveInfo.Slot)) worldInfoNum = Stage.Store.Int("worldInfoKey_" + ArchiveInfo.Slot);
        foreach (var piece in Stage.Store.Text("saleWeaponKey_" + ArchiveInfo.Slot).Split(','))
            if (piece.Split('_') is [var id, var num] && Number(id) is { } weapon && Number(num) is { } count) CountWeapon(weapon, count);

        static int? Number(string text) =>
            int.TryParse(text, out var number) ? number : null;
    }

    /// <summary>Something was sold; weapons are remembered.</summary>
    public void OnSaleGoods(int itemId, int num) => needSave |= CountWeapon(itemId, num);

    /// <summary>
    /// Nobody buys twenty rifles to hang them on the wall: now and then one of those who attack carries such a weapon or flies with such a
    /// jet pack, more of them in each wave. 0 for none.
    /// </summary>
    public int TakeSoldWeapon()
    {
        const int crate = 20;
        if (!Chance.Roll(.1f + .1f * (HomeBattle.InstanceOrNull?.curWave ?? -1))) return 0;
        if (saleWeaponDic.Where(sold => sold.Value >= crate).Select(sold => sold.Key).ToList() is not { Count: > 0 } sold) return 0;
        var weapon = Chance.Pick(sold);
        saleWeaponDic[weapon] -= crate;
        needSave = true;
        return weapon;
    }

    bool CountWeapon(int itemId, int num)
    {
        if (!handWeaponList.Concat(gunWeaponList).Concat(rpgList).Concat(jetpackList).Contains(itemId)) return false;
        saleWeaponDic[itemId] = saleWeaponDic.GetValueOrDefault(itemId) + num;
        return true;
    }
}
