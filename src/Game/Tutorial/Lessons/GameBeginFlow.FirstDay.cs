namespace Lamplight.Game.Tutorial;

// The first day: a crew, a mine, a cave, a kitchen.
public sealed partial class GameBeginFlow
{
    const int FirstHome = 41;
    const int Potatoes = 1, ScrapIron = Ids.mineA, PotatoCake = Ids.foodId;

    /// <summary>The landing plays by itself; here only the earth shakes.</summary>
    IEnumerable<Wait> Land()
    {
        MainUIPanel.InstanceOrNull?.ShowOrHidePartAsNewGame(false);
        Run(Home.DropFromRockedt());
        dorpStoneVfx?.Active = true;
        CamContrallor.Instance.ShakeCam();
        yield return Seconds(4);
        dorpStoneVfx?.Active = false;
    }

    /// <summary>
    /// The only people for miles ask for work. They have to build their own beds, also where
    /// those of the last crew were torn down.
    /// </summary>
    IEnumerable<Wait> CallFirstCrew()
    {
        var isFirst = true;
        var isSuccessor = hasActivedStep(flowStep.firstScrapFactoy);
        while (Staff.crewDataList.Count == 0)
        {
            if (PlaceForCrew() is not { } home)
            {
                yield return Seconds(20);
                continue;
            }
            // Whoever has waited too long goes, and the next ones come.
            RandomSystem.Instance.CallActorByBuilding([Ids.stoneAndSteamWorkerID], home, 1, true);
            if (isFirst && !isSuccessor) yield return Run(Say("firstCrewChatListA"));
            yield return Run(Hire("firstCrewChatListB", () => Staff.crewDataList.Count > 0, greet: isFirst && !isSuccessor));
            isFirst = false;
        }
        isHiring = false;
        if (Room(Ids.trainRoomID) is not { } beds) yield break;
        SlideTo(beds);
        if (!beds.data.hasBuilded) beds.cave!.SendBuilders(beds);
    }

    /// <summary>Crew quarters that stand, or the site of new ones.</summary>
    static Building? PlaceForCrew()
    {
        if (Room(Ids.trainRoomID) is { } home) return home;
        var places = Home.allCaveList.Where(cave => cave is { IsOrdinary: true, inDrag: false } && !cave.building.Exists());
        var site = places.MaxBy(cave => (cave.index == FirstHome, cave.isActive));
        site?.BuildingForceById(Ids.trainRoomID);
        return site?.building;
    }

    /// <summary>Leads to whoever asks for work until they are hired or have given up.</summary>
    IEnumerable<Wait> Hire(string talk, Func<bool> isHired, bool greet = true)
    {
        yield return Until(() => Applicant() != null || isHired());
        if (isHired()) yield break;
        SlideTo(Game.battery);
        var isGreeted = !greet;
        while (!isHired() && (Applicant() != null || EventShowPanel.Instance.IsOpen))
        {
            yield return Run(LeadToApplicant(() => isHired() || Applicant() == null || (!isGreeted && EventShowPanel.Instance.IsOpen)));
            if (isGreeted || !EventShowPanel.Instance.IsOpen) continue;
            isGreeted = true;
            EventShowPanel.Instance.HideOrShow(false);
            DialogPanel.Instance.curActor = Applicant();
            Play(talk);
            yield return Until(NobodyTalks);
            EventShowPanel.Instance.HideOrShow(true);
        }
    }

    /// <param name="room">The kind of room they came for; any if 0.</param>
    static Client? Applicant(int room = 0) => Home.allClientsList.Find(visitor =>
        visitor.Exists() && visitor is { actionState: ActionState.waitForEvent, isHeard: false, eventData.type: infoType.askForJob }
        && (room == 0 || visitor.eventData.building?.ID == room));

    IEnumerable<Wait> FirstProduct()
    {
        yield return Until(() => IsBuilt(Ids.foodFactoryID));
        yield return Seconds(2);
        SlideTo(Room(Ids.foodFactoryID));
        yield return Run(LeadToGoods(PotatoCake));
    }

    IEnumerable<Wait> SpeedUpFactory()
    {
        yield return Until(() => IsBuilt(Ids.foodFactoryID));
        var kitchen = Room(Ids.foodFactoryID)!;
        yield return Run(Say("hurryKitchenChatList"));
        SlideTo(kitchen);
        yield return Run(LeadToSpeed(kitchen));
        if (kitchen.data.isMulSpeed) yield return Run(Say("mulSpeedChatListB"));
    }
}
