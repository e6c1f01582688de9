namespace Lamplight.Game.Explore;

/// <summary>A hero who could go or goes along, or the place for one.</summary>
public sealed class PlayedUnit : Script
{
    public Sprite icon = null!;
    public Label heroName = null!, state = null!, fee = null!, load = null!;
    public Grid objUnitList = null!;
    public SceneObject heroG = null!, addIcon = null!, leader = null!;

    /// <param name="hero">None for a free place.</param>
    /// <param name="wanted">What is found in the place; all else that they are good at doesn't matter now.</param>
    public void FlashData(ActorData? hero, IEnumerable<int> wanted, bool leads = false)
    {
        leader.Active = leads;
        (heroG.Active, addIcon.Active, Get<Frame>()!.style) = (hero != null, hero == null, hero == null ? "slot" : "card");
        Get<Widget>()!.Tip = hero == null ? null : () => Text($"heroSkill_{hero.skillID}");
        if (hero == null) return;
        var reason = WhyNot(hero);
        (icon.sprite, icon.grey, heroName.text) = ($"figure/{hero.ID}", reason != null, hero.actorName);
        (state.text, state.colour) = reason == null ? (GUItool.Level(hero.level), Tones.Dim) : (Text(reason), Tones.Amber);
        (fee.text, load.text) = (hero.GetHeroAppearanceFee().ToString(), hero.GetDefCarreid().ToString());
        objUnitList.Fill(HeroUnit.FindsOf(hero).Intersect(wanted), (ObjUnit cell, int thing) => cell.ShowAtRest(thing));
    }

    /// <summary>The key of what keeps a hero at home.</summary>
    public static string? WhyNot(ActorData hero) => hero.weekSalary > 0 ? "journey_unpaid" : !Barracks.IsRested(hero) ? "journey_sleeps" : !hero.hasUnpacked ? "journey_unpacks" : null;
}
