/*
 * Shows the heroes of one barracks and sells them sleep, faster for coins or at once for water.
 * FlashData takes the room, opens the panel and fills all of it; EachSecond then renews figures
 * and buttons, and the cards only when the number of heroes has changed. The buttons get their
 * conditions as lambdas in Start, so they follow whichever building is set at the moment. Heroes
 * who are owed salary count neither for the price nor for waking; when nobody else sleeps, the
 * buttons lead to their payment.
 */
namespace Lamplight.Game.Buildings;

/// <summary>The heroes at home, how well they sleep, and the way to call another one.</summary>
public sealed class BarracksPanel : RoomPanel<BarracksPanel>
{
    const int MattressCost = 300;

    public SectionTitle heroNum = null!;
    public ScrollView mScrollView = null!;
    public Grid uiUnitBG = null!; // the heroes
    public SceneObject noHero = null!;
    public Button callHeroBut = null!, addSpeedBut = null!, finishAtonceBut = null!, upgradeBut = null!, infoBut = null!, dismantleBut = null!;
    public Label addSpeedTitle = null!, addSpeedCost = null!, finishCost = null!;

    public Barracks? building;

    /// <summary>
    /// Count at the last fill of the grid, which EachSecond compares with the list.
    /// </summary>
    int shownHeroes;

    protected override Building? Room => building;

    static Price Mattresses => Price.Coins(MattressCost);

    /// <summary>Who is owed something is better woken with money.</summary>
    IEnumerable<ActorBase> Sleepers => building!.heroList.Where(hero => hero.data.weekSalary == 0);

    /// <summary>
    /// Sums only over heroes who are owed nothing; without any such hero it is 0, which disables
    /// both hurry buttons.
    /// </summary>
    float MissingRest => Sleepers.Sum(hero => Barracks.MissingRest(hero.data));
    /// <summary>
    /// The building is checked first because Sleepers dereferences it.
    /// </summary>
    bool SomebodySleeps => building.Exists() && MissingRest > 0;
    int WakeCost => Barracks.WakeCost(MissingRest);

    /// <summary>The first of those whom only money wakes.</summary>
    ActorData? Unpaid => building?.heroList.Find(hero => hero.data.weekSalary > 0)?.data;

    string WhyNobodyWakes => Text(Unpaid == null ? "army_all_awake" : "journey_unpaid");

    protected override void Start()
    {
        WireRoomButtons(infoBut, upgradeBut, dismantleBut);
        callHeroBut.Click = OnCallHero;
        // The pattern is also false while building is null, so the button stays off until a room
        // is set.
        callHeroBut.Enabled = () => building is { heroDataList.Count: < Barracks.MostHeroes };
        callHeroBut.Why = () => Text("已到建筑容纳最大人数！");
        addSpeedBut.Click = OnMulSpeed;
        addSpeedBut.Enabled = () => SomebodySleeps && Mattresses.CanPay();
        addSpeedBut.Why = () => SomebodySleeps ? Mattresses.WhyInShort() : WhyNobodyWakes;
        // With sleepers only the coins can be lacking; without them the first unpaid hero is what
        // stands in the way.
        addSpeedBut.Lead = () => SomebodySleeps ? Mattresses.LeadToLacking() : LeadToPurse();
        finishAtonceBut.Click = OnAtOnce;
        finishAtonceBut.Enabled = () => SomebodySleeps;
        finishAtonceBut.Why = () => WhyNobodyWakes;
        finishAtonceBut.Lead = LeadToPurse;
    }

    /// <summary>
    /// Without an unpaid hero this is false and PayHero isn't called.
    /// </summary>
    bool LeadToPurse() => Unpaid is { } hero && Payday.PayHero(hero);

    public override void FlashDataAdmin(Building building) => FlashData(building);

    public void FlashData(Building home)
    {
        building = (Barracks)home;
        Open();
        FlashStrongType();
        FlashTopAttrG();
        FlashMulSpeedAndFinishBut();
        FlashScrollview();
    }

    public void FlashTopAttrG()
    {
        var (home, heroes) = (building!, building!.heroDataList);
        banner.Show(home);
        banner.facts.text = $"{Text("army_rest_pace")} {home.GetCurEffectV() * 100:0}%   {Text("powerBurn")} {ADay(home.GetCurPower())}";
        // Heroes on a journey aren't ready but stay in the total: of 6 heroes, 2 away and 3 rested
        // at home give 3 of 6.
        var ready = heroes.Count(hero => !hero.inExplore && Barracks.IsRested(hero));
        heroNum.note.text = $"{string.Format(Text("army_ready"), ready, heroes.Count)}   {Text("screen_beds")} {heroes.Count}/{Barracks.MostHeroes}";
    }

    public void FlashMulSpeedAndFinishBut()
    {
        addSpeedBut.about = addSpeedTitle.text = building!.data.isMulSpeed ? Hurry.FastUntil(building) : Text("army_good_mattresses");
        (addSpeedCost.text, finishCost.text) = (MattressCost.ToString(), WakeCost.ToString());
    }

    public void FlashScrollview()
    {
        var heroes = building!.heroDataList;
        shownHeroes = heroes.Count;
        (noHero.Active, mScrollView.Active) = (heroes.Count == 0, heroes.Count > 0);
        uiUnitBG.Fill(heroes, (HeroUnit card, ActorData hero) => card.FlashData(hero, building));
    }

    protected override void EachSecond()
    {
        FlashTopAttrG();
        FlashMulSpeedAndFinishBut();
        // The same count leaves the cards alone, since each renews its own rest in
        // HeroUnit.Update.
        if (shownHeroes != building!.heroDataList.Count) FlashScrollview();
    }

    public void OnCallHero() => CallHeroWin.InstanceOrNull?.FlashData();

    /// <summary>New mattresses: twice the sleep for a while. Buying them again begins the while anew.</summary>
    public void OnMulSpeed()
    {
        // Nothing is paid or switched on unless somebody sleeps and Ask returns true.
        if (!SomebodySleeps || !Mattresses.Ask()) return;
        Mattresses.Pay();
        building!.SetMulSpeed(true);
        FlashMulSpeedAndFinishBut();
    }

    /// <summary>
    /// The price is worked out at the click, whereas the condition and the waking are lambdas that
    /// look at the heroes when they are called.
    /// </summary>
    public void OnAtOnce() => Price.Water(WakeCost).PayAfterQuestion("army_wake_all", () => MissingRest > 0, () =>
    {
        // Max only ever raises rest: with a cycle of 600, 200 becomes 600 and 700 stays.
        foreach (var hero in Sleepers) hero.data.curRestV = MathF.Max(hero.data.curRestV, hero.data.restBaseCycle);
        FlashMulSpeedAndFinishBut();
        FlashScrollview();
    });
}
