using System.Globalization;

namespace Lamplight.Game.Tests.Balance;

/// <summary>
/// The longest time in each quarter of an hour in which a player who looks round all the time found nothing to decide, and
/// nothing in the bunker came to an end, either.
/// </summary>
sealed class Lulls
{
    const float Quarter = 900;

    /// <summary>When the longest one began, how long it was, and what the player waited for.</summary>
    sealed record Lull(float Day, float Seconds, string Waits);

    readonly Keeper keeper;
    readonly List<Lull> longest = [];
    readonly List<float> idle = []; // of each quarter, beyond half a minute at a time
    string seen = "";
    float played, since, sinceDay;

    public Lulls(Keeper keeper)
    {
        this.keeper = keeper;
        keeper.Waited += () => Look(5);
        keeper.Looked += () => Look(0);
    }

    void Look(float passed)
    {
        played += passed;
        var now = Sight();
        if (now == seen) return;
        Note();
        (seen, since, sinceDay) = (now, played, TimeSystem.Instance.curDay);
    }

    void Note()
    {
        var quarter = (int)(since / Quarter);
        while (longest.Count <= quarter)
        {
            longest.Add(new Lull(0, 0, ""));
            idle.Add(0);
        }
        var seconds = played - since;
        idle[quarter] += MathF.Max(0, seconds - 30);
        if (seconds > longest[quarter].Seconds)
            longest[quarter] = new Lull(sinceDay, seconds, string.Join("; ", keeper.WaitsFor.Select(wait => $"{wait.Key}: {wait.Value}")));
    }

    /// <summary>What is being done, and what has been achieved.</summary>
    static string Sight()
    {
        var rooms = HomeFieldManager.Instance.GetAllBuilding().Select(room =>
            $"{room.ID} {room.data.hasBuilded} {room.data.level} {room.data.inUpgrade} {room.data.curProduceMat?.ID} "
            + $"{string.Join(',', room.data.lineProcessList)} {string.Join(',', room.data.saleItemList)} {room.actorList.Count}");
        var crews = ProjectTeamManager.Instance.Crews.Select(crew => $"{crew.misType} {crew.workBuildingDataStamp}");
        var visitors = HomeFieldManager.Instance.allClientsList.Where(visitor => visitor.Exists() && visitor.eventData != null)
            .Select(visitor => "" + visitor.eventData!.type);
        return string.Join('|', [.. rooms, .. crews, .. visitors, "" + GameInfo.Instance.researchCenter!.curScData?.ID,
            "" + HomeFieldManager.Instance.allCaveList.Count(cave => cave.inDrag), "" + Missions.Instance.curMainMisData?.ID,
            "" + Missions.Instance.weekMissionList.Count(mission => mission.hasGeted)]);
    }

    public IEnumerable<string> Tell() => longest.Select((lull, quarter) => string.Create(CultureInfo.InvariantCulture,
        $"{quarter * 15,4} min: {lull.Seconds,4:0} s on day {lull.Day:0.0}, {idle[quarter],4:0} s of waiting in all  << {lull.Waits}"));
}
