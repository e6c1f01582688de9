namespace Lamplight.Game.Buildings;

/// <summary>
/// Who a hero was, what one is good for and what a journey with them costs. It comes up when somebody unpacks, and whenever the
/// player taps a hero.
/// </summary>
public sealed class HeroCard : PanelBase<HeroCard>
{
    public Label heroName = null!, trade = null!, past = null!, attack = null!, health = null!, load = null!,
        effRate = null!, skill = null!, fee = null!, wakeCost = null!;
    public List<Sprite> starList = [];
    public Sprite skillIcon = null!;
    public Grid finds = null!;
    public Button wakeBut = null!;

    ActorData? hero;
    Every second = new(1);

    protected override bool KeepsPace => true;

    protected override void Start() => wakeBut.Click = () => Barracks.WakeAfterQuestion(hero!, FlashRest);

    /// <summary>Somebody has just moved in.</summary>
    public void Welcome(ActorBase hero)
    {
        Show(hero.data, "army_welcome");
        FlashData();
    }

    public void FlashData(ActorBase hero)
    {
        Show(hero.data, "army_good_night");
        FlashData();
    }

    protected override void Update()
    {
        if (IsOpen && second.Due()) FlashRest();
    }

    /// <summary>Whoever is tired can be let alone, or woken for pure water.</summary>
    void FlashRest()
    {
        var cost = Barracks.WakeCost(Barracks.MissingRest(hero!));
        (wakeBut.Active, wakeCost.text, wakeCost.colour) = (cost > 0, cost.ToString(), Price.Water(cost).CanPay() ? Tones.Text : Tones.Bad);
        // It fills the row that the fee begins, with the other button or without.
        var farewell = closeBut!.Get<Widget>()!;
        (farewell.At, farewell.size) = (farewell.At with { X = cost > 0 ? 234 : 130 }, farewell.size with { X = cost > 0 ? 460 : 668 });
    }

    void Show(ActorData hero, string farewell)
    {
        this.hero = hero;
        FlashRest();
        (heroName.text, past.text, closeBut!.key) = (hero.actorName, HeroUnit.PastOf(hero.ID), farewell);
        trade.text = $"{Text(hero.ID.ToString())} {Text($"heroWeapon_{hero.ID}")} · {GUItool.Level(hero.level)}";
        HeroUnit.ShowStars(starList, hero);
        (attack.text, health.text, load.text) = (hero.GetDefAttack().ToString(), hero.GetDefHP().ToString(), hero.GetDefCarreid().ToString());
        finds.Fill(HeroUnit.FindsOf(hero), (ObjUnit cell, int thing) => cell.ShowAtRest(thing));
        HeroUnit.ShowWorth(hero, effRate, skillIcon, skill, fee);
    }
}
