namespace Lamplight.Game.Gate;

/// <summary>Everybody who has come in from outside. Whoever they are and whatever they want, they are made here, at the gate.</summary>
public sealed partial class Visitors : Manager<Visitors>
{
    const int GateOfCustomers = 1;
    const int FirstCustomer = 200, FromTribeToTribe = 50, KindsOfATribe = 20;
    internal const int GiftBag = 498, EscapePod = 499; // what comes down by itself is nobody

    public List<Client> allClientsList = [];
    public int index; // serial number in the names of people

    static GameInfo Game => GameInfo.Instance;

    /// <summary>A person of this kind at the gate; none when there is no such kind.</summary>
    public Client? CreatClient(int actorId, EventData? eventData)
    {
        if (!Game.clientDefData.TryGetValue(actorId, out var definition))
        {
            Log($"no actor id {actorId}");
            return null;
        }
        var data = definition.Clone();
        data.InitActorName();
        // Who asks for work has a name, and people of renown are known by their looks.
        if (eventData?.actorData is { } known) (data.actorName, data.superAdminIndex) = (known.actorName, known.superAdminIndex);
        data.pos = Gate + new Vector3(Chance.Range(-3f, 3), 0, Chance.Range(-1f, 1));
        if (MyTool.InsNewActor(data)?.Get<Client>() is not { } person) return null;
        person.eventData = eventData;
        if (eventData != null) (eventData.actor, person.targetType) = (person, eventData.targetType);
        AddClient(person);
        return person;
    }

    static Vector3 Gate => HomeFieldManager.Instance.enterOrleaveArea.ElementAtOrDefault(GateOfCustomers)?.WorldPosition ?? Vector3.Zero;

    /// <summary>Somebody of this tribe who comes to buy something.</summary>
    public Client? CreateCustomer(int tribeIndex, string kind)
    {
        var customer = CreatClient(GetSysClientClientId(tribeIndex), null);
        customer?.Object.Name = $"{kind}_{customer.data.ID} {index++}";
        return customer;
    }

    /// <summary>Some kind of person of one of the four tribes.</summary>
    public int GetSysClientClientId(int tribeIndex)
    {
        var first = FirstCustomer + tribeIndex * FromTribeToTribe;
        return Chance.Pick(Game.clientDefData.Keys.Where(id => id >= first && id < first + KindsOfATribe).ToList());
    }

    public void AddClient(Client actor)
    {
        allClientsList.RemoveAll(person => !person.Exists());
        if (actor.data.ID is not (GiftBag or EscapePod) && !allClientsList.Contains(actor)) allClientsList.Add(actor);
    }

    public void DestroyClient(Client actor) => allClientsList.Remove(actor);

    /// <summary>
    /// The alarm sounds: whoever is about some business runs for the gate. Who stands in a queue, and
    /// who has a story to end, stays.
    /// </summary>
    public void EffectClientByWarWarring()
    {
        foreach (var person in allClientsList.ToArray())
            if (IsOnBusiness(person)) ScareOff(person);
    }

    public void ScareOff(Client person)
    {
        if (Chance.Roll(0.3f)) person.Say("危险！！！！");
        person.TransState(ActionState.escape);
        person.SetMaxSpeed(Chance.Range(4f, 5));
    }

    static bool IsOnBusiness(Client person) =>
        person.Exists() && !person.isBad && !person.WaitsForHeroes
        && person.actionState is ActionState.talkWithPlayer or ActionState.goWaitForEvent or ActionState.goToBuilding or ActionState.waitForEvent
            or ActionState.leave or ActionState.carryTo or ActionState.carryBack;
}
