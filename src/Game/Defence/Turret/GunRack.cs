namespace Lamplight.Game.Defence;

/// <summary>
/// The guns of the turret. Each kind has a record, which the player improves, and its guns; a gun is in service when its kind
/// is unlocked, chosen for battle, and so many of them were bought.
/// </summary>
public sealed partial class GunRack : Script
{
    public const int Kinds = 50, ChosenKinds = 10;
    public const int MainGun = 0;

    /// <summary>The guns in service.</summary>
    public List<Weapon> activedWeaponList = [];

    readonly List<Weapon>[] all = [.. Enumerable.Range(0, Kinds).Select(_ => new List<Weapon>())];
    static readonly List<Weapon> None = [];

    Battery Turret => Get<Battery>()!;
    Dictionary<int, WeaponData> Records => Turret.data.weaponDataDic;

    public List<Weapon> GetWeapnListByWeaponId(int weaponId) => weaponId is >= 0 and < Kinds ? all[weaponId] : None;

    /// <summary>The gun that also fires while there is no battle.</summary>
    public Weapon? Main => all[MainGun].FirstOrDefault();

    public bool WeaponIsChoiced(int weaponId) => Turret.data.repairBattleList.IndexOf(weaponId) is >= 0 and < ChosenKinds;

    /// <summary>Rebuilds the list of guns in service, after any change of the records or of the choice.</summary>
    public void InitWeapons()
    {
        activedWeaponList.Clear();
        FreePlaces();
        for (var kind = 0; kind < Kinds; kind++)
            if (Records.TryGetValue(kind, out var record)) InitWeaponList(all[kind], record);
    }

    void InitWeaponList(List<Weapon> weaponList, WeaponData record)
    {
        if (record.dropRange > 0) record.dropRange = Math.Max(record.dropRange, (int)record.GetBombRange());
        var serving = record.isActive && WeaponIsChoiced(record.ID) ? record.curWeaponNum : 0;
        if (serving > 0 && weaponList.Count == 0) Make(record.ID);
        var together = weaponList.Count > 0 ? weaponList[0].together : 1;
        while (weaponList.Count > 0 && weaponList.Count < serving * together) Make(record.ID);
        for (var i = 0; i < weaponList.Count; i++)
        {
            var gun = weaponList[i];
            var stands = i < (serving - record.downNum) * together;
            gun.Object.Active = stands;
            (gun.data, gun.ID, gun.isBatteryWeapon) = (record, record.ID, true);
            if (i >= serving * together) continue;
            Place(gun, i);
            ShowWreck(gun, !stands);
            if (!stands) continue;
            gun.Init(record);
            activedWeaponList.Add(gun);
        }
    }

    /// <summary>What the ammunition in store could do, in hit points.</summary>
    public int GetTotalAttack()
    {
        var (game, sum) = (GameInfo.Instance, 0f);
        foreach (var record in Records.Values)
            if (record is { isActive: true, bulletId: > 1000 } && game.itemDefData.TryGetValue(record.bulletId, out var ammunition))
                sum += record.baseAttack * record.interval * 0.01f * game.GetObjStoredNum(record.bulletId) * ammunition.mulNum;
        return (int)sum;
    }
}
