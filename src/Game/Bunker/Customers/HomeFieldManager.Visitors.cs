/*
 * Turns events, tribal deals and gang wars into people who walk in from outside. Each path asks
 * CreatClient for a person, gives up on that one if it returns null, then sets speed, place and
 * target and sends them off. Single visitors and envoys head for their event position; gang
 * workers go to a factory; carriers come one after another from a routine, and the type of the
 * deal decides what they do. The EventData passed in is shared with the caller, and a buyer's
 * visit writes the chosen item back into it.
 */
namespace Lamplight.Game.Bunker;

// Visitors who come for more than shopping: events at the gate, envoys and carriers of the tribes, workers of the gangs.
public sealed partial class HomeFieldManager
{
    const int SlowMerchant = 495;

    /// <summary>Workers buy weapons for a gang's war.</summary>
    public void AskclientForBattle(int workerId)
    {
        var factories = GetActivedBuildingList()
            .FindAll(room => room.data.ID is Ids.energyFactoryID or Ids.bulletFactoryID or Ids.drugFactoryID);
        // The factory is picked once, before the loop, so the whole gang crowds into the same one;
        // without a factory nobody is created.
        if (factories.Count == 0) return;
        var factory = Chance.Pick(factories);
        var workers = Chance.Range(10, 14);
        for (var i = 0; i < workers; i++)
        {
            // About six in ten get the given id, the others the id after it, so both must be valid
            // actors.
            if (CreatClient(Chance.Roll(0.6f) ? workerId : workerId + 1, null) is not { } worker) continue;
            worker.curBuilding = factory;
            worker.GoFactory();
            if (Chance.Roll(Game.settingData.richRate)) WantMany(worker);
            worker.SetMaxSpeed(Chance.Range(5f, 7));
        }
    }

    /// <summary>The visitor of an event; none when nothing is left for them here.</summary>
    public Client? GetOneClientRandomEvent(EventData dealData, RandomEvent? randomEvent) => CreateRandomEventClient(dealData, randomEvent);

    /// <summary>
    /// Null means that no visitor remains: either none could be created, or a buyer found nothing
    /// to buy and was removed again, with objId set back to 0.
    /// </summary>
    public Client? CreateRandomEventClient(EventData eventData, RandomEvent? randomEvent)
    {
        if (CreatClient(eventData.actorId, eventData) is not { } visitor)
        {
            Log($"{eventData.actorId}   随机事件生成的顾客 失败 {eventData.type} {eventData.objId} x {eventData.objNum}");
            return null;
        }
        visitor.randomEvent = randomEvent;
        visitor.Object.Name = "client_" + index++;
        visitor.SetMaxSpeed(5);
        if (eventData.type == infoType.askForBuy && !FindsSomethingToBuy(visitor, eventData))
        {
            eventData.objId = 0;
            visitor.DoDestroy();
            return null;
        }
        if (eventData.type == infoType.askForSale) visitor.SetMaxSpeed(Chance.Range(4f, 6));
        // Comes after the other speeds because the last call wins: this merchant stays slow even
        // when he comes to sell.
        if (visitor.data.ID == SlowMerchant) visitor.SetMaxSpeed(Chance.Range(2f, 3));
        if (eventData.type == infoType.askForJob && Game.battery is { } turret && turret.Exists())
            visitor.Position = turret.GetWaitPos() + new Vector3(5, 0, 0);
        visitor.GoEventPos();
        return visitor;
    }

    /// <summary>
    /// Prefers the factories from GetInteractFactroyList and falls back on all active ones. The
    /// visitor's own order decides the item; without a positive id there, the factory names one,
    /// and 0 or less counts as nothing found.
    /// </summary>
    bool FindsSomethingToBuy(Client visitor, EventData eventData)
    {
        var factories = GetInteractFactroyList();
        if (factories.Count == 0) factories = GetActivedFactroyList();
        if (factories.Count == 0) return false;
        var factory = Chance.Pick(factories);
        visitor.curBuilding = factory;
        visitor.SetOrderByFactory();
        eventData.objId = visitor.curOrder is { itemId: > 0 } order ? order.itemId : factory.GetCanOrderItem();
        return eventData.objId > 0;
    }

    public void GetOneTribeEvent(EventData dealData) => CreateTribeClients(dealData);

    /// <summary>The envoy of a tribe, on the way to the turret.</summary>
    public Client? CreateTribeClients(EventData dealData)
    {
        if (CreatClient(dealData.actorId, dealData) is not { } envoy) return null;
        envoy.tribe = dealData.tribe;
        envoy.Object.Name = "client_" + envoy.data.ID;
        envoy.GoEventPos();
        return envoy;
    }

    /// <summary>Sends as many carriers as a deal needs. Together they carry exactly what was agreed.</summary>
    public void CarryGoOrBack(int crewId, EventData dealData)
    {
        // 100 goods give a load of 3: 33 full carriers and 1 left over, so 34 come. Below 30 the
        // load is 10, as it is from 200 upwards.
        var load = dealData.objNum switch { >= 30 and < 60 => 2, >= 60 and < 120 => 3, >= 120 and < 200 => 5, _ => 10 };
        Run(DoCarryGoOrBack(crewId, dealData, dealData.objNum / load, load, dealData.objNum % load));
    }

    IEnumerable<Wait> DoCarryGoOrBack(int crewId, EventData dealData, int actorNum, int carryNum, int lastNum)
    {
        Log($"DoCarryGoOrBack  actorNum {actorNum}  carryNum  {carryNum}  lastNum {lastNum}");
        for (var i = 0; i < actorNum + lastNum; i++)
        {
            // The carrier must be created before the index is tested, or nobody would come for the
            // remainder. Those last ones keep the carryGoodNum they were created with.
            if (GetTribeCrewAction(crewId, dealData) is { } carrier && i < actorNum) carrier.carryGoodNum = carryNum;
            yield return Seconds(dealData.type == infoType.askForBuy ? 2 : 0.3f);
        }
    }

    public Client? GetTribeCrewAction(int crewId, EventData dealData)
    {
        if (CreatClient(crewId, dealData) is not { } carrier) return null;
        carrier.Position -= new Vector3(0, 0, 2);
        if (dealData.type == infoType.askForBuy)
        {
            carrier.eventWaitRefTime = Now;
            carrier.FindFactory();
        }
        else if (dealData.type is infoType.askForSale or infoType.freeOffer) carrier.TransState(ActionState.carryTo);
        else if (dealData.type == infoType.askForAHandout) carrier.TransState(ActionState.carryBack);
        carrier.SetMaxSpeed(Chance.Range(3f, 3.5f));
        return carrier;
    }
}
