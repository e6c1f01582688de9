namespace Lamplight.Game.Tests.Balance;

/// <summary>Everything that a player could meet, by kind, and what one game has shown of it.</summary>
sealed class Album
{
    readonly Play play;
    readonly Keeper keeper;
    readonly HashSet<string> seen = [];
    readonly Doorkeeper gate;
    Every sometimes = new(60);

    static readonly Type[] Troubles = [typeof(Infection), typeof(SteamLeak)];

    /// <summary>Parcels come with the lessons, which a played game goes without; neighbours only look in where the lamp has burned low.</summary>
    static readonly Type[] ForOthers = [typeof(Parcel), typeof(Neighbours)];

    public Album(Play play, Keeper keeper)
    {
        (this.play, this.keeper) = (play, keeper);
        gate = Visitors.Instance.Object.Add<Doorkeeper>();
        keeper.Waited += () =>
        {
            if (sometimes.Due()) Look();
        };
    }

    /// <summary>Looks at the road and into the store in every frame: some visits are over in a moment, and some goods are used at once.</summary>
    sealed class Doorkeeper : Script
    {
        public readonly HashSet<string> visits = [];
        public readonly HashSet<int> things = [];

        protected override void LateUpdate()
        {
            foreach (var visit in Object.Children) visits.Add(visit.Name);
            foreach (var (id, num) in GameInfo.Instance.wareHouse.warehouseObjDic)
                if (num > 0) things.Add(id);
        }
    }

    GameInfo Game => play.Game;

    void Look()
    {
        foreach (var thing in play.Stage.Objects.Every<Intruder>().Concat<Script>(play.Stage.Objects.Every<Infection>())
            .Concat(play.Stage.Objects.Every<SteamLeak>()))
        {
            seen.Add(thing.GetType().Name);
        }
        seen.UnionWith(gate.visits);
        seen.UnionWith(keeper.Used);
        if (HomeWeatherManager.Instance.curDisaster is { } weather) seen.Add("" + weather.disaster);
        foreach (var team in Game.camp is { } camp && camp.Exists() ? camp.teamList : []) gate.things.Add(team.soldierId);
    }

    /// <summary>Goods that the played games leave out, and why.</summary>
    public static readonly (int First, int Last, string Why)[] LeftOut =
    [
        (1111, 1111, "supply crates are opened where they lie"),
        (1699, 1699, "soldiers in stock rest or go on patrol; nobody is without a weapon"),
        (10300, 10603, "spare parts of factories come one by one, after neighbours have won a battle and torn them off"),
    ];

    /// <summary>What never appeared, for each kind of thing.</summary>
    public Dictionary<string, List<string>> Missing()
    {
        Look();
        return new()
        {
            ["rooms"] = Lack(Game.buildingDefData.Values.Where(room => room.activeOrder >= 0).Select(room => room.ID),
                id => HomeFieldManager.Instance.GetAllBuilding().Exists(room => room.ID == id && room.data.hasBuilded)),
            ["finds"] = Lack(Game.matDefData.Values.Where(find => find.ID is > 0 and < 50).Select(find => find.ID), IsHad),
            ["goods"] = Lack(Game.itemDefData.Keys.Where(id =>
                id is < 1700 or > 2100 && !LeftOut.Any(goods => id >= goods.First && id <= goods.Last)), IsHad),
            ["soldiers"] = Lack(Game.itemDefData.Keys.Where(id => id is >= 1700 and < 1800), IsHad),
            ["researches"] = Lack(Game.researchCenter!.data.scienceDataList.Where(research => research is { IsDone: false, curStep: 0 })
                .Select(research => research.ID), _ => false, "SC_"),
            ["guns"] = Lack(Game.battery!.data.weaponDataDic.Values.Select(gun => gun.ID),
                id => Game.battery.data.weaponDataDic[id].isActive, "weapon_"),
            ["monsters"] = Lack(Game.monsterDefData.Keys, keeper.Met.Contains),
            ["stories"] = [.. StoryBook.Instance.Stories.Where(story => !StoryBook.Instance.Told.ContainsKey(story.ID))
                .Select(story => $"{story.ID} {story.Name}")],
            ["visits"] = [.. typeof(Visit).Assembly.GetTypes().Where(type => !type.IsAbstract
                && (type.IsSubclassOf(typeof(Visit)) || type.IsSubclassOf(typeof(Intruder)) || Troubles.Contains(type)) && !ForOthers.Contains(type))
                .Select(type => type.Name).Where(name => !seen.Contains(name))],
            ["weather"] = [.. Climate.Bad.Select(kind => "" + kind).Where(name => !seen.Contains(name))],
        };
    }

    /// <summary>It lay in the store, came off a line, or went straight into the Ember.</summary>
    bool IsHad(int id) =>
        gate.things.Contains(id) || RocketManager.Instance.GetRockpartByID(id / 100)?.GetPartItemCurNum(id % 100) > 0 || !keeper.IsUntried(id);

    List<string> Lack(IEnumerable<int> all, Func<int, bool> isSeen, string prefix = "") =>
        [.. all.Where(id => !isSeen(id)).Select(id => $"{id} {play.Stage.Texts[prefix + id]}")];
}
