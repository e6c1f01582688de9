namespace Lamplight.Game.Bunker;

// When a factory lacks a part, word gets round where one can be found.
public sealed partial class HomeFieldManager
{
    const int MostWanted = 4, FromNewsToNews = 90;
    const int KeptForParts = 2; // pieces of news
    const float RareFind = .2f, KeySeen = .2f; // each day

    public List<int> buildingPartIdList = []; // what is being looked for

    /// <summary>So much news will still find its way here. Whoever was helped brings some.</summary>
    public int worldInfoNum = 5;

    Routine? lookingForParts;

    public void FlashBuildingPartInfo()
    {
        if (lookingForParts is not { IsRunning: true }) lookingForParts = Run(FlashBuildingPartInfoAction());
    }

    IEnumerable<Wait> FlashBuildingPartInfoAction()
    {
        yield return Seconds(1);
        var missing = GetAllBuilding().FindAll(room => room.isFactory).ConvertAll(room => room.GetMissedPartId()).FindAll(part => part > 0);
        buildingPartIdList.RemoveAll(part => !missing.Contains(part));
        foreach (var part in missing.Except(buildingPartIdList).Where(part => Game.GetObjStoredNum(part) == 0).ToList())
            if (buildingPartIdList.Count <= MostWanted) buildingPartIdList.Add(part);
        if (buildingPartIdList.Count > 0) Announce(Chance.Pick(buildingPartIdList));

        yield return Seconds(FromNewsToNews);
        if (Cave.MissingKey is > 0 and var key && Chance.Roll(KeySeen) && Tipster.Send(key)) TradeNews.InstanceOrNull?.ShowWoldInfoByBanner(Text("key_seen"));

        yield return Seconds(FromNewsToNews);
        if (RocketManager.InstanceOrNull?.GetLostPartId() is > 0 and var lost) CreateWorldSpecailObjInfo(lost);
        else if (buildingPartIdList.Count == 0 && Tribe.AreKnown && worldInfoNum > KeptForParts && Chance.Roll(RareFind)) TellOfRareThing();
    }

    /// <summary>One that the bunker hasn't got. Before anybody knows who is mad for such things the address would be wasted money.</summary>
    void TellOfRareThing()
    {
        var rare = Game.itemDefData.Keys.Where(id => DealTable.IsSpecial(id) && Game.GetObjStoredNum(id) == 0).ToList();
        if (rare.Count > 0) CreateWorldSpecailObjInfo(Chance.Pick(rare));
    }

    /// <summary>
    /// Who has taken a room apart soon comes to sell it back. Of other parts, half of the sellers find the way by themselves
    /// once the neighbourhood is known.
    /// </summary>
    void Announce(int part)
    {
        if (GetBuildingsByID(part / 100).Exists(room => room.isDown))
        {
            CreateSaleBuildingPartClient(part);
            return;
        }
        var isKnown = ResearchCenter.Knows(scienceType.scanArea);
        if (isKnown && part / 100 != Ids.equipFactoryID && Chance.Roll(0.5f)) CreateSaleBuildingPartClient(part);
        else CreateWorldSpecailObjInfo(part);
    }

    /// <summary>Somebody has seen this out there; an informant will come and sell the address.</summary>
    public void CreateWorldSpecailObjInfo(int objId)
    {
        if (!Game.itemDefData.TryGetValue(objId, out var thing) || Game.ResearchLevel < thing.activeLevel || !Tipster.Send(objId)) return;
        if (worldInfoNum > 0)
        {
            var news = DealTable.IsSpecial(objId) ? "在世界发现稀有物件：" : "在世界发现工厂部件：";
            TradeNews.InstanceOrNull?.ShowWoldInfoByBanner(Text(news) + GUItool.NameOf(objId));
            Deeds.Tell(Deed.HeardOfPart, about: objId);
        }
        else Notices.ShowLine("似乎有段时间没有接受到有价值的世界消息了。。。");
        HearMoreOfWorld(-1);
    }

    public void HearMoreOfWorld(int news) => (worldInfoNum, needSave) = (Math.Max(0, worldInfoNum + news), true);

    /// <summary>A part has been brought home. The player sees where it is missing.</summary>
    public void GetBuildingPart(int partId)
    {
        Deeds.Tell(Deed.FoundPart, about: partId);
        if (RocketManager.InstanceOrNull?.GetRockpartByID(partId / 100) is { } part)
            InfoTipManager.Warn(GUItool.NameOf(part.ID) + Text("获得部件"), opens: () => ShowGetBuildingPartWin.Instance.FlashData(partId));
        else if (GetBuildingByID(partId / 100) is { } room) Run(ShowGetBuildingPart(room));
    }

    static IEnumerable<Wait> ShowGetBuildingPart(Building room)
    {
        yield return Seconds(.5f);
        Notices.ShowTip(GUItool.NameOf(room.ID) + Text("获得部件"));
        yield return Seconds(1);
        if (Game.InHome && room.Exists()) CamContrallor.InstanceOrNull?.SliderToBuildingPos(room, false);
    }

    /// <summary>Somebody comes to sell this part, and to fit it.</summary>
    public void CreateSaleBuildingPartClient(int partId) => PartDealer.Come(partId);

    /// <summary>Sends a crew that fits this part into the room; none when nobody can come, and then the player hears why.</summary>
    public ProjectTeamData? ShowHomeRepair(Building building, int partIndex) => Fitters.SendTo(building, partIndex);
}
