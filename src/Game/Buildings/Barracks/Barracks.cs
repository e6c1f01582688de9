namespace Lamplight.Game.Buildings;

/// <summary>
/// Where the heroes live: bunks, a trunk for each, a card table. It keeps the list of all who were hired, at home or away, and
/// what the wheels of their slot machine can show.
/// </summary>
public sealed partial class Barracks : Building
{
    public const int MostHeroes = 30;
    const string HeroKey = "heroSteampsKey_", SkillKey = "skillDataKey_";
    const int FirstSkill = 100, LastSkill = 199;

    public List<SlotSkillData> allSkillList = [];
    public List<ActorData> heroDataList = []; // everybody who was hired, in the order of their stamps

    /// <summary>Who is at home.</summary>
    public List<ActorBase> heroList => actorList;

    public override unitClickType[] Menu => [unitClickType.upgrade, unitClickType.manager, unitClickType.reseach];
    public override string? PanelOf(unitClickType button) => button switch
    {
        unitClickType.reseach => "SlotManagerPanel",
        unitClickType.manager => "BarracksPanel",
        _ => null,
    };
    public override (string Title, string Icon, string Tip)? LookOf(unitClickType button) => button switch
    {
        unitClickType.reseach => ("slot_machine", Ids.luckyCoinID.ToString(), "tip_room_slots"),
        unitClickType.manager => ("hero", "hero", "tip_room_heroes"),
        _ => null,
    };

    public override bool IsHome => true;
    public override string Farewell => heroList.Count > 0 ? Text("army_heroes_wait") : "";
    protected override IEnumerable<Gain> OwnGains => [new(Text("army_rest_pace"), $"{data.GetLevelEffectRate(false)}%", $"+{data.levelRate}%")];

    public override void Init()
    {
        base.Init();
        var game = GameInfo.Instance;
        if (!data.hasBuilded)
        {
            if (game.barracks == this) game.barracks = null;
            return;
        }
        game.barracks = this;
        LoadSkills();
        LoadHeroes();
        foreach (var hero in heroDataList.Where(hero => !hero.inExplore && !IsAtHome(hero)).ToArray()) Show(hero, GetRandomPos());
    }

    bool IsAtHome(ActorData hero) => heroList.Exists(person => person.data.dateStamp == hero.dateStamp);

    /// <summary>Once: whoever is here knows better than the store.</summary>
    void LoadHeroes()
    {
        if (heroDataList.Count > 0) return;
        foreach (var hero in Stored)
        {
            var outside = Outside(hero);
            hero.inExplore = outside != null;
            RandomSystem.Practise(hero);
            heroDataList.Add(outside ?? hero);
        }
    }

    /// <summary>What the player has learnt, on top of what the table says today.</summary>
    void LoadSkills()
    {
        if (allSkillList.Count == 0)
        {
            allSkillList = [.. GameInfo.Instance.skillDefData.Values.Where(skill => skill.ID is >= FirstSkill and <= LastSkill)
                .Select(skill => new SlotSkillData(skill))];
            foreach (var saved in SavedText.ReadRecords<SlotSkillData>(Stage.Store.Text(SkillKey + ArchiveInfo.Slot)))
                allSkillList.Find(skill => skill.ID == saved.ID)?.level = Math.Max(0, saved.level);
        }
        ActivateSkills();
    }

    void ActivateSkills()
    {
        foreach (var skill in allSkillList) skill.isActive |= skill.activeLevel <= data.level;
    }

    public override void SaveCurData(int curWeek)
    {
        if (data.hasBuilded) SaveHeroes();
        base.SaveCurData(curWeek);
    }

    void SaveHeroes()
    {
        Stored = heroDataList;
        Stage.Store.Set(SkillKey + ArchiveInfo.Slot, SavedText.Records(allSkillList));
    }

    /// <summary>Without a roof the heroes take their trunks and wait for the next one.</summary>
    public override void CleanFactoryData()
    {
        SaveHeroes();
        foreach (var hero in heroList.ToArray())
            if (hero.Exists()) hero.DoDestroy();
        if (heroDataList.Count > 0) InfoTipManager.Tell(Text("army_no_roof"));
        (heroDataList, allSkillList) = ([], []);
        heroList.Clear();
        base.CleanFactoryData();
    }

    protected override void OnDestroy()
    {
        foreach (var hero in heroList)
            if (hero.Exists()) hero.DoDestroy();
        if (GameInfo.InstanceOrNull is { } game && game.barracks == this) game.barracks = null;
    }

    /// <summary>They catch up on sleep; how fast is a matter of mattresses.</summary>
    public override void BuildingProcess()
    {
        efficient = data.isOffByOrder ? 0 : GetCurEffectV();
        foreach (var hero in heroList.ToArray()) Sleep(hero);
        ShowHideActor();
        TurnOnPower = heroList.Count > 0; // the lamps burn as long as somebody is at home
        WaitForTrunk();
    }

    /// <summary>Who is owed something leaves as soon as he is awake.</summary>
    void Sleep(ActorBase hero)
    {
        if (!IsRested(hero.data)) (hero.data.curRestV, needSave) = (hero.data.curRestV + efficient, true);
        else if (hero.data.weekSalary > 0) hero.ChengeTire(hero.data.GetMaxPhysicalV());
    }

    /// <summary>Whoever sleeps needs nobody to watch. Who is owed something lies awake until the player is back.</summary>
    public override void LeaveOutputProduce(int deltalTime)
    {
        if (data.isOffByOrder) return;
        foreach (var hero in heroList.Where(hero => hero.data.weekSalary == 0))
            hero.data.curRestV += MathF.Min(GetCurEffectV() * deltalTime, MissingRest(hero.data));
        needSave = true;
    }

    public override Vector3 GetRandomPos()
    {
        var floor = new Vector3(Position.X, FloorHeight, Position.Z);
        return floor + new Vector3(Chance.Range(-6, 3.5f), .3f, Chance.Range(.5f, 5));
    }

    public override bool ShowOnSign(BuildingSignUnit sign)
    {
        ShowFree(sign, "hero", heroList.Count(hero => IsRested(hero.data)), heroDataList.Count);
        return true;
    }

    /// <summary>Who could leave at once, the strongest first.</summary>
    public List<ActorData> Rested() =>
        [.. heroList.Select(hero => hero.data).Where(hero => IsRested(hero) && hero.hasUnpacked).OrderByDescending(hero => hero.GetDefAttack())];

    public static bool IsRested(ActorData hero) => hero.curRestV >= hero.restBaseCycle;

    /// <summary>Seconds until a hero is fit again, or none while nobody can sleep here.</summary>
    public float? SecondsOfRest(ActorData hero) =>
        IsRested(hero) ? 0 : efficient > 0 ? (hero.restBaseCycle - hero.curRestV) / efficient : null;

    /// <summary>Pure water for waking up somebody: a drop for each minute.</summary>
    public static int WakeCost(float missingRest) => missingRest <= 0 ? 0 : Math.Max(1, (int)(missingRest / 60));

    public static float MissingRest(ActorData hero) => MathF.Max(0, hero.restBaseCycle - hero.curRestV);

    /// <summary>Who is owed something wouldn't stay once awake, so that comes first.</summary>
    public static void WakeAfterQuestion(ActorData hero, Action then)
    {
        if (Payday.PayHero(hero)) return;
        Price.Water(WakeCost(MissingRest(hero))).PayAfterQuestion("army_tip_wake", () => !IsRested(hero), () =>
        {
            hero.curRestV = hero.restBaseCycle;
            then();
        });
    }
}
