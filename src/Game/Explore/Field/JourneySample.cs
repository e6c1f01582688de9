namespace Lamplight.Game.Explore;

/// <summary>Sends three heroes out as soon as the sample bunker stands.</summary>
public sealed class JourneySample : Script, IHasSample
{
    public int area = 2, kind, coins = 4000;
    public bool isForced, showsAll;
    public List<int> heroes = [802, 803, 800];
    /// <summary>Who or what waits on the second cell, if it shall be something certain.</summary>
    public exploreEventType meets = exploreEventType.none;
    /// <summary>Steps that have been taken already: l, r, u and d.</summary>
    public string walk = "";

    static GameInfo Game => GameInfo.Instance;
    static ExploreFieldWin Field => ExploreFieldWin.Instance;

    void IHasSample.ShowSample() => Run(Begin());

    IEnumerable<Wait> Begin()
    {
        yield return Until(() => Get<BunkerSample>()!.IsReady && Game.barracks != null);
        var party = new ExploreData { index = 2, areaId = area, carrieddMoney = coins, curMap = Areas.Instance.Get(area).pepleMapData.Clone() };
        party.actorDataList.AddRange(heroes.Select(kind => Game.barracks!.AddNewHero(kind)!.data));
        foreach (var hero in party.actorDataList) Game.barracks!.GoExplore(hero);
        (Field.curFieldType, Field.EnterIsForce) = (kind, isForced);
        ExplorePanel.Instance.SetOut(party);
        if (showsAll) Field.ShowAll();
        if (meets != exploreEventType.none && Field.ground.At(1, 1) is { } second) (second.eventData, second.dir) = (new FieldMaker(party, kind, isForced, Chance).Make(meets), Dir.down);
        foreach (var step in walk)
        {
            yield return Until(() => Field.CanWalk);
            Field.OnClick(step == 'r' ? 1 : step == 'l' ? -1 : 0, step == 'u' ? 1 : step == 'd' ? -1 : 0);
        }
    }
}
