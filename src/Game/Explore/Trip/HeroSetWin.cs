namespace Lamplight.Game.Explore;

/// <summary>
/// Who goes, and with what: up to three of the heroes who know what grows in that place. A tap takes somebody into the party or
/// sends them back to bed.
/// </summary>
public sealed class HeroSetWin : PanelBase<HeroSetWin>, IExploreWindow
{
    public const int maxHeroNum = 3;
    const float Far = 2280, TimesFar = 5, HelpOfOne = .1f, LittleHelp = .4f;

    public Window window = null!;
    public SectionTitle heroNum = null!;
    public Grid playedUnitList = null!, unitG = null!;
    public Label noHeroTip = null!, coins = null!, load = null!, fees = null!;
    public Grid goods = null!;
    public Button carrySetBut = null!, enterBattleFieldBut = null!;

    public BattleMapData battleMapData = new();
    public List<ActorData> playedDataList = [], unPlayedDataList = [];
    public Luggage? luggage;
    public int exploreIndex;
    int randomV; // seconds by which no two trips are alike

    static GameInfo Game => GameInfo.Instance;
    static ExplorePanel Screen => ExplorePanel.Instance;

    MapData Land => battleMapData.refMap;

    protected override void Start()
    {
        carrySetBut.Click = Pack;
        carrySetBut.Enabled = () => playedDataList.Count > 0;
        carrySetBut.Why = () => Text("journey_nobody_yet");
        enterBattleFieldBut.Click = EnterHungUp;
        enterBattleFieldBut.Enabled = () => WhyNot == null;
        enterBattleFieldBut.Why = () => Text(WhyNot!);
    }

    string? WhyNot => luggage == null ? Notices.noHeroForExplore : luggage.WhyNot;

    public void FlashData(BattleMapData battleMap)
    {
        (battleMapData, playedDataList, unPlayedDataList) = (battleMap, [], [.. WhoKnows(battleMap.refMap)]);
        luggage = Luggage.For(playedDataList);
        randomV = Chance.Range(-30, 59);
        exploreIndex = Screen.GetExploreIndex();
        (window.Title, window.AtTop) = (Text("area_" + Land.areaId), Land.IsInTheSouth);
        Refresh();
        FlashData();
    }

    /// <summary>Whoever is at home and has a nose for something that is found there.</summary>
    public static IEnumerable<ActorData> WhoKnows(MapData land) =>
        (Game.barracks?.heroList ?? []).Select(hero => hero.data).Where(hero => HeroUnit.FindsOf(hero).Intersect(land.Materials).Any());

    /// <summary>There and back. Three find the way sooner than one.</summary>
    public float TripTime
    {
        get
        {
            var help = MathF.Sin(HelpOfOne * playedDataList.Count);
            if (help > LittleHelp) help = LittleHelp + (help - LittleHelp) / 2;
            return Land.pos.Length() * TimesFar / Far * (Game.exploreTripTime + randomV) * (1 - help);
        }
    }

    /// <summary>Also of the owners' soldiers, who stop whoever has no right of way.</summary>
    int Danger => Areas.Instance.Get(Land.areaId).IsForced && ExploretionForMap.LoseToSoldiers(playedDataList, battleMapData)
        ? Math.Max(AreaMark.Warns, battleMapData.Danger) : battleMapData.Danger;

    /// <summary>The cart takes the place of this window meanwhile.</summary>
    void Pack()
    {
        HideOrShow(false);
        CarriedCoinSettingWin.Instance.FlashData(luggage!, Land.IsInTheSouth, () =>
        {
            Refresh();
            HideOrShow(true);
        });
    }

    void Refresh()
    {
        var luggage = this.luggage!;
        AreaMark.Warn(window, string.Format(Text("journey_on_foot"), Text("exploreLine") + exploreIndex, GUItool.TimeDispley((int)TripTime)), Danger);
        heroNum.note.text = $"{playedDataList.Count}/{maxHeroNum}";
        playedUnitList.Fill(Enumerable.Range(0, maxHeroNum), (PlayedUnit card, int place) => Show(card, playedDataList.ElementAtOrDefault(place)));
        unitG.Fill(unPlayedDataList, (PlayedUnit card, ActorData hero) => Show(card, hero));
        noHeroTip.Active = unPlayedDataList.Count == 0;
        noHeroTip.text = playedDataList.Count > 0 ? Text("journey_all_go")
            : string.Format(Text("journey_nobody"), string.Join(Text("，"), Land.Materials.Select(GUItool.NameOf)));
        (coins.text, fees.text) = (luggage.carriecCoinNumV.ToString("N0"), luggage.IsOnCredit ? string.Format(Text("crew_credit"), luggage.Fees) : luggage.Fees.ToString("N0"));
        (load.text, load.colour) = ($"{luggage.Load}/{luggage.Capacity}", luggage.Load > luggage.Capacity ? Tones.Bad : Tones.Text);
        goods.Fill(luggage.Goods, (ObjUnit cell, (int Id, int Num) good) => cell.ShowAtRest(good.Id, good.Num));
    }

    void Show(PlayedUnit card, ActorData? hero)
    {
        card.FlashData(hero, Land.Materials, leads: playedDataList.FirstOrDefault() == hero);
        card.Get<Widget>()!.Click = hero == null ? null : () => OnChoice(hero);
    }

    /// <summary>Into the party or out of it. Who is asleep has to be woken first.</summary>
    public void OnChoice(ActorData hero)
    {
        if (playedDataList.Remove(hero)) unPlayedDataList.Add(hero);
        else if (PlayedUnit.WhyNot(hero) is { } reason)
        {
            if (Barracks.IsRested(hero)) Notices.ShowLine(Text(reason));
            else Barracks.WakeAfterQuestion(hero, Refresh);
            return;
        }
        else
        {
            if (playedDataList.Count == maxHeroNum) OnChoice(playedDataList[^1]); // makes way
            unPlayedDataList.Remove(hero);
            playedDataList.Add(hero);
        }
        Refresh();
    }

    /// <summary>Money, goods and heroes leave the bunker together, and the way begins.</summary>
    public void EnterHungUp()
    {
        if (Barracks.StrikeOffWhoIsGone(playedDataList)) Refresh();
        else if (WhyNot == null) SetOut();
    }

    void SetOut()
    {
        var party = new ExploreData { index = exploreIndex, areaId = Land.areaId, depth = battleMapData.depth, curMap = Land.Clone() };
        luggage!.MoveInto(party);
        OnExit();
        Screen.SetOut(party);
    }
}
