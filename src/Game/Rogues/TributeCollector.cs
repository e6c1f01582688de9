/*
 * Sends a gang's collector to the gate to demand a fee. Wish describes the demand; BringAlong ties
 * the visitor to the first gang, adds two followers and starts Knock. Knock announces him once he
 * stands waiting.
 */
namespace Lamplight.Game.Rogues;

/// <summary>Knocks, and asks for the fee that keeps the road quiet for a week.</summary>
public sealed class TributeCollector : GateVisit
{
    const int Collector = Ids.gangsLeadID, Muscle = Ids.robID;

    public override int CurType => (int)infoType.protectionFee;

    /// <summary>
    /// Levels below 1 count as 1, so level 0 still costs 150 and level 4 costs 600.
    /// </summary>
    public static int Fee => 150 * Math.Max(Game.ResearchLevel, 1);

    protected override EventData Wish() =>
        new("protectionFee_Content") { isNormalInfo = false, type = infoType.protectionFee, actorId = Collector, coinNum = Fee };

    protected override void BringAlong(Client visitor)
    {
        (visitor.mGangs, visitor.isBad) = (RandomSystem.Instance.gangsList[0], true);
        visitor.SetMaxSpeed(3);
        Pulled.By(visitor, "fee.cart");
        for (var i = 0; i < 2; i++) Follow(visitor, Muscle, 3, 3.5f);
        Run(Knock(visitor));
    }

    static IEnumerable<Wait> Knock(Client collector)
    {
        // Also wakes when no answer is awaited any more; otherwise this would wait on a visitor
        // who never reaches that state.
        yield return Until(() => !WaitsForAnswer(collector) || collector.actionState == ActionState.waitForEvent);
        if (!WaitsForAnswer(collector)) yield break;
        MyTool.HearAt("gangKnocks", collector.Position);
        InfoTipManager.Tell(Text("tribute_comes"), infoTipType.warning, 15, collector.Position);
    }
}
