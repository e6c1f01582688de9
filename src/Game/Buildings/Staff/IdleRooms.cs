namespace Lamplight.Game.Buildings;

/// <summary>
/// Now and then says which room stands idle although somebody could do something about it: a greenhouse without a crop while
/// a crew is free, a factory whose manager has rested enough, a research centre that could learn, a counter with a queue,
/// shelves and a kitchen that could bring far more. A tap on the notice leads to what is to be done.
/// </summary>
public sealed class IdleRooms : Manager<IdleRooms>
{
    const float Patience = 30, SecondsBetweenWords = 150;
    const float Rested = .4f; // of full stamina; after that another day of work is no cruelty
    const float FewMeals = 5, ManyMeals = 10; // days that they last
    const int FewPotatoes = 60, LongQueue = 3, FirstBatch = 10;
    const float FarDearer = 1.4f;

    readonly Dictionary<Building, float> idleSince = [];
    Every look = new(5);

    protected override void Update()
    {
        if (!look.Due() || !GameInfo.IsAtHome || DialogPanel.SomebodyTalks) return;
        foreach (var room in HomeFieldManager.Instance.GetAllBuilding().Where(room => room.data.hasBuilded && !room.data.inUpgrade))
        {
            if (WhatIsMissing(room) is not { } words) idleSince.Remove(room);
            else if (!idleSince.TryGetValue(room, out var since)) idleSince[room] = Now;
            else if (Now - since > Patience)
            {
                idleSince[room] = Now + SecondsBetweenWords;
                if (InfoTipManager.IsNewsThat(words)) InfoTipManager.Remind(words, () => LeadInto(room), () => room.Exists() && WhatIsMissing(room) != null);
            }
        }
    }

    static void LeadInto(Building room)
    {
        if (!room.Exists()) return;
        if (room is not WareHouse) Panels.Open(PanelOf(room), room);
        GameBeginFlow.InstanceOrNull?.ShowWork(room);
    }

    static string PanelOf(Building room) =>
        room is ResearchCenter ? "SciencePanel" : room.PanelOf(unitClickType.produce) ?? "FactoryPanelB";

    /// <summary>None where all is well, or nobody could do anything about it.</summary>
    static string? WhatIsMissing(Building room) => room switch
    {
        ScrapFactory or Smelter => null,
        Greenhouse => !room.IsBusy && CropWanted != null && ProjectTeamManager.Instance.GetIdleTeamCount() > 0
            ? string.Format(Text("idle_greenhouse"), GUItool.RoomInWords(room.ID))
            : null,
        WareHouse shop => shop.ReadyToPay.Count() is >= LongQueue and var customers ? string.Format(Text("idle_counter"), customers)
            : shop.WorthShowing is { } goods ? string.Format(Text("idle_shelf"), GUItool.NameOf(goods))
            : shop.TooCheap is { } cheap ? string.Format(Text("idle_cheap"), GUItool.NameOf(cheap), MarketSystem.GetObjCurPrice(cheap))
            : null,
        ResearchCenter centre => centre.NextToLearn is { } research ? string.Format(Text("idle_research"), ResearchSign.NameOf(research)) : null,
        { isFactory: true } when WithoutManager(room) is { } words => words,
        { ID: Ids.foodFactoryID } when TreatFor(room) is { } treat =>
            string.Format(Text("idle_kitchen"), GUItool.NameOf(treat), MarketSystem.GetObjCurPrice(treat)),
        _ => null,
    };

    /// <summary>Potatoes before people go hungry; else what a factory waits for, first the one of whose goods there is least.</summary>
    public static int? CropWanted
    {
        get
        {
            var game = GameInfo.Instance;
            int? potatoes = game.GetObjStoredNum(Ids.potatoId) < FewPotatoes ? Ids.potatoId : null;
            return (game.GetFoodLastDay() < FewMeals ? potatoes : null)
                ?? HomeFieldManager.Instance.GetActivedFactroyList().Where(factory => GreenhousePanel.Crops.Contains(factory.AwaitedMaterial))
                    .MinBy(factory => game.GetObjStoredNum(factory.data.lineProcessList[0]))?.AwaitedMaterial
                ?? potatoes;
        }
    }

    /// <summary>
    /// Everybody has enough to eat, and the kitchen could make something for the shop that brings far more: of what it uses up already,
    /// and of what is in store.
    /// </summary>
    public static int? TreatFor(Building kitchen)
    {
        var game = GameInfo.Instance;
        if (game.GetFoodLastDay() < ManyMeals || !game.itemDefData.TryGetValue(kitchen.data.lineProcessList[0], out var made)) return null;
        var enough = FarDearer * MarketSystem.GetObjCurPrice(made.ID);
        return kitchen.KnownGoods.Where(goods => MarketSystem.GetObjCurPrice(goods) > enough && CanBegin(goods))
            .OrderByDescending(MarketSystem.GetObjCurPrice).Cast<int?>().FirstOrDefault();

        bool CanBegin(int goods) => game.itemDefData[goods].GetMatDic()
            .All(part => made.IsMyMat(part.Key) || game.GetObjStoredNum(part.Key) >= FirstBatch * part.Value);
    }

    /// <summary>Nobody runs it, and somebody could.</summary>
    public static string? WithoutManager(Building room)
    {
        if (room.actorList.Count > 0) return null;
        var free = AdminstorManager.Instance.adminstorList.Find(person => person.Exists() && !person.mBuilding.Exists()
            && person.data.ID == room.data.admin && person.data.physicalV > Rested * person.data.GetMaxPhysicalV());
        return free == null ? null : string.Format(Text("idle_factory"), Text(free.data.actorName), GUItool.RoomInWords(room.ID));
    }
}
