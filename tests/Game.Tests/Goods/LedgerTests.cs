/*
 * Runs a random but repeatable life of three factories and a shop, and keeps separate books of
 * what the stock and the coins should be. Each of 4000 steps lets a little time pass, does one
 * thing to a factory or sells something, and then compares the books with the game. Finished
 * pieces reach the books through a callback on the factories, everything else is entered by the
 * helper that caused it. Saving and loading replaces the whole game, while the books and the store
 * of saves live on.
 */
namespace Lamplight.Game.Tests.Goods;

/// <summary>
/// The books of the bunker: for weeks somebody makes, sells, changes their mind, saves and loads at random, and to the last
/// unit everything is where it must be.
/// </summary>
public class LedgerTests
{
    static readonly Dictionary<int, int[]> Goods = new() { [102] = [1000, 1001, 1002], [103] = [1020, 1140, 1023], [105] = [1080, 1083] };
    static readonly int[] Materials = [1, 2, 3, 11, 12, 13, 16];

    sealed class Books
    {
        public readonly Dictionary<int, int> Balance = []; // what the store must hold, apart from what lies on the lines
        public long Coins;

        public void Add(int id, int num) => Balance[id] = Balance.GetValueOrDefault(id) + num;
    }

    [Theory]
    [InlineData(1), InlineData(2), InlineData(3)]
    public void Nothing_is_made_from_nothing_and_nothing_is_lost(int seed)
    {
        var books = new Books();
        var luck = new Random(seed);
        using var store = new Store();
        // Not a using declaration, because reloading disposes this game and puts another in its
        // place; the helpers below share the variable and see the new one.
        var play = Open(store, seed, books);
        foreach (var id in Materials) Give(id, 300);
        var served = 0;
        for (var step = 0; step < 4000; step++)
        {
            play.Stage.Run(luck.Next(1, 6), frame: 0.25f);
            var factory = luck.Next(3) switch { 0 => Room(102), 1 => Room(103), _ => Room(105) };
            // Numbers 10 to 15 are sales, and so is a 7 in three of four cases, when its condition
            // fails. Reloading therefore happens about once in 64 steps.
            switch (luck.Next(16))
            {
                case < 3: Replace(factory, Goods[factory.ID][luck.Next(Goods[factory.ID].Length)]); break;
                case 3: TakeOff(factory); break;
                case 4: factory.processPlanList[0] = luck.Next(-1, 4); break;
                case 5: factory.SetMulSpeed(false); break;
                case 6: Refill(); break;
                case 7 when luck.Next(4) == 0: Reload(); break;
                case 8: WorkWhileAway(factory, luck.Next(2000)); break;
                case 9: factory.FinishNow(); break;
                default: served += Sell(Goods[factory.ID][luck.Next(Goods[factory.ID].Length)]); break;
            }
            Check(step);
        }
        // Without enough sales the balance could hold merely because little happened.
        Assert.InRange(served, 200, int.MaxValue);
        play.Dispose();

        // Looked up afresh each time, since a room kept from before a reload belongs to a disposed
        // game.
        WatchedFactory Room(int id) => play.Stage.Objects.Every<WatchedFactory>().First(room => room.ID == id);

        void Give(int id, int num)
        {
            play.Game.AddObjToWareHouse(id, num, true);
            books.Add(id, num);
        }

        // Pieces made during an absence are found by the growth of the stock, and each is reported
        // by hand so that its materials are booked too. An empty line makes nothing to report.
        void WorkWhileAway(WatchedFactory factory, int seconds)
        {
            if (factory.processDataDic.GetValueOrDefault(0) is not { } piece) return;
            var held = play.Game.GetObjStoredNum(piece.ID);
            factory.LeaveOutputProduce(seconds);
            for (var made = play.Game.GetObjStoredNum(piece.ID) - held; made > 0; made--) factory.Finished!(piece.ID);
        }

        void Refill()
        {
            foreach (var id in Materials)
                if (play.Game.GetObjStoredNum(id) < 200) Give(id, 100);
        }

        void Replace(WatchedFactory factory, int item)
        {
            // Handing the materials back first lets a half-made piece be replaced without loss, so
            // the books need no entry.
            factory.BackProduceMat();
            factory.SetProcess(item, true, 0);
        }

        // Half-used seconds of the second material are worn out; the player is told what comes back.
        void TakeOff(WatchedFactory factory)
        {
            // Worked out before the line is cleared, while its progress is still known. With 10 of
            // the second material and a quarter done, (int)7.5 gives 7 back, so the books lose 3.
            if (factory.processDataDic.GetValueOrDefault(0) is { matB: > 0 } piece && factory.processDisplayList[0] is { inWorking: true } line)
                books.Add(piece.matB, (int)((1 - line.process) * piece.matBNum) - piece.matBNum);
            factory.SetProcess(0, false, 0);
        }

        int Sell(int item)
        {
            var warehouse = play.Find<WareHouse>();
            var num = luck.Next(3) == 0 ? 5 : 1;
            var held = play.Game.GetObjStoredNum(item);
            // A buyer of five comes with 100 on top and pays double: at a price of 8 that is 8 * 5
            // * 2 = 80 coins. A single piece pays the plain price.
            var buyer = Buyer.At(play, warehouse, item, num, num > 1 ? 100 : 0);
            // Three attempts may serve the buyer once at most; a second delivery would show as
            // missing goods or surplus coins.
            warehouse.ReceiveOrderByManual(buyer);
            warehouse.ReceiveOrderByManual(buyer); // an eager finger
            warehouse.ReceiveOrderByAuto();
            buyer.Object.Destroy();
            if (held < num) return 0;
            books.Add(item, -num);
            books.Coins += MarketSystem.GetObjCurPrice(item) * num * (num > 1 ? 2 : 1);
            return 1;
        }

        void Reload()
        {
            // The rooms and the archive are both saved before the game is disposed, or the next
            // one would open with older figures than the books.
            foreach (var room in play.Stage.Objects.Every<Building>()) room.SaveCurData(ArchiveInfo.Running);
            play.Archive.SaveCurArchive(ArchiveInfo.Running);
            play.Dispose();
            play = Open(store, luck.Next(), books);
        }

        void Check(int step)
        {
            // A copy, so that adding to it leaves the real store alone. Materials of a piece in
            // work have left the store but are booked only when it is finished, so they are added
            // back here.
            var now = new Dictionary<int, int>(play.Game.wareHouse.warehouseObjDic);
            foreach (var room in play.Stage.Objects.Every<WatchedFactory>())
                if (room.processDataDic.GetValueOrDefault(0) is { } piece && room.processDisplayList[0].inWorking)
                    foreach (var (id, num) in piece.GetMatDic()) now[id] = now.GetValueOrDefault(id) + num;
            foreach (var id in Materials.Concat(Goods.Values.SelectMany(goods => goods)))
                Assert.True(books.Balance.GetValueOrDefault(id) == now.GetValueOrDefault(id),
                    $"seed {seed}, step {step}: {now.GetValueOrDefault(id)} of {id}, not {books.Balance.GetValueOrDefault(id)}");
            Assert.Equal(books.Coins, play.Game.purse.AllCoins);
        }
    }

    /// <summary>A bunker with three factories and a warehouse, as it was saved.</summary>
    static Play Open(Store store, int seed, Books books)
    {
        var play = Play.Ready(store, seed: seed);
        // Empty books mean the first opening; after a reload the stock and coins just loaded must
        // stay.
        if (books.Balance.Count == 0)
        {
            play.Game.curCoinNum = 0;
            play.Game.wareHouse.warehouseObjDic.Clear();
        }
        foreach (var id in Goods.Keys) Load(play.Build<WatchedFactory>(id)).Finished = item => Book(play, item);
        Load(play.Build<WareHouse>(Ids.wareHouseID)).data.isSale = true;
        play.Find<TimeSystem>().Enabled = false; // whoever settles accounts stays at home
        return play;

        void Book(Play play, int item)
        {
            // One piece made is one more of the goods and its materials fewer, in a single entry.
            books.Add(item, 1);
            foreach (var (id, num) in play.Game.itemDefData[item].GetMatDic()) books.Add(id, -num);
        }

        T Load<T>(T room) where T : Building
        {
            // Fresh data only where a save exists, so that nothing from the new building hides a
            // gap in what was loaded.
            if (store.Has($"unit_{room.ID * 100}_{room.index}_-1")) room.data = new BuildingData();
            room.LoadCurData();
            room.data.hasBuilded = true;
            return room;
        }
    }
}
