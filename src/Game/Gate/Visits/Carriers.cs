namespace Lamplight.Game.Gate;

/// <summary>As many people as a deal needs. Together they carry exactly what was agreed, into the bunker or out of it.</summary>
public sealed class Carriers : Visit
{
    public int crewId;
    public EventData deal = null!;
    public Action<int>? handedOver; // hears of every load that has changed hands

    readonly List<Client> carriers = [];

    public static Carriers CarryGoOrBack(int crewId, EventData dealData) =>
        Begin<Carriers>(carriers => (carriers.crewId, carriers.deal) = (crewId, dealData));

    /// <summary>
    /// Sends porters until everything has changed hands. Whoever is scared off by a battle comes again; whoever finds an empty shelf
    /// doesn't.
    /// </summary>
    public static IEnumerable<Wait> CarryAll(RandomEvent goods, Func<EventData> orderForTheRest, Action<int>? handedOver = null)
    {
        for (EventData? order = null; goods.itemNum > 0 && order is not { refusedNum: > 0 };)
        {
            yield return Until(() => !HomeBattle.Instance.IsFought);
            order = orderForTheRest();
            var carriers = CarryGoOrBack(goods.actorId, order);
            carriers.handedOver = num =>
            {
                goods.itemNum -= num;
                handedOver?.Invoke(num);
            };
            yield return Until(() => !carriers.Exists());
            yield return Seconds(1);
        }
    }

    protected override IEnumerable<Wait> Come()
    {
        var load = deal.objNum switch { >= 30 and < 60 => 2, >= 60 and < 120 => 3, >= 120 and < 200 => 5, _ => 10 };
        var (full, single) = (deal.objNum / load, deal.objNum % load);
        Log($"DoCarryGoOrBack  actorNum {full}  carryNum  {load}  lastNum {single}");
        for (var i = 0; i < full + single; i++)
        {
            if (GetTribeCrewAction(i < full ? load : 1) is { } carrier) carriers.Add(carrier);
            yield return Seconds(deal.type == infoType.askForBuy ? 2 : 0.3f);
        }
        yield return Until(() => !carriers.Exists(carrier => carrier.Lives()));
    }

    Client? GetTribeCrewAction(int load)
    {
        if (Bring(crewId, "carrier", deal) is not { } carrier) return null;
        carrier.carryGoodNum = load;
        carrier.Position -= new Vector3(0, 0, 2);
        carrier.TransState(deal.type is infoType.askForBuy or infoType.askForAHandout ? ActionState.carryBack : ActionState.carryTo);
        carrier.SetMaxSpeed(Chance.Range(3f, 3.5f));
        return carrier;
    }

    public override void OnHandedOver(Client carrier, int num) => handedOver?.Invoke(num);
}
