/*
 * Puts rooms into a bunker, clicks or taps them, and checks the buttons that come up round them:
 * which ones, in what order, and what they open. The room's homeClickUnit holds the buttons and
 * tells by "show" whether they are out. After each click the game runs on for a moment, because
 * the buttons and windows need time to appear or go. GoBack and OpenWindows serve the tests that
 * follow the player in and out of windows.
 */
using Lamplight.Game.Tests.Goods;
using static Lamplight.Game.Screens.unitClickType;

namespace Lamplight.Game.Tests.Display;

/// <summary>The fan of buttons round a room. Lessons point at its buttons by their place.</summary>
public sealed class RoomMenuTests : IDisposable
{
    readonly Screens.Bunker bunker = new();

    public void Dispose() => bunker.Dispose();

    /// <summary>
    /// The order counts as much as the kinds, since lessons find a button by its place: a new kind
    /// in the middle would make them point at the wrong one.
    /// </summary>
    public static TheoryData<int, unitClickType[]> Buttons => new()
    {
        { Ids.foodFactoryID, [upgrade, admin, produce, superMode, westGas] },
        { Ids.greenHouseID, [upgrade, produce, superMode] },
        { Ids.campID, [upgrade, army, callActor, superMode] },
        { Ids.wareHouseID, [upgrade, goods, callClient] },
        { Ids.trainRoomID, [upgrade, crew, callActor, superMode] },
    };

    [Theory, MemberData(nameof(Buttons))]
    public void Each_room_has_its_buttons_in_their_order_within_reach(int id, unitClickType[] kinds)
    {
        var room = bunker.Room(42, id);
        // Every room gets waste gas here, but only the food factory is expected to answer it with
        // a westGas button.
        room.data.wastesGasV = 18;
        bunker.Play.Run(.3f);
        UICameraManager.Instance.OnClick(room);
        bunker.Play.Run(.5f);
        Assert.Equal(kinds, room.homeClickUnit!.typeList.Select(button => button.type));
        foreach (var button in room.homeClickUnit.typeList)
        {
            Assert.InRange(button.Object.WorldPosition.X, -490, 490);
            Assert.True(bunker.Stage.Texts.Has(button.Get<Widget>()!.tip), $"{button.type} isn't explained");
        }
    }

    /// <summary>Seen from the side, a wall and the floor of a room hide the plane behind its people.</summary>
    [Theory, InlineData(-5.3f, 4.7f), InlineData(5.3f, 2.5f), InlineData(-5.3f, .3f), InlineData(5.3f, .3f)]
    public void A_tap_anywhere_in_its_open_front_finds_a_room(float x, float y)
    {
        var room = bunker.Room(42, Ids.wareHouseID);
        bunker.Play.Run(1);
        var eye = bunker.Stage.Shown.MainEye!;
        foreach (var side in (float[])[-14, 14])
        {
            // The camera looks at the room from 14 to the left and then 14 to the right, so that
            // each of the four points near the edges is seen past the walls from both sides.
            eye.Object.Position = room.Position + new Vector3(side, 8, -70);
            // The point in the room is turned into a place on the screen, and the tap goes through
            // the same search for what lies under it as a player's would.
            var corner = bunker.Stage.Screen.ToUi(room.Position + new Vector3(x, y, 0), eye);
            bunker.Stage.Tap(new Vector2(corner.X, corner.Y));
            Assert.True(room.homeClickUnit!.show, $"not from {side}");
            // The buttons are put away again, or "show" would still be true for the second side
            // without a hit.
            room.homeClickUnit.ShowOrHideDetail(false);
        }
    }

    [Fact]
    public void Whatever_can_be_built_has_a_button_that_opens_something()
    {
        // Takes the rows with an activeOrder from 0 on, and the scrap factory and the power
        // station by their IDs whatever their order is.
        foreach (var kind in bunker.Game.buildingDefData.Values.Where(row =>
            row.activeOrder >= 0 || row.ID is Ids.scrapFactoyID or Ids.powerStationID))
        {
            var room = bunker.Room(42, kind.ID);
            bunker.Play.Run(.3f);
            UICameraManager.Instance.OnClick(room);
            bunker.Play.Run(.3f);
            // The button callActor isn't tried; the first of another kind has to open something.
            var button = room.homeClickUnit!.typeList.Find(button => button.type != callActor);
            Assert.True(button != null, $"a tap on {GUItool.NameOf(kind.ID)} offers nothing");
            // Windows are counted before and after, so the test needn't know which one belongs to
            // which button.
            var before = OpenWindows();
            button!.OnClick();
            bunker.Play.Run(.3f);
            Assert.True(OpenWindows() > before, $"{button.type} of {GUItool.NameOf(kind.ID)} opens nothing");
            // Closes the window again, so that it doesn't lie over the next room.
            GoBack();
        }
    }

    int OpenWindows() => bunker.Stage.Objects.Every<Modal>().Count(window => window.Object.IsShown);

    [Fact]
    public void The_way_back_closes_the_buttons_first()
    {
        var room = bunker.Room(42, Ids.foodFactoryID);
        bunker.Play.Run(.3f);
        UICameraManager.Instance.OnClick(room);
        bunker.Play.Run(.3f);
        GoBack();
        // One step back puts away only the buttons. The question whether to leave the game may
        // come no sooner than with the second step.
        Assert.Equal((false, false), (room.homeClickUnit!.show, ExitPanel.Instance.view.Active));
        GoBack();
        Assert.True(ExitPanel.Instance.view.Active);
    }

    [Fact]
    public void Whoever_goes_on_to_deeper_rooms_leaves_the_buttons_of_this_one_behind()
    {
        var room = bunker.Room(42, Ids.foodFactoryID);
        bunker.Play.Run(.3f);
        UICameraManager.Instance.OnClick(room);
        bunker.Play.Run(1);
        Assert.True(room.homeClickUnit!.show);
        // Without the slide the view jumps 60 below the room at once, and the buttons must close
        // by themselves within a second.
        CamContrallor.Instance.SliderToPos(room.Position - new Vector3(0, 60, 0), slider: false);
        bunker.Play.Run(1);
        Assert.False(room.homeClickUnit.show);
    }

    [Fact]
    public void A_click_beside_the_next_customer_opens_no_buttons()
    {
        var shop = (WareHouse)bunker.Room(42, Ids.wareHouseID);
        bunker.Play.Run(.3f);
        // Right after a sale the same click on the shop is held to be meant for the next customer
        // and opens nothing. Two seconds later it opens the buttons again.
        shop.Serve(Buyer.At(bunker.Play, shop, Ids.foodId));
        UICameraManager.Instance.OnClick(shop);
        Assert.False(shop.homeClickUnit!.show);
        bunker.Play.Run(2);
        UICameraManager.Instance.OnClick(shop);
        Assert.True(shop.homeClickUnit.show);
    }

    void GoBack()
    {
        bunker.Stage.Input.GoBack();
        bunker.Play.Run(.3f);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void Power_for_a_louder_call_is_taken_only_when_there_is_something_to_sell(bool hasGoods)
    {
        var shop = (WareHouse)bunker.Room(42, Ids.wareHouseID);
        (shop.turnOnPower, shop.data.isSale) = (true, true);
        if (hasGoods) shop.SetSaleGoods(1001, true, 0);
        // The stock is there in both cases. What differs is whether the goods were put up for
        // sale, and without that the call may not even ask.
        bunker.Game.wareHouse.warehouseObjDic[1001] = 50;
        bunker.Play.Run(.3f);
        var centre = bunker.Game.powerStation!;
        // Stock of power and price are read before the call, since both are needed for the sum at
        // the end: stored - price after a confirmed call, and stored unchanged where no question
        // came.
        var (stored, price) = (centre.GetCurCapcity(), shop.GetCallCost());
        UnitTypeClickUnit.CallCustomers(shop);
        Assert.Equal(hasGoods, WarringPanel.Instance.warringWin.view.Active);
        if (hasGoods) WarringPanel.Instance.warringWin.confirmBut.Click!();
        Assert.Equal(hasGoods ? stored - price : stored, centre.GetCurCapcity(), 1f);
    }
}
