namespace Lamplight.Game.Defence;

// What has been shot off stays the player's: its record, its place and its orders wait until the gun is put back up.
public sealed partial class GunRack
{
    /// <summary>The highest place from which guns fall. What stands on the ninth is farthest from the road, and holds.</summary>
    const int FirstToFall = 8;

    /// <summary>Kinds of which at least one gun is down.</summary>
    public IEnumerable<WeaponData> Damaged => Records.Values.Where(record => record.downNum > 0);

    public int Down => Damaged.Sum(record => record.downNum);

    /// <summary>The place that loses the next gun, from the eighth down; -1 when only those are left that hold.</summary>
    public int destroyIndex => Records.Values.Where(CanFall).Select(PlaceOf).DefaultIfEmpty(-1).Max();

    /// <summary>The main gun always holds.</summary>
    bool CanFall(WeaponData record) => record.isActive && WeaponIsChoiced(record.ID) && PlaceOf(record) <= FirstToFall
        && record.Standing > (record.ID == MainGun ? 1 : 0);

    static int PlaceOf(WeaponData record) => record.ID % Groups;

    /// <summary>The last gun of the highest place falls; what belongs together falls together.</summary>
    public List<Weapon> TakeDown()
    {
        var place = destroyIndex;
        if (place < 0) return None;
        var record = Records.Values.Where(record => PlaceOf(record) == place && CanFall(record)).MaxBy(record => record.ID)!;
        record.downNum++;
        var fallen = LastFallen(record);
        foreach (var gun in fallen) Show(gun, stands: false);
        // A new list: somebody may be going through the old one just now.
        activedWeaponList = [.. activedWeaponList.Except(fallen)];
        return fallen;
    }

    /// <summary>The gun that fell last stands again, with the orders that it had. None is seen if its kind isn't in use.</summary>
    public List<Weapon> PutUp()
    {
        if (Damaged.MinBy(PlaceOf) is not { } record) return None;
        var back = WeaponIsChoiced(record.ID) ? LastFallen(record) : None;
        record.downNum--;
        foreach (var gun in back)
        {
            Show(gun, stands: true);
            gun.Init(record);
        }
        activedWeaponList = [.. activedWeaponList, .. back];
        return back;
    }

    List<Weapon> LastFallen(WeaponData record)
    {
        var guns = all[record.ID];
        var together = guns.Count > 0 ? guns[0].together : 1;
        return [.. guns.Skip(record.Standing * together).Take(together)];
    }

    static void Show(Weapon gun, bool stands)
    {
        gun.Object.Active = stands;
        ShowWreck(gun, !stands);
    }

    /// <summary>What is left on its place.</summary>
    static void ShowWreck(Weapon gun, bool show)
    {
        if (gun.Object.Parent is not { } place) return;
        var wreck = place.Find("wreck");
        if (show) wreck ??= Stage.Current.Resources.Make("Prefabs/Scence/GunWreck", place);
        wreck?.Active = show;
    }
}
