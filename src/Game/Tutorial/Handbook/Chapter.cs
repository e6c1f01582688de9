namespace Lamplight.Game.Tutorial;

/// <summary>A chapter of the handbook: whom or what it lists, and which of them the Keeper has met.</summary>
/// <param name="Name">Of its tab, its title and its notes.</param>
sealed record Chapter(string Name, Func<IEnumerable<int>> Entries, Func<int, bool> IsKnown)
{
    const int LastVisitor = 399, FirstRoom = 100, LastRoom = 199;

    static GameInfo Game => GameInfo.Instance;
    static BuildingData? Archive => RocketManager.InstanceOrNull?.resourceCenter?.data;

    static bool HasMet(int person) => Archive?.activedActorIdList.Contains(person) == true;

    public static readonly Chapter[] All =
    [
        new("hero", () => Game.heroDefData.Keys, HasMet),
        new("adim", () => Game.adminDefData.Keys, HasMet),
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
