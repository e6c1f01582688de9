namespace Lamplight.Game.Defence;

/// <summary>
/// The turret over the bunker: a room with guns, and the gate that attackers must break. Its guns, their fire, whom they aim
/// at and what a battle does to the bunker are classes of their own on the same object.
/// </summary>
public sealed partial class Battery : Building, ISaved
{
    public override unitClickType[] Menu => [unitClickType.upgrade, unitClickType.weapon, unitClickType.manager, unitClickType.repair];

    public override string? PanelOf(unitClickType button) => button == unitClickType.manager ? nameof(BatteryManagerPanel) : null;

    SaveStep ISaved.SaveStep => SaveStep.Turret;
    void ISaved.Save(int slot, bool whole) => SaveCurData(slot);

    protected override bool SwitchesItself => true;
    protected override bool HasWork => true;

    public GunRack guns = null!;
    public TargetFinder targets = null!;
    public FireControl fire = null!;
    public TurretBattle battle = null!;
    public Armour armour = null!;

    public bool InBattleMode; // it defends the bunker just now

    /// <summary>It has power and still stands.</summary>
    public bool CanFight => turnOnPower && data.hp > 0;

    protected override void Awake()
    {
        base.Awake();
        guns = Object.GetOrAdd<GunRack>();
        targets = Object.GetOrAdd<TargetFinder>();
        fire = Object.GetOrAdd<FireControl>();
        battle = Object.GetOrAdd<TurretBattle>();
        armour = Object.GetOrAdd<Armour>();
    }

    public override void Init()
    {
        base.Init();
        Rise();
        guns.InitAndFlashSC();
    }

    /// <summary>Something new stands ready for the next battle without being chosen, as long as one of its places is free.</summary>
    public void TakePlace(int thing, int first, int places)
    {
        var chosen = data.repairBattleList;
        var free = chosen.FindIndex(first, places, place => place < 0);
        if (free >= 0 && chosen.IndexOf(thing, first, places) < 0) chosen[free] = thing;
    }

    const int Ruin = 10;

    /// <summary>A heap of planks is still something that attackers must come to and break.</summary>
    public void Rise() => data.hp = MathF.Max(data.hp, Ruin);

    public override void LoadCurData()
    {
        base.LoadCurData();
        guns.Load(data);
    }

    public override void SaveCurData(int curWeek)
    {
        data.weaponDataStrList = [.. data.weaponDataDic.Values.Select(Json.Write), .. guns.Unknown];
        base.SaveCurData(curWeek);
    }

    /// <summary>Research has unlocked this weapon.</summary>
    public void ActiveWeaponByScience(int weaponId) => guns.DoActiveWeapon(weaponId);

    /// <summary>Research lets one attribute of a weapon rise further.</summary>
    public void AddWeaponUpgrade(ScienceData scData) => guns.AddWeaponUpgrade(scData);

    /// <summary>Some people know how to serve a gun of their own: the last digit of their number is its kind.</summary>
    public void ActiveWeaponByAdmin(int adminId)
    {
        if (adminId >= 0) guns.DoActiveWeapon(adminId % 10);
    }

    /// <summary>The bunker has come far enough to learn how this gun works, and hasn't begun to.</summary>
    public static bool IsOnlyReadAbout(int gun) => GameInfo.Instance.researchCenter?.data.scienceDataList
        .Find(research => research.type == (int)scienceType.weaponActive && research.forItemId == gun) is { IsOpen: true, IsBegun: false, IsDone: false };

    /// <summary>False for the ammunition of a weapon that isn't unlocked, and for what no room here can make.</summary>
    public bool IsNotWeaponBulletOrWeaponActived(int objId)
    {
        if (GameInfo.Instance is { researchCenter: { } centre } game && game.itemDefData.TryGetValue(objId, out var item)
            && !centre.ActiveBuilding(item.building) && HomeFieldManager.Instance.GetBuildingNumById(item.building) < 1) return false;
        var users = data.weaponDataDic.Values.Where(kind => kind.bulletId == objId).ToList();
        return users.Count == 0 || users.Exists(kind => kind.isActive);
    }
}
