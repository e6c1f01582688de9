namespace Lamplight.Game.Tests.Screens;

/// <summary>A running bunker with a crew, a full store and power, in which screens are used like players use them.</summary>
public sealed class Bunker : IDisposable
{
    public Play Play { get; } = Play.InBunker();
    public GameInfo Game => Play.Game;
    public Stage Stage => Play.Stage;

    public Bunker()
    {
        Game.AddOrSubDiamond(500 - Game.curdiamond);
        Game.curCoinNum = 100_000;
        foreach (var id in new[] { 1, 2, 3, 4, 11, 12, 13, 21, 22, 23, Ids.foodId, Ids.alloyID }) Game.wareHouse.warehouseObjDic[id] = 150;
        Game.researchCenter!.data.level = 6;
        foreach (var research in Game.researchCenter.data.scienceDataList) research.isActive = true;
        HomeFieldManager.Instance.powerStation!.data.curCapacityV = HomeFieldManager.Instance.powerStation.GetMaxCapcity();
        Play.HireCrew(Room(41, Ids.trainRoomID));
        Play.Run(1);
    }

    public static Cave Cave(int index) => HomeFieldManager.Instance.GetCaveByIndex(index)!;

    public Building Room(int cave, int id) => Play.Furnish(cave, id);

    public void HireAnotherCrew()
    {
        Play.HireCrew(HomeFieldManager.Instance.GetBuildingByID(Ids.trainRoomID)!, 6000);
        Play.Run(.3f);
    }

    public int Stored(int id) => Game.GetObjStoredNum(id);

    /// <summary>A tap, and the moment in which windows open and close.</summary>
    public void Tap(Widget widget)
    {
        Play.Run(.3f);
        Stage.Tap(widget);
        Stage.Clock.Scale = 1;
        Play.Run(.3f);
    }

    public void SayYes() => Tap(WarringPanel.Instance.warringWin.confirmBut);

    public void Dispose() => Play.Dispose();
}
