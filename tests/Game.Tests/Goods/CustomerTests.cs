/*
 * Checks the flow of visitors to the bunker: the interval between customers, crowds called by
 * radio or waiting after an absence, buyers who give up, carriers, and the relief for a bunker
 * that has nothing. Each test opens its own game, sets the few values that matter, lets game time
 * pass where needed and reads the result from the shared systems. Those systems are reached
 * through static instances, so they are read only after a game has been opened.
 */
namespace Lamplight.Game.Tests.Goods;

/// <summary>Who comes, how often, and what a call by radio is worth.</summary>
public class CustomerTests
{
    /// <summary>
    /// Gives the game a warehouse that is open for sale, without which a call by radio is turned
    /// down.
    /// </summary>
    static WareHouse OpenShop(Play play)
    {
        var shop = play.Build<WareHouse>(Ids.wareHouseID);
        shop.data.isSale = true;
        shop.SetSaleGoods(1000, true, 0);
        return shop;
    }

    /// <summary>
    /// With day and weather unchanged, fresh, middling and stale air give 4.44, 8.89 and 13.33
    /// seconds: once, twice and three times the interval. A weather rate of 0 must come out as
    /// infinity, not as an error or a long wait.
    /// </summary>
    [Theory]
    [InlineData(2.2f, 1, 0.67f, 8.89f)] // by day
    [InlineData(4.7f, 1, 0.67f, 19.05f)] // by night
    [InlineData(6.7f, 1, 0.67f, 26.67f)]
    [InlineData(2.2f, 1, 1, 4.44f)] // fresh air
    [InlineData(2.2f, 1, 0, 13.33f)] // stale air
    [InlineData(2.2f, 0, 0.67f, float.PositiveInfinity)] // fog
    public void Day_air_and_weather_set_the_stream(float day, float weather, float air, float seconds)
    {
        using var play = Play.Ready();
        var (time, home) = (play.Find<TimeSystem>(), play.Find<HomeFieldManager>());
        (time.curDay, time.oneDayTime, Customers.Instance.createClientRate) = (day, 600, weather);
        (play.Game.data.autoSetedOxygenRateV, play.Game.curOxygenV) = (air, 1000);
        Assert.Equal(seconds, Customers.Instance.SecondsBetweenCustomers(), 0.01f);
    }

    [Fact]
    public void A_call_that_brings_nobody_costs_nothing_and_six_are_enough()
    {
        using var play = Play.Ready();
        var home = play.Find<HomeFieldManager>();
        // This has to run before the shop opens: the call is refused and must not use up one of
        // the six.
        Assert.False(Customers.Instance.AskALotsClientByRadio(true));
        Assert.Equal(0, Customers.Instance.callLotsClientNum);
        var shop = OpenShop(play);
        for (var call = 0; call < 6; call++)
        {
            Assert.True(Customers.Instance.CanCallLotsClient());
            Assert.True(Customers.Instance.AskALotsClientByRadio(false));
        }
        Assert.False(Customers.Instance.CanCallLotsClient());
        // Letting 91 seconds pass is what makes room for a further call after the sixth.
        play.Run(91);
        shop.turnOnPower = true; // there is no station here
        Assert.True(Customers.Instance.CanCallLotsClient());
    }

    [Fact]
    public void A_bunker_without_coins_goods_and_people_is_looked_after()
    {
        using var play = Play.InBunker();
        var house = Play.Furnish(41, Ids.trainRoomID);
        (play.Game.curCoinNum, TimeSystem.Instance.curDay) = (0, 22.2f);
        play.Run(40);
        Assert.True(play.Game.curCoinNum >= 1500 && play.Game.GetObjStoredNum(Ids.foodId) >= 20);
        Assert.Contains(AskJobWin.Applicants(), applicant => applicant.eventData!.building == house);

        // Not every day.
        (play.Game.curCoinNum, TimeSystem.Instance.curDay) = (0, 23.2f);
        play.Run(40);
        Assert.Equal(0, play.Game.curCoinNum);
    }

    [Fact]
    public void Who_waits_a_day_for_nothing_makes_room_for_others()
    {
        using var play = Play.InBunker();
        play.Game.InitNewGameData();
        var room = Play.Furnish(41, Ids.wareHouseID);
        room.data.saleItemList[0] = 1060;
        play.Run(2);
        // The goods stay on the sale list but the store has none, so the order cannot be filled.
        play.Game.wareHouse.warehouseObjDic[1060] = 0;
        var buyer = Visitors.Instance.CreateCustomer(0, "client")!;
        buyer.Position = room.GetRandomPos();
        buyer.GoOnBuying(room, new OrderData { itemId = 1060 });
        // After 0.6 of a day the buyer must still wait; the second stretch makes it 1.2 days, past
        // the limit of one.
        play.Run(.6f * TimeSystem.Instance.oneDayTime);
        Assert.Equal(People.ActionState.waitForOrder, buyer.actionState);
        play.Run(.6f * TimeSystem.Instance.oneDayTime);
        Assert.True(!buyer.Exists() || buyer.actionState == People.ActionState.leave);
    }

    [Theory]
    [InlineData(29, 0, 0), InlineData(30, 0, 0), InlineData(45, 8, 1), InlineData(180, 1, 2), InlineData(300, 8, 3)]
    public void Crowds_wait_for_whoever_was_away_long_enough(int minutesAway, int hoursPaid, int crowds)
    {
        using var store = new Store();
        using var play = Play.Ready(store);
        OpenShop(play);
        // The absence is noted first and the clock moved afterwards, so the gap is what the game
        // finds. With 180 minutes away and one hour paid two crowds come, with 45 minutes and
        // eight hours only one: the time away decides, not the hours paid.
        TimeAway.Note(play.Stage, Math.Max(hoursPaid * 60, 30));
        play.Stage.Clock.SetCalendar(play.Stage.Clock.Calendar.AddMinutes(minutesAway));
        var home = play.Find<HomeFieldManager>();
        Customers.Instance.Run(Customers.Instance.CallWaiterClients());
        play.Run(5);
        Assert.Equal(crowds, Customers.Instance.callLotsClientNum);
    }

    [Theory]
    [InlineData(25), InlineData(59), InlineData(100), InlineData(150), InlineData(250)]
    public void Carriers_carry_exactly_what_was_agreed(int num)
    {
        using var play = Play.InBunker();
        var home = play.Find<HomeFieldManager>();
        var before = home.allClientsList.Count;
        Carriers.CarryGoOrBack(480, new EventData { type = infoType.freeOffer, objId = 1, objNum = num });
        // The same carrier is seen in many of the 60 looks; the set counts each load once, and
        // keeps those who have left by the end.
        var carried = new HashSet<People.Client>();
        for (var i = 0; i < 60; i++)
        {
            play.Run(0.3f);
            foreach (var person in home.allClientsList.Where(person => person.data.ID == 480)) carried.Add(person);
        }
        Assert.Equal(num, carried.Sum(person => person.carryGoodNum));
    }

    [Fact]
    public void Every_tribe_has_customers_to_send()
    {
        using var play = Play.Ready();
        var home = play.Find<HomeFieldManager>();
        // Each tribe has its own block of ids: tribe 0 must give 200 to 219, tribe 3 gives 350 to
        // 369.
        for (var tribe = 0; tribe < 4; tribe++)
            Assert.InRange(Visitors.Instance.GetSysClientClientId(tribe), 200 + 50 * tribe, 219 + 50 * tribe);
    }
}
