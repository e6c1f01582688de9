namespace Lamplight.Game.Army;

/// <summary>The soldiers of a camp, their squads and what they learn.</summary>
public sealed class CampPanelB : HousePanel<CampPanelB>
{
    public SectionTitle curCrewNum = null!, reserve = null!;
    public Grid stock = null!; // who stands in reserve
    public List<CampTeamUIUnit> unitList = [];
    public TrainingActorUnit training = null!;

    /// <summary>Whoever comes in sees all squads folded.</summary>
    public override void FlashData(Building house)
    {
        if (!IsOpen)
            foreach (var card in unitList) (card.showMis, card.showDeitail) = (false, false);
        base.FlashData(house);
    }

    protected override void FlashTop()
    {
        var camp = building!;
        banner.Show(camp);
        banner.facts.text = $"{BedsAndPower(camp)}   {GUItool.NameOf(Ids.exploreWeaponId)} {Short(Price.StockOf(Ids.exploreWeaponId))}";
        training.FlashData((Camp)camp);
        curCrewNum.note.text = $"{camp.teamList.Count}/{camp.data.GetMaxCrewNum()}   {Muster.IdleOf(camp)}";
        FlashStock();
    }

    /// <summary>They all sleep in one camp, and nobody reads about them before there are any.</summary>
    void FlashStock()
    {
        var camp = building == GameInfo.Instance.camp ? GameInfo.Instance.camp : null;
        var soldiers = camp?.GetSoldierItemDic() ?? [];
        reserve.Object.Active = stock.Active = soldiers.Count > 0;
        var onPatrol = soldiers.Where(kind => camp!.IsPatrolType(kind.Key)).Sum(kind => kind.Value);
        reserve.note.text = $"{Text("patrol")} {onPatrol}/{soldiers.Values.Sum()}";
        stock.Fill(soldiers, (StockSoldiers card, KeyValuePair<int, int> kind) => card.FlashData(camp!, kind.Key, kind.Value));
    }

    protected override void FlashScrollview()
    {
        unitList.Clear();
        IEnumerable<ProjectTeamData?> cards = building!.teamList;
        // The empty card stands there as long as the camp holds one more squad, or would once it is reinforced.
        if (!Muster.IsFull(building) || Reinforcement.MoreSquads.HasNext(building)) cards = cards.Append(null);
        uiUnitBG.Fill(cards, (CampTeamUIUnit card, ProjectTeamData? team) =>
        {
            if (card.data != team) (card.showMis, card.showDeitail) = (false, false);
            card.building = building;
            card.FlashData(team);
            unitList.Add(card);
        });
    }

    /// <summary>One card unfolds, all others close, and the list scrolls so far that all of it shows.</summary>
    public void OnShowDetail(CampTeamUIUnit? curUnit)
    {
        foreach (var card in unitList)
        {
            if (card != curUnit) (card.showMis, card.showDeitail) = (false, false);
            card.FlashData(card.data);
        }
        uiUnitBG.Arrange();
        if (curUnit is not ({ showMis: true } or { showDeitail: true })) return;
        mScrollView.Get<FitsList>()!.Fit();
        mScrollView.Reveal(curUnit.Object);
    }

    protected override void EachSecond()
    {
        FlashTop();
        var squads = unitList.Count(card => card.data != null);
        if (squads != building!.teamList.Count) FlashScrollview();
        else foreach (var card in unitList) card.FlashMisAction();
    }

    /// <summary>Asks who the new squad shall consist of.</summary>
    public void OnAddNewArmyCrew()
    {
        if (Muster.WhyNoNew(building!) is { } why) Notices.ShowLine(Text(why));
        else SoldierTypeChoiceWin.Instance.FlashData();
    }

    /// <summary>To what one more squad lacks: people, or a camp that holds it.</summary>
    public bool LeadToOneMore()
    {
        var camp = building!;
        if (!Muster.IsFull(camp)) OnCallAdim();
        else
        {
            OnExit();
            SurpperBuildingPanel.Instance.FlashData(camp);
        }
        return true;
    }

    public void OnConfirmAddArmyCrew(int soldierId)
    {
        if (building is not Camp camp || !camp.Exists()) return;
        Log($"添加一个队伍  soldierId  {soldierId}");
        Muster.Found(camp, soldierId);
        FlashData(camp);
    }

    public void OnShowChengeNumWin(ProjectTeamData team) => SoliderChengeNumWin.Instance.FlashData(team, building!);
}
