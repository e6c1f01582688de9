namespace Lamplight.Game.Rocket;

/// <summary>
/// The archive of the Ember: whom the bunker has met, what it has heard, its diary, its achievements, and gene samples in jam
/// jars. The more there is to see, the more visitors pay.
/// </summary>
public sealed partial class RockResourceCenter : RocketPart
{
    public const int MostPages = 31, MostSamples = 31;

    public List<LogData> logList = [];
    public List<GeneData> geneList = [];

    static GameInfo Game => GameInfo.Instance;

    /// <summary>
    /// Keeps a page of the diary, as long as there is room on the shelf. A week that ends twice, because something came up, has one.
    /// </summary>
    public void ActiveOnLog(LogData log)
    {
        logList.RemoveAll(page => page.Week == log.Week);
        if (logList.Count >= MostPages) return;
        logList.Add(log);
        needSave = true;
    }

    /// <summary>Keeps a sample, as long as there are jars.</summary>
    public void ActiveOnGene(GeneData gene)
    {
        if (geneList.Count >= MostSamples) return;
        geneList.Add(gene);
        needSave = true;
        InfoTipManager.Tell(Text("获得了一个差异性基因！"), infoTipType.gather, place: Position);
    }

    /// <summary>Keeps whom the bunker has met: people of renown as what they are, and by name.</summary>
    public void ActiveOneActor(ActorData actor)
    {
        Keep(data.activedActorIdList, actor.ID);
        if (actor.superAdminIndex > 0) Keep(data.activedActorIdList, actor.superAdminIndex);
    }

    /// <summary>Keeps a story that has been told.</summary>
    public void ActiveOnePlots(PlotsData plots) => Keep(data.activedPlotsIdList, plots.ID);

    /// <summary>Whoever has opened a door in another way needs no story about its key: it counts as told.</summary>
    public void KeepStoriesOfKeys()
    {
        foreach (var story in Game.plotsDefData.Values.Where(story => Cave.IsOpened(story.rewardId))) ActiveOnePlots(story);
    }

    void Keep(List<int> known, int id)
    {
        if (!HasData || known.Contains(id)) return;
        known.Add(id);
        needSave = true;
    }

    /// <summary>Stories that can be told now, in the bunker or outside. One that ends with a key waits until somebody looks for it.</summary>
    public List<PlotsData> GetUnActivePlotList(bool inHome) => !HasData ? [] : [.. Game.plotsDefData.Values.Where(story =>
        story.activeLevel <= Game.ResearchLevel && !data.activedPlotsIdList.Contains(story.ID) && story.inHome == 1 == inHome
        && (story.rewardId is < Ids.firstKey or > Ids.lastKey || Cave.LockedBy(story.rewardId) != null))];

    /// <summary>What all of it is worth.</summary>
    public float GetResourceRate()
    {
        var (people, heroes) = (data.activedActorIdList.Distinct().ToList(), Game.heroDefData);
        var known = people.Count(id => Game.adminDefData.ContainsKey(id)) + people.Count(id => Game.clientDefData.ContainsKey(id))
            + people.Count(id => Game.monsterDefData.ContainsKey(id));
        return logList.Count + 10 * geneList.Sum(gene => gene.GetRate()) + known + 5 * people.Count(heroes.ContainsKey)
            + 50 + 10 * (Game.researchCenter?.data.buildingAtlas.Count ?? 0) // the weapon factory's own plan, and those that were found
            + 10 * Game.plotsDefData.Keys.Count(data.activedPlotsIdList.Contains);
    }

    /// <summary>Each row of the table, with what has been done so far; a row that is new in the table begins at nothing.</summary>
    public override void LoadCurData()
    {
        base.LoadCurData();
        logList = SavedText.ReadInnerRecords<LogData>(data.logListStr);
        geneList = SavedText.ReadInnerRecords<GeneData>(data.geneListStr);
        var saved = data.achievmentStrList.Select(Json.Read<AchievementData>).OfType<AchievementData>().ToList();
        data.achievmentList = [.. Game.achievementDefData.Values.Select(row => saved.Find(known => known.ID == row.ID) ?? Copy(row))];
        foreach (var achievement in data.achievmentList) achievement.Init();
    }

    static AchievementData Copy(AchievementData row)
    {
        var copy = new AchievementData();
        Records.Copy(row, copy);
        return copy;
    }

    public override void SaveCurData(int curWeek)
    {
        data.logListStr = SavedText.InnerRecords(logList);
        data.geneListStr = SavedText.InnerRecords(geneList);
        data.achievmentStrList = data.achievmentList.ConvertAll(Json.Write);
        base.SaveCurData(curWeek);
    }
}
