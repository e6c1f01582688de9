namespace Lamplight.Game.Gate;

/// <summary>Whoever is talked into it goes shopping.</summary>
public static class Persuasion
{
    static HomeFieldManager Home => HomeFieldManager.Instance;
    static Chance Chance => Stage.Current.Chance;

    /// <summary>The leader of people who shelter here has other worries.</summary>
    public static void CallActorToBuySomthing(Client person)
    {
        if (person is { mCrew.Count: > 0, actionState: ActionState.doSomthingAsAsylum }) SayAfterAll(person, "别烦我");
        else GoTo(person, Home.GetCanDealBuildingList());
    }

    /// <summary>Some need what one kind of factory makes: the wounded want medicine, if there is any on a shelf.</summary>
    public static void CallActorToBuySomthingByType(Client person, int factoryId)
    {
        var shops = Home.GetCanDealBuildingList();
        var chemists = shops.FindAll(shop => shop.WaresFrom(factoryId).Count > 0);
        if (!GoTo(person, chemists.Count > 0 ? chemists : shops)) return;
        if (person.curBuilding!.WaresFrom(factoryId) is { Count: > 0 } wares)
            person.GoOnBuying(person.curBuilding, new OrderData { itemId = Chance.Pick(wares) });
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
