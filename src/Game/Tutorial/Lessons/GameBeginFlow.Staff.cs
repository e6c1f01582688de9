namespace Lamplight.Game.Tutorial;

// Managers and crews: how they come, work and rest.
public sealed partial class GameBeginFlow
{
    const int FirstCook = Ids.cookID, FirstCookRow = Ids.firstCookID; // Ah-He, who brings her own pan
    const int CookArrivesWith = 400; // stamina

    bool isHiring; // somebody whom the bunker can't do without is on the way

    /// <summary>
    /// Somebody bangs on a pan at the gate. She gets the kitchen, and a bed in the research centre until there is a house for
    /// managers. Whoever comes after her is somebody else.
    /// </summary>
    IEnumerable<Wait> FirstAdministrator()
    {
        var isSuccessor = hasActivedStep(flowStep.admin902InitChat);
        if (!isSuccessor) yield return Run(Say("firstAdminChatListA"));
        var home = IsBuilt(Ids.adminHouseID) ? Room(Ids.adminHouseID)! : Game.researchCenter!;
        var isFirst = true;
        while (Staff.adminstorDataList.Count == 0)
        {
            RandomSystem.Instance.CallActorByBuilding([FirstCook], home, 1, true);
            yield return Until(() => Applicant() != null || Staff.adminstorDataList.Count > 0);
            if (!isSuccessor && Applicant() is { } cook) MakeFirstCook(cook, home);
            yield return Run(Hire(isSuccessor ? "successorChatList" : "firstAdminChatListB",
                () => Staff.adminstorDataList.Count > 0, greet: isFirst));
            isFirst = false;
        }
        isHiring = false;
        ActiveStepByOutside(flowStep.admin902InitChat);
        yield return Until(() => Staff.adminstorList.Count > 0);
        var person = Staff.adminstorList[0];
        person.data.physicalV = CookArrivesWith;
        yield return Until(() => IsBuilt(Ids.foodFactoryID));
        if (Room(Ids.foodFactoryID) is not { actorList.Count: 0 } kitchen) yield break;
        kitchen.OnAddOrSubAdminForFactory(person, true);
        SlideTo(kitchen);
        yield return Seconds(3); // it would cover the card about who has come
        Notices.ShowLine("管理员进行生产了");
    }

    void MakeFirstCook(Client visitor, Building home)
    {
        var record = Game.adminDefData[FirstCookRow].Clone();
        (record.ID, record.superAdminIndex, record.actorName) = (FirstCook, FirstCookRow, Text(record.actorName));
        record.superAttrList = [record.produceStep, record.persistenceStep, record.reseachStep];
        record.foodPoint = RandomSystem.Appetite(Chance.Range(-.2f, .5f) + (record.footStep + 2) * .5f + 5);
        RandomSystem.Instance.excludedIDList.Add(FirstCookRow);
        (visitor.data, visitor.eventData!.actorData, visitor.eventData.building) = (record, record, home);
        visitor.mAnimator?.Dress(visitor);
    }

    /// <summary>
    /// A factory that nobody runs while a rested manager has nothing to do, for somebody who has had an hour to find out and
    /// has never brought two such together.
    /// </summary>
    static Building? FactoryToRun
    {
        get
        {
            const float anHour = 7; // days, of the shortest kind
            if (TimeSystem.Instance.curDay < anHour || !Staff.adminstorList.Exists(IsFreeAndRested)) return null;
            var factories = Home.GetAllBuilding().FindAll(room => room.isFactory && room.ID != Ids.campID);
            return factories.Exists(room => room.ID != Ids.foodFactoryID && room.actorList.Count > 0) ? null
                : factories.Find(room => room is { actorList.Count: 0, isDown: false, IsBarred: false, data: { hasBuilded: true, inUpgrade: false } });
        }
    }

    static bool IsFreeAndRested(Administrator person) => person.Exists() && !person.mBuilding.Exists() && person.data.physicalV > WellRested;

    IEnumerable<Wait> IntroduceAdministrator()
    {
        yield return Until(() => HasTime); // he may be on his way there already
        if (FactoryToRun is not { } factory) yield break;
        yield return Run(Say("setAdminToWorkChatListA"));
        yield return Run(LeadToNewAdministrator(factory));
    }

    IEnumerable<Wait> ChangeAdministrator()
    {
        yield return Run(Say("chengeAdminChatList"));
        if (Room(Ids.foodFactoryID) is not { } kitchen) yield break;
        SlideTo(kitchen);
        yield return Run(Lead(() => kitchen.actorList.Count == 0,
            () => In<CharacterInfoWin>(sheet => sheet.idlebut),
            () => ButtonOf(kitchen, 1)));
        if (kitchen.actorList.Count > 0) yield break;
        CharacterInfoWin.InstanceOrNull?.OnExit();
        yield return Seconds(1);
        yield return Run(LeadToNewAdministrator(kitchen));
    }

    IEnumerable<Wait> RestCrew()
    {
        yield return Run(Say("resetCrewPhyicalChatList"));
        var home = Room(Ids.trainRoomID);
        SlideTo(home);
        var stamina = home?.teamList.FirstOrDefault()?.physicalV ?? 0;
        yield return Run(Lead(() => home?.teamList.FirstOrDefault() is not { } crew || crew.physicalV > stamina + 1,
            () => In<TrainingRoomPanel>(panel => panel.unitList.FirstOrDefault()?.subTireButB),
            () => In<TrainingRoomPanel>(panel => panel.unitList.FirstOrDefault()?.detailBut),
            () => ButtonOf(home, 1)));
    }
}
