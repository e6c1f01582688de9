/*
 * Takes a wage on a yes and turns the visitor and his living crew into workers at the wished
 * building. HireBuilders holds the whole course, while HireHarvesters replaces the work, the test
 * of need, the gain shown and the reproach. Lacks has to be asked first, because OnAgree pays
 * without testing building or coins again.
 */
namespace Lamplight.Game.Gate;

/// <summary>People who help to build, for a wage that is paid at once.</summary>
public class HireBuilders : Matter
{
    public override infoType Type => infoType.buildingUnit;

    protected virtual ActionState Work => ActionState.goUpgrade;
    protected virtual string Reproach => "怎么你们改变注意了？以后能不能想清楚了再发消息。。。。";

    /// <summary>
    /// The rate is a percentage on top: 200 coins at 15 make 200 * 115 / 100 = 230, cut to whole
    /// coins. Multiplying as long keeps large sums from overflowing before the division.
    /// </summary>
    protected static int WageOf(EventData wish) => (int)((long)wish.coinNum * (wish.priceRate + 100) / 100);

    protected virtual bool IsNeeded(EventData wish) => wish.building is { data.inUpgrade: true };

    protected virtual (string Icon, string Words) GainOf(EventData wish) => ("crew", string.Format(Text("hire_gain"), wish.building?.NumberedName));

    public override Barter BarterOf(EventData wish)
    {
        var (icon, words) = GainOf(wish);
        return new("coin", GUItool.NameOf(Ids.coinID), WageOf(wish)) { GainIcon = icon, Gain = words };
    }

    /// <summary>
    /// The building is tested before the coins, so a finished or vanished one counts as too late
    /// even when the player couldn't pay.
    /// </summary>
    public override string? Lacks(EventData wish) =>
        !wish.building.Exists() || !IsNeeded(wish) ? "hire_too_late" : Game.curCoinNum < WageOf(wish) ? Notices.lackCoin : null;

    public override bool OnAgree(Client visitor, EventData wish)
    {
        Game.AddOrSubCoin(-WageOf(wish));
        visitor.randomEvent?.itemNum = WageOf(wish); // until it is earned
        // ToList fixes the group beforehand, so a change to the crew while states are switched
        // can't upset the loop.
        foreach (var member in visitor.mCrew.OfType<Client>().Append(visitor).Where(member => member.Lives()).ToList())
        {
            (member.leader, member.curBuilding) = (null, wish.building);
            member.TransState(Work, true);
            member.SetMaxSpeed(Chance.Range(5f, 6));
        }
        visitor.Say("呵呵，我们来了！！");
        return false;
    }

    public override void OnRefuse(Client visitor, EventData wish) => visitor.Say(Reproach);
}

/// <summary>People who bring in what a day would have brought, as soon as they stand in the beds.</summary>
public sealed class HireHarvesters : HireBuilders
{
    public override infoType Type => infoType.haveRest;

    protected override ActionState Work => ActionState.goPlant;
    protected override string Reproach => "错失了我们，不知道还有什么人能给你们收割。这个时代做体力活可不容易啊！";

    protected override bool IsNeeded(EventData wish) => wish.building is Greenhouse { PiecesAtOnce: > 0 };

    protected override (string Icon, string Words) GainOf(EventData wish) =>
        wish.building is Greenhouse { data.curProduceMat: { } crop } beds ? (crop.ID.ToString(), GUItool.Amount(crop.ID, beds.PiecesAtOnce)) : ("", "");
}
