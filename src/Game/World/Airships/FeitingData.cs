namespace Lamplight.Game.World;

/// <summary>
/// One airship: its power, its level, its hold, and where it is. The map and the bunker show the same record, so the two can't
/// disagree. Its figures are saved with it: an old airship keeps what it was built with.
/// </summary>
public sealed class FeitingData : TravellerData
{
    const float InFlightDays = 2, PartUsed = .8f, GoodsAirshipUses = .3f, LookingDownUses = 1.25f;
    const int ShortestCharge = 30;
    /// <summary>Of what all stations can store. A day of lookout then takes about a seventh of what they make in it.</summary>
    const float LookoutBattery = .08f;

    public bool isActive; // in service
    public bool inHome = true;
    public bool isGoodsType;
    public int index;
    public int level;
    public int baseCost = 50000, stepCost = 20000;
    public float curPower;
    public int stepPower = 300, basePower = 2000;
    public int stepCapcity = 500, baseCapcity = 5000;
    public int stepCongdingTime = 30, baseCongdianTime = 600;
    public int stepSpeedRate = 20, baseSpeed = 200; // thousandths of a unit of the map in a second
    [NotSaved] public float powerUsedRate = 1; // what the weather out on the map makes of its use of power
    public bool inCongdian;
    public bool inFly; // out on the map, or on its way home; the bunker's own one flies about
    public bool helpsInBattle; // the bunker's own one looks down on raids, too
    public bool isLanding; // has left the map and is not unloaded yet
    public List<int> objIdList = [], objNumList = [];

    static float Day => TimeSystem.Instance.oneDayTime;

    /// <summary>How much power it holds. The bunker's own one grows with the stores at home.</summary>
    public int GetDefPower() => !isGoodsType && GameInfo.InstanceOrNull?.powerStation is { } stores && stores.Exists()
        ? (int)(stores.GetMaxCapcity() * LookoutBattery) : basePower + stepPower * level;

    /// <summary>Power used in a second of flight.</summary>
    public float TDP() => powerUsedRate * (isGoodsType ? GoodsAirshipUses : helpsInBattle ? LookingDownUses : 1) * (GetDefPower() * PartUsed / (InFlightDays * Day));

    /// <summary>How full its stores are, from 0 to 1.</summary>
    public float PowerPart => Math.Clamp(curPower / GetDefPower(), 0, 1);

    /// <summary>Days in the air.</summary>
    public float PowerLasts => MathF.Max(0, curPower) / TDP() / Day;

    public string FeitingName() => isGoodsType ? string.Format(Text("货运飞艇"), index + 1) : Text("地堡飞艇");

    public int GetUpgaradeCost() => baseCost + level * stepCost;

    /// <summary>Units of the map in a second.</summary>
    public float GetSpeed() => isGoodsType ? (baseSpeed + level * stepSpeedRate) * .001f : .1f;

    /// <summary>Seconds for a full charge.</summary>
    public int GetDefCongdianTime() => isGoodsType ? Math.Max(ShortestCharge, baseCongdianTime - stepCongdingTime * level) : ShortestCharge;

    public int GetDefCapcity() => baseCapcity + stepCapcity * level;

    public void GoTaget() => inFly = inWalk = true;

    public Dictionary<int, int> GetAllCarried() => Counts.Read(objIdList, objNumList);

    /// <summary>What one more level would make of it.</summary>
    public FeitingData Upgraded()
    {
        var next = (FeitingData)MemberwiseClone();
        next.level++;
        return next;
    }

    public int GetCurCarried() => Weight.Of(GetAllCarried());

    public void SetAllObj(Dictionary<int, int> goods) => Counts.Write(goods, objIdList, objNumList, count => count > 0);

    public Dictionary<int, int> GetSoldierDic() => GetAllCarried().Where(thing => SoldierKinds.IsSoldier(thing.Key)).ToDictionary();

    public Dictionary<int, int> GetCarriedDic() => GetAllCarried().Where(thing => !SoldierKinds.IsSoldier(thing.Key)).ToDictionary();

    static string KeyOf(int slot, bool isGoodsType, int index) => $"feiting_{slot}" + (isGoodsType ? $"_goods_{index}" : "");

    public void Save(Store store, int slot)
    {
        var isCharging = inCongdian;
        inCongdian = false; // nobody goes on charging after a pause
        store.Set(KeyOf(slot, isGoodsType, index), Json.Write(this));
        inCongdian = isCharging;
    }

    /// <summary>What was saved, or a new one with full stores.</summary>
    public static FeitingData Load(Store store, int slot, bool isGoodsType, int index)
    {
        var airship = Json.Read<FeitingData>(store.Text(KeyOf(slot, isGoodsType, index)))
            ?? new FeitingData { isGoodsType = isGoodsType, index = index, curPower = float.MaxValue };
        airship.curPower = MathF.Min(airship.curPower, airship.GetDefPower());
        return airship;
    }
}
