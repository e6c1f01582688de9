namespace Lamplight.Game.Army;

/// <summary>
/// All errands that squads can be sent on, and those that are under way: it counts their seconds, pays what they bring and
/// keeps a notice for each. An errand that is over can be taken on again.
/// </summary>
public sealed partial class Errands : Manager<Errands>, IStartsWithGame, ISaved
{
    public const int Friendship = 10000, Safety = 20000; // rewards that are no things
    public const int ForTribes = 2; // a type
    const int FriendsFrom = 50, WaterFor = 30; // seconds for each drop

    /// <summary>One for each row of the table, with the notice of those that are under way.</summary>
    public readonly Dictionary<ExploreDataB, InfoTipUnit?> exploreTipDic = [];

    Every second = new(1);
    bool isLoaded;

    static GameInfo Game => GameInfo.Instance;

    StartStep IStartsWithGame.StartStep => StartStep.World;
    SaveStep ISaved.SaveStep => SaveStep.Expeditions;
    void ISaved.Save(int slot, bool whole) => SaveData(slot);

    void IStartsWithGame.Init()
    {
        LoadData();
        isLoaded = true;
    }

    /// <summary>What the save knows; rows that it doesn't know begin anew.</summary>
    public void LoadData()
    {
        exploreTipDic.Clear();
        foreach (var errand in SavedText.ReadRecords<ExploreDataB>(Stage.Store.Text(KeyOf(ArchiveInfo.Slot))))
            if (exploreTipDic.Keys.All(known => known.ID != errand.ID)) exploreTipDic[errand] = null;
        foreach (var row in Game.exploreMisDefData.Values)
            if (exploreTipDic.Keys.All(known => known.ID != row.ID)) exploreTipDic[row.GetClone()] = null;
    }

    public void SaveData(int slot) => Stage.Store.Set(KeyOf(slot), SavedText.Records(exploreTipDic.Keys));

    static string KeyOf(int slot) => "exploreDataKey_" + slot;

    public IEnumerable<ExploreDataB> OfType(int type) => exploreTipDic.Keys.Where(errand => errand.type == type).OrderBy(errand => errand.ID);
    public IEnumerable<ExploreDataB> OfTribe(int tribe) => exploreTipDic.Keys.Where(errand => errand.tribeId == tribe).OrderBy(errand => errand.ID);

    protected override void Update()
    {
        if (!isLoaded || !second.Due()) return;
        foreach (var errand in exploreTipDic.Keys.ToList())
        {
            var before = errand.soldierNum;
            errand.FlashBySec();
            if (MeetsWithSomething(errand)) Run(Ring(errand));
            if (errand.soldierNum < before) Lose(errand, before - errand.soldierNum);
            if (errand.isFinished) OnFinishOneMis(errand);
        }
    }

    /// <summary>This squad is on one of them.</summary>
    public bool IsOut(ProjectTeamData team) => SecondsLeft(team) != null;

    /// <summary>Until this squad is back from the one that it is on.</summary>
    public int? SecondsLeft(ProjectTeamData team) =>
        exploreTipDic.Keys.FirstOrDefault(errand => errand is { isStar: true, isFinished: false } && errand.teamDataStamp == team.dateStamp)?.SecondsLeft;

    /// <summary>Who would leave for it now.</summary>
    public ProjectTeamData? GetTeamActorNumByType(ExploreDataB errand) => ProjectTeamManager.InstanceOrNull?.GetOneCampTeam(errand);

    /// <summary>Why nobody can leave for it, as the key of a text; none when somebody can.</summary>
    public string? Obstacle(ExploreDataB errand) =>
        Game.camp == null ? "errand_no_camp"
        : GetTeamActorNumByType(errand) is not { } team ? "无满足条件得队伍！"
        : SuppliesFor(errand, team).Lacking is { } lacking ? lacking.Id == Ids.enengyID ? "能量晶石不足！" : "缺少对应物资"
        : errand.type == ForTribes && FriendshipOf(errand.tribeId) <= FriendsFrom ? "需要和势力的友好度大于50！"
        : null;

    /// <summary>What has to be in store before this squad leaves: a field ration for each of them, and the crystals that they burn.</summary>
    public static Price SuppliesFor(ExploreDataB errand, ProjectTeamData team) =>
        Price.Of(Ids.exploreWeaponId, team.actorDateStampList.Count).And(Ids.enengyID, errand.costNum);

    static float FriendshipOf(int tribe) => TribeSystem.InstanceOrNull?.GetTibeByTribeId(tribe)?.data.friendliness ?? 0;

    /// <summary>The squad leaves, and the crystals that light its way are gone.</summary>
    public bool OnStar(ExploreDataB errand)
    {
        if (errand.isStar || Obstacle(errand) != null || GetTeamActorNumByType(errand) is not { } team) return false;
        Game.SubObjFormWareHouse(Ids.enengyID, errand.costNum);
        (errand.isStar, errand.teamDataStamp, errand.curCycle) = (true, team.dateStamp, 0);
        if (HomeFieldManager.Instance.exploreBuilding is { } gate && gate.Exists())
        {
            team.inMove = true;
            ProjectTeamManager.Instance.SendTeamCrewAndWork(gate, team, CrewMission.Errand);
        }
        CreateNewTip(errand);
        Muster.ReportSending(errand.getObjId);
        return true;
    }

    public void CreateNewTip(ExploreDataB errand)
    {
        var shown = exploreTipDic[errand] = InfoTipManager.Tell(Text("外出任务：") + Text("soliderMis_" + errand.ID));
        shown?.ShowWayTo(() => Panels.Open("ExplorePanelB"), isReadOnce: false);
    }

    /// <summary>Pays what it has brought, and puts it up for the next squad. Answers the new one.</summary>
    public ExploreDataB? OnFinishOneMis(ExploreDataB errand)
    {
        if (!exploreTipDic.Remove(errand, out var notice)) return null;
        if (notice.Exists()) notice.DoDestroy();
        var title = Text("soldierMisType_:" + errand.type) + Text("完成");
        var gains = Pay(errand);
        Reserve.Return(errand.soldierId, errand.soldierNum);
        InfoTipManager.Tell(title + gains, infoTipType.gather);
        SendHome(errand);
        var next = (Game.exploreMisDefData.TryGetValue(errand.ID, out var row) ? row : errand).GetClone();
        exploreTipDic[next] = null;
        return next;
    }

    static ProjectTeamData? TeamOf(ExploreDataB errand) =>
        ProjectTeamManager.InstanceOrNull?.GetAllTeamDataList()
            .Find(team => team.dateStamp == errand.teamDataStamp && team.misType == CrewMission.Errand);

    static void SendHome(ExploreDataB errand)
    {
        if (TeamOf(errand) is { } team) ProjectTeamManager.Instance.ExploreArmyBack(team);
    }

    /// <summary>So many of the squad won't come back.</summary>
    void Lose(ExploreDataB errand, int num)
    {
        var squad = TeamOf(errand)?.GetTeamActor().OfType<Soldier>().ToList() ?? [];
        Chance.Shuffle(squad);
        var lost = squad.Take(num).ToList();
        if (lost.Count == 0) return;
        var names = string.Join(Text("，"), lost.Select(soldier => soldier.data.actorName));
        InfoTipManager.Tell(string.Format(Text("errand_lost"), names), infoTipType.warring, seconds: 20);
        foreach (var soldier in lost) soldier.FallFarAway();
    }

    string Pay(ExploreDataB errand)
    {
        var num = errand.getObjNum;
        var gains = "";
        switch (errand.getObjId)
        {
            case <= 0: return "";
            case Friendship when TribeSystem.InstanceOrNull?.GetTibeByTribeId(errand.tribeId) is { } tribe:
                tribe.ChengeFriendLinss(num, "deed_errand");
                gains = $"{Text("，")}{Text("tribe_" + errand.tribeId)}{Text("友好度")}+{num}";
                break;
            case Safety:
                HomeBattle.InstanceOrNull?.SetWeekSaveV(num);
                gains = $"{Text("，")}{Text("地堡安全值")}+{num}";
                break;
            case < Friendship: gains = Receive(errand.getObjId, num); break;
        }
        return errand.otherId > 0 ? gains + Receive(errand.otherId, errand.otherNum) : gains;
    }

    static string Receive(int id, int num)
    {
        Game.AddObjToWareHouse(id, num, true);
        return Text("，") + GUItool.Amount(id, num);
    }

    /// <summary>Drops of pure water that bring them home at once.</summary>
    public static int PriceOfHurry(ExploreDataB errand) => Math.Max(1, errand.SecondsLeft / WaterFor);

    /// <summary>They come home at once, for pure water.</summary>
    public ExploreDataB? AtOnceExpedition(ExploreDataB errand)
    {
        var price = Price.Water(PriceOfHurry(errand));
        if (!errand.isStar || !price.Ask()) return null;
        price.Pay();
        errand.isFinished = true;
        return OnFinishOneMis(errand);
    }
}
