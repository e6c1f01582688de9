namespace Lamplight.Game.Buildings;

/// <summary>
/// Whether learning something changes anything in the game. Each research that waits for others names the operation that
/// makes it real. As long as that one is marked as not built, the tree says so and nobody pays for it; what was learnt
/// before counts from then on.
/// </summary>
public static class ResearchEffect
{
    sealed record Deed(Type Where, string Operation)
    {
        /// <summary>Asked once: code doesn't change while it runs.</summary>
        public bool IsBuilt { get; } = NotBuiltAttribute.HasBuilt(Where, Operation);
    }

    static readonly Deed
        Soldiers = new(typeof(Soldier), nameof(Soldier.InitSoldierDataByDef)),
        Events = new(typeof(RandomSystem), nameof(RandomSystem.TrigerEventByDayTime));

    static readonly Dictionary<scienceType, Deed> Kinds = new()
    {
        [scienceType.weaponActive] = new(typeof(Battery), nameof(Battery.ActiveWeaponByScience)),
        [scienceType.weaponLimit] = new(typeof(Battery), nameof(Battery.AddWeaponUpgrade)),
        [scienceType.soldierHp] = Soldiers, [scienceType.soldierAttack] = Soldiers, [scienceType.soldierInterval] = Soldiers,
    };

    /// <summary>Those of the last kind are known one by one.</summary>
    static readonly Dictionary<int, Deed> Single = new()
    {
        [(int)scienceType.scanArea] = new(typeof(HomeFieldManager), nameof(HomeFieldManager.ChargeAirship)),
        [(int)scienceType.tribeInfo] = new(typeof(TribeSystem), nameof(TribeSystem.GetTribeByMat)),
        [MerchantsCome] = Events,
        [(int)scienceType.expansion_plant] = new(typeof(scienceType), nameof(scienceType.expansion_plant)),
        [(int)scienceType.joyCB] = new(typeof(scienceType), nameof(scienceType.joyCB)),
    };

    static readonly Dictionary<int, Deed> Rooms = new()
    {
        [Ids.campID] = new(typeof(CampPanelB), nameof(CampPanelB.FlashData)),
        [Ids.barracksID] = new(typeof(Barracks), nameof(Barracks.AddNewHero)),
    };

    const int MerchantsCome = 2611, SingleKind = 160;

    public static bool Exists(ScienceData research) => research.type switch
    {
        SingleKind => Single.GetValueOrDefault(research.ID)?.IsBuilt ?? true,
        (int)scienceType.buildingActive or (int)scienceType.buildingNum => RoomWorks(research.forItemId),
        _ => Kinds.GetValueOrDefault((scienceType)research.type)?.IsBuilt ?? true,
    };

    /// <summary>False while such a room would stand there and do nothing.</summary>
    public static bool RoomWorks(int roomId) => Rooms.GetValueOrDefault(roomId)?.IsBuilt ?? true;
}
