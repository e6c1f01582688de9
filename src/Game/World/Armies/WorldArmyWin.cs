/*
 * Reads each fact from the army's unit and data whenever it is asked for. Supplies stand among the
 * facts with the days they last, the remaining load below as goods. The one order hands the army
 * to the target picker.
 */
namespace Lamplight.Game.World;

/// <summary>One of the player's armies: who marches, what they live on and for how long, and what they bring.</summary>
public sealed class WorldArmyWin : FactsWin<WorldArmyWin, WorldArmyUnit>
{
    WorldArmyData Data => About.data;

    protected override string Title => Data.Name;
    /// <summary>
    /// Fighting is asked first: an army halts to fight, so inWalk alone would call it waiting.
    /// </summary>
    protected override string Note => Text(About.IsFighting ? "map_fights" : Data.inWalk ? "行军中" : "待命中") + WeatherOver(About.curDisaster);

    protected override string Picture => "photo/near/squad";

    protected override IEnumerable<Gain> Facts
    {
        get
        {
            yield return new(Text("deal_soldiers"), Data.GetActorNum().ToString(), "");
            yield return new(Text("map_attack"), Short(Data.GetTotalAttack()), "");
            yield return new(Text("map_experience"), $"{Data.exp:0}", "");
            // The weather is in the rate: 60 cans at 20 a day last 3 days, at double use 1.5.
            foreach (var (id, num) in Data.GetSupplyDic())
                yield return new(StormNeeds.Words(GUItool.NameOf(id), About.curDisaster, id), Short((int)num), Days(num / About.UsedInADay(id)));
            yield return new(Text("map_load"), $"{Weight.Of(Data.GetCarriedDic().Whole())}/{Data.GetCapacity()}", "");
        }
    }

    /// <summary>
    /// A second kind of food counts as goods until ChooseSupplies turns to it.
    /// </summary>
    protected override IEnumerable<ThingList> Lists =>
    [
        new(Text("deal_soldiers") + SoldierKinds.WaysOf(Data.GetSoldierDic()), Data.GetSoldierDic()),
        new(Text("deal_goods"), Data.GetCarriedDic().Where(thing => !Data.IsSupply(thing.Key)).Whole()),
    ];

    protected override (string, string, Action)? Order => ("map_send", "location", () => TargetPick.Instance.Begin(About));
}
