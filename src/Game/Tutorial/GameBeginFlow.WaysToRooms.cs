namespace Lamplight.Game.Tutorial;

// Ways to what is built, made, grown and learnt. Each names its taps from the last to the first.
public sealed partial class GameBeginFlow
{
    /// <summary>To the card of a room, in a cave that may have to be dug first. What nobody knows how to build is researched.</summary>
    IEnumerable<Wait> LeadToBuilding(int id)
    {
        if (new NewRoomOrder(id).MissingResearch is { } research) return LeadToKnowledge(research);
        if (IsFull(id)) return LeadToFreeCave(id);
        var standing = Home.GetBuildingNumById(id);
        return Lead(() => Home.GetBuildingNumById(id) > standing || IsUnderConstruction(id),
            () => In<BuildingChoiceWin>(choice => id == Ids.scrapFactoyID ? choice.mineBuildingWin.builildingBut : null),
            () => In<BuildingChoiceWin>(choice => choice.factoryBuildWin.choicedSCId == id ? choice.factoryBuildWin.confirmBut : null),
            () => In<BuildingChoiceWin>(choice =>
                choice.factoryBuildWin.uiUnitBG.Cells.FirstOrDefault(cell => cell.Get<BuildBuilingUnit>()?.id == id)?.Get<Widget>()),
            () => Home.allCaveList.Find(cave => cave.CanBuilind() && cave.Suits(id))?.Object.GetBelow<BuildingClick>()?.Object,
            () => WayToDig(id));
    }

    /// <summary>No cave is left in which such a room could stand: others do, or there is a locked door.</summary>
    static bool IsFull(int id) => Home.allCaveList.TrueForAll(cave => !cave.Suits(id) || cave.isLock || cave.building.Exists());

    /// <summary>
    /// Whatever stands in the way moves, if there is somewhere to go. Otherwise something has to be torn down, best the
    /// lowest room of which there are most; the player may have another one in mind.
    /// </summary>
    IEnumerable<Wait> LeadToFreeCave(int id)
    {
        var others = Home.allCaveList.Where(cave => cave.Suits(id)).Select(cave => cave.building)
            .OfType<Building>().Where(room => room.Exists() && room.ID != id).ToList();
        if (others.Count > 0 && Home.allCaveList.Exists(cave => cave.IsOrdinary && !cave.building.Exists() && !cave.isLock)) return LeadToMove(others[0]);
        var kinds = others.Where(room => !room.IsHome).GroupBy(room => room.ID);
        if (kinds.MaxBy(kind => kind.Count())?.MinBy(room => room.data.level) is not { } spare) return [];
        Notices.ShowLine(string.Format(Text("caves_full"), GUItool.NameOf(spare.ID)));
        return Lead(() => !spare.Exists() || WarringPanel.Instance.warringWin.IsOpen,
            () => In<BuildingUpgradeWin>(window => window.demolishBut),
            () => ButtonOf(spare, 0));
    }

    /// <summary>To the button that moves a room, as soon as there is an empty cave for it.</summary>
    IEnumerable<Wait> LeadToMove(Building room) => BuildingChoiceWin.NearestFreeTo(room) == null ? LeadToDigging() : Lead(
        () => !room.Exists() || In<BuildingChoiceWin>(choice => choice.canclBuildingBut) != null,
        () => In<BuildingUpgradeWin>(window => window.moveBut),
        () => ButtonOf(room, 0));

    static bool IsUnderConstruction(int id) => Home.GetBuildingsByID(id).Exists(room => !room.data.hasBuilded);

    IEnumerable<Wait> LeadToDigging()
    {
        var open = Home.allCaveList.Count(IsDug);
        return Lead(() => Home.allCaveList.Count(IsDug) > open, () => WayToDig());

        static bool IsDug(Cave cave) => cave.isActive || cave.inDrag;
    }

    static SceneObject? WayToDig(int room = 0)
    {
        if (In<BuildingChoiceWin>(choice => choice.activeCaveWin.confirmBut) is { IsShown: true } button) return button;
        if (Home.allCaveList.Exists(cave => cave.inDrag)) return null; // soon there will be room
        return Home.allCaveList.Where(cave => cave.caveMood.Exists()).OrderBy(cave => !cave.Suits(room))
            .ThenBy(cave => Vector3.Distance(cave.Position, Middle)).FirstOrDefault()?.caveMood!.Object;
    }

    /// <summary>A greenhouse or sorting plant that has nothing to do, if there is one.</summary>
    static Building? Idle(int kind) => Home.GetActivedBuildingListByID(kind).Find(room => room.data.curProduceMat == null) ?? Room(kind);

    /// <summary>Into a greenhouse or a sorting plant, to the card of what shall be worked there; without such a room to a new one.</summary>
    IEnumerable<Wait> LeadToCrop<T>(Building? room, int material) where T : GrowingPanel
    {
        if (!room.Exists()) return LeadToBuilding(material < ScrapIron ? Ids.greenHouseID : Ids.scrapFactoyID);
        if (room.data.curProduceMat != null) SlideTo(room); // they are at it
        return Lead(() => !room.Exists() || room.data.curProduceMat != null,
            () => CardOf<T>(material),
            () => ButtonOf(room, 1));
    }

    /// <summary>Where a crew is sent to grow or sort this, while such a room is open and doesn't yet.</summary>
    static SceneObject? CardOf<T>(int material) where T : GrowingPanel => In<T>(panel => panel.building!.data.curProduceMat?.ID == material ? null
        : panel.uiUnitBG.Cells.Select(cell => cell.Get<CropCard>()).FirstOrDefault(card => card?.obj.id == material)?.beginBut);

    /// <summary>
    /// To the button that ends a batch at once, first to a new batch if the last one has come in. Nothing else is asked for before
    /// that, so whoever has spent all water gets it free.
    /// </summary>
    IEnumerable<Wait> LeadToHarvest(int roomId)
    {
        if (!IsBuilt(roomId))
        {
            yield return ToEnd(LeadToBuilding(roomId));
            yield break;
        }
        var (room, isSorted) = (Room(roomId)!, roomId == Ids.scrapFactoyID);
        if (room.data.curProduceMat == null)
            yield return ToEnd(isSorted ? LeadToCrop<ScrapFactoryPanel>(room, ScrapIron) : LeadToCrop<GreenhousePanel>(room, Potatoes));
        if (room.Exists() && room.data.curProduceMat is { } batch && Game.curdiamond < MyTool.GetAtonceCost(batch.GetBatchCycle(room)))
            Hurry.GiveFinish(room);
        yield return ToEnd(Lead(
            () => !room.Exists() || room.data.curProduceMat == null,
            () => isSorted ? In<ScrapFactoryPanel>(panel => panel.atOnceBut) : In<GreenhousePanel>(panel => panel.atOnceBut),
            () => ButtonOf(room, 1)));
    }

    /// <summary>To the card of goods in the factory that can make them, as soon as somebody knows how.</summary>
    IEnumerable<Wait> LeadToGoods(int goods)
    {
        if (Unlearnt(goods) is { } research) return LeadToKnowledge(research);
        var maker = Game.itemDefData[goods].building;
        if (Room(maker) is not { } room) return LeadToBuilding(maker);
        if (Makes(room)) return LeadToWaiting(room, goods);
        return Lead(() => Room(maker) is not { } factory || Makes(factory),
            () => CardOfGoods(goods),
            () => ButtonOf(Room(maker), 2));

        bool Makes(Building factory) => factory.data.lineProcessList.Contains(goods);
    }

    /// <summary>Where a factory is told to make this, while it is open and doesn't yet.</summary>
    static SceneObject? CardOfGoods(int goods) => In<FactoryPanelB>(panel => panel.building!.data.lineProcessList.Contains(goods) ? null
        : panel.uiUnitBG.Cells.Select(cell => cell.Get<FactoryGoods>()).FirstOrDefault(card => card?.item.id == goods)?.makeBut);

    /// <summary>The open factory makes it already, and waits for this.</summary>
    static int AwaitedFor(int goods) => Game.itemDefData.ContainsKey(goods) // 1 is an empty line, and the number of potatoes
        && Only<FactoryPanelB>.OrNull is { IsOpen: true, building: { } factory } && factory.data.lineProcessList.Contains(goods) ? LackingFor(goods) : 0;

    static int LackingFor(int goods) =>
        ItemUnit.RecipeOf(Game.itemDefData[goods]).FirstOrDefault(part => Price.StockOf(part.Key) < part.Value).Key;

    /// <summary>What is on the line already waits for a material, or only for time.</summary>
    IEnumerable<Wait> LeadToWaiting(Building factory, int goods)
    {
        SlideTo(factory);
        if (LackingFor(goods) is > 0 and var lacking) yield return ToEnd(LeadToSource(lacking));
    }

    /// <summary>From what is known about a thing to where it comes from.</summary>
    IEnumerable<Wait> LeadToSource(int thing)
    {
        if (isLeading) yield return Until(() => !isLeading);
        var mine = TakeTurn();
        ItemInfoWin.Instance.FlashDataById(thing);
        yield return ToEnd(FollowWindows());
        EndTurn(mine);
    }

    /// <summary>The best way to get what the open window tells about: from a room of one's own, from outside, or for water.</summary>
    static SceneObject? WayToThing() => In<ItemInfoWin>(info =>
        Array.Find([info.goGreenHouseBut, info.goFacteryBut, info.outputBuildingPosBut, info.goExplore, info.releaseBuyMesBut], way => way.Active));

    static ScienceData? Unlearnt(int goods) => Game.FindScience(ResearchCenter.UnlocksItem, goods) is { IsDone: false } research ? research : null;

    /// <summary>To a research, or to a higher centre as long as that one is closed.</summary>
    IEnumerable<Wait> LeadToKnowledge(ScienceData research) =>
        research.IsOpen ? LeadToResearch(research) : LeadToUpgrade(Game.researchCenter, () => research.IsOpen);

    /// <summary>To what the hotel of the Ember lacks: a way down, a name, a bed.</summary>
    IEnumerable<Wait> LeadToHotel()
    {
        var deck = (RockHotalOrDormancy)RocketManager.Instance.GetRockpartByID(RocketPart.PassengerDeck)!;
        return !deck.CanShowUI() ? LeadToBoulder()
            : Unlearnt(Ids.hotelKnown) is { } research ? LeadToKnowledge(research)
            : deck is { IsHotel: true, Usable: 0 } ? LeadToGoods(Ids.bedID)
            : LeadToPart(deck.ID);
    }

    /// <summary>To whatever makes the main gun stronger by most.</summary>
    IEnumerable<Wait> LeadToBetterGun(MissionData mission) => LeadToDeed(mission,
        () => In<BatteryPanel>(turret => turret.uiUnitBG.Object.All<BatteryWeaponDetailUnit>()
            .Where(detail => detail.upgradeBut.Object.IsShown).MaxBy(detail => detail.Use)?.upgradeBut),
        () => In<BatteryPanel>(turret => turret.uiUnitBG.Cells.FirstOrDefault()?.Get<BatteryWeaponUnit>()?.detailBut),
        () => ButtonOf(Game.battery, 1));

    /// <summary>To the button that lights the engine of the Ember.</summary>
    IEnumerable<Wait> LeadToTest(MissionData mission)
    {
        var engine = RocketManager.Instance.GetRockpartByID(RocketPart.Engine)!;
        return engine.CanShowUI() ? LeadToDeed(mission, () => In<RockEngine_Panel>(panel => panel.fireBut), () => engine.Object) : LeadToBoulder();
    }

    /// <summary>Into a part of the Ember, or to the next boulder that buries it.</summary>
    IEnumerable<Wait> LeadToPart(int id)
    {
        var part = RocketManager.Instance.GetRockpartByID(id)!;
        return part.CanShowUI() ? Lead(() => RocketPanel.Of(id) is { IsOpen: true }, () => part.Object) : LeadToBoulder();
    }

    /// <summary>Into the shaft, and to the first way to break a boulder that can be paid.</summary>
    IEnumerable<Wait> LeadToBoulder()
    {
        var boulder = RocketManager.Instance.stoneManager.Next;
        return Lead(() => !boulder.Exists() || boulder.job.Exists() || !boulder.IsThere,
            () => In<CallStoneWorkerWin>(window => window.openDoorBut.Active ? window.openDoorBut
                : window.ways.Cells.Select(cell => cell.Get<BreakingUnit>()!.callBut).OrderBy(call => !call.CanBeUsed).FirstOrDefault()),
            () => boulder?.Object);
    }

    /// <summary>The lowest room that may rise, first of those that can be paid; where all stand as high as the research centre, that one.</summary>
    static Building? NextToUpgrade => Home.GetAllBuilding()
        .Where(room => room != Game.battery && room.data is { hasBuilded: true, inUpgrade: false }
            && room.UpgradeObstacle() != Notices.cantOverRCLevel)
        .MinBy(room => (!room.CanUpGrade(false), room.data.level)) ?? Game.researchCenter;

    /// <summary>No room rises above the research centre: where one has caught up with it, the centre comes first.</summary>
    IEnumerable<Wait> LeadToLevel(MissionData mission)
    {
        var room = Room(mission.conditionId);
        return LeadToUpgrade(room?.data.level < Game.ResearchLevel ? room : Game.researchCenter, mission.IsFinished);
    }

    IEnumerable<Wait> LeadToUpgrade(Building? room, Func<bool> isHighEnough)
    {
        if (room is { data.inUpgrade: true }) return LeadToFinish(room);
        if (room.Exists() && BuildingUpgradeWin.AirAfter(room) is { } words) return LeadToAir(words);
        return Lead(() => isHighEnough() || room is not { data.inUpgrade: false },
            () => In<BuildingUpgradeWin>(window => window.upgradeBut),
            () => ButtonOf(room, 0));
    }

    /// <summary>It is on its way. Whoever has ten times the pure water that ends the waiting is shown where.</summary>
    IEnumerable<Wait> LeadToFinish(Building room)
    {
        const int HardlyAnything = 10;
        SlideTo(room);
        return room.upgardeMood is { } bar && bar.Exists() && Game.curdiamond >= HardlyAnything * bar.FinishPrice.Parts[0].Num
            ? Lead(() => room is not { data.inUpgrade: true }, () => bar.Exists() ? bar.atOnceBut.Object : null)
            : [];
    }

    /// <summary>Nobody is led to spend what people have to breathe: they breathe less deeply, or something is sold first.</summary>
    IEnumerable<Wait> LeadToAir(string why)
    {
        Notices.ShowLine(why);
        if (!Game.WastesAir) return StorePanel.Exchange != null ? LeadToExchange() : LeadToSale();
        MainUIPanel.InstanceOrNull?.OnShowMainUnitInfo(MainUIInfoShowWin.Oxygen);
        return LeadToRemedy(() => !Game.WastesAir);
    }

    /// <summary>To air cans for water that nobody needs just now.</summary>
    IEnumerable<Wait> LeadToExchange()
    {
        var water = Game.curdiamond;
        return Lead(() => Game.curdiamond < water, () => In<StorePanel>(shop => shop.ExchangeBut), () => MainUIPanel.InstanceOrNull?.storeBut.Object);
    }

    IEnumerable<Wait> LeadToSpeed(Building? factory) => Lead(
        () => factory is not { data.isMulSpeed: false },
        () => In<FactoryPanelB>(panel => panel.addSpeedBut),
        () => factory?.homeClickUnit?.mulSpeedBut.Object,
        () => ButtonOf(factory, 2));

    /// <summary>To the button under the research about steam.</summary>
    IEnumerable<Wait> LeadToPipes()
    {
        var pipes = SteamManager.Instance;
        var research = Game.researchCenter!.data.scienceDataList.Find(known => known.ID == (int)scienceType.powerSteam)!;
        return !research.IsDone ? LeadToKnowledge(research)
            : LeadTo(research, () => pipes.inBuilding || pipes.steamLevel > 0, info => info.steamBuildingG.callWorkerBut);
    }

    /// <summary>A tap on the dark centre asks for what it takes to light it.</summary>
    IEnumerable<Wait> LeadToCentre() => Lead(() => !ResearchCenter.IsDark,
        () => In<ResearchCenterPanel>(panel => panel.activeRCWin.activeBut),
        () => ButtonOf(Game.researchCenter, 0));

    IEnumerable<Wait> LeadToResearch(ScienceData wanted) =>
        LeadTo(wanted, () => wanted.IsDone || Game.researchCenter!.curScData == wanted, info => info.activeBut);

    /// <summary>To a button beside a research.</summary>
    IEnumerable<Wait> LeadTo(ScienceData wanted, Func<bool> done, Func<TechinfoWinB, Button> button) => Lead(
        done,
        () => In<SciencePanel>(tree => button(tree.techeInfoWinB)),
        () => In<SciencePanel>(tree => tree.stepUnitList.SelectMany(row => row.unitList).FirstOrDefault(node => node.ID == wanted.ID)?.Get<Widget>()),
        () => In<SciencePanel>(tree => tree.typeList.Find(tab => tab.scType == wanted.type)?.Get<Widget>()),
        () => ButtonOf(Game.researchCenter, 2));
}
