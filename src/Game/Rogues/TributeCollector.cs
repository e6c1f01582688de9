namespace Lamplight.Game.Rogues;

/// <summary>Knocks, and asks for the fee that keeps the road quiet for a week. Whoever leaves the game before he is heard finds him there again.</summary>
public sealed class TributeCollector : Visit
{
    const int Collector = Ids.gangsLeadID, Muscle = Ids.robID;

    public override int CurType => (int)infoType.protectionFee;

    public static int Fee => 150 * Math.Max(Game.ResearchLevel, 1);

    protected override IEnumerable<Wait> Come()
    {
        var wish = new EventData("protectionFee_Content") { isNormalInfo = false, type = infoType.protectionFee, actorId = Collector, coinNum = Fee };
        if (Bring(Collector, "tribute", wish) is not { } collector) yield break;
        (collector.mGangs, collector.isBad) = (RandomSystem.Instance.gangsList[0], true);
        collector.GoEventPos();
        collector.SetMaxSpeed(3);
        Pulled.By(collector, "fee.cart");
        for (var i = 0; i < 2; i++) Follow(collector, Muscle, 3, 3.5f);
        yield return Until(() => !GateVisit.WaitsForAnswer(collector) || collector.actionState == ActionState.waitForEvent);
        if (GateVisit.WaitsForAnswer(collector))
        {
            MyTool.HearAt("gangKnocks", collector.Position);
            InfoTipManager.Tell(Text("tribute_comes"), infoTipType.warning, 15, collector.Position);
        }
        yield return Until(() => !GateVisit.WaitsForAnswer(collector));
        // Neither a raid nor a gale is an answer: once it is over he tries again.
        if (!collector.isHeard) collector.mGangs!.data.askedInWeek = -1;
    }
}
