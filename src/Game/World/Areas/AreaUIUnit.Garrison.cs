namespace Lamplight.Game.World;

// The garrison: it eats a little every minute, goes when there is nothing left, and sends home each day what the place yields.
public sealed partial class AreaUIUnit
{
    const float LeastOutput = .2f, MostOutput = 2;
    const float MealShare = .3f, MedicineShare = .4f, AirShare = .3f, AirOfThePost = 10;
    const float CrystalRate = .2f, RaidRate = .1f;
    const float Awake = .85f, Enough = .5f; // of the raids are noticed in time, once a place yields half of its usual output

    /// <summary>They ask for more when it lasts for so many days.</summary>
    static readonly float[] Reminders = [1, .35f];

    readonly record struct Supply(float Stock, float PerDay)
    {
        public float Days => PerDay > 0 ? Stock / PerDay : 0;

        public bool FallsBelow(float days, float left) => Stock >= days * PerDay && left < days * PerDay;
    }

    /// <summary>Seconds between two meals.</summary>
    public const float flashInterval = 60;

    float sinceTick = Stage.Current.Chance.Range(0f, flashInterval); // they don't all eat at once

    /// <summary>The player is still packing for them; they don't eat yet.</summary>
    public bool IsNew => pepleMapData.isUnpacking;

    Dictionary<int, int> Soldiers => pepleMapData.GetSoldierDic();

    public int GetSoldierTotalValue() => AreaBattle.Strength(Soldiers);

    /// <summary>A strong garrison can dig, a weak one has to watch.</summary>
    public float GetOutputRate() => Math.Clamp(2f * GetSoldierTotalValue() / Strength, LeastOutput, MostOutput);

    /// <summary>Half of what a place usually yields in a day grows back, whoever is there: none is ever dug out for good.</summary>
    int GrowsPerDay => (pepleMapData.matABase + 1) / 2;

    /// <summary>What there will be of the first material when the next load leaves.</summary>
    public int Stock
    {
        get
        {
            var days = Math.Max(1, (int)TimeSystem.Instance.curDay - pepleMapData.preDay);
            var whole = Game.mapDefData.GetValueOrDefault(pepleMapData.ID)?.matATotalNum ?? pepleMapData.matATotalNum;
            return Math.Min(whole, pepleMapData.matATotalNum + days * GrowsPerDay);
        }
    }

    /// <summary>Nothing is left but what grows back.</summary>
    public bool IsDugOut => Stock <= GrowsPerDay;

    /// <summary>Pieces of the first material that come home each day.</summary>
    public int OutputPerDay => Math.Min((int)(GetOutputRate() * pepleMapData.matABase), Stock);

    /// <summary>Seconds of work a day, as this place makes people hungry.</summary>
    float Toil => (int)TimeSystem.Instance.oneDayTime * (Game.matDefData.GetValueOrDefault(pepleMapData.matA)?.timePrice ?? 0) * .01f;

    /// <summary>How much of this food or medicine they use in a day; at least one.</summary>
    public float GetSoldierUseItemNumPreDay(int objId)
    {
        if (!Game.itemDefData.TryGetValue(objId, out var item)) return 0;
        var heads = Soldiers.Values.Sum() * Toil * GetOutputRate();
        var meals = item.foodPoint >= 1 ? heads * MealShare / item.foodPoint : 0;
        var doses = item.drugPoint >= 1 ? heads * MedicineShare / item.drugPoint : 0;
        return Math.Max(1, meals + doses);
    }

    /// <summary>What their air costs in a day. Whoever is well equipped breathes more.</summary>
    public float GetSoldierUseOxygenPreDay()
    {
        var kit = Soldiers.Where(kind => Game.itemDefData.ContainsKey(kind.Key))
            .Sum(kind => kind.Value * (Game.itemDefData[kind.Key].GetMatPrice() + Game.itemDefData[kind.Key].defCycle));
        return AirOfThePost + Toil * AirShare * kit / Strength;
    }

    Supply Food => new(pepleMapData.foodNum, GetSoldierUseItemNumPreDay(pepleMapData.foodId));
    Supply Medicine => new(pepleMapData.waterNum, GetSoldierUseItemNumPreDay(pepleMapData.waterId));
    Supply Air => new(pepleMapData.oxygenNum, GetSoldierUseOxygenPreDay());

    /// <summary>Days until something runs out.</summary>
    public float DaysLeft => new[] { Food, Medicine, Air }.Min(supply => supply.Days);

    /// <summary>What the bunker has most of; 0 for none.</summary>
    static int MedicineAtHome => Game.wareHouse.warehouseObjDic
        .Where(thing => thing.Value > 0 && ChoiceTypeWinForGarrison.Fits(StockKind.Medicine, thing.Key)).DefaultIfEmpty().MaxBy(thing => thing.Value).Key;

    /// <summary>Soldiers move in. Those who stood there come home, and the next areas can be looked at from here.</summary>
    public void SetSoldier(Dictionary<int, int> soldiers)
    {
        Reserve.Return(Soldiers);
        pepleMapData.Clearsoldier();
        pepleMapData.SetSoldier(soldiers);
        if (Game.GetObjStoredNum(pepleMapData.waterId) < 1 && MedicineAtHome is > 0 and var other) pepleMapData.waterId = other;
        pepleMapData.isUnpacking = true;
        foreach (var area in Neighbours.Select(Areas.Instance.Get).Where(area => !area.IsSeen)) area.pepleMapData.activeStep = 1;
        MyTool.SetAudio("win0");
    }

    /// <summary>They have got what the player gives them, and their life there begins.</summary>
    public void ConfirmSoldier()
    {
        if (IsNew) sinceTick = 0;
        pepleMapData.isUnpacking = false;
    }

    /// <summary>All come home; food and medicine stay behind.</summary>
    public void Withdraw()
    {
        Reserve.Return(Soldiers);
        ClearSoldier();
    }

    public void ClearSoldier()
    {
        pepleMapData.Clearsoldier();
        pepleMapData.isUnpacking = false;
    }

    /// <summary>Time passes at home and therefore out here.</summary>
    public void UpdateFunction(float seconds)
    {
        if ((sinceTick += seconds) < flashInterval) return;
        sinceTick -= flashInterval;
        if (!IsHeld) return;
        if (IsNew)
        {
            // The game ended while they were being packed for: they wait.
            if (MapInfoWinB.InstanceOrNull is not { IsOpen: true }) Tell(Text("物资不足，记得即使补充"));
            return;
        }
        Eat();
        if (IsHeld) Deliver();
        if (IsHeld) FlashSpecailEvent();
        if (IsHeld) FlashDemand();
    }

    void Eat()
    {
        Supply[] supplies = [Food, Medicine, Air];
        var share = flashInterval / TimeSystem.Instance.oneDayTime;
        var left = supplies.Select(supply => Math.Max(0, supply.Stock - share * supply.PerDay)).ToArray();
        (pepleMapData.foodNum, pepleMapData.waterNum, pepleMapData.oxygenNum) = (left[0], left[1], left[2]);
        if (left.Contains(0)) Tell(Text("物资严重短缺，") + Text("损失士兵") + pepleMapData.SubSolidersAsLuckItem());
        else if (left.Zip(supplies).Any(supply => Reminders.Any(days => supply.Second.FallsBelow(days, supply.First)))) Tell(Text("物资不足，记得即使补充"));
    }

    /// <summary>Once a day a load comes home, now and then with crystals on top.</summary>
    void Deliver()
    {
        var today = (int)TimeSystem.Instance.curDay;
        if (today == pepleMapData.preDay) return;
        var (load, wasDugOut) = (OutputPerDay, IsDugOut);
        (pepleMapData.matATotalNum, pepleMapData.preDay) = (Stock - load, today);
        Areas.Instance.BringHome(pepleMapData.matA, load);
        if (Chance.Roll(CrystalRate)) Areas.Instance.BringHome(Ids.enengyID, pepleMapData.enengyBase);
        if (IsDugOut && !wasDugOut) InfoTipManager.Tell(string.Format(Text("area_dug_out"), Name), infoTipType.gather, seconds: 18);
    }

    /// <summary>How likely they are found in each minute of a night. Whoever has hands free to dig also has eyes free to watch.</summary>
    float Danger => RaidRate * (1 - Awake * MathF.Min(1, GetOutputRate() / Enough));

    /// <summary>Whoever sleeps outside is found by the night raiders now and then.</summary>
    void FlashSpecailEvent()
    {
        if (!TimeSystem.Instance.IsNight() || !Chance.Roll(Danger)) return;
        var lost = pepleMapData.SubSolidersAsEvent();
        Tell($"{string.Format(Text("area_raided"), lost)}{(IsHeld ? string.Format(Text("area_survivors"), Soldiers.Values.Sum()) : "")}");
    }

    /// <summary>A warning that leads to the garrison; the last one says that the place is lost.</summary>
    void Tell(string news)
    {
        var words = Name + Text("驻军") + news;
        if (IsHeld) InfoTipManager.Warn(words, () => MapInfoWinB.Instance.FlashData(this));
        else
        {
            ClearSoldier();
            InfoTipManager.Tell(words + Text("area_is_lost"), infoTipType.warring, seconds: 25);
        }
    }
}
