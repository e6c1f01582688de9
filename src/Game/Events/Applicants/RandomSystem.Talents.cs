namespace Lamplight.Game.Events;

// What an applicant knows, is and costs, and the few who are known by name.
public sealed partial class RandomSystem
{
    const int MostTraits = 5;
    const int SurelySomebodyKnown = 5, SurelyRare = 20; // applicants in a row without one

    public int askHighAdminNum, askAdminNum; // since somebody known came, and since a rare one did
    public List<int> excludedIDList = []; // who has come since the last call

    /// <summary>What the skill of a person is worth: of a hero on an expedition, of a manager at the counter.</summary>
    static readonly Dictionary<int, Action<ActorData>> Skills = new()
    {
        [800] = person => person.addHPNeed = 15,
        [801] = person => person.addHPNeed = 30,
        [802] = person => person.addOneStepNeed = 15,
        [803] = person => person.addOneStepNeed = 15,
        [804] = person => person.gamble = 100,
        [805] = person => person.gamble = 300,
        [806] = person => person.gamble = 100000,
        [807] = person => person.eloquenceEff = 20,
        [808] = person => person.eloquenceEff = 50,
        [809] = person => person.eloquenceEff = 80,
        [906] = person => person.maxWaitOrderNum = 7,
        [907] = person => person.maxWaitOrderNum = 10,
        [908] = person => person.maxWaitOrderNum = 15,
    };

    const float FirstLines = 14; // day; before that nobody would notice who is good with people who wait
    const float Gifted = 1 / 6f;

    static bool LinesForm => TimeSystem.Instance.curDay >= FirstLines;

    public void SetSkillID(ActorData actorData)
    {
        var first = actorData.ID / 100 * 100 + (actorData.step == 2 ? 50 : 0);
        var learnt = Game.skillDefData.Keys.Where(skill => skill >= first && skill < first + 50).ToList();
        if (learnt.Count > 0 && Chance.Roll(.5f)) actorData.skillID = Chance.Pick(learnt);
        Practise(actorData);
    }

    /// <summary>Turns the number of somebody's skill into what it is worth.</summary>
    public static void Practise(ActorData person) => Skills.GetValueOrDefault(person.skillID)?.Invoke(person);

    /// <summary>Up to five things that people say about somebody.</summary>
    public List<attrType> GetAttrList(bool isAdmin)
    {
        var traits = new List<attrType>();
        void Maybe(attrType first, int count)
        {
            if (Chance.Roll(.5f)) traits.Add(first + Chance.Range(0, count - 1));
        }
        Maybe(attrType.healthAndAge_0, 10);
        if (isAdmin) Maybe(attrType.body_0, 20);
        traits.Add(attrType.organ_0 + Chance.Range(0, 5));
        Maybe(attrType.exp_0, 10);
        var past = Enumerable.Range(0, 10).Select(i => attrType.exp_0 + i).Except(traits).ToList();
        traits.Add(Chance.Pick(past));
        Maybe(attrType.Psychology_0, 6);
        Maybe(attrType.character_0, 6);
        Chance.Shuffle(traits);
        return [.. traits.Take(MostTraits)];
    }

    /// <summary>Goods that this person makes faster than others: of their own trade, or of any factory if that makes none.</summary>
    void RollSpeciality(ActorData person)
    {
        var simple = Game.itemDefData.Values.Where(item => item.step <= Math.Max(person.step, 0) && Ids.IsOneOfTheFiveFactories(item.building)).ToList();
        var own = simple.FindAll(item => item.building == ActorData.RoomOfTrade(person.ID));
        if (simple.Count > 0) person.objA = Chance.Pick(own.Count > 0 ? own : simple).ID;
        if (person.objA >= 1) person.effRate = Chance.Range(3, 9);
    }

    void RollTalents(ActorData person)
    {
        for (var talent = 0; talent < person.superAttrList.Count; talent++)
            if (Chance.Roll(.1f)) person.superAttrList[talent] = Chance.Roll(.1f) ? 2 : 1;
    }

    void RollAttributes(ActorData person)
    {
        int Roll(int talent, int bonus) => person.superAttrList[talent] >= 1 ? bonus + Chance.Range(0, 4) : Chance.Range(0, 3);
        person.produceV = Roll(0, person.produceStep);
        person.persistence = Roll(1, person.persistenceStep);
        person.reseachV = Roll(2, person.reseachStep);
    }

    /// <summary>Now and then somebody comes whom people have heard of. The longer none came, the likelier it is.</summary>
    public ActorData? GetSuperAdimData(ActorData refData)
    {
        askHighAdminNum++;
        askAdminNum++;
        var luck = Chance.Value;
        if (luck >= .5f && askHighAdminNum < SurelySomebodyKnown) return null;
        var free = Game.adminDefData.Values.Where(IsFree).ToList();
        var mayBeRare = luck < .2f || askAdminNum >= SurelyRare;
        var offered = free.FindAll(known => known.step == 0 || known.step == 1 && mayBeRare || known.step >= 2 && luck < .05f);
        if (offered.Count == 0) return null;

        // Whoever was called for comes, and first of all those who are known for just that.
        var called = offered.FindAll(known => ActorData.TradeOf(known.ID) == ActorData.KindOf(refData.ID));
        var choice = Chance.Pick(called.Count > 0 ? called : offered);
        choice.beChoiced = true;
        var person = choice.Clone();
        person.actorName = Text(choice.actorName);
        person.superAttrList = [choice.produceStep, choice.persistenceStep, choice.reseachStep];
        (person.superAdminIndex, person.ID, person.dateStamp) = (choice.ID, refData.ID, refData.dateStamp);
        (person.baseHp, person.curHp, person.age) = (refData.baseHp, refData.curHp, refData.age);
        (person.periodOfValidity, person.commissionRate, person.attrList) = (refData.periodOfValidity, refData.commissionRate, refData.attrList);
        Practise(person);
        askHighAdminNum = 0;
        if (person.step != 0) askAdminNum = 0;
        Log($" 获得超级管理员  step {person.step}");
        excludedIDList.Add(choice.ID);
        return person;
    }

    bool IsFree(ActorData known) =>
        known is { step: >= 0, beChoiced: false } && !excludedIDList.Contains(known.ID) && !activedSuperAdminList.Contains(known.ID)
        && (known.skillID == 0 || LinesForm) && !HasGetedAdim(known.ID);

    /// <summary>Nobody has to say no to the same person twice.</summary>
    public void OnRefuseAskJob(int adminId)
    {
        if (!activedSuperAdminList.Contains(adminId)) activedSuperAdminList.Add(adminId);
    }

    /// <summary>Works here already, or stands before the gate.</summary>
    public bool HasGetedAdim(int adminId) =>
        AdminstorManager.Instance.adminstorDataList.Exists(person => person.ID == adminId || person.superAdminIndex == adminId)
        || HomeFieldManager.Instance.allClientsList.Exists(visitor => visitor.eventData?.actorData?.superAdminIndex == adminId);

    /// <summary>A new call may bring anybody again.</summary>
    void ForgetOffers()
    {
        excludedIDList.Clear();
        foreach (var known in Game.adminDefData.Values) known.beChoiced = false;
    }
}
