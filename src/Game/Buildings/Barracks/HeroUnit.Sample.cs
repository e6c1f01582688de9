/*
 * Shows a hero with a given share of rest, from which bar, time and price are worked out without a
 * building. Someone supplies a named copy of a hero's definition, and the samples of the barracks
 * panel and the hero card use it too.
 */
namespace Lamplight.Game.Buildings;

public sealed partial class HeroUnit : IHasSample
{
    /// <param name="rested">From 0 to 1.</param>
    internal void Show(ActorData hero, float rested)
    {
        // Only data is set here, not building, and Update needs both before it refreshes anything.
        data = hero;
        (icon.sprite, heroName.text, trade.text, past.text) = ($"figure/{hero.ID}", hero.actorName, Text(hero.ID.ToString()), PastOf(hero.ID));
        // At is the middle of a label, so this goes to the left edge of the name, past its text
        // and a gap of 16, then half the width of trade: 100 - 40 + 50 + 16 + 20 = 146 for a name
        // at 100, 80 wide with 50 of text, and a trade 40 wide.
        trade.At = trade.At with { X = heroName.At.X - heroName.size.X / 2 + heroName.TextSize.X + 16 + trade.size.X / 2 };
        (rareLv.text, rareLv.colour, rareCircle.colour) = (Text($"rare_{hero.step}"), Tones.Rarity(hero.step), Tones.Rarity(hero.step));
        for (var star = 0; star < starList.Count; star++) starList[star].sprite = hero.step >= star ? "star" : "star.empty";
        // Each find keeps its own place here, so a missing one leaves a gap; objUnitList needs at
        // least three entries.
        int[] finds = [hero.objA, hero.objB, hero.objC];
        for (var i = 0; i < finds.Length; i++)
        {
            objUnitList[i].Object.Active = finds[i] > 0;
            objUnitList[i].ShowAtRest(finds[i]);
        }
        (effRate.text, skillIcon.sprite, skill.text) = ($"+{hero.effRate}%", $"actorSkill_{hero.skillID}", Text($"heroSkill_{hero.skillID}"));
        // Seconds still to sleep: .75 of a cycle of 1000 leaves 250, shown as 4:10 and priced at
        // 4, one for each full minute but at least 1.
        var left = (int)((1 - rested) * hero.restBaseCycle);
        (restSlider.value, restSlider.colour) = (rested, rested < 1 ? Tones.Amber : Tones.Good);
        restLastTime.text = left > 0 ? string.Format(Text("army_sleeps"), $"{left / 60}:{left % 60:00}") : Text("army_rested");
        (detailSlider.Active, detailSlider.value, atOnceBut.Active, atOnceCost.text) = (left > 0, .4f, left > 0, Math.Max(1, left / 60).ToString());
        fee.text = hero.GetHeroAppearanceFee().ToString();
    }

    /// <summary>The handbook says first what somebody is good for, then who that was.</summary>
    internal static string PastOf(int id) => Text($"handbook_{id}").Split('\n')[^1];

    void IHasSample.ShowSample()
    {
        if (Parent == null) SampleRoom.Show(this, () => Show(Someone(803), .4f));
    }

    internal static ActorData Someone(int id)
    {
        // The name is set on the clone, so the shared definition keeps its own.
        var hero = GameInfo.Instance.heroDefData[id].Clone();
        hero.actorName = ActorAttrManager.GetActorName(id);
        return hero;
    }
}
