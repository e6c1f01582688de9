namespace Lamplight.Game.Battle;

/// <summary>
/// Fights outside. The heroes go from wave to wave, strike and are struck in turn, and between two rounds the slot machine has
/// its say. Waves, rounds and what the machine does have files of their own.
/// </summary>
public sealed partial class BattleFieldManager : Manager<BattleFieldManager>
{
    const float Ground = Altitude.Road;
    public const int MostPlayed = 3;
    /// <summary>From the middle of one wave to the next.</summary>
    public const int Apart = 20;
    const int FirstField = 200;

    // Everybody who fights, and everything that flies or falls there. Effects and sounds of the bunker lie here too.
    public SceneObject? actorG, ScenceG;

    public BattleMapData? data;
    public int curGridIndex;
    public BattleGrid? curGridData;
    public List<ActorBase> heroList = []; // who fights there now, whoever walks in front first
    public List<ActorData> playedDataList = []; // their records
    public List<Monster> monList = []; // of this wave, also the fallen
    public ActorBase? npc; // who was met
    public IFieldParty? curExplore; // whose heroes they are; none when the barracks have sent them
    public MapCleaningData cleaningData = new();
    public bool isWin;

    /// <summary>A fight, or the page after it, has not been closed yet.</summary>
    public bool IsOpen { get; private set; }

    FieldStage? stage;
    Stranger? stranger;
    Routine? course;

    static GameInfo Game => GameInfo.Instance;
    static BattlePanel Display => BattlePanel.Instance;

    /// <summary>The heroes take the field.</summary>
    /// <param name="reserve">Who comes along and waits, the next one first.</param>
    public void StartBattle(BattleMapData map, IFieldParty? party, List<ActorData> heroes, List<ActorData>? reserve = null)
    {
        if (IsOpen) return;
        (reserveList, relievedList) = ([.. reserve ?? []], []);
        map.Expect(MoreForEach * reserveList.Count);
        (data, curExplore, curGridIndex, IsOpen, isWin) = (map, party, 0, true, false);
        (playedDataList, stranger) = ([.. heroes.Take(MostPlayed)], Stranger.Of(party));
        UICameraManager.InstanceOrNull?.HidePanels();
        Game.InHome = false;
        MainUIPanel.InstanceOrNull?.ShowOrHide(false);
        stage = FieldStage.Raise(this, map.gridList.Count);
        foreach (var hero in playedDataList.Where(hero => hero.curHp > 0)) Place(hero);
        InitCollected();
        Display.Open(stage.slot);
        HomeFieldManager.InstanceOrNull?.PlayBgAudioByType(-1);
        FlashGrid();
    }

    Hero? Place(ActorData hero)
    {
        var health = hero.curHp;
        hero.pos = HeroPost(heroList.Count);
        if (MyTool.InsNewActor(hero)?.Get<Hero>() is not { } fighter) return null;
        fighter.HP = health; // a new body would be a whole one
        heroList.Add(fighter);
        return fighter;
    }

    public void InitCollected()
    {
        slotTopSkillDic.Clear();
        cleaningData = new MapCleaningData();
    }

    /// <summary>What a hero has picked up.</summary>
    public void CollectItem(int id, int num) => cleaningData.Add(id, num);

    // Where they stand: the heroes left, the others right of the wave's middle, each where he can be seen

    public Vector3 GetMidPos() => new(curGridIndex * Apart + FirstField, Ground, 0);
    public Vector3 GetHeroPos() => HeroPost(Chance.Range(0, 2));

    /// <summary>The first is the nearest to the enemy.</summary>
    public Vector3 HeroPost(int i) => GetMidPos() + new Vector3(Nearer - 3.6f - 1.45f * i, 0, i % 2 == 0 ? .6f : -.9f);

    /// <summary>Only four in a row are in the picture; others look through between them.</summary>
    public Vector3 MonPost(int i)
    {
        var (row, place) = (i / 4, i % 4);
        return GetMidPos() + new Vector3(4.05f - Nearer + 1.3f * place + .65f * row, 0, (place % 2 == 0 ? .7f : -.8f) + 1.9f * row);
    }

    /// <summary>In an upright picture the machine doesn't stand between them, so they can come closer and be seen larger.</summary>
    static float Nearer => Stage.Current.Screen.Aspect < 1 ? 1.7f : 0;

    /// <summary>Heroes who can still bear something.</summary>
    public IEnumerable<ActorBase> Standing => heroList.Where(hero => hero.Exists() && hero.HP > 0);

    public IEnumerable<Monster> Enemies => monList.Where(monster => monster.Exists() && monster.IsAlive);
    public int LastMonNum() => Enemies.Count();

    /// <summary>The page after the fight has been read, or has waited long enough.</summary>
    public void OnExit()
    {
        if (!IsOpen) return;
        var (party, map, won, freed) = (curExplore, data, isWin, cleaningData.Freed);
        Clear();
        if (party == null)
            SendHome();
        if (won && freed != null) Game.barracks?.AddNewHero(freed);
        party?.GoOnExplore();
        if (party == null && won && map is { misId: > 0 }) Run(ShowMisSubmit(map.misId));
    }

    /// <summary>The heroes run for it. A party that runs has lost.</summary>
    public void OnBack()
    {
        if (!IsOpen) return;
        if (curExplore == null) OnExit();
        else ShowCleaning(false);
    }

    void Clear()
    {
        IsOpen = false;
        course?.Stop();
        StopRoutines();
        foreach (var fighter in heroList.Concat<ActorBase?>(monList).Append(npc))
            if (fighter.Exists()) fighter.DoDestroy();
        heroList.Clear();
        monList.Clear();
        (npc, curExplore) = (null, null);
        stage?.Object.Destroy();
        stage = null;
        Game.InHome = true;
        Display.OnExit();
        HomeFieldManager.InstanceOrNull?.PlayBgAudioByType(0);
        ArchiveInfo.InstanceOrNull?.SaveSoon();
    }

    /// <summary>Whoever asked for the fight hears that it is done, after the raid that has waited for the heroes, too.</summary>
    IEnumerable<Wait> ShowMisSubmit(int misId)
    {
        yield return NextFrame;
        yield return Until(() => !DialogPanel.SomebodyTalks && !HomeBattle.Instance.IsTaken);
        if (Game.curPlotsMisActor.Find(actor => actor.Exists() && actor.eventData?.plots?.misId == misId) is { } giver)
            DialogSystem.Instance.ShowSubmitPlotsMis(giver);
    }
}
