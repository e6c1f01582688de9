namespace Lamplight.Game.Buildings;

/// <summary>
/// Who a hero was, what one is good for and what a journey with them costs. It comes up when somebody unpacks, and whenever the
/// player taps a hero.
/// </summary>
public sealed class HeroCard : PanelBase<HeroCard>
{
    public Label heroName = null!, trade = null!, past = null!, attack = null!, health = null!, load = null!,
        effRate = null!, skill = null!, fee = null!;
    public List<Sprite> starList = [];
    public Sprite skillIcon = null!;
    public Grid finds = null!;

    protected override bool KeepsPace => true;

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

    void Show(ActorData hero, string farewell)
    {
        (heroName.text, past.text, closeBut!.key) = (hero.actorName, HeroUnit.PastOf(hero.ID), farewell);
        trade.text = $"{Text(hero.ID.ToString())} {Text($"heroWeapon_{hero.ID}")} · {GUItool.Level(hero.level)}";
        HeroUnit.ShowStars(starList, hero);
        (attack.text, health.text, load.text) = (hero.GetDefAttack().ToString(), hero.GetDefHP().ToString(), hero.GetDefCarreid().ToString());
        finds.Fill(HeroUnit.FindsOf(hero), (ObjUnit cell, int thing) => cell.ShowAtRest(thing));
        HeroUnit.ShowWorth(hero, effRate, skillIcon, skill, fee);
    }
}
