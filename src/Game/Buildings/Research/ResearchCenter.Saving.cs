namespace Lamplight.Game.Buildings;

// Sciences and goods travel as texts inside the centre's record.
public sealed partial class ResearchCenter
{
    /// <summary>Sciences that this game's table doesn't know, as when its file is damaged: the next save still has them.</summary>
    readonly List<string> unknownSciences = [];

    public override void LoadCurData()
    {
        base.LoadCurData();
        // Older games were given a million points that nobody could spend. Now they are earned.
        if (data.techPoint > 500_000) data.techPoint = 0;
        LoadSciences();
        data.itemClipDataList = [.. data.itemClipDataStrList.Select(Json.Read<ItemData>).OfType<ItemData>()];
        if (!data.itemClipDataList.Exists(item => item.ID == Ids.foodId)) GetReasarchData(Ids.foodId);
    }

    void LoadSciences()
    {
        curScData = null;
        data.scienceDataList.Clear();
        unknownSciences.Clear();
        foreach (var text in data.scicenceDataStrList)
        {
            if (Json.Read<ScienceData>(text) is not { } science) continue;
            if (!Game.scienceDefData.TryGetValue(science.ID, out var definition))
            {
                unknownSciences.Add(text);
                continue;
            }
            science.InitByDef(definition);
            data.scienceDataList.Add(science);
            if (science.ID == data.curScID) curScData = science;
        }
        // Also what nobody could learn yet when this game was saved.
        var known = data.scienceDataList.Select(science => science.ID).ToHashSet();
        data.scienceDataList.AddRange(Game.scienceDefData.Values.Where(row => !known.Contains(row.ID)).Select(row => new ScienceData(row)));
        foreach (var science in data.scienceDataList) GrantWhatIsFree(science);
    }

    /// <summary>Some things are known from the start, and the first rooms of each kind need no research.</summary>
    static void GrantWhatIsFree(ScienceData science)
    {
        if (science.activeLevel < 0) science.isActive = true;
        if (science.type == (int)scienceType.buildingNum)
            science.curStep = Math.Max(science.curStep, BuildingData.RoomsWithoutResearch(science.forItemId));
    }

    public override void SaveCurData(int curWeek)
    {
        data.scicenceDataStrList = [.. data.scienceDataList.Select(Json.Write), .. unknownSciences];
        data.itemClipDataStrList = [.. data.itemClipDataList.Select(Json.Write)];
        base.SaveCurData(curWeek);
    }
}
