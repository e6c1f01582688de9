/*
 * Carries shopping customers, and the day since which the bunker has been poor, across a saved
 * game. Save writes both under keys that end in the slot; InQueues picks the customers and reduces
 * each to a Waiting record. Init reads the same keys, creates every customer anew and sends them
 * on to their room with a rebuilt order.
 */
using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Gate;

// Whoever was in a queue, or on the way to one, when the game was saved still wants to buy something afterwards.
public sealed partial class Customers : ISaved, IStartsWithGame
{
    const string WaitingKey = "customers_";

    /// <summary>A customer as saved.</summary>
    public sealed class Waiting
    {
        public int kind, room; // the stamp of the room they buy in
        public string name = "";
        public Vector3 place;
        public int itemId, num = 1, priceRate;
    }

    SaveStep ISaved.SaveStep => SaveStep.Shop;
    StartStep IStartsWithGame.StartStep => StartStep.Tribes;

    void ISaved.Save(int slot, bool whole)
    {
        Stage.Store.Set(WaitingKey + slot, SavedText.Records(InQueues()));
        Stage.Store.Set(PoorKey(slot), poorSince);
    }

    /// <summary>
    /// The filter must rule out a missing order or room, since the select reads both. Event
    /// visitors and people with a leader are left out.
    /// </summary>
    static IEnumerable<Waiting> InQueues() =>
        from customer in Visitors.Instance.allClientsList
        where customer.Exists() && customer is { eventData: null, leader: null, curOrder: not null, actionState: waitForOrder or goToBuilding }
            && customer.curBuilding.Exists()
        select new Waiting
        {
            kind = customer.data.ID, room = customer.curBuilding!.data.dateStamp, name = customer.data.actorName, place = customer.Position,
            itemId = customer.curOrder!.itemId, num = customer.curOrder.num, priceRate = customer.curOrder.priceRate,
        };

    void IStartsWithGame.Init()
    {
        // Without a stored value poorSince keeps its -1, which means that things go on.
        if (Stage.Store.Has(PoorKey(ArchiveInfo.Slot))) poorSince = Stage.Store.Float(PoorKey(ArchiveInfo.Slot));
        foreach (var waiting in SavedText.ReadRecords<Waiting>(Stage.Store.Text(WaitingKey + ArchiveInfo.Slot)))
        {
            // The room is looked up first: if it is gone, no customer is created and the record is
            // dropped.
            if (Home.GetBuildingByDateStamp(waiting.room) is not { } room || Visitors.Instance.CreatClient(waiting.kind, null) is not { } customer)
                continue;
            (customer.data.actorName, customer.Position) = (waiting.name, waiting.place);
            customer.GoOnBuying(room, new OrderData { itemId = waiting.itemId, num = waiting.num, priceRate = waiting.priceRate });
        }
    }
}
