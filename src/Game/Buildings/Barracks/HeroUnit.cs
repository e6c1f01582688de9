/*
 * One hero's card in the grid of the barracks panel. FlashData stores hero and home, fills in what
 * stays the same and ends with FlashRest, which shows rest, time left and the price of waking.
 * Update repeats FlashRest every second and moves the small bar in between. FlashRest relies on
 * data and building, so FlashData has to set them first. The static helpers are shared with
 * HeroCard, so a change to them shows in both places.
 */
namespace Lamplight.Game.Buildings;

/// <summary>A hero in the panel of the barracks: what for, what it costs, and how much sleep is still missing.</summary>
public sealed class HeroUnit : Script
{
    public Frame rareCircle = null!;
    public Sprite icon = null!, skillIcon = null!;
    public Label heroName = null!, trade = null!, past = null!, rareLv = null!, effRate = null!, skill = null!,
        restLastTime = null!, atOnceCost = null!, fee = null!;
    public List<Sprite> starList = [];
    public List<ObjUnit> objUnitList = [];
    public Bar restSlider = null!, detailSlider = null!;
    public Button atOnceBut = null!;

    public ActorData? data;
    public Barracks? building;

    Every second = new(1);
    float preV = -1; // rest as last shown; while it grows, the small bar runs

    int WakeCost => Barracks.WakeCost(Barracks.MissingRest(data!));

    protected override void Awake() => atOnceBut.Click = OnAtOnceRest;

    public void FlashData(ActorData hero, Barracks home)
    {
        (data, building, preV) = (hero, home, -1);
        (icon.sprite, heroName.text, trade.text, past.text) =
            ($"figure/{hero.ID}", hero.actorName, $"{Text(hero.ID.ToString())} {GUItool.Level(hero.level)}", PastOf(hero.ID));
        trade.PutBehind(heroName, 16);
        (rareLv.text, rareLv.colour, rareCircle.colour) = (Text($"rare_{hero.step}"), Tones.Rarity(hero.step), Tones.Rarity(hero.step));
        ShowStars(starList, hero);
        // Made a list because the loop needs its count and reads it by index.
        var finds = FindsOf(hero).ToList();
        for (var i = 0; i < objUnitList.Count; i++)
        {
            // Finds close up to the left: with objA 0 and the other two set, cells 0 and 1 are
            // filled and the rest are hidden.
            objUnitList[i].Object.Active = i < finds.Count;
            if (i < finds.Count) objUnitList[i].ShowAtRest(finds[i]);
        }
        ShowWorth(hero, effRate, skillIcon, skill, fee);
        FlashRest();
    }

    void FlashRest()
    {
        // Rest may exceed the cycle, as waking keeps higher values; 700 of 600 is clamped to 1.
        var (hero, rested) = (data!, Math.Clamp(data!.curRestV / data.restBaseCycle, 0, 1));
        (restSlider.value, restSlider.colour) = (rested, rested < 1 ? Tones.Amber : Tones.Good);
        // A journey comes before rest, so a rested traveller still shows as on the road. The
        // dashes stand in when SecondsOfRest gives null.
        restLastTime.text = hero.inExplore ? Text("army_on_the_road")
            : rested >= 1 ? Text("army_rested")
            : string.Format(Text("army_sleeps"), building!.SecondsOfRest(hero) is { } left ? GUItool.TimeDispley((int)left) : "--");
        // Runs only if rest has changed since the last call: the -1 from FlashData hides it at
        // first, .5 followed by .51 shows it, and .51 again hides it. preV may be overwritten only
        // after this comparison.
        detailSlider.Active = preV >= 0 && rested < 1 && rested != preV;
        preV = rested;
        (atOnceBut.Active, atOnceCost.text) = (WakeCost > 0 && !hero.inExplore, WakeCost.ToString());
        // Too little water only changes the colour; the button stays.
        atOnceCost.colour = Price.Water(WakeCost).CanPay() ? Tones.Text : Tones.Bad;
    }

    protected override void Update()
    {
        // Until FlashData has run, or once the building is gone, there is nothing to refresh.
        if (data == null || !building.Exists()) return;
        // The remainder starts the bar again from the left: .98 + .04 becomes .02. With efficient
        // at 1, one run takes a Delta total of 10.
        if (detailSlider.Active) detailSlider.value = (detailSlider.value + building.efficient * Delta * .1f) % 1;
        if (second.Due()) FlashRest();
    }

    /// <summary>
    /// FlashRest goes along as the callback, so that bar and price can be redrawn after the waking.
    /// </summary>
    public void OnAtOnceRest() => Barracks.WakeAfterQuestion(data!, FlashRest);

    /// <summary>What a journey gains by this hero, and what that costs.</summary>
    internal static void ShowWorth(ActorData hero, Label effRate, Sprite skillIcon, Label skill, Label fee)
    {
        (effRate.text, skillIcon.sprite, skill.text) = ($"+{hero.effRate}%", $"actorSkill_{hero.skillID}", Text($"heroSkill_{hero.skillID}"));
        fee.text = hero.GetHeroAppearanceFee().ToString();
    }

    internal static void ShowStars(List<Sprite> stars, ActorData hero)
    {
        // Step counts from 0: step 2 lights the stars 0, 1 and 2, and any others are empty.
        for (var star = 0; star < stars.Count; star++) stars[star].sprite = hero.step >= star ? "star" : "star.empty";
    }

    /// <summary>
    /// Keeps the order A, B, C and drops values of 0 or less, so the result can be empty.
    /// </summary>
    internal static IEnumerable<int> FindsOf(ActorData hero) => new[] { hero.objA, hero.objB, hero.objC }.Where(thing => thing > 0);

    /// <summary>The handbook says first what somebody is good for, then who that was.</summary>
    internal static string PastOf(int id) => Text($"handbook_{id}").Split('\n')[^1];
}
