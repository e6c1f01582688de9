namespace Lamplight.Game.Gate;

/// <summary>
/// Customers. They come by themselves: more by day, more with a better research centre and better air, fewer in bad weather.
/// And they come when they are called.
/// </summary>
public sealed partial class Customers : Manager<Customers>
{
    static GameInfo Game => GameInfo.Instance;
    static HomeFieldManager Home => HomeFieldManager.Instance;

    const int TribesOfCustomers = 4;

    public float createClientRate = 1; // what the weather does to the stream of customers
    public int callclinetRefNum; // seconds since the last customer

    public readonly CountedNotice haveGivenUp = new("customers_gave_up", 12);

    float joining; // passers-by who have seen a long line, up to the next whole one

    /// <summary>One second of the stream.</summary>
    public void CallClient()
    {
        LookAfterThePoor();
        joining += createClientRate * LineKeepers.MorePlaces / TimeSystem.Instance.oneDayTime;
        if (joining >= 1)
        {
            joining--;
            CallOne();
        }
        callclinetRefNum++;
        if (callclinetRefNum < SecondsBetweenCustomers()) return;
        callclinetRefNum = 0;
        CallOne();
    }

    void CallOne()
    {
        if (Home.GetCanDealBuildingList() is { Count: > 0 } shops) Run(CrateSysClientAgain(Chance.Pick(shops), -1, false));
    }

    public float SecondsBetweenCustomers()
    {
        if (createClientRate <= 0) return float.PositiveInfinity;
        var time = TimeSystem.Instance;
        var perDay = (int)(3 * Game.R()) * 5 + (time.curDay < 7 ? 30 : 10);
        var hours = !time.IsNight() ? 1.5f : time.curDay < 5 ? 0.7f : 0.5f;
        return time.oneDayTime / (createClientRate * perDay * hours) * (1 - Game.GetClientRateByOxygen());
    }

    /// <summary>One customer for this room.</summary>
    /// <param name="itemId">What it wants; below 1 it takes what there is.</param>
    /// <param name="isLots">It heard the radio: it hurries, and may want a lot.</param>
    public IEnumerable<Wait> CrateSysClientAgain(Building building, int itemId, bool isLots)
    {
        yield return Seconds(Chance.Range(0f, 3));
        if (HomeBattle.InstanceOrNull is { IsFought: true }) yield break; // who hears the guns turns round
        if (CreateCustomer("client") is not { } customer) yield break;
        if (!building.Exists())
        {
            customer.FindFactory();
            yield break;
        }
        if (itemId >= 1) customer.GoOnBuying(building, new OrderData { itemId = itemId });
        else
        {
            customer.curBuilding = building;
            customer.GoFactory();
            if (customer.curOrder == null) customer.FindFactory();
        }
        if (isLots)
        {
            customer.SetMaxSpeed(Chance.Range(5f, 6));
            if (Chance.Roll(Game.settingData.richRate)) customer.curOrder?.WantMany();
        }
        if (HasBadWeather && customer.curOrder is { priceRate: <= 99 } order && Chance.Roll(Game.stormBuyerRate)) order.WantMany();
    }

    public static bool HasBadWeather => HomeWeatherManager.Current != Disaster.fine;

    static Client? CreateCustomer(string kind) => Visitors.Instance.CreateCustomer(Stage.Current.Chance.Range(0, TribesOfCustomers - 1), kind);
}
