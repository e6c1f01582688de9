/*
 * Describes the airship in About, reading its record anew whenever a property is asked for. Power,
 * hold and cargo come from the record, while speed and its weather rate come from the unit on the
 * map, whose UpdataPreSec sets both rates from the weather. The order at the end starts the choice
 * of a new target.
 */
namespace Lamplight.Game.World;

/// <summary>An airship out on the map: how long its power lasts, what the weather does to it, and what lies in its hold.</summary>
public sealed class WorldFeitingWin : FactsWin<WorldFeitingWin, WorldFeitingUnit>
{
    FeitingData Data => About.data;

    protected override string Title => Data.FeitingName();
    protected override string Note => Text(Data.inWalk ? "运输中" : "等待中") + WeatherOver(About.curDisaster);

    protected override string Picture => "photo/near/airship";

    protected override IEnumerable<Gain> Facts
    {
        get
        {
            yield return new(Text("airship_store"), $"{Data.curPower:0}/{Data.GetDefPower()}", Days(Data.PowerLasts));
            // Left out at a rate of 1, as in calm weather, so it appears only while a storm costs
            // extra power.
            if (Data.powerUsedRate > 1) yield return new(Text("powerBurn"), "", Percent(Data.powerUsedRate), IsGood: false);
            yield return new(Text("airship_hold"), $"{Data.GetCurCarried()}/{Data.GetDefCapcity()}", "");
            var squaresADay = About.Speed * TimeSystem.Instance.oneDayTime / 10;
            yield return new(Text("airship_speed"), $"{squaresADay:0.#}", Percent(About.speedRate), IsGood: About.speedRate >= 1);
        }
    }

    /// <summary>
    /// Turns a factor into a difference from the usual: 1.8 becomes +80%, .1 becomes -90%, and
    /// exactly 1 becomes no text.
    /// </summary>
    static string Percent(float rate) => rate == 1 ? "" : $"{(rate - 1) * 100:+0;-0}%";

    protected override IEnumerable<ThingList> Lists =>
        [new(Text("deal_goods"), Data.GetCarriedDic()), new(Text("deal_soldiers"), Data.GetSoldierDic())];

    protected override (string, string, Action)? Order => ("map_send", "location", () => TargetPick.Instance.Begin(About));
}
