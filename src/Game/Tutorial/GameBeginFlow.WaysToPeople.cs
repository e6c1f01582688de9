namespace Lamplight.Game.Tutorial;

// Ways to customers, staff and squads. Each names its taps from the last to the first.
public sealed partial class GameBeginFlow
{
    /// <summary>The bubble of somebody who stands at the gate and waits for an answer.</summary>
    static SceneObject? Waiting(Predicate<Client> isMeant) => Home.allClientsList.Find(visitor =>
        visitor.Exists() && visitor.actionState == ActionState.waitForEvent && visitor.moodUnit.Exists() && isMeant(visitor))?.moodUnit!.Object;

    /// <summary>To an idle squad and where it shall go, or to one that is called back from its patrol, or to a new one.</summary>
    /// <param name="what">What they shall bring, or <see cref="CrewMission.Patrol"/>.</param>
    IEnumerable<Wait> LeadToSquad(int what)
    {
        if (!IsBuilt(Ids.campID)) return LeadToBuilding(Ids.campID);
        var away = SquadsAway();
        return Lead(() => SquadsAway() > away,
            () => In<SoldierTypeChoiceWin>(kinds => kinds.confirmBut),
            () => In<CampPanelB>(camp => camp.uiUnitBG.Object.All<CampTeamActionDetailUnit>()
                .FirstOrDefault(trip => trip.Object.IsShown && what == (trip.type == CrewMission.Patrol ? trip.type : trip.outputId))?.starBut),
            () => In<CampPanelB>(camp => camp.unitList.Find(card => card.showMisBut.Object.IsShown)?.showMisBut),
            () => In<CampPanelB>(camp => camp.unitList.Find(card => card.data is { InWork: true, misType: CrewMission.Patrol })?.atOnceMisBut),
            () => In<CampPanelB>(camp => camp.unitList.Find(card => card.data == null)?.addBut),
            () => ButtonOf(Room(Ids.campID), 1));

        static int SquadsAway() => Home.GetBuildingsByID(Ids.campID).Sum(camp => camp.teamList.Count(team => team.InWork));
    }

    IEnumerable<Wait> LeadToResearcher() => LeadInto("CharacterPanel", () => ButtonOf(Game.researchCenter, 1));

    /// <summary>Potato cakes or something else onto a shelf, if nothing can be bought there; to the kitchen when nothing is left.</summary>
    IEnumerable<Wait> LeadToShelf() =>
        Room(Ids.wareHouseID) is not WareHouse { HasStock: false } shop ? LeadToShelf(PotatoCake, shelved => shelved > 0)
        : Game.GetObjStoredNum(PotatoCake) > 0 ? LeadToShelf(PotatoCake, shelved => shelved == PotatoCake)
        : shop.Unshown.Any() ? LeadToFreeShelf(shop)
        : LeadToGoods(PotatoCake);

    IEnumerable<Wait> LeadToShelf(int goods, Predicate<int> isEnough) => !Room(Ids.wareHouseID).Exists() ? LeadToBuilding(Ids.wareHouseID) : Lead(
        () => Room(Ids.wareHouseID) is not { } shop || shop.data.saleItemList.Exists(isEnough),
        () => In<WarehousePanelB>(panel => SwitchOf(panel, goods)),
        () => ButtonOf(Room(Ids.wareHouseID), 1));

    /// <summary>Better goods onto a shelf; when none is left that doesn't lie on one, to where the simplest of them are made.</summary>
    IEnumerable<Wait> LeadToSaleOf(int grade)
    {
        var kinds = Game.itemDefData.Values.Where(item => item.step == grade && item.canProduce == 1).OrderBy(item => item.activeLevel).ToList();
        return kinds.Find(item =>
            Game.GetObjStoredNum(item.ID) > 0 && Room(Ids.wareHouseID)?.data.saleItemList.Contains(item.ID) == false) is { } stored
            ? LeadToShelf(stored.ID, shelved => shelved == stored.ID)
            : LeadToGoods(kinds[0].ID);
    }

    /// <summary>To whoever waits at the counter, one after the other; before that, something has to be on a shelf.</summary>
    IEnumerable<Wait> LeadToSale()
    {
        yield return Run(LeadToShelf());
        var shop = Room(Ids.wareHouseID);
        if (FirstInLine(shop) == null) yield break;
        ClearView();
        SlideTo(shop);
        yield return Run(Lead(() => FirstInLine(shop) == null, () => FirstInLine(shop)));
    }

    /// <summary>Into a room that nobody runs, and to whoever is most awake.</summary>
    IEnumerable<Wait> LeadToNewAdministrator(Building? room)
    {
        if (!room.Exists()) yield break;
        SlideTo(room);
        yield return Run(Lead(() => room.actorList.Count > 0,
            () => In<CharacterPanel>(panel => panel.choiceActorBut),
            () => In<CharacterPanel>(panel => MostAwake(panel.charUnitList)),
            () => In<FactoryPanelB>(panel => panel.adminUnitList.Find(place => !place.actor.Exists())?.addBut.Get<Widget>()),
            () => ButtonOf(room, 1)));
    }

    /// <summary>First among those who have nothing to do: whoever runs another room would be missed there.</summary>
    static Widget? MostAwake(List<AdminUIUnit> cards)
    {
        var rested = cards.Where(card => card.actor?.data.physicalV > WellRested)
            .MaxBy(card => (!card.actor!.mBuilding.Exists(), card.actor.data.physicalV));
        return (rested ?? cards.ElementAtOrDefault(1) ?? cards.FirstOrDefault())?.Get<Widget>();
    }

    IEnumerable<Wait> LeadToNewManager() =>
        LeadToNewStaff(Staff.adminstorDataList, Ids.adminHouseID, 1, () => In<AdminHousePanel>(panel => panel.callBut));

    /// <summary>To the call for another crew, first into the newest quarters; where every bed is taken, to more of them.</summary>
    IEnumerable<Wait> LeadToNewCrew()
    {
        var homes = Home.GetActivedBuildingListByID(Ids.trainRoomID);
        if (homes.Where(AdminstorManager.HasBed).MinBy(home => home.index == FirstHome) is { } home)
            return LeadToNewStaff(Staff.crewDataList, home, 2, () => In<TrainingRoomPanel>(panel => panel.callBut));
        // The first level makes room for a second crew; after that another house costs less.
        return homes.Find(room => room.data.level == 0) is { } small && Game.ResearchLevel > 0
            ? LeadToUpgrade(small, () => AdminstorManager.HasBed(small))
            : LeadToBuilding(Ids.trainRoomID);
    }

    const int OwnPanel = 1; // of the buttons round a house

    /// <summary>Into a house of theirs with a free bed; where all are taken, nobody can be called before the house has grown.</summary>
    IEnumerable<Wait> LeadToNewStaff(List<ActorData> staff, int kind, int button, Func<SceneObject?> call)
    {
        var home = Home.GetActivedBuildingListByID(kind).Find(AdminstorManager.HasBed) ?? Room(kind);
        return !home.Exists() ? LeadToBuilding(kind)
            : home.data.hasBuilded && !AdminstorManager.HasBed(home) ? LeadToUpgrade(home, () => AdminstorManager.HasBed(home))
            : LeadToNewStaff(staff, home, button, call);
    }

    /// <summary>To the call for somebody new, and then to whoever answers it.</summary>
    IEnumerable<Wait> LeadToNewStaff(List<ActorData> staff, Building? home, int button, Func<SceneObject?> call)
    {
        if (!home.Exists()) yield break;
        SlideTo(home);
        var known = staff.Count;
        yield return Run(Lead(() => Applicant(home.ID) != null || staff.Count > known,
            () => In<CallAdminWin>(window => window.callAdminBut),
            call,
            () => ButtonOf(home, UnitTypeClickUnit.IsTooDarkToCall ? OwnPanel : button)));
        if (Applicant(home.ID) == null) yield break;
        SlideTo(Game.battery);
        yield return Run(LeadToApplicant(() => staff.Count > known, home.ID));
    }

    IEnumerable<Wait> LeadToApplicant(Func<bool> done, int room = 0) => Lead(done,
        () => In<EventShowPanel>(panel => panel.askJobWin.agreeBut),
        () => Applicant(room)?.moodUnit?.Object);

    /// <summary>To the managers, and among them to one who has learnt enough.</summary>
    IEnumerable<Wait> LeadToPromotion(MissionData mission) => LeadToDeed(mission,
        () => In<CharacterPanel>(staff => staff.charUnitList.SelectMany(card => card.upgradeUnit.upgradeButs)
            .FirstOrDefault(rise => rise.Object.IsShown && rise.CanBeUsed)),
        () => In<CharacterPanel>(staff => staff.charUnitList.Find(card => card.upgradeSign.Active)?.fold.toggle),
        () => MainUIPanel.InstanceOrNull?.characterBut.Object);

    /// <summary>To the radio of the barracks, and then to the hero who has heard it.</summary>
    IEnumerable<Wait> LeadToHero(MissionData mission) => !IsBuilt(Ids.barracksID) ? LeadToBuilding(Ids.barracksID) : LeadToDeed(mission,
        () => In<EventShowPanel>(panel => panel.askJobWin.agreeBut),
        () => Waiting(visitor => visitor.eventData is { type: infoType.askForJob } and var about && AdminstorManager.IsHero(about)),
        () => In<CallHeroWin>(call => call.GetMatIDList().Count > 0 ? call.callBut : call.matList.Object.All<CallHeroMatUnit>()
            .FirstOrDefault(find => find.isActive)?.isClick),
        () => In<BarracksPanel>(barracks => barracks.callHeroBut),
        () => ButtonOf(Room(Ids.barracksID), 1));

    /// <summary>To the merchant who sells cargo airships, and later to the one that stands at home.</summary>
    IEnumerable<Wait> LeadToAirship() => Airships.InService > 0
        ? LeadInto(nameof(HomeFeitingPanel), () => Airships.Instance.AtHome is [var ship, ..] ? Airships.Instance.Of(ship)!.Object : null)
        : Lead(() => Airships.InService > 0,
            () => In<BusinessmanPanel>(deal => deal.airship.buyBut),
            () => Waiting(visitor => visitor.visit is TravellingMerchant));
}
