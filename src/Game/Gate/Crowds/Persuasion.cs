namespace Lamplight.Game.Gate;

/// <summary>Whoever is talked into it goes shopping.</summary>
public static class Persuasion
{
    static HomeFieldManager Home => HomeFieldManager.Instance;
    static Chance Chance => Stage.Current.Chance;

    /// <summary>The leader of people who shelter here has other worries.</summary>
    public static void CallActorToBuySomthing(Client person)
    {
        if (person is { leader: null, actionState: ActionState.doSomthingAsAsylum }) SayAfterAll(person, "别烦我");
        else GoTo(person, Home.GetCanDealBuildingList());
    }

    /// <summary>Some need one kind of room: the wounded want medicine.</summary>
    public static void CallActorToBuySomthingByType(Client person, int factoryId)
    {
        var rooms = Home.GetAllBuilding().FindAll(room => room.data.ID == factoryId && room.turnOnPower);
        if (!GoTo(person, rooms.Count > 0 ? rooms : Home.GetCanDealBuildingList())) return;
        if (Chance.Roll(.2f) && person.curOrder is { itemId: > 0 } order) order.WantMany();
    }

    static bool GoTo(Client person, List<Building> shops)
    {
        if (shops.Count == 0)
        {
            person.TransState(ActionState.randomMove);
            return false;
        }
        person.curBuilding = Chance.Pick(shops);
        person.GoFactory();
        person.SetMaxSpeed(Chance.Range(5f, 6));
        SayAfterAll(person, Chance.Roll(.5f) ? "再买点东西" : "有道理");
        return true;
    }

    static void SayAfterAll(Client person, string words)
    {
        person.Run(Say());

        IEnumerable<Wait> Say()
        {
            yield return Wait.Seconds(.5f);
            person.Say(words);
        }
    }
}
