namespace Lamplight.Game.Flow;

/// <summary>A goal with a counter and a reward.</summary>
public sealed partial class MissionData
{
    public int ID; // main missions up to 799, guide missions 800 to 899
    public misType type;
    public string typeStr = ""; // its name in the table
    public string misContent = "";
    public string misInfo = "";
    public string flowStep = ""; // the lesson that follows the reward
    public string misEvent = ""; // the scene that follows the reward
    public int curNum, defNum;
    public int lowLv;
    public int conditionId; // what the deed must be about; 0 anything
    public int accumulated; // above 0 each deed adds, else a deed states what has been reached
    public int rewardA, rewardANum;
    public int punishmentId, punishmentNum;
    public int isActiveOnce; // 1 comes once: main and guide missions
    public int liveArea; // 1 is given by the living area
    public bool hasGeted;
    public bool hasChoiced;
    public int needSubmit; // above 0 it is finished by handing in goods
    public DateTime date;

    public bool IsMain => isActiveOnce == 1 && ID <= 799;

    /// <summary>A room has to reach a level; which one is its condition.</summary>
    public bool AsksForLevel => type is >= misType.upgradeBuilding_101 and <= misType.upgradeBuilding_125;

    /// <summary>The highest of all rooms that it is about.</summary>
    int? LevelReached => HomeFieldManager.Instance.GetActivedBuildingListByID(conditionId).Max(room => (int?)room.data.level);

    /// <summary>A week is enough for two levels; nobody asks for what a room of this kind, or the store, has already.</summary>
    public bool IsWithinReach => AsksForLevel ? defNum - LevelReached is 1 or 2 : !(Missions.StockFor(type) >= defNum);

    /// <summary>Somebody wishes for it.</summary>
    public MissionData Offer()
    {
        var offer = Clone();
        offer.CountLevel();
        return offer;
    }

    /// <summary>The player promises it.</summary>
    public void Accept()
    {
        hasChoiced = true;
        CountLevel();
    }

    /// <summary>So much more has been done, or there is so much by now. A lower room of the kind takes nothing back.</summary>
    public void Count(int num) => curNum = accumulated >= 1 ? curNum + num : AsksForLevel ? Math.Max(curNum, num) : num;

    /// <summary>A level that has been reached already counts.</summary>
    void CountLevel()
    {
        if (AsksForLevel) curNum = Math.Min(LevelReached ?? 0, defNum);
    }

    public bool IsGuide => ID is >= 800 and <= 899;

    /// <summary>Nobody is asked to fight with a gun that the turret hasn't got.</summary>
    public bool HasItsGun => type is not (misType.missleInBattle or misType.canInBattle or misType.mineInBattle or misType.UAVFightInBattle)
        || GameInfo.Instance.battery?.data.weaponDataDic.GetValueOrDefault(conditionId) is { isActive: true };

    public void Init() => type = Enum.Parse<misType>(typeStr);

    /// <summary>A saved one asks for as much as today's table, whose words it shows.</summary>
    public void InitByDef()
    {
        if (!GameInfo.Instance.misDefData.TryGetValue(ID, out var row)) return;
        (defNum, curNum) = (row.defNum, Math.Min(curNum, row.defNum));
    }

    public MissionData Clone() => (MissionData)MemberwiseClone();

    /// <summary>A report about anything counts for every mission of its kind, but not the other way round.</summary>
    public bool IsAbout(misType type, int conditionId) => this.type == type && (conditionId == 0 || conditionId == this.conditionId);

    /// <summary>What has long been researched needs no further deed.</summary>
    public void Flash()
    {
        if (type == misType.activeSC && ResearchCenter.Knows(conditionId)) curNum = 1;
    }

    /// <summary>What nobody can research for it before the centre rises.</summary>
    public ScienceData? LockedResearch => Research is { IsOpen: false } research ? research : null;

    /// <summary>What somebody reads who asks how it is done, or what everybody waits for.</summary>
    public string Advice => Research is { } research && research == GameInfo.Instance.researchCenter?.curScData ? "misInfo_learning"
        : AsksForLevel && HomeFieldManager.InstanceOrNull?.GetBuildingByID(conditionId) is { data.inUpgrade: true } ? "misInfo_rising"
        : misInfo;

    ScienceData? Research => type switch
    {
        misType.createBuilind => new NewRoomOrder(conditionId).MissingResearch,
        misType.activeSC => GameInfo.Instance.researchCenter?.data.scienceDataList.Find(research => research.ID == conditionId),
        _ => null,
    };

    /// <summary>
    /// "3/10"; none for what is done at once. Rooms count their levels from 1, and what nobody can research yet
    /// waits for the centre.
    /// </summary>
    public string? Progress
    {
        get
        {
            if (LockedResearch is { } research)
                return $"{GUItool.NameOf(Ids.reseachCenterID)} {GameInfo.Instance.ResearchLevel + 1}/{research.activeLevel + 1}";
            return accumulated == 0 && defNum <= 1 ? null : Rate(curNum);
        }
    }

    /// <summary>So much of what is asked for.</summary>
    public string Rate(int done)
    {
        var first = AsksForLevel ? 1 : 0;
        return $"{done + first}/{defNum + first}";
    }

    public bool IsFinished()
    {
        if (type == misType.createBuilind && HomeFieldManager.InstanceOrNull?.GetActivedBuildingListByID(conditionId).Count is > 0 and var rooms)
            curNum = rooms;
        return curNum >= defNum;
    }
}
