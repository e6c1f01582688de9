using static Lamplight.Game.People.ActionState;

namespace Lamplight.Game.Buildings;

// Soldiers who stand in the warehouse as goods: each unit of 17xx is one soldier of kind 7xx, and lives here, too.
public sealed partial class Camp
{
    const int FirstItem = 1700, LastItem = 1799, MostAtHome = 30;

    /// <summary>Those who can be seen, in the order in which they came.</summary>
    public List<Soldier> soldierList = [];

    static int KindOf(int id) => id > 1000 ? id - 1000 : id;
    static int ItemOf(int id) => id > 1000 ? id : id + 1000;

    /// <summary>Whether soldiers of this kind are on patrol.</summary>
    public bool IsPatrolType(int id) => data.patrolTypeList.Contains(KindOf(id));

    /// <summary>All soldiers in stock, by item.</summary>
    public Dictionary<int, int> GetSoldierItemDic() =>
        Game.wareHouse.warehouseObjDic.Where(thing => thing is { Key: >= FirstItem and <= LastItem, Value: >= 1 }).ToDictionary();

    /// <summary>Those who could be sent away.</summary>
    public Dictionary<int, int> GetNoPatrolSoldierDic() => GetSoldierItemDic().Where(thing => !IsPatrolType(thing.Key)).ToDictionary();

    /// <summary>Shows as many of each kind as there are: who is on patrol always, who rests while there is room.</summary>
    public void InitShowShodierByData()
    {
        soldierList.RemoveAll(soldier => !soldier.Lives());
        var stock = GetSoldierItemDic();
        foreach (var kind in soldierList.GroupBy(soldier => soldier.data.ID).ToList())
            foreach (var surplus in kind.Skip(stock.GetValueOrDefault(ItemOf(kind.Key))))
            {
                soldierList.Remove(surplus);
                surplus.DoDestroy();
            }
        foreach (var (item, count) in stock.OrderBy(thing => IsPatrolType(thing.Key) ? 0 : 1))
            for (var shown = soldierList.Count(soldier => soldier.data.ID == KindOf(item)); shown < count; shown++)
                if (!IsPatrolType(item) && soldierList.Count >= MostAtHome || !Show(KindOf(item))) break;
    }

    bool Show(int kind)
    {
        if (!Game.soldierDefData.TryGetValue(kind, out var row))
        {
            Log($"{ItemOf(kind)} 无id {kind}");
            return false;
        }
        var record = row.Clone();
        (record.curRestV, record.dateStamp, record.pos) = (record.restBaseCycle, MyTool.GetTimeStamp(), GetRandomPos());
        record.InitActorName();
        if (MyTool.InsNewActor(record)?.Get<Soldier>() is not { } soldier) return false;
        soldier.belongHouse = this;
        if (IsPatrolType(kind)) SetNewSolideGoPatrol(soldier);
        else SendToRest(soldier);
        soldierList.Add(soldier);
        return true;
    }

    void SendToRest(Soldier soldier)
    {
        (soldier.curBuilding, soldier.leader) = (this, null);
        soldier.mCrew.Clear();
        soldier.TransState(rest);
        soldier.SetTarget(GetRandomPos());
    }

    /// <summary>Joins the patrol of its kind, or begins one.</summary>
    public void SetNewSolideGoPatrol(ActorBase soldier)
    {
        if (soldierList.Find(other => other.Exists() && other != soldier && other.data.ID == soldier.data.ID && !other.leader.Exists()) is { } ahead)
        {
            ahead.TransState(patrol);
            ahead.mCrew.Add(soldier);
            (soldier.leader, soldier.curBuilding) = (ahead, ahead.curBuilding);
            soldier.SetMaxSpeed(ahead.PathSpeed);
            if (ahead.curBuilding.Exists()) soldier.SetTarget(ahead.curBuilding.GetRandomPos());
        }
        soldier.TransState(patrol);
    }

    /// <summary>The player's order for all soldiers of one kind in the warehouse.</summary>
    public void OnOrderSolderPatralOrRest(int soldierID, bool isPatrol)
    {
        var kind = KindOf(soldierID);
        if (isPatrol == IsPatrolType(kind)) return;
        if (isPatrol) data.patrolTypeList.Add(kind);
        else data.patrolTypeList.Remove(kind);
        needSave = true;
        foreach (var soldier in soldierList.Where(soldier => soldier.Exists() && soldier.data.ID == kind).ToList())
        {
            soldier.LeaveLadder();
            SendToRest(soldier);
            if (isPatrol) SetNewSolideGoPatrol(soldier);
        }
        InitShowShodierByData();
    }

    /// <summary>So many leave the bunker: for an army, an airship or a battle.</summary>
    public void RemoveSholdier(int soldierId, int num)
    {
        Game.SubObjFormWareHouse(ItemOf(soldierId), num);
        InitShowShodierByData();
    }

    /// <summary>So many come to live here, also when the warehouse is full.</summary>
    public void TakeIn(int soldierId, int num)
    {
        if (num > 0) Game.AddObjToWareHouse(ItemOf(soldierId), num, true);
        InitShowShodierByData();
    }

    /// <summary>One of them hands in his kit and takes a bed of his own; from then on he eats at home, and any squad may have him.</summary>
    public void Discharge(int soldierId)
    {
        var item = ItemOf(soldierId);
        if (!AdminstorManager.HasBed(this) || Game.GetObjStoredNum(item) < 1) return;
        RemoveSholdier(item, 1);
        Muster.Kit(item).GiveBack();
        AdminstorManager.Instance.OnAddActor(RandomSystem.Instance.NewSoldier(this), this, "");
    }

    /// <summary>Whoever stands in the warehouse sleeps there until there is another camp.</summary>
    public override void DoDestroy()
    {
        foreach (var soldier in soldierList)
            if (soldier.Exists()) soldier.DoDestroy();
        soldierList.Clear();
        base.DoDestroy();
    }

    /// <summary>One of them died: he can't be counted any more.</summary>
    internal void OnSoldierFallen(Soldier soldier)
    {
        if (soldierList.Remove(soldier)) Game.SubObjFormWareHouse(ItemOf(soldier.data.ID), 1);
    }
}
