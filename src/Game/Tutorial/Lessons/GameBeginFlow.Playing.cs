namespace Lamplight.Game.Tutorial;

// All lessons, and how one is played. Those with a story of their own have it in the files beside this one.
public sealed partial class GameBeginFlow
{
    Dictionary<flowStep, Func<IEnumerable<Wait>>>? lessons;
    int talksHeard; // since the game was opened

    /// <summary>A lesson that isn't here waits for the part of the game that it is about.</summary>
    Dictionary<flowStep, Func<IEnumerable<Wait>>> Lessons => lessons ??= new()
    {
        [flowStep.dropFromRocket] = Land,
        [flowStep.callFirstCrew] = CallFirstCrew,
        [flowStep.firstScrapFactoy] = () => Teach("firstScrapChatListA", () => LeadToBuilding(Ids.scrapFactoyID)),
        [flowStep.firstMine] = () =>
            Teach("firstMineChatListA", () => LeadToCrop<ScrapFactoryPanel>(Room(Ids.scrapFactoyID), ScrapIron), Ids.scrapFactoyID),
        [flowStep.atOnceProduce] = () => Teach("mulSpeedChatListA", () => LeadToHarvest(Ids.scrapFactoyID)),
        [flowStep.drageCave] = () => Teach("drageCaveChatListA", LeadToDigging),
        [flowStep.mineCave] = () => Say("mineCaveChatListA"),
        [flowStep.firstFactory] = () => Teach("firstFactoryChatListA", () => LeadToBuilding(Ids.foodFactoryID)),
        [flowStep.firstProduct] = FirstProduct,
        [flowStep.mulSpeedProduce] = SpeedUpFactory,
        [flowStep.firstAdminTip] = FirstAdministrator,
        [flowStep.setAdminToWork] = IntroduceAdministrator,
        [flowStep.firstGreenhouse] = FirstGreenhouse,
        [flowStep.firstPlant] = () =>
            Teach("firstPlantChatListA", () => LeadToCrop<GreenhousePanel>(Room(Ids.greenHouseID), Potatoes), Ids.greenHouseID),
        [flowStep.addCrew] = () => Teach("addCrewChatList", () => LeadToNewCrew()),
        [flowStep.resetCrewPhyical] = RestCrew,
        [flowStep.addAdmin] = () => Room(Ids.adminHouseID).Exists() ? [] : Say("addAdminChatList"),
        [flowStep.callAdmin] = () => Teach("callAdminChatList", LeadToNewManager),
        [flowStep.chengeAdmin] = ChangeAdministrator,
        [flowStep.foodNum] = () => Say("foodNumChatListA"),
        [flowStep.firstPowerFactory] = () => Say("firstPowerFactoryChatList"),
        [flowStep.mulPowerStation] = SpeedUpPowerStation,
        [flowStep.activeRC] = () => Teach("activeRCChatList", LeadToCentre, Ids.reseachCenterID),
        [flowStep.addRCAdmin] = () => Teach("addRCAdminChatList", LeadToResearcher, Ids.reseachCenterID),
        [flowStep.firstResearch] = FirstResearch,
        [flowStep.warehouse] = () => Say("warehouseChatListA"),
        [flowStep.resetPhycical] = () => Say("resetPhycicalChatListA"),
        [flowStep.firstClientSale] = FirstSale,
        [flowStep.goodSale] = FillShelves,
        [flowStep.showAutoOrder] = SellAlone,
        [flowStep.callClientB] = CallCustomers,
        [flowStep.showThief] = () => ShowIntruder<Thief>("发现小偷。。。", "showThiefChatList"),
        [flowStep.showRober] = () => ShowIntruder<Rob>("发现强盗。。。", "showRobChatList"),
        [flowStep.showZombie] = ShowZombies,
        [flowStep.showZombieB] = ShowTurret,
        [flowStep.showZombieC] = ShowZombieWave,
        [flowStep.goExplore] = () => ExplorePanel.Instance.begun > 0 ? [] : Teach("goExploreChatList", LeadToJourney),
        [flowStep.showBattery] = RepairTurret,
    };

    static HomeFieldManager Home => HomeFieldManager.Instance;
    static GameInfo Game => GameInfo.Instance;
    static AdminstorManager Staff => AdminstorManager.Instance;

    IEnumerable<Wait> ShowGuildAction(flowStep step)
    {
        if (NeverSkipped.Contains(step)) isHiring = true;
        yield return NextFrame;
        yield return Until(NobodyTalks);
        if (step != flowStep.dropFromRocket) yield return Seconds(1);
        yield return Run(Tell(step));
    }

    /// <summary>Whoever leaves while the finger still shows the way has heard the words, and needn't hear them again.</summary>
    IEnumerable<Wait> Tell(flowStep step)
    {
        foreach (var part in Lessons.TryGetValue(step, out var lesson) ? lesson() : [])
        {
            var before = talksHeard;
            yield return part;
            if (talksHeard > before) IsOver(step);
        }
        IsOver(step);
    }

    void IsOver(flowStep step)
    {
        if (!waiting.Remove(step)) return;
        if (!hasActivedStep(step)) hasActivedStepList.Add(step);
        SaveData();
    }

    static bool NobodyTalks() => !DialogPanel.SomebodyTalks;

    /// <summary>What most lessons are: a talk, with a look at the room that it is about, and then the way to do it.</summary>
    IEnumerable<Wait> Teach(string talk, Func<IEnumerable<Wait>> way, int about = 0)
    {
        if (about > 0) SlideTo(Room(about));
        yield return Run(Say(talk));
        yield return Run(way());
    }

    /// <summary>While the caretaker says what runs low, the board shows how little of it there is.</summary>
    IEnumerable<Wait> FirstGreenhouse()
    {
        yield return Until(() => NobodyTalks() && !Panels.CoverGame);
        ClearView();
        var board = MainUIPanel.Instance.Object.GetBelow<TopActorUnit>();
        if (board != null) yield return Run(board.ShowStock(Potatoes));
        yield return Run(Say("firstGreenhouseChatListA"));
        board?.board.Active = false;
        yield return Run(LeadToBuilding(Ids.greenHouseID));
    }

    /// <summary>Behind a door that was locked: two words about it, and the finger on what is ours now.</summary>
    public void ShowOpenedRoom(Building room, string talk) => Run(Open(room, talk));

    IEnumerable<Wait> Open(Building room, string talk)
    {
        if (!SkipsLessons) yield return Run(Say(talk));
        if (room.Exists()) ShowFingerForObj(room.Object);
    }

    /// <summary>Clears the view, plays a talk and waits for its end.</summary>
    IEnumerable<Wait> Say(string talk)
    {
        // Whoever is in the middle of something, or away from home, may finish it first.
        yield return Until(() => NobodyTalks() && !Panels.CoverGame && Game.InHome);
        ClearView();
        Play(talk);
        yield return Until(NobodyTalks);
        talksHeard++;
    }

    void Play(string talk) => DialogPanel.Instance.FlashData(Talks.Get(Stage.Texts, talk), true);

    static void ClearView()
    {
        UICameraManager.Instance.HidePanels();
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
    }

    static void SlideTo(UnitBase? room) => SlideTo(room.Exists() ? room.Object : null);

    static void SlideTo(SceneObject? thing)
    {
        if (thing.Exists()) SlideTo(thing.WorldPosition);
    }

    /// <summary>Into the middle of the picture, clear of the notices above and the talk below.</summary>
    static void SlideTo(Vector3 place)
    {
        const float Lower = 8;
        CamContrallor.Instance.SliderToPos(place + Lower * Vector3.UnitY, true);
    }

    static Building? Room(int id) => Home.GetBuildingByID(id);

    static bool IsBuilt(int id) => Room(id) is { data.hasBuilded: true };

    /// <summary>A part of a panel that stands in this game; none while the panel is closed.</summary>
    static SceneObject? In<T>(Func<T, Widget?> part) where T : PanelBase =>
        Only<T>.OrNull is { IsOpen: true } panel && part(panel) is { } widget && widget.Exists() ? widget.Object : null;
}
