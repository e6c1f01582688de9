namespace Lamplight.Game.World;

/// <summary>
/// Puts an army together and sends it off: a new one from the bunker, or one that leaves an outpost with what lies there. Soldiers
/// carry what they can; what they eat and breathe is shown in days.
/// </summary>
public sealed class WorldSetSodierWin : LoadWin<WorldSetSodierWin>
{
    const int MostDays = 14;

    WorldArmyUnit? army;
    Func<DealSide>? store;

    protected override int Capacity => (int)Soldiers.Sum(kind => kind.capcity);
    protected override int Load => Weight.Of(Loaded.Where(thing => !SoldierKinds.IsSoldier(thing.Key)));
    protected override IReadOnlyDictionary<int, int> Stock => store?.Invoke().Things ?? FromHome.Stock;
    protected override bool IsFromHome => store == null;
    protected override bool HasSupplies => true;

    Dictionary<int, int> Soldiers => army?.data.GetSoldierDic() ?? Loaded.Where(thing => SoldierKinds.IsSoldier(thing.Key)).ToDictionary();

    protected override IReadOnlyDictionary<int, int> Company => army?.data.GetSoldierDic() ?? base.Company;

    protected override string WhyNot =>
        Soldiers.Count == 0 ? Text("没有设置士兵")
        : chosen.GetValueOrDefault(Ids.coinID) == 0 && army?.data.GetSupplyDic().ContainsKey(Ids.coinID) != true ? Text("map_no_air")
        : Load > Capacity ? Text("map_too_heavy") : "";

    /// <summary>A new army from the bunker, or one that holds an outpost and takes what it needs out of its store.</summary>
    public void FlashData(WorldArmyUnit? army, Func<DealSide>? store)
    {
        (this.army, this.store) = (army, store);
        chosen.Clear();
        soldierTab.Active = army == null;
        (army == null ? soldierTab : supplyTab).Choose();
        Open(army?.Position ?? World.Home);
    }

    /// <summary>More than two weeks of air or food are only a burden.</summary>
    protected override int MostOf(int id) => !IsEaten(id) || Soldiers.Count == 0 ? StockOf(id)
        : Math.Min(StockOf(id), (int)MathF.Ceiling(MostDays * WorldArmyUnit.UsedInADay(Soldiers, id)));

    protected override int RoomFor(int id) => SoldierKinds.IsSoldier(id) ? int.MaxValue : base.RoomFor(id);

    protected override string NoteOf(int id) =>
        SoldierKinds.IsSoldier(id) ? $"{Text("map_attack")} {SoldierKinds.Of(id)?.GetDefAttack()}"
        : IsEaten(id) && WorldArmyUnit.UsedInADay(Soldiers, id) is > 0 and var perDay ? Days(chosen.GetValueOrDefault(id) / perDay) : "";

    protected override void ShowHead()
    {
        (headIcon.sprite, strengthIcon.sprite, title.text) = ("soldier", "attack", army?.data.Name ?? Text("map_new_army"));
        (strength.value, strengthV.text) = (Attack > 0 ? 1 : 0, $"{Short(Attack)}  ·  {Soldiers.Values.Sum()}");
        time.text = Days(Lasts);
    }

    protected override string Picture => "photo/near/squad";

    protected override IEnumerable<Gain> Facts
    {
        get
        {
            yield return new(Text("deal_soldiers"), Soldiers.Values.Sum().ToString(), "");
            yield return new(Text("map_attack"), Short(Attack), "");
            yield return new(Text("map_air"), DaysOf(id => id == Ids.coinID), "");
            yield return new(Text("map_food"), DaysOf(id => Game.itemDefData.GetValueOrDefault(id) is { foodPoint: > 0 }), "");
            yield return new(Text("map_medicine"), DaysOf(id => Game.itemDefData.GetValueOrDefault(id) is { drugPoint: > 0 }), "");
            yield return new(Text("map_squares"), $"{WorldArmyUnit.WalksBy * TimeSystem.Instance.oneDayTime / World.gridWight:0.#}", "");
        }
    }

    int Attack => (int)Soldiers.Sum(kind => kind.GetDefAttack());

    /// <summary>One thing after another is used up.</summary>
    string DaysOf(Predicate<int> isMeant) => Loaded.Where(thing => IsEaten(thing.Key) && isMeant(thing.Key))
        .Sum(thing => WorldArmyUnit.UsedInADay(Soldiers, thing.Key) is > 0 and var perDay ? thing.Value / perDay : 0) is > 0 and var days ? Days(days) : Text("none");

    /// <summary>Days until nothing is left to live on.</summary>
    float Lasts => WorldArmyData.DaysLeft(Soldiers,
        Loaded.Where(thing => IsEaten(thing.Key)).Select(thing => KeyValuePair.Create(thing.Key, (float)thing.Value)));

    protected override void OnChoiceTarget()
    {
        HideOrShow(false);
        WorldStrongpointWin.InstanceOrNull?.HideOrShow(false); // it would lie over the map that is asked for
        TargetPick.Instance.Begin(army?.Position ?? World.Home, WorldArmyUnit.WalksBy, Lasts, SendTo, () => HideOrShow(true), digs: true, Attack);
    }

    void SendTo(Vector3 target)
    {
        if (army == null) SetArmyUnitNameWin.Instance.FlashData(name => OnConrimAndSentArmy(target, name), () => HideOrShow(true));
        else if (army.Exists())
        {
            TakeFromStore(army);
            army.DoChengePos(target);
        }
    }

    /// <summary>Out of the outpost's store into their bags. What was eaten and breathed while they packed is gone, and no reason to stay.</summary>
    void TakeFromStore(WorldArmyUnit army)
    {
        var shelves = store!();
        var left = new Dictionary<int, int>(shelves.Things);
        foreach (var (id, num) in Loaded)
        {
            var taken = Math.Min(num, left.GetValueOrDefault(id));
            left.Change(id, -taken);
            army.AddOrSubResObj(id, taken);
        }
        shelves.Keep(left);
    }

    void OnConrimAndSentArmy(Vector3 target, string name)
    {
        if (TakeFromHome() is not { } all) return;
        var data = new WorldArmyData { armyName = name, pos = World.Home };
        data.SetAllObj(all);
        World.InsertOneArmy(data).DoChengePos(target);
    }
}
