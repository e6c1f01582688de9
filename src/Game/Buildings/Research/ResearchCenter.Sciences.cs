namespace Lamplight.Game.Buildings;

// Sciences: what is known, what is being learnt, and what begins with it.
public sealed partial class ResearchCenter
{
    public const int UnlocksItem = 150; // the one kind of research that no scienceType names

    ScienceData? Science(int type, int forItemId) =>
        data.scienceDataList.Find(science => science.type == type && science.forItemId == forItemId);

    /// <summary>The bunker has learnt this; without a centre it knows nothing.</summary>
    public static bool Knows(scienceType science) => Centre?.ScienceIsActievd(science) == true;
    public static bool Knows(int science) => Centre?.ScienceIsActievd(science) == true;

    static ResearchCenter? Centre => GameInfo.InstanceOrNull?.researchCenter is { } centre && centre.Exists() ? centre : null;

    public bool ScienceIsActievd(scienceType type) => data.scienceDataList.Find(science => science.ID == (int)type)?.isActive == true;

    /// <summary>Ids below 2 stand for "nothing needed".</summary>
    public bool ScienceIsActievd(int id) => id < 2 || data.scienceDataList.Find(science => science.ID == id)?.isActive == true;

    public bool ItemIsActived(int id) => Science(UnlocksItem, id)?.isActive == true;

    /// <summary>Rooms of this kind can be built: by research, or because the centre has grown beyond it.</summary>
    public bool ActiveBuilding(int buildingId) =>
        Science((int)scienceType.buildingActive, buildingId) is { } science && (science.isActive || science.activeLevel < data.level);

    /// <summary>Warehouses have shelves and may sell.</summary>
    public bool SaleUnitIsActived() => data.scienceDataList.FindLast(science =>
        science is { type: (int)scienceType.buildingNum, forItemId: Ids.wareHouseID, maxStep: < 0 })?.isActive == true;

    /// <summary>The record of a science; one that is new to this game is taken from the table.</summary>
    public ScienceData? GetScienceData(int id)
    {
        if (data.scienceDataList.Find(science => science.ID == id) is { } known) return known;
        Log($"no scId  in data.scienceDataList {id}");
        if (!Game.scienceDefData.TryGetValue(id, out var definition))
        {
            Log($"noScience id {id}");
            return null;
        }
        var fresh = new ScienceData(definition);
        data.scienceDataList.Add(fresh);
        return fresh;
    }

    /// <summary>Begins a research whose price has been paid.</summary>
    public void BeginActiveSC(ScienceData scData)
    {
        if (curScData == scData) return;
        (curScData, data.curScID, needSave) = (scData, scData.ID, true);
    }

    /// <summary>Whoever builds, learns.</summary>
    public void AddTechPointByUpgradeBuilding(int levels)
    {
        const int eachLevel = 20;
        (data.techPoint, needSave) = (data.techPoint + eachLevel * levels, true);
        var words = string.Format(Text("research_learns"), eachLevel);
        if (InfoTipManager.IsNewsThat(words, quiet: 7 * TimeSystem.Instance.oneDayTime)) InfoTipManager.Tell(words);
    }

    /// <summary>The player has paid for finishing now.</summary>
    public void ActiveSCAtOnce()
    {
        if (curScData is not { } research) return;
        AnalyticsCount.InstanceOrNull?.AtOnce(research.ID);
        var need = research.GetDefScNum();
        var rate = GetCurEffectV();
        AddAdminExp(rate > 0 ? (need - research.curScNum) / rate : need);
        research.curScNum = need;
        BuildingProcess();
    }

    /// <summary>A science is learnt.</summary>
    public void ActiveScience(ScienceData scData)
    {
        Log($"解锁科技  {scData.ID}");
        (scData.curScNum, scData.isActive) = (-1, true);
        scData.curStep++;
        Deeds.Tell(Deed.Learnt, about: scData.ID);
        // What is about no thing in particular would finish the missions about all things.
        if (scData.forItemId > 0) Deeds.Tell(Deed.Opened, about: scData.forItemId);
        if (scData.type != UnlocksItem) InfoTipManager.Tell(Text("解锁科技") + Text("SC_" + scData.ID)); // goods are shown with their picture
        MyTool.SetAudio(Audio.scActive);
        if (scData.ID == (int)scienceType.scanArea) HomeFieldManager.InstanceOrNull?.ChargeAirship();
        if (SaleUnitIsActived()) OpenShelves();
        DoActiveScience(scData);
    }

    static void OpenShelves()
    {
        foreach (var warehouse in HomeFieldManager.Instance.GetBuildingsByID(Ids.wareHouseID).OfType<WareHouse>()) warehouse.ActiveSaleUnits();
        Deeds.Tell(Deed.OpenedCounter);
        SettlementManager.InstanceOrNull?.GiveFirstWeekMissions();
    }

    void DoActiveScience(ScienceData science)
    {
        if (data.scienceDataList.Find(known => known.ID == science.ID) is { } record) record.isActive = true;
        else data.scienceDataList.Add(science);
        if (science.type == UnlocksItem) UnLockItem(science.forItemId);
        else ShowWhatIsNew(science);
        if (science.forItemId is >= 0 and <= 99 && Game.battery is { } turret && turret.Exists())
        {
            if (science.type == (int)scienceType.weaponActive) turret.ActiveWeaponByScience(science.forItemId);
            if (science.type == (int)scienceType.weaponLimit) turret.AddWeaponUpgrade(science);
        }
        needSave = true;
    }

    void ShowWhatIsNew(ScienceData science)
    {
        const int lessonScience = 1040;
        if (science.ID is lessonScience or (int)scienceType.scanArea) ResearchCenterPanel.InstanceOrNull?.OnExit();
        var opens = (scienceType)science.ID switch
        {
            scienceType.callClient => "callClient",
            scienceType.tribeInfo => "tribe",
            scienceType.scanArea => "world",
            _ => null,
        };
        if (opens != null) Stage.Messages.Send(Notices.showActiveGMTip, opens);
    }
}
