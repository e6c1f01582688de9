namespace Lamplight.Game.Hud;

/// <summary>A list of the board: its sign, how much of it is at hand, and a card for each entry.</summary>
public sealed record Overview(string Icon, string Tip, Func<string> Count, Func<IEnumerable<Overview.Card>> Cards)
{
    /// <summary>How it stands with somebody or something: green is free or plenty.</summary>
    public enum Light { Green, Amber, Red }

    /// <summary>Up to two things whose stock stands beside the title: what these need, or what else matters.</summary>
    public int[] Stocked { get; private init; } = [];

    /// <summary>The number itself is a reason to worry.</summary>
    public Func<bool> IsLow { get; private init; } = () => false;

    public readonly record struct Card(string Name, string Info, string Last, Light Light);

    const float Fresh = .7f, Tired = .3f; // of their stamina
    const float Soon = .5f, Enough = 2; // days

    static GameInfo Game => GameInfo.Instance;

    /// <summary>Managers, crews, squads and stocks, as they hang from the top.</summary>
    public static readonly Overview[] All =
    [
        new("admin", "overview_people", () => $"{Staff.Count(IsResting)}/{Staff.Count}", People),
        new("crew", "overview_crews", () => Free(Ids.trainRoomID), () => Teams(Ids.trainRoomID)),
        new("soldier", "overview_armies", () => Free(Ids.campID), () => Teams(Ids.campID)) { Stocked = [Ids.soldierTool, Ids.exploreWeaponId] },
        new("1000", "overview_stocks", () => Short(Game.GetObjStoredNum(Ids.foodId)), Stocks)
        {
            Stocked = [Ids.zombieClipID, Ids.mineA], IsLow = () => Game.GetFoodLastDay() < 1,
        },
    ];

    static List<ActorData> Staff => AdminstorManager.Instance.adminstorDataList;
    static bool IsResting(ActorData person) => person.curRestV > 0;

    static Light LightOf(float value, float amberFrom, float greenFrom) =>
        value >= greenFrom ? Light.Green : value >= amberFrom ? Light.Amber : Light.Red;

    static IEnumerable<Card> People()
    {
        var bands = Staff.ToLookup(person => LightOf(person.physicalV / person.GetMaxPhysicalV(), Tired, Fresh));
        foreach (var (light, words) in new[] { (Light.Green, "overview_fresh"), (Light.Amber, "overview_tired"), (Light.Red, "overview_spent") })
            yield return new(Text(words), $"{bands[light].Count(IsResting)}/{bands[light].Count()}", "", light);
    }

    static List<ProjectTeamData> TeamsOf(int home) =>
        [.. HomeFieldManager.Instance.GetActivedBuildingListByID(home).SelectMany(room => room.teamList)];

    static string Free(int home) => TeamsOf(home) is var teams ? $"{teams.Count(team => !team.InWork)}/{teams.Count}" : "";

    static Light LightOf(ProjectTeamData team) => team.InWork ? Light.Amber : Light.Green;

    /// <summary>Those who work come first.</summary>
    static IEnumerable<Card> Teams(int home) => TeamsOf(home).OrderByDescending(team => team.InWork).Select(team =>
    {
        var isSquad = home == Ids.campID;
        if (!isSquad) return new Card(Text(team.teamName), Text(team.state.ToString()), "", LightOf(team));
        var isOnErrand = team.misType == CrewMission.Errand;
        var left = isOnErrand ? Errands.InstanceOrNull?.SecondsLeft(team)
            : team is { InWork: true, inMove: false, workTime: > 0 } ? team.workTime : null;
        return new Card(Text(team.teamName), isOnErrand ? Text("overview_errand") : CampTeamUIUnit.StateOf(team),
            left is { } time ? GUItool.TimeDispley(time) : "", LightOf(team));
    });

    /// <summary>Food and what matters most, then whatever is traded.</summary>
    static IEnumerable<Card> Stocks()
    {
        var traded = Game.matDefData.Values.Where(mat => mat.canDeal == 1).Select(mat => mat.ID);
        foreach (var id in new[] { Ids.foodId, Ids.zombieClipID, Ids.powerEngerIdA, Ids.alloyID }.Concat(traded).Distinct())
        {
            var (stock, days) = (Game.GetObjStoredNum(id), LastsFor(id));
            if (stock == 0 && days == null) continue;
            yield return new(GUItool.NameOf(id), Short(stock), days is { } left ? Days(left) : "--",
                LightOf(days ?? Enough, Soon, Enough));
        }
    }

    /// <summary>Days until the factories have used it up; none where nobody uses it.</summary>
    public static float? LastsFor(int id)
    {
        if (id == Ids.foodId) return Game.GetFoodLastDay();
        var perDay = HomeFieldManager.Instance.GetActivedFactroyList().SelectMany(factory => factory.Output)
            .Sum(made => made.Piece.GetMatDic().GetValueOrDefault(id) * made.ADay);
        return perDay > 0 ? Game.GetObjStoredNum(id) / perDay : null;
    }
}
