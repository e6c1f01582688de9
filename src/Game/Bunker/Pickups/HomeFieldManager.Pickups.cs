namespace Lamplight.Game.Bunker;

// Things that fly out of rooms, chests and monsters, and what a battle brings in.
public sealed partial class HomeFieldManager
{
    const float BetweenShowers = 0.2f;

    // Those that are done wait here, hidden, by their number.
    public Dictionary<int, List<ItemAction>> itemObjPool = [];
    public Dictionary<int, List<MatAction>> matObjPool = [];

    public Dictionary<int, int> homeBattleOuputDic = []; // loot of the running battle
    public float showOutputInBattleRefTime;

    /// <summary>Goods or material, whichever bears this number.</summary>
    public Pickup? GetThing(int objId, Vector3 pos) => objId > 999 ? GetItemObj(objId, pos) : GetMatObj(objId, pos);

    public ItemAction? GetItemObj(int objId, Vector3 pos)
    {
        var item = Take(itemObjPool, objId, pos, MyTool.InsNewItem);
        if (item == null) Log($"wu wujian : {objId}");
        return item;
    }

    public MatAction? GetMatObj(int objId, Vector3 pos) => Take(matObjPool, objId, pos, MyTool.InsNewMat);

    static T? Take<T>(Dictionary<int, List<T>> pool, int id, Vector3 pos, Func<int, Vector3, T?> make) where T : Pickup
    {
        if (!pool.TryGetValue(id, out var idle)) pool[id] = idle = [];
        idle.RemoveAll(thing => !thing.Exists());
        var thing = idle.FirstOrDefault() ?? make(id, pos);
        if (thing == null) return null;
        idle.Remove(thing);
        thing.Reset(pos);
        return thing;
    }

    public void ReturnItemObj(ItemAction itemObj) => Return(itemObjPool, itemObj);
    public void ReturnMatObj(MatAction matObj) => Return(matObjPool, matObj);

    internal void ReturnPickup(Pickup thing)
    {
        if (thing is ItemAction item) ReturnItemObj(item);
        else if (thing is MatAction mat) ReturnMatObj(mat);
    }

    static void Return<T>(Dictionary<int, List<T>> pool, T thing) where T : Pickup
    {
        if (!pool.TryGetValue(thing.id, out var idle)) pool[thing.id] = idle = [];
        if (!idle.Contains(thing)) idle.Add(thing);
        thing.Object.Active = false;
    }

    /// <summary>How many things fly for an amount.</summary>
    public static int ThingsFor(int num) => num switch
    {
        < 1 => 0, <= 4 => num, <= 15 => (num - 5) / 5 + 5, <= 100 => 10, <= 300 => num / 10, <= 1000 => 20, _ => 30,
    };

    /// <summary>A gain flies out of a place. The amount itself is up to the caller.</summary>
    public void ShowFlyGetedMat(int objId, int num, Vector3 pos, bool inBattle)
    {
        showOutputInBattleRefTime = Now;
        for (var i = ThingsFor(num); i > 0; i--)
        {
            if (GetThing(objId, pos) is not { } thing) return;
            var aside = inBattle ? Chance.Range(-1f, 7) : Chance.Range(-5f, 5);
            thing.Get<Body>()?.Velocity = new Vector3(aside, 8 + Chance.Range(0f, 10), 0);
            thing.DoDestroyDelay(Chance.Range(0.7f, 2));
        }
    }

    /// <summary>Loot waits for the end of the battle; coins of lone walkers go straight into the purse.</summary>
    public void SetOutputInHomeBattle(int objId, int num, Vector3 pos)
    {
        var isBattle = HomeBattle.InstanceOrNull is { IsFought: true };
        if (objId != Ids.coinID || isBattle) homeBattleOuputDic[objId] = homeBattleOuputDic.GetValueOrDefault(objId) + num;
        else GameInfo.Instance.AddOrSubCoin(num);
        if (Now - showOutputInBattleRefTime > BetweenShowers) ShowFlyGetedMat(objId, num, pos, true);
    }

    /// <summary>A robber takes one piece of what the room makes. Without stock worth taking the answer is -1.</summary>
    public int GetItemFormBuildingByRob(Client rob, Building building)
    {
        const int worthTaking = 10;
        var game = GameInfo.Instance;
        var goods = game.wareHouse.warehouseObjDic
            .Where(stock => stock is { Key: >= 1000 and <= 1099, Value: > worthTaking })
            .Select(stock => stock.Key).Where(id => game.itemDefData.TryGetValue(id, out var item) && item.building == building.data.ID).ToList();
        if (goods.Count == 0) return -1;
        var taken = Chance.Pick(goods);
        rob.itemData = new ItemData(game.itemDefData[taken]);
        game.SubObjFormWareHouse(taken, 1);
        rob.GetItemAndFinishOrder(taken);
        return taken;
    }
}
