namespace Lamplight.Game.Explore;

/// <summary>The card of an expedition: who walks, how they are, and what they carry.</summary>
public sealed class ExploretionUnit : Script, IHasSample
{
    const int Cells = 6;

    public Label exploreName = null!, eventInfo = null!, carriedCoin = null!;
    public Grid heroes = null!, resUnitList = null!;
    public List<Sprite> hpList = [];

    public void Show(string name, string doing, int coins, int marks, IEnumerable<int> who, IEnumerable<(int Id, int Count)> finds)
    {
        (exploreName.text, eventInfo.text, carriedCoin.text) = (name, doing, coins.ToString("N0"));
        for (var mark = 0; mark < hpList.Count; mark++) hpList[mark].alpha = mark < marks ? 1 : .15f;
        heroes.Fill(who, (FaceUnit face, int id) => face.Show(id));
        resUnitList.Fill(finds, (ExploreResUnit cell, (int Id, int Count) find) => cell.FlashData(find.Id, find.Count));
    }

    /// <summary>The party as it is just now, with the last six of its finds.</summary>
    public void FlashData(ExploretionForMap party) => Show(Text("exploreLine") + party.data.index, Text($"exploreEvent_{(int)party.Event.type}"), party.data.carrieddMoney, party.totalHP,
        party.data.actorDataList.Select(hero => hero.ID), party.data.hasedObjDic.Select(find => (find.Key, find.Value)).Reverse().Concat(Enumerable.Repeat((-1, -1), Cells)).Take(Cells));

    void IHasSample.ShowSample() =>
        Show(Text("exploreLine") + "2", Text("exploreEvent_21"), 3480, 5, [802, 803, 800], [(11, 46), (1075, 2), (26, 1), (97, 3), (-1, -1), (-1, -1)]);
}
