namespace Lamplight.Game.Defence;

// How a kind of gun comes to the turret: by research, with a manager, from the shop of the living area.
public sealed partial class GunRack
{
    BuildingData? loaded;

    /// <summary>Records of guns that this game's table doesn't know, as when its file is damaged: the next save still has them.</summary>
    public List<string> Unknown { get; } = [];

    /// <summary>The records as they were saved, brought up to today's table; kinds that are new since then join them.</summary>
    public void Load(BuildingData building)
    {
        if (building.weaponDataDic.Count > 0 && ReferenceEquals(loaded, building)) return;
        (loaded, building.weaponDataDic) = (building, []);
        if (building.weaponDataStrList.Count == 0) building.isAuto = true; // nobody has decided yet
        Unknown.Clear();
        foreach (var text in building.weaponDataStrList)
        {
            if (Json.Read<WeaponData>(text) is not { } record) continue;
            if (!GameInfo.Instance.weaponDefData.TryGetValue(record.ID, out var row)) Unknown.Add(text);
            else if (building.weaponDataDic.TryAdd(record.ID, record)) Refresh(record, row);
        }
        foreach (var row in GameInfo.Instance.weaponDefData.Values)
            if (row.ID is >= 0 and < Kinds) building.weaponDataDic.TryAdd(row.ID, row.Clone());
        if (building.weaponDataDic.GetValueOrDefault(MainGun) is { } main) Unlock(main);
        if (building.repairBattleList.TrueForAll(place => place < 0)) building.repairBattleList[0] = MainGun;
    }

    static void Refresh(WeaponData record, WeaponData row)
    {
        record.Init();
        foreach (var attribute in WeaponAttribute.All) attribute.Cap(record) = attribute.Cap(row);
        (record.baseBCost, record.stepBCost, record.upgradeMat, record.maxWeaponNum) =
            (row.baseBCost, row.stepBCost, row.upgradeMat, row.maxWeaponNum);
    }

    /// <summary>Whatever research has brought so far counts, also what was learnt before the turret knew of it.</summary>
    public void InitAndFlashSC()
    {
        foreach (var science in GameInfo.Instance.researchCenter?.data.scienceDataList ?? [])
        {
            if (!science.isActive || !Records.TryGetValue(science.forItemId, out var record)) continue;
            if (science.type == (int)scienceType.weaponLimit) AddWeaponUpgrade(science);
            else if (science.type == (int)scienceType.weaponActive) Unlock(record);
        }
        InitWeapons();
    }

    public void AddWeaponUpgrade(ScienceData scData) =>
        Records.GetValueOrDefault(scData.forItemId)?.ActiveStrongAttr(scData.activeItem, scData.addedV);

    public void DoActiveWeapon(int weaponId)
    {
        if (!Records.TryGetValue(weaponId, out var record)) return;
        Unlock(record);
        Changed();
    }

    /// <summary>Bought in the living area: the kind itself, or one more of it.</summary>
    public void ActiveWeaponByLiveArea(int weaponId)
    {
        if (!Records.TryGetValue(weaponId, out var record)) return;
        if (record.isActive) record.curWeaponNum = Math.Min(record.curWeaponNum + 1, record.maxWeaponNum);
        else Unlock(record);
        Changed();
    }

    /// <summary>After something was bought for a gun.</summary>
    public void Changed()
    {
        InitWeapons();
        Turret.needSave = true;
    }

    void Unlock(WeaponData record)
    {
        record.curWeaponNum = Math.Max(record.curWeaponNum, 1);
        if (record.isActive) return;
        (record.isActive, record.isAuto) = (true, record.ID == MainGun);
        Turret.TakePlace(record.ID, first: record.IsDropWeapon() ? ChosenKinds / 2 : 0, places: ChosenKinds / 2);
    }
}
