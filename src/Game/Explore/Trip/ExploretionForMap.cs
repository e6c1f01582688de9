namespace Lamplight.Game.Explore;

/// <summary>Which way a party looks. Two apart are face to face.</summary>
public enum Dir { up, right, down, left }

/// <summary>
/// A party on the field: how it is, where it looks and what it has just met. It shows nothing itself; the field and the windows
/// ask. What its answers lead to stands in a file of its own.
/// </summary>
public sealed partial class ExploretionForMap : Outing, IFieldParty
{
    public const int MostMarks = 5;
    const int MarksAtLeast = 2;

    public int totalHP, defHP; // health marks, now and at the start
    public Dir dir;
    public bool isShow = true; // not hidden in the bushes
    public ExploreEventData? curEventData;

    readonly IExploreField land; // that it walks

    public ExploretionForMap(ExploreData record, IExploreField land)
    {
        (data, this.land) = (record, land);
        totalHP = defHP = record.actorDataList.Count + MarksAtLeast;
    }

    public ExploreData Record => data;
    public ExploreEventData Event => curEventData ?? new ExploreEventData(exploreEventType.none);

    static GameInfo Game => GameInfo.Instance;
    static Stage Stage => Stage.Current;

    public override void Remember(int coins) => data.tableCoinNum = coins - data.carrieddMoney;

    /// <summary>Turns towards the cell that the party walks to.</summary>
    public void ShowDir(Vector2 way) => dir = Directions.Of(way, dir);

    public void SetShowOrHide(bool isShow) => this.isShow = isShow;

    public void ChengeHP(int num)
    {
        totalHP = Math.Clamp(totalHP + num, 0, MostMarks);
        if (totalHP > 0) return;
        (isShow, data.isDown) = (false, true);
        ArchiveInfo.InstanceOrNull?.SaveSoon();
        Deeds.Tell(Deed.LostParty);
        land.AllHeroDie();
    }

    /// <summary>Nobody has been digging in the heart of a place, so there is twice as much.</summary>
    public static float RichnessOf(int depth) => 1 + .5f * depth;

    /// <summary>How much they dig out of one place, whatever it is.</summary>
    public int GatherMatNum(int matId, int totalNum) => Math.Max(1, (int)(RichnessOf(data.depth) * data.actorDataList.Sum(hero => hero.effRate)));
}
