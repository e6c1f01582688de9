namespace Lamplight.Game.Screens;

/// <summary>A room of a well-stocked small bunker, for panels that are looked at alone.</summary>
public static class SampleRoom
{
    /// <summary>Shows the panel with a finished room of this kind, as soon as the tables are read.</summary>
    public static void Show(Script panel, int id, Action<Building> show, Action<Building>? prepare = null)
    {
        if (GameInfo.InstanceOrNull == null)
        {
            RoomSample.MakeGame(panel.Stage);
            new SceneObject("crews", stage: panel.Stage).Add<ProjectTeamManager>();
            new SceneObject("tribes", stage: panel.Stage).Add<TribeSystem>();
            new SceneObject("market", stage: panel.Stage).Add<MarketSystem>();
        }
        GameInfo.Instance.Run(Later(panel.Stage, id, show, prepare));
    }

    /// <summary>Shows a window or card that belongs to no room, as soon as there is a bunker round it.</summary>
    public static void Show(Script window, Action show)
    {
        window.Object.Active = false;
        Show(window, Ids.foodFactoryID, _ =>
        {
            window.Object.Active = true;
            show();
        });
    }

    static IEnumerable<Wait> Later(Stage stage, int id, Action<Building> show, Action<Building>? prepare)
    {
        var game = GameInfo.Instance;
        yield return Wait.Until(() => game.loadDefDataTable);
        yield return Wait.Frame;
        Stock(game);
        var room = stage.Resources.Make($"Prefabs/Scence/Building/{id}")!.Get<Building>()!;
        room.data = game.buildingDefData[id].Clone();
        (room.data.level, room.data.hasBuilded, room.data.xuhao) = (2, true, 2);
        room.Init();
        prepare?.Invoke(room);
        yield return Wait.Frame;
        show(room);
    }

    /// <summary>Plenty of most things, little of some.</summary>
    static void Stock(GameInfo game)
    {
        (game.isInit, game.curCoinNum, game.curdiamond) = (true, 12480, 286);
        foreach (var id in game.matDefData.Keys) game.wareHouse.warehouseObjDic[id] = id % 5 == 0 ? 2 : 30;
        foreach (var id in game.itemDefData.Keys) game.wareHouse.warehouseObjDic[id] = id % 7 + 1;
        foreach (var research in game.scienceDefData.Values)
            game.researchCenter!.data.scienceDataList.Add(new ScienceData(research) { isActive = research.activeLevel < 6, curStep = 1 });
    }

    /// <summary>A factory that has been at work for a while.</summary>
    public static void Employ(Building factory)
    {
        Hire(factory);
        factory.turnOnPower = true;
        factory.SetProcess(GameInfo.Instance.itemDefData.Values.First(item => item.building == factory.ID).ID, true, 0);
        for (var second = 0; second < 2; second++) factory.FactoryWorkProcess();
    }

    /// <summary>Beds or heaps with a crew at work.</summary>
    public static void Plant(Building room, int material)
    {
        var crop = GameInfo.Instance.matDefData[material].Clone();
        (crop.cycle, crop.curTeam, room.turnOnPower) = (.1f, new ProjectTeamData { physicalV = 1460 }, true);
        room.data.curProduceMat = crop;
        ((Greenhouse)room).produceV = .6f;
        room.Enabled = false;
    }

    /// <summary>Somebody who works there.</summary>
    public static ActorBase Hire(Building room, int kind = 902)
    {
        var person = new SceneObject("person", stage: room.Stage).Add<Administrator>();
        person.data = new ActorData(kind)
        {
            actorName = GUItool.NameOf(kind),
            produceV = 6, reseachV = 4, persistence = 3, physicalV = 900, step = 1, objA = 1000, effRate = 20,
        };
        person.mBuilding = room;
        room.actorList.Add(person);
        return person;
    }
}
