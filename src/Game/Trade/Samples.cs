namespace Lamplight.Game.Trade;

/// <summary>A small bunker with a full store, for looking at one window alone.</summary>
public static class Samples
{
    /// <summary>Runs this as soon as the tables are there and the store is filled.</summary>
    public static IEnumerable<Wait> WhenReady(Action show)
    {
        if (GameInfo.InstanceOrNull == null) MakeGame();
        var game = GameInfo.Instance;
        yield return Wait.Until(() => game.isInit);
        (game.CurCoinNum, game.curdiamond) = (12480, 286);
        FillStore(game);
        show();
    }

    /// <summary>Opens a panel that needs nothing but the game.</summary>
    public static void Open(PanelBase panel)
    {
        panel.view.Active = false;
        panel.Run(WhenReady(panel.FlashData));
    }

    static void MakeGame()
    {
        var thing = new SceneObject("game");
        thing.Add<TimeSystem>();
        thing.Add<AdminstorManager>();
        thing.Add<MarketSystem>();
        var home = thing.Add<HomeFieldManager>();
        home.researchCenter = new SceneObject("centre", thing).Add<ResearchCenter>();
        home.researchCenter.ID = GameInfo.reseachCenterID;
        home.powerStation = new SceneObject("station", thing).Add<PowerStation>();
        home.powerStation.ID = GameInfo.powerStationID;
        thing.Add<PowerStationCenter>();
        thing.Add<GameInfo>();
    }

    static void FillStore(GameInfo game)
    {
        var centre = game.researchCenter!;
        foreach (var science in centre.data.scienceDataList) science.isActive = true;
        if (!centre.ScienceIsActievd(scienceType.expansion_item)) centre.data.scienceDataList.Add(new ScienceData { ID = (int)scienceType.expansion_item, isActive = true });
        int[] store = [1, 2, 3, 11, 12, 13, 21, 94, 1000, 1001, 1002, 1003, 1020, 1140, 1150, 1080, 1081, 1041, 1043, 1060, 10201];
        for (var i = 0; i < store.Length; i++) game.wareHouse.warehouseObjDic[store[i]] = (i * 37 + 5) % 260;
    }
}
