namespace Lamplight.Game.Explore;

// Who is out, from the gate to the gate. Money, goods and heroes are in this list or in the bunker, never in both and never in neither.
public sealed partial class ExplorePanel : IStartsWithGame, ISaved
{
    const string ListKey = "exploreList_", CountKey = "exploreNum_";

    public List<ExploreData> exploreDataList = [];

    /// <summary>Who walks the field just now.</summary>
    public ExploretionForMap? curExplore;

    public int begun; // journeys so far

    StartStep IStartsWithGame.StartStep => StartStep.World;
    SaveStep ISaved.SaveStep => SaveStep.Expeditions;
    void ISaved.Save(int slot, bool whole) => SaveExploreData(slot);

    IExploreField Field => Stage.Objects.Every<IExploreField>().First();

    public int GetExploreIndex() => Math.Max(begun, exploreDataList.Select(party => party.index).DefaultIfEmpty().Max()) + 1;

    /// <summary>The party leaves, with all that it has taken along.</summary>
    public void SetOut(ExploreData party)
    {
        AddOneExpedition(party);
        inExploreField = true;
        UICameraManager.InstanceOrNull?.HidePanels();
        ShowField();
        Field.FlashData(curExplore = new ExploretionForMap(party, Field));
        ExploringWin.InstanceOrNull?.FlashData(party);
    }

    public void AddOneExpedition(ExploreData party)
    {
        if (exploreDataList.Contains(party)) return;
        exploreDataList.Add(party);
        begun = Math.Max(begun, party.index);
        ArchiveInfo.InstanceOrNull?.SaveSoon();
    }

    /// <summary>Back to the field, from whatever has covered it.</summary>
    public void ShowField()
    {
        if (!inExploreField) return;
        HideWins();
        HideOrShow(false);
        Game.InHome = false;
        MainUIPanel.InstanceOrNull?.ShowOrHide(false);
        Field.HideOrShow(true);
    }

    /// <summary>The end of every field. The window at the gate shows what the party brings; with none, nobody has come back.</summary>
    public void ComeHome(ExploreData? party)
    {
        (Game.InHome, inExploreField) = (true, false); // first, so that the heroes are people of the bunker again
        if (curExplore != null) UseUpSign(curExplore.Record);
        FinishExpedition(party);
        Field.HideOrShow(false);
        OnExit();
        JourneyNews.InstanceOrNull?.ShowExploreCleaning(party, curExplore?.totalHP ?? 0);
        curExplore = null;
    }

    /// <summary>Whoever was called together there for this party has gone home, too.</summary>
    static void UseUpSign(ExploreData party) => Areas.InstanceOrNull?.Get(party.areaId).BeClickedAndCleanSign();

    /// <summary>Everything and everybody is home, in one go: whenever the game is saved, it is either all out or all here.</summary>
    public void FinishExpedition(ExploreData? party)
    {
        if (party == null || !exploreDataList.Remove(party)) return;
        Game.purse.BringHome(party.takenCoinNum, party.carrieddMoney + party.tableCoinNum);
        foreach (var (id, num) in party.hasedObjDic) Game.GetObjByExploreOrEvent(id, num);
        foreach (var (id, num) in party.carredObjDic) Game.AddObjToWareHouse(id, num, true);
        if (party.roomPlan > 0) Game.researchCenter?.ActiveBuildingAtlas(party.roomPlan);
        foreach (var hero in party.actorDataList) Barracks.ComeHome(hero);
        foreach (var person in party.savedActorList) MoveIn(person);
        ArchiveInfo.InstanceOrNull?.SaveSoon();
    }

    /// <summary>Somebody whom they found on the way.</summary>
    static void MoveIn(int person)
    {
        if (ActorData.IsHero(person)) Game.barracks?.AddNewHero(person)?.Say("我来了！！");
        else HomeFieldManager.Instance.AddActor(person);
    }

    /// <summary>Nobody of them comes home any more.</summary>
    public void DelExploreLine(ExploreData party)
    {
        exploreDataList.Remove(party);
        ArchiveInfo.InstanceOrNull?.SaveSoon();
    }

    void SaveExploreData(int slot)
    {
        foreach (var party in exploreDataList) party.Pack();
        Stage.Store.Set(ListKey + slot, SavedText.Records(exploreDataList));
        Stage.Store.Set(CountKey + slot, begun);
    }

    /// <summary>
    /// Whoever was out when the game was left has found the way home meanwhile, with all they had. A journey that ended before it
    /// could bring anything costs nothing; of one that ended on the ground only the people come back.
    /// </summary>
    void IStartsWithGame.Init()
    {
        begun = Stage.Store.Int(CountKey + ArchiveInfo.Slot);
        exploreDataList = SavedText.ReadRecords<ExploreData>(Stage.Store.Text(ListKey + ArchiveInfo.Slot));
        foreach (var party in exploreDataList.ToList())
        {
            party.InitMapData();
            var isForNothing = party.IsInVain && !party.isDown;
            var refund = isForNothing ? party.fees : 0;
            if (isForNothing) party.actorDataList.ForEach(hero => hero.OnPay());
            else UseUpSign(party);
            if (party.isDown) party.LoseAll();
            FinishExpedition(party);
            Game.AddOrSubCoin(refund);
            var what = party.isDown ? "journey_carried_home" : refund > 0 ? "journey_cut_off_unpaid" : "journey_cut_off";
            var words = string.Format(Text(what), JourneyNews.ReportOf(party), refund);
            // So much is told in the first seconds of a game that this would soon be gone.
            InfoTipManager.Tell(words, seconds: 30)?.data!.staysPut = true;
        }
    }
}
