namespace Lamplight.Game.Explore;

/// <summary>The card of an expedition: who walks, how they are, what they carry, and whom they have found on the way.</summary>
public sealed class ExploretionUnit : Script
{
    const int Cells = 6;

    public Label exploreName = null!, eventInfo = null!, carriedCoin = null!, savedActorName = null!;
    public Grid heroes = null!, resUnitList = null!;
    public Marks hpList = null!;
    public Bar hpSlider = null!;
    public Widget found = null!;
    public Sprite savedActorIcon = null!;

    /// <summary>The party as it is just now, with the last of its finds.</summary>
    public void FlashData(ExploretionForMap party)
    {
        var (record, people) = (party.data, party.data.actorDataList);
        (exploreName.text, eventInfo.text) = (Text("exploreLine") + record.index, Text($"exploreEvent_{(int)party.Event.type}"));
        carriedCoin.text = record.carrieddMoney.ToString("N0");
        carriedCoin.colour = record.carrieddMoney < 0 ? Tones.Bad : Tones.Text;
        hpList.Show(party.totalHP);
        hpSlider.value = people.Sum(hero => MathF.Max(0, hero.curHp)) / MathF.Max(1, people.Sum(hero => hero.GetDefHP()));
        hpSlider.colour = Tones.Stamina(hpSlider.value);
        heroes.Fill(people, (FaceUnit face, ActorData hero) => face.Show(hero.ID));
        found.Active = record.savedActorList.Count > 0;
        if (record.savedActorList is [.., var last]) (savedActorIcon.sprite, savedActorName.text) = ($"actor/{last}", GUItool.NameOf(last));
        resUnitList.Fill(record.hasedObjDic.Select(find => (find.Key, find.Value)).Reverse().Concat(Enumerable.Repeat((-1, -1), Cells)).Take(Cells),
            (ExploreResUnit cell, (int Id, int Count) find) => cell.FlashData(find.Id, find.Count));
    }
}
