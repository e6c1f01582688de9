namespace Lamplight.Game.Tests;

/// <summary>
/// A game without a window, with the real tables and texts: start it, let seconds pass, find things, look what happened.
/// </summary>
public sealed class Play : IDisposable
{
    public Stage Stage { get; }
    public GameInfo Game => GameInfo.Instance;
    public ArchiveInfo Archive { get; }

    /// <summary>Everything that the game has announced, such as "waringLine lackMat".</summary>
    public List<string> Said { get; } = [];

    Play(Store? store, int slot, int seed)
    {
        Stage = new Stage(seed, store);
        Stage.Clock.SetCalendar(new DateTime(2027, 3, 1, 12, 0, 0));
        foreach (var name in new[] { Notices.waringLine, Notices.showTip })
            Stage.Messages.Listen<string>(name, null, text => Said.Add($"{name} {text}"));
        Archive = Make<ArchiveInfo>();
        Archive.curDay = slot;
    }

    /// <summary>
    /// A game that has just begun to load, with the managers alone and nothing built yet. Give a store to go on with what it
    /// holds.
    /// </summary>
    public static Play Begin(Store? store = null, int slot = ArchiveInfo.Running, int seed = 1)
    {
        var play = new Play(store, slot, seed);
        using (play.Stage.Objects.Assemble())
        {
            play.Make<TimeSystem>();
            play.Make<HomeFieldManager>();
            play.Make<HomeBattle>();
            play.Make<AdminstorManager>();
            play.Make<SettlementManager>();
            play.Make<RandomSystem>();
            play.Stage.Resources.Make("Hud/Notices/InfoTipManager");
            play.Stage.Resources.Make("Hud/MainUIPanel");
            play.Make<GameInfo>();
        }
        return play;
    }

    /// <summary>The same, once everything has been loaded.</summary>
    public static Play Ready(Store? store = null, int slot = ArchiveInfo.Running, int seed = 1) => Begin(store, slot, seed).Load();

    /// <summary>The whole bunker as players see it, with everything loaded.</summary>
    /// <param name="difficulty">0 easy, 1 normal, 2 hard; -1 keeps what the store says.</param>
    /// <param name="isNew">With the landing and the lessons; otherwise somebody plays who knows them all.</param>
    public static Play InBunker(Store? store = null, int slot = ArchiveInfo.Running, int seed = 1, int difficulty = -1, bool isNew = false)
    {
        var play = new Play(store, slot, seed) { Archive = { gameDiffLv = difficulty } };
        if (!isNew)
        {
            play.Stage.Store.Set("beginFlow", string.Join('_', Enum.GetNames<flowStep>()));
            play.Stage.Store.Set("beginFlowWaits", "waits"); // not even for a thief
        }
        play.Stage.Scenes.Load("game");
        play.Stage.Step(.01f);
        if (!isNew) GameBeginFlow.Instance.Object.Active = false;
        return play.Load();
    }

    /// <summary>A bunker with a past: one of the games in the folder Games.</summary>
    public static Play GoOnWith(string kept, int seed = 1)
    {
        var play = new Play(null, ArchiveInfo.Running, seed);
        KeptGame.Take(play.Stage, kept);
        play.Stage.Scenes.Load("game");
        play.Stage.Step(.01f);
        play.Load().Run(3);
        return play;
    }

    /// <summary>The first three people move in and build their own beds.</summary>
    public void HireFirstCrew()
    {
        var cave = HomeFieldManager.Instance.GetCaveByIndex(41)!;
        cave.BuildingForceById(Ids.trainRoomID);
        var first = Game.clientDefData[Ids.stoneAndSteamWorkerID].Clone();
        (first.dateStamp, first.pos) = (MyTool.GetTimeStamp(count: 3), cave.building!.GetRandomPos());
        first.InitActorName();
        AdminstorManager.Instance.OnAddActor(first, cave.building, ActorAttrManager.GetTeamName(0));
        cave.SendBuilders(cave.building);
    }

    /// <summary>Three people who live in this room and work together.</summary>
    public static ProjectTeamData HireCrew(Building home, int dateStamp = 5000, string name = "夜班")
    {
        var leader = new ActorData(3484)
        {
            dateStamp = dateStamp, belongDataStamp = home.data.dateStamp, foodPoint = GameInfo.Instance.clientDefData[484].foodPoint,
        };
        return AdminstorManager.Instance.OnAddActor(leader, home, name)!.team!;
    }

    public Play Load()
    {
        while (!Game.isInit) Run(0.1f);
        return this;
    }

    /// <summary>Somebody who begins each battle at once, with what is chosen already, and knows all who may come.</summary>
    public Play FightAtOnce()
    {
        Stage.Store.Set("hasShowedMonInfo", string.Join('_', Game.monsterDefData.Keys));
        RaidCalendar.Instance.firstWeek = 1; // no lookout switches the guns on any more
        HomeBattle.Instance.Opened += () => HomeBattle.Instance.enterBattle = true;
        return this;
    }

    /// <summary>Somebody who works there.</summary>
    public static ActorBase Employ(Building room)
    {
        var person = new SceneObject("person", stage: room.Stage).Add<Administrator>();
        person.data = new ActorData(902)
        {
            actorName = GUItool.NameOf(902), produceV = 6, reseachV = 4, persistence = 3, physicalV = 900, step = 1, objA = 1000, effRate = 20,
        };
        person.mBuilding = room;
        room.actorList.Add(person);
        return person;
    }

    /// <summary>Switches all guns on the weapon bar to automatic; each battle begins without.</summary>
    public void LetGunsFire()
    {
        if (BatterBattlePanel.InstanceOrNull is not { enterBattle: true } display) return;
        foreach (var gun in display.weaponUnitList.Concat(display.weaponUnitListB))
            if (gun.data is { isAuto: false }) gun.OnSwith();
    }

    /// <summary>Says which exceptions were caught, if any.</summary>
    public void HasNoFaults() => Assert.True(Stage.Log.Faults == 0, string.Join('\n', Stage.Log.Lines.Where(line => line.Contains("Exception"))));

    public void Run(float seconds, float frame = 1 / 30f) => Stage.Run(seconds, frame);

    /// <summary>Lets one second after another pass until it is so, or for as many as a test wants to wait.</summary>
    public void RunUntil(Func<bool> isSo, int most)
    {
        for (var second = 0; second < most && !isSo(); second++) Run(1);
    }

    /// <summary>Lets time pass until such a visitor stands before the turret and waits for an answer.</summary>
    public Client WhoWaits(string about, Predicate<Client> isMeant, int most = 90)
    {
        for (var second = 0; second < most; second++)
        {
            Run(1);
            if (Visitors.Instance.allClientsList.Find(visitor =>
                visitor.Exists() && visitor.actionState == ActionState.waitForEvent && isMeant(visitor)) is { } found) return found;
        }
        throw new Xunit.Sdk.XunitException($"nobody came about {about}");
    }

    public T Make<T>() where T : Script, new() => new SceneObject(typeof(T).Name, stage: Stage).Add<T>();

    /// <summary>A finished room of this kind in a cave of its own.</summary>
    public T Build<T>(int id) where T : Building, new()
    {
        var home = HomeFieldManager.Instance;
        var cave = Make<Cave>();
        cave.index = home.allCaveList.Count;
        var room = Make<T>();
        room.ID = id;
        room.index = cave.index;
        room.data = Game.buildingDefData[id].Clone();
        (room.data.hasBuilded, room.data.dateStamp) = (true, 1000 + cave.index);
        cave.building = room;
        if (!home.allCaveList.Contains(cave)) home.allCaveList.Add(cave);
        if (room is ResearchCenter centre) Game.researchCenter = home.researchCenter = centre;
        return room;
    }

    /// <summary>A finished room of this kind in one of the caves of the bunker.</summary>
    public static Building Furnish(int cave, int id)
    {
        var place = HomeFieldManager.Instance.GetCaveByIndex(cave)!;
        place.BuildingForceById(id);
        place.building!.FinishBuilding();
        return place.building;
    }

    /// <summary>What a process that is killed now leaves behind, as a copy beside the file of its store.</summary>
    public static Store Killed(string file)
    {
        var left = Path.Combine(Path.GetDirectoryName(file)!, Path.GetRandomFileName());
        foreach (var ending in (string[])["", "-wal"])
            if (File.Exists(file + ending)) File.Copy(file + ending, left + ending);
        return new Store(left);
    }

    public T Find<T>() where T : class =>
        Stage.Objects.Every<T>().FirstOrDefault() ?? throw new InvalidOperationException($"No {typeof(T).Name} stands here.");

    public void Dispose() => Stage.Dispose();
}
