namespace Lamplight.Game.People;

/// <summary>
/// The bunker's staff: administrators, work crews and soldiers. The lists of records are what is saved; the lists of
/// people hold those who walk about, which are all whose home still stands.
/// </summary>
public sealed partial class AdminstorManager : Manager<AdminstorManager>, IStartsWithGame, ISaved
{
    public List<ActorData> adminstorDataList = [];
    public List<Administrator> adminstorList = [];
    public List<ActorData> crewDataList = [];
    public List<Client> crewList = [];
    public List<ActorData> soldierDataList = [];
    public List<Soldier> soldierList = [];

    /// <summary>Until then nobody else dies of a shortage.</summary>
    public float nextMayDie;

    /// <summary>The saved staff walks about.</summary>
    public bool isInit;

    StartStep IStartsWithGame.StartStep => StartStep.People;
    SaveStep ISaved.SaveStep => SaveStep.People;

    void ISaved.Save(int slot, bool whole) => SaveData(slot);

    public void Init() => Run(InitAction());

    IEnumerable<Wait> InitAction()
    {
        LoadData();
        yield return NextFrame;
        SpawnAll(adminstorDataList, adminstorList);
        SpawnAll(crewDataList, crewList);
        SpawnAll(soldierDataList.Where(soldier => soldier.ID > 699), soldierList);
        foreach (var bitten in adminstorList.Concat<ActorBase>(soldierList).Where(person => person.data.ill >= 0).ToList())
            Infection.Begin(bitten, after: 3); // leaving the game cures nobody
        isInit = true;
        yield return NextFrame;
        yield return NextFrame;
        Translator.TranslateNames(); // by now applicants stand at the gate again
        GrantTimeAway();
    }

    static void SpawnAll<T>(IEnumerable<ActorData> records, List<T> people) where T : ActorBase
    {
        foreach (var record in records)
        {
            var health = record.curHp;
            if (!HomeFieldManager.Instance.GetBuildingByDateStamp(record.belongDataStamp).Exists() || Spawn(record) is not T person) continue;
            people.Add(person);
            if (person is Soldier && health > 0) record.curHp = health; // a new body would be a whole one
        }
    }

    static ActorBase? Spawn(ActorData record)
    {
        var person = MyTool.InsNewActor(record);
        if (person == null) return null;
        person.Active = true;
        return person.Get<ActorBase>();
    }

    public void LoadData()
    {
        var slot = ArchiveInfo.Slot;
        adminstorDataList.AddRange(SavedText.ReadRecords<ActorData>(Stage.Store.Text("adminList_" + slot)));
        crewDataList.AddRange(SavedText.ReadRecords<ActorData>(Stage.Store.Text("crewList_" + slot)));
        soldierDataList.AddRange(SavedText.ReadRecords<ActorData>(Stage.Store.Text("soldierList_" + slot)));
        foreach (var admin in adminstorDataList)
        {
            BecomeResident(admin);
            // Older games didn't know yet what people of renown can do.
            if (GameInfo.Instance.adminDefData.TryGetValue(admin.superAdminIndex, out var known)) admin.skillID = known.skillID;
            if (known != null) RandomSystem.Practise(admin);
        }
    }

    /// <summary>Asked before anybody walks about.</summary>
    public static bool HasSavedCrews => Stage.Current.Store.Text("crewList_" + ArchiveInfo.Slot).Length > 0;

    public void SaveData(int curWeek)
    {
        Stage.Store.Set("adminList_" + curWeek, SavedText.Records(adminstorDataList));
        Stage.Store.Set("crewList_" + curWeek, SavedText.Records(crewDataList));
        Stage.Store.Set("soldierList_" + curWeek, SavedText.Records(soldierDataList));
    }

    static void BecomeResident(ActorData person) => person.ID = ActorData.KindOf(person.ID);

    public Client? GetCrewActorByDateStamp(int dateStamp) => crewList.Find(crew => crew.data.dateStamp == dateStamp);

    public ActorData? GetActorDataByDateStamp(int dateStamp, int type = 0) =>
        soldierDataList.Concat(crewDataList).Concat(adminstorDataList).FirstOrDefault(person => person.dateStamp == dateStamp);
}
