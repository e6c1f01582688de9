namespace Lamplight.Game.Tutorial;

/// <summary>A chapter of the handbook: whom or what it lists, and which of them the Keeper has met.</summary>
/// <param name="Name">Of its tab, its title and its notes.</param>
sealed record Chapter(string Name, Func<IEnumerable<int>> Entries, Func<int, bool> IsKnown)
{
    const int LastVisitor = 399, FirstRoom = 100, LastRoom = 199;

    static GameInfo Game => GameInfo.Instance;
    static BuildingData? Archive => RocketManager.InstanceOrNull?.resourceCenter?.data;

    static bool HasMet(int person) => Archive?.activedActorIdList.Contains(person) == true;

    /// <summary>Nobody is born a barracks sergeant: who runs a room is known by it.</summary>
    static bool IsFilled(int post) => HomeFieldManager.Instance.GetAllBuilding().Exists(room => room.data.admin == post && room.actorList.Count > 0);

    public static readonly Chapter[] All =
    [
        new("hero", () => Game.heroDefData.Keys, HasMet),
        new("adim", () => Game.adminDefData.Keys, id => id == Ids.keeperID || HasMet(id) || IsFilled(id)),
        new("client", () => Game.clientDefData.Keys.Where(id => id <= LastVisitor), HasMet),
        new("monster", () => Game.monsterDefData.Keys, HasMet),
        new("building", () => Game.buildingDefData.Keys.Where(id => id is >= FirstRoom and <= LastRoom), _ => true),
        new("plots", () => Game.plotsDefData.Keys, id => Archive?.activedPlotsIdList.Contains(id) == true) { ArePictures = true, NameOf = "plots_" },
    ];

    /// <summary>Rooms and stories are shown in wide photographs.</summary>
    public bool ArePictures { get; init; } = Name == "building";
    public string NameOf { get; init; } = "";
    public string Title => Text(Name == "plots" ? "handbook_plots" : Name);

    /// <summary>Nobody has told a story yet: the chapter isn't begun.</summary>
    public bool IsBegun => Name != "plots" || Entries().Any(IsKnown);
}
