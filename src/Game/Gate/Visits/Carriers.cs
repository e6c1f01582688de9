namespace Lamplight.Game.Gate;

/// <summary>As many people as a deal needs. Together they carry exactly what was agreed, into the bunker or out of it.</summary>
public sealed class Carriers : Visit
{
    public int crewId;
    public EventData deal = null!;

    public static void CarryGoOrBack(int crewId, EventData dealData) =>
        Begin<Carriers>(carriers => (carriers.crewId, carriers.deal) = (crewId, dealData));

    protected override IEnumerable<Wait> Come()
    {
        var load = deal.objNum switch { >= 30 and < 60 => 2, >= 60 and < 120 => 3, >= 120 and < 200 => 5, _ => 10 };
        var (full, single) = (deal.objNum / load, deal.objNum % load);
        Log($"DoCarryGoOrBack  actorNum {full}  carryNum  {load}  lastNum {single}");
        for (var i = 0; i < full + single; i++)
        {
            if (GetTribeCrewAction() is { } carrier && i < full) carrier.carryGoodNum = load;
            yield return Seconds(deal.type == infoType.askForBuy ? 2 : 0.3f);
        }
    }

    Client? GetTribeCrewAction()
    {
        if (Visitors.CreatClient(crewId, deal) is not { } carrier) return null;
        carrier.Position -= new Vector3(0, 0, 2);
        if (deal.type == infoType.askForBuy)
        {
            carrier.eventWaitRefTime = Now;
            carrier.FindFactory();
        }
        else carrier.TransState(deal.type == infoType.askForAHandout ? ActionState.carryBack : ActionState.carryTo);
        carrier.SetMaxSpeed(Chance.Range(3f, 3.5f));
        return carrier;
    }
}
