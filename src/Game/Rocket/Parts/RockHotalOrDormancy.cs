namespace Lamplight.Game.Rocket;

/// <summary>
/// The passenger deck: a hotel in which guests pay by the night, or a room full of pods for those who want to sleep until the
/// Ember lands. Its places are filled from the warehouse. Whoever has a ticket for the flight is kept here as well.
/// </summary>
public sealed partial class RockHotalOrDormancy : RocketPart
{
    const int Places = 30;
    const int BetweenGuests = 10, BetweenSleepers = 60; // seconds from one call to the next
    const int PowerToSleep = 10;

    public List<ActorData> actorDataList = []; // who has a ticket
    public List<BedData> bedDataList = [];
    public List<DormancyData> dormancyDataList = [];
    public int updataNum; // seconds since the last call

    bool hasFoundPassengers; // those of the saved game

    static GameInfo Game => GameInfo.Instance;

    public bool IsHotel => data.inBedMode;

    /// <summary>What goes into a free place, and how many of the places can be used.</summary>
    public int Furniture => IsHotel ? Ids.bedID : Ids.dormancyID;
    public int Usable => IsHotel
        ? bedDataList.Count(bed => bed.state is BedData.Free or BedData.Taken)
        : dormancyDataList.Count(pod => pod.state is DormancyData.Free or DormancyData.Taken);
    public int Taken =>
        IsHotel ? bedDataList.Count(bed => bed.state == BedData.Taken) : dormancyDataList.Count(pod => pod.state == DormancyData.Taken);
    public int Free => Usable - Taken;

    /// <summary>A night, or the whole journey.</summary>
    public override int GetOriPriceV() => IsHotel
        ? GuestPrice(Game.rocketBedRate, Ids.ratesKnown, 500 + 50 * Game.ResearchLevel)
        : GuestPrice(Game.rocketPodRate, Ids.ratesKnown, 2000 + 1000 * Game.ResearchLevel);

    public override void UpdateFunction()
    {
        base.UpdateFunction();
        ForgetTheDead();
        if (!CanShowUI()) return;
        FurnishOne();
        ShowLodgers();
        if (IsHotel) PassSecondInHotel();
        else if (Game.powerStation is { } power && power.GetCurCapcity() <= PowerToSleep) LoseSleeper();
        if (++updataNum < (IsHotel ? BetweenGuests : BetweenSleepers)) return;
        updataNum = 0;
        if (HasRoomForCall && !HomeBattle.Instance.IsFought) RocketGuests.AskClientToRocketByRadio(this, 1);
    }

    /// <summary>The hotel has to be known before strangers find it.</summary>
    bool HasRoomForCall => IsHotel
        ? bedDataList.Exists(bed => bed.HasPos()) && Game.researchCenter?.ItemIsActived(Ids.hotelKnown) == true
        : dormancyDataList.Exists(pod => pod.state == DormancyData.Free);

    /// <summary>A bed or pod from the warehouse takes the first place that has none, or only a broken one.</summary>
    void FurnishOne()
    {
        if (Game.GetObjStoredNum(Furniture) <= 0) return;
        var place = IsHotel
            ? bedDataList.FindIndex(bed => bed.state is BedData.None or BedData.Broken)
            : dormancyDataList.FindIndex(pod => pod.state is DormancyData.None or DormancyData.Dead);
        if (place < 0) return;
        Game.SubObjFormWareHouse(Furniture, 1);
        if (IsHotel) bedDataList[place] = new BedData { state = BedData.Free };
        else dormancyDataList[place] = new DormancyData { state = DormancyData.Free };
        needSave = true;
    }

    void LoseSleeper()
    {
        if (dormancyDataList.Find(pod => pod.state == DormancyData.Taken) is not { } pod) return;
        (pod.state, needSave) = (DormancyData.Dead, true);
        Notices.ShowLine(Text("休眠舱供电不足。有人死亡!"));
    }

    /// <summary>Asks a crew to turn the hotel into pods, or back. False when nobody comes.</summary>
    public bool OnAskWorkToBuildingHotalOrDormany()
    {
        if (!RocketManager.Instance.CallWorkerToRepairRocket(ID)) return false;
        Notices.ShowTip(Text("维修信息发布成功"));
        return true;
    }

    protected override void OnReworked() => OnSwitch();

    /// <summary>The other furniture comes in. What still stood goes back to the warehouse, the last guests pay, and the till is emptied.</summary>
    public void OnSwitch()
    {
        data.weekProfitV += bedDataList.Sum(bed => bed.payNum);
        if (Usable > 0) Game.AddObjToWareHouse(Furniture, Usable, true);
        data.inBedMode = !data.inBedMode;
        MakePlaces();
        PayOut();
        needSave = true;
        InitLights();
    }

    void MakePlaces()
    {
        bedDataList = IsHotel ? [.. Enumerable.Range(0, Places).Select(_ => new BedData())] : [];
        dormancyDataList = IsHotel ? [] : [.. Enumerable.Range(0, Places).Select(_ => new DormancyData())];
    }

    public override void ResetWeekProfit() => PayOut();

    void PayOut()
    {
        if (data.weekProfitV < 1) return;
        Game.AddOrSubCoin(data.weekProfitV);
        (data.weekProfitV, needSave) = (0, true);
    }

    public override void InitLights()
    {
        base.InitLights();
        var isOpen = CanShowUI() && !isShut;
        Show("hotel", isOpen && IsHotel);
        Show("sleep", isOpen && !IsHotel);
        ShowLodgers();
    }

    /// <summary>Some of those who have a bed stand about in the room.</summary>
    void ShowLodgers()
    {
        if (Object.Find("lodgers") is not { } places) return;
        var guests = isShut ? [] : bedDataList.Where(bed => bed.state == BedData.Taken).Select(bed => bed.curActorId).ToList();
        foreach (var (place, lodger) in places.Children.Index())
        {
            lodger.Active = place < guests.Count;
            if (lodger.Active) lodger.Get<Figure>()!.look = "p." + guests[place];
        }
    }

    public override void LoadCurData()
    {
        base.LoadCurData();
        MakePlaces();
        Fill(bedDataList, data.bedDataStrList);
        Fill(dormancyDataList, data.dormancyStrDataList);
        Run(FindPassengers());
    }

    static void Fill<T>(List<T> places, string saved) where T : class
    {
        foreach (var (place, known) in SavedText.ReadInnerRecords<T>(saved).Index())
            if (place < places.Count) places[place] = known;
    }

    /// <summary>Once the staff is there.</summary>
    IEnumerable<Wait> FindPassengers()
    {
        yield return Until(() => AdminstorManager.InstanceOrNull is { isInit: true });
        foreach (var stamp in data.livedActorDatestampList)
            if (AdminstorManager.Instance.GetActorDataByDateStamp(stamp) is { } person) OnAddOrSubActor(person, true);
        hasFoundPassengers = true;
    }

    /// <summary>Gives somebody a ticket, or takes it back.</summary>
    public void OnAddOrSubActor(ActorData actorData, bool isAdd)
    {
        actorData.hasRockedTicket = isAdd;
        if (!isAdd) actorDataList.Remove(actorData);
        else if (!actorDataList.Contains(actorData)) actorDataList.Add(actorData);
        needSave = true;
    }

    /// <summary>Tickets of those who have died or left are free again.</summary>
    void ForgetTheDead()
    {
        var staff = AdminstorManager.Instance;
        actorDataList.RemoveAll(person =>
            !staff.adminstorDataList.Contains(person) && !staff.crewDataList.Contains(person) && !staff.soldierDataList.Contains(person));
    }

    public override void SaveCurData(int curWeek)
    {
        if (IsHotel) data.bedDataStrList = SavedText.InnerRecords(bedDataList);
        else data.dormancyStrDataList = SavedText.InnerRecords(dormancyDataList);
        if (hasFoundPassengers) data.livedActorDatestampList = actorDataList.ConvertAll(person => person.dateStamp);
        base.SaveCurData(curWeek);
    }
}
