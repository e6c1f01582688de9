namespace Lamplight.Game.Buildings;

// Who moves in, who leaves for a journey, and who comes back.
public sealed partial class Barracks
{
    const int WayHome = 1; // the gate by which people come back

    /// <summary>There is one of each of those who are known by name, and not a bunk for everybody.</summary>
    public bool CouldTakeIn(int id) => heroDataList.Count < MostHeroes && heroDataList.All(hero => hero.ID != id);

    public ActorBase? AddNewHero(int id) =>
        GameInfo.Instance.heroDefData.TryGetValue(id, out var row) ? AddNewHero(row.Clone()) : null;

    /// <summary>Somebody moves in, well rested and with a trunk.</summary>
    public ActorBase? AddNewHero(ActorData hero)
    {
        TakeOverStrength(hero);
        hero.NameIfNameless();
        (hero.curRestV, hero.dateStamp, hero.inExplore, hero.hasUnpacked) = (hero.restBaseCycle, MyTool.GetTimeStamp(), false, false);
        heroDataList.Add(hero);
        needSave = true;
        Deeds.Tell(Deed.HiredHero);
        return Show(hero, BeforeTheGate());
    }

    /// <summary>Whoever came to the gate told us what they are good at; how they fight is known of their kind.</summary>
    static void TakeOverStrength(ActorData hero)
    {
        if (!GameInfo.Instance.heroDefData.TryGetValue(hero.ID, out var kind)) return;
        (hero.type, hero.speed, hero.weaponId, hero.salary, hero.slotSkill) = (kind.type, kind.speed, kind.weaponId, kind.salary, kind.slotSkill);
        (hero.baseAttack, hero.stepAttack, hero.attackInterval) = (kind.baseAttack, kind.stepAttack, kind.attackInterval);
        (hero.baseHp, hero.stepHp, hero.baseCarried, hero.stepCarried) = (kind.baseHp, kind.stepHp, kind.baseCarried, kind.stepCarried);
        if (hero.skillID < 1) hero.skillID = kind.skillID;
        RandomSystem.Practise(hero);
        if (hero.effRate < 1) hero.effRate = kind.effRate;
    }

    /// <summary>Makes the person of a record and sends it to bed.</summary>
    ActorBase? Show(ActorData hero, Vector3 place)
    {
        hero.pos = place;
        if (MyTool.InsNewActor(hero)?.Get<ActorBase>() is not { } person) return null;
        heroList.Add(person);
        (person.belongHouse, person.curBuilding, hero.belongDataStamp) = (this, this, data.dateStamp);
        person.TransState(ActionState.rest);
        person.SetTarget(GetRandomPos());
        Payday.Remind(person);
        return person;
    }

    static Vector3 BeforeTheGate() =>
        HomeFieldManager.InstanceOrNull?.enterOrleaveArea.ElementAtOrDefault(WayHome) is { } gate
            ? gate.WorldPosition with { X = Stage.Current.Chance.Range(8f, 12) }
            : new Vector3(10, ActorBase.Surface + .1f, 0);

    /// <summary>Off on a journey, or to a fight.</summary>
    public void GoExplore(ActorData hero)
    {
        for (var i = heroList.Count - 1; i >= 0; i--)
        {
            var person = heroList[i];
            if (person.data.dateStamp != hero.dateStamp) continue;
            (person.data.inExplore, person.data.curHp) = (true, person.data.GetDefHP());
            person.DoDestroy();
            heroList.RemoveAt(i);
        }
        needSave = true;
    }

    /// <summary>Home again, whole and dead tired.</summary>
    public void FinishExplore(ActorData hero)
    {
        if (heroDataList.FindLast(known => known.dateStamp == hero.dateStamp) is { } known) hero = known;
        else heroDataList.Add(hero);
        BeTired(hero);
        needSave = true;
        OrderHeroList();
        if (IsAtHome(hero) || Show(hero, BeforeTheGate()) is not { } person) return;
        if (Chance.Roll(.3f)) person.Say("我们回来了！");
    }

    static void BeTired(ActorData hero) => (hero.inExplore, hero.curRestV, hero.curHp) = (false, 0, hero.GetDefHP());

    /// <summary>Dead, or gone for good.</summary>
    public void RemoveHero(ActorData hero)
    {
        if (!heroDataList.Remove(hero) && heroDataList.FindLastIndex(known => known.dateStamp == hero.dateStamp) is >= 0 and var at)
            heroDataList.RemoveAt(at);
        heroList.RemoveAll(person => person.data.dateStamp == hero.dateStamp);
        needSave = true;
    }

    public void OrderHeroList() => heroDataList = [.. heroDataList.OrderBy(hero => hero.dateStamp)];
}
