namespace Lamplight.Game.Rocket;

/// <summary>The Ember leaves, and the game goes back to its first screen. What was saved before stays as it is.</summary>
public sealed class Launch : Manager<Launch>
{
    /// <summary>From now on nothing is saved.</summary>
    public static bool IsOn => InstanceOrNull != null;

    public static void Begin()
    {
        if (IsOn) return;
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        var launch = new SceneObject("launch").Add<Launch>();
        launch.Run(launch.Fly());
    }

    IEnumerable<Wait> Fly()
    {
        ((RocketEnginie)RocketManager.Instance.GetRockpartByID(RocketPart.Engine)!).FireBelowObjs();
        CamContrallor.Instance.SliderToBuildingPos(Readiness.Tanks, false);
        yield return Seconds(2);
        Stage.Messages.Send(Notices.waringLine, Text("一周目完成！！！！"));
        yield return Seconds(10);
        WarringPanel.Instance.FlashMask(isBlack: true, 5, .5f);
        yield return Seconds(3);
        Stage.Scenes.Load("starGame");
    }
}
