namespace Lamplight.Game.Buildings;

// Whoever built the old town had plans. Those of rooms turn up in its ruins; nobody needs them to build, but they look well on a wall.
public sealed partial class ResearchCenter
{
    const float UntilUnrolled = 3; // seconds

    /// <summary>Kinds of room of which there is a plan, in the order in which they become known.</summary>
    public static IEnumerable<int> Planned => GameInfo.Instance.buildingDefData.Values.Where(room => room.activeOrder >= 0)
        .OrderBy(room => room.activeOrder).Select(room => room.ID);

    /// <summary>The bunker has the plan of this kind of room. That of the weapon factory has always lain here.</summary>
    public bool HasAtlas(int id) => id == Ids.bulletFactoryID || data.buildingAtlas.Contains(id);

    /// <summary>A party has brought one home.</summary>
    public void ActiveBuildingAtlas(int id)
    {
        if (HasAtlas(id)) return;
        data.buildingAtlas.Add(id);
        needSave = true;
        Run(Unroll(id));
    }

    static IEnumerable<Wait> Unroll(int id)
    {
        yield return Seconds(UntilUnrolled);
        var news = string.Format(Text("科研中心获得新的建筑设计图!"), GUItool.NameOf(id));
        Notices.ShowTip(news);
        GUItool.SetInfoMessage(news, true);
    }
}
