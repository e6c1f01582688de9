/*
 * Fills the hero card from the bare definition of one hero, with no barracks and no rest involved.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class HeroCard : IHasSample
{
    /// <summary>
    /// Must be an ID that heroDefData holds, because HeroUnit.Someone looks it up there.
    /// </summary>
    public int sampleHero = 803;

    void IHasSample.ShowSample() => SampleRoom.Show(this, () =>
    {
        var hero = HeroUnit.Someone(sampleHero);
        (heroName.text, trade.text, past.text) = (hero.actorName, $"{Text(hero.ID.ToString())} {Text($"heroWeapon_{hero.ID}")}", HeroUnit.PastOf(hero.ID));
        // Stars count from 0, so step 2 lights three of them and step 0 still lights one.
        for (var star = 0; star < starList.Count; star++) starList[star].sprite = hero.step >= star ? "star" : "star.empty";
        (attack.text, health.text, load.text) = (hero.GetDefAttack().ToString(), hero.GetDefHP().ToString(), hero.GetDefCarreid().ToString());
        // Values of 0 or less mean no find and get no cell.
        finds.Fill(new[] { hero.objA, hero.objB, hero.objC }.Where(thing => thing > 0), (ObjUnit cell, int thing) => cell.ShowAtRest(thing));
        (effRate.text, skillIcon.sprite, skill.text) = ($"+{hero.effRate}%", $"actorSkill_{hero.skillID}", Text($"heroSkill_{hero.skillID}"));
        fee.text = hero.GetHeroAppearanceFee().ToString();
    });
}
