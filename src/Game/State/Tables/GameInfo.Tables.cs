/*
 * Loads the tables at the start, a batch per frame, and files their rows as records.
 * LoadDefDataTable walks through TablesByFrame; for each name LoadDataByLocalTable reads the file
 * at once and starts DedayGetTableData, which hands the rows to ReadDefCSV a frame later. That
 * looks up the table's entry in Filers, and the entry builds a record and puts it into its
 * dictionary. Lookups by ID can miss until loadDefDataTable is true.
 */
namespace Lamplight.Game.State;

// The tables of content/tables, each filed by ID. Their records are shared: whoever changes one takes a copy.
public sealed partial class GameInfo
{
    public Dictionary<int, ActorData> adminDefData = [], heroDefData = [], soldierDefData = [], monsterDefData = [], clientDefData = [];
    /// <summary>
    /// Both are filled from the one table misDefData; FileMission divides the rows by ID, so a
    /// search for a mission of unknown kind has to look in both.
    /// </summary>
    public Dictionary<int, MissionData> misDefData = [], guidMisDefData = [];
    public Dictionary<int, AchievementData> achievementDefData = [];
    public Dictionary<int, MisEventData> misEventDefData = [];
    public Dictionary<int, PlotsData> plotsDefData = [];
    public Dictionary<int, ItemData> itemDefData = [];
    public Dictionary<int, MatData> matDefData = [];
    public Dictionary<int, BuildingData> buildingDefData = [];
    public Dictionary<int, MapData> mapDefData = [];
    public Dictionary<int, ExploreDataB> exploreMisDefData = [];
    public Dictionary<int, ScienceData> scienceDefData = [];
    public Dictionary<int, WeaponData> weaponDefData = [];
    public Dictionary<int, StoreData> storeDefData = [];
    public Dictionary<int, defLogData> gameLogDefData = [];
    public Dictionary<int, SetData> setDefData = [];
    public Dictionary<int, TribeEventData> tribeEventDefData = [];
    public Dictionary<int, ChatData> chatDefData = [];
    public Dictionary<int, SlotSkillData> skillDefData = [];
    /// <summary>
    /// Filled from the table exploreEventDefData, whose name differs from the field's; the table
    /// name is what TablesByFrame and Filers go by.
    /// </summary>
    public Dictionary<int, ExploreEventData> exploreEventData = [];
    public Dictionary<int, GuidData> guidDefData = [];
    public Dictionary<int, GameFlowData> gameFlowdefData = [];

    /// <summary>All tables are filed.</summary>
    public bool loadDefDataTable;

    // What is read in each frame of the start. The second table of weapons refines the first and so comes a frame later.
    static readonly string[][] TablesByFrame =
    [
        ["misDefData", "plotsDefData", "misEventDefData", "achievementDefData", "adminDefData", "heroDefData", "soldierDefData",
            "monsterDefData", "clientDefData", "matDefData", "itemDefData"],
        ["buildingDefData", "mapDefData", "exploreMisDefData"],
        ["scienceDefData", "weaponDefData"],
        ["storeDefData", "weaponDefDataB"],
        ["gameLogDefData", "setDefData", "skillDefData", "chatDefData", "exploreEventDefData", "tribeEventData", "guidDefData",
            "gameFlowdefData"],
    ];

    /// <summary>
    /// Five batches take five waits, then the counter runs through 5, 6 and 7 for three more, so
    /// the flag rises after eight. With eight batches or more that second loop would add no wait
    /// for the last rows to be filed.
    /// </summary>
    public IEnumerable<Wait> LoadDefDataTable()
    {
        var start = Clock.RealNow;
        foreach (var tables in TablesByFrame)
        {
            foreach (var table in tables) LoadDataByLocalTable(table);
            yield return NextFrame;
        }
        // The records of the last tables are filed in the next frame; then the rooms may count on them.
        for (var frame = TablesByFrame.Length; frame < 8; frame++) yield return NextFrame;
        // Rises even if a file couldn't be opened or rows were left out, since both are only
        // reported; a single ID may still be missing afterwards.
        loadDefDataTable = true;
        Log($"{itemDefData.Count}  数据载入完成用时： {Clock.RealNow - start}");
    }

    /// <summary>Reads the file now and files its records in the next frame.</summary>
    public void LoadDataByLocalTable(string tableName) =>
        Run(DedayGetTableData(tableName, TableFile.Read(tableName, problem => TableFile.Complain(tableName, problem))));

    /// <summary>A room, a window or a thing that is suddenly missing needs an explanation.</summary>
    void TellOfDamagedFiles()
    {
        const int Named = 3;
        var files = Stage.Log.DamagedFiles;
        if (files.Count == 0) return;
        // Five damaged files give three names and " +2"; three or fewer are listed without a
        // number.
        var names = string.Join(", ", files.Take(Named)) + (files.Count > Named ? $" +{files.Count - Named}" : "");
        // If Tell returns null, the whole assignment is skipped.
        InfoTipManager.Tell(string.Format(Text("数据文件损坏"), names), infoTipType.warning, seconds: 60)?.data!.staysPut = true;
    }

    IEnumerable<Wait> DedayGetTableData(string tableName, List<string> rows)
    {
        yield return NextFrame;
        ReadDefCSV(tableName, rows);
    }

    /// <summary>Makes records of the rows and files them.</summary>
    public void ReadDefCSV(string tableName, List<string> rows)
    {
        // Rows of a table without an entry in Filers are dropped silently. A row that throws in
        // its filer costs only itself, because TableFile.Each catches and reports it.
        if (Filers.TryGetValue(tableName, out var file)) TableFile.Each(tableName, rows, row => file(this, row));
    }

    /// <summary>
    /// Keys must match the names in TablesByFrame to the letter, so a new table needs an entry in
    /// both. The dictionary is static, which is why the game is passed in. Goods and materials
    /// whose mass is 0 or not given get 5; a mass of 12 stays 12.
    /// </summary>
    static readonly Dictionary<string, Action<GameInfo, string>> Filers = new()
    {
        ["adminDefData"] = (game, row) => File(game.adminDefData, row, r => r.ID),
        ["heroDefData"] = (game, row) => File(game.heroDefData, row, r => r.ID),
        ["soldierDefData"] = (game, row) => File(game.soldierDefData, row, r => r.ID),
        ["monsterDefData"] = (game, row) => File(game.monsterDefData, row, r => r.ID),
        ["clientDefData"] = (game, row) => File(game.clientDefData, row, r => r.ID),
        ["misDefData"] = (game, row) => FileMission(game, row),
        ["achievementDefData"] = (game, row) => FileAchievement(game, row),
        ["misEventDefData"] = (game, row) => File(game.misEventDefData, row, r => r.ID, r => r.Init()),
        ["plotsDefData"] = (game, row) => File(game.plotsDefData, row, r => r.ID, r => r.Init()),
        ["itemDefData"] = (game, row) => File(game.itemDefData, row, r => r.ID, r => r.mass = r.mass == 0 ? 5 : r.mass),
        ["matDefData"] = (game, row) => File(game.matDefData, row, r => r.ID, r => r.mass = r.mass == 0 ? 5 : r.mass),
        ["buildingDefData"] = (game, row) => File(game.buildingDefData, row, r => r.ID),
        ["mapDefData"] = (game, row) => File(game.mapDefData, row, r => r.ID),
        ["exploreMisDefData"] = (game, row) => File(game.exploreMisDefData, row, r => r.ID),
        ["scienceDefData"] = (game, row) => File(game.scienceDefData, row, r => r.ID),
        ["weaponDefData"] = (game, row) => File(game.weaponDefData, row, r => r.ID),
        ["weaponDefDataB"] = (game, row) => RefineWeapon(game, row),
        ["storeDefData"] = (game, row) => File(game.storeDefData, row, r => r.ID, r => r.SetLimit()),
        ["gameLogDefData"] = (game, row) => File(game.gameLogDefData, row, r => r.ID, r => r.Init()),
        ["setDefData"] = (game, row) => File(game.setDefData, row, r => r.ID),
        ["skillDefData"] = (game, row) => File(game.skillDefData, row, r => r.ID),
        ["chatDefData"] = (game, row) => File(game.chatDefData, row, r => r.ID, r => r.Init()),
        ["exploreEventDefData"] = (game, row) => File(game.exploreEventData, row, r => r.ID, r => r.Init()),
        ["tribeEventData"] = (game, row) => File(game.tribeEventDefData, row, r => r.ID),
        ["guidDefData"] = (game, row) => File(game.guidDefData, row, r => r.ID),
        ["gameFlowdefData"] = (game, row) => File(game.gameFlowdefData, row, r => r.ID),
    };

    /// <summary>The first row of an ID counts.</summary>
    static void File<T>(Dictionary<int, T> table, string row, Func<T, int> id, Action<T>? complete = null) where T : class, new()
    {
        // Completion comes before filing: if it throws, no half-made record gets into the table.
        // TryAdd then ignores a repeated ID without a word, and as TableFile reads the base file
        // first, a row in an added file can't replace one of the base table.
        var record = TableFile.Record<T>(row);
        complete?.Invoke(record);
        table.TryAdd(id(record), record);
    }

    static void FileMission(GameInfo game, string row)
    {
        var mission = TableFile.Record<MissionData>(row);
        mission.Init();
        // Both ends belong to the guide: 800 and 899 go to guidMisDefData, 799 and 900 to
        // misDefData.
        var isGuide = mission.ID is >= 800 and <= 899;
        (isGuide ? game.guidMisDefData : game.misDefData).TryAdd(mission.ID, mission);
    }

    static void FileAchievement(GameInfo game, string row)
    {
        var achievement = TableFile.Record<AchievementData>(row);
        // Unlike File, Add throws on a repeated ID. The first record still stands, but
        // TableFile.Each reports the second row as damaged.
        game.achievementDefData.Add(achievement.ID, achievement);
    }

    /// <summary>
    /// Changes the record already filed under the ID instead of adding one, so weaponDefData must
    /// be filed before. A row whose weapon isn't there has no effect.
    /// </summary>
    static void RefineWeapon(GameInfo game, string row)
    {
        var refined = TableFile.Record<WeaponData>(row);
        if (game.weaponDefData.TryGetValue(refined.ID, out var weapon)) weapon.InitAttackByDef(refined);
    }
}
