namespace Lamplight.Game.Bunker;

// How the Keeper comes to the bunker. Watched or skipped, it ends the same, but for the time of day.
public sealed partial class HomeFieldManager
{
    const float Evening = .55f, NextMorning = 1;

    Landing? landing;

    /// <summary>The Keeper is still falling from the sky: nobody can tap, dig or earn anything yet.</summary>
    public static bool IsLanding => GameBeginFlow.InstanceOrNull?.hasActivedStep(flowStep.dropFromRocket) == false;

    /// <summary>A pod falls from the sky before the turret.</summary>
    public IEnumerable<Wait> DropFromRockedt()
    {
        WarringPanel.InstanceOrNull?.OpenEyes();
        landing = Stage.Resources.Make("Tutorial/Opening/Landing")!.Get<Landing>()!;
        PlayBgAudioByType(1);
        TimeSystem.Instance.curDay = Evening;
        SetUpForNewGame();
        yield return landing.Run(landing.Play());
        if (landing.Exists()) yield return Run(FinishLanding()); // else it was skipped, and has been finished
    }

    /// <summary>Leaves the bunker as the landing would have left it, wherever that has got to.</summary>
    public void SkipDropFromRoket()
    {
        if (landing.Exists()) landing.Clear();
        WarringPanel.InstanceOrNull?.OpenEyes();
        foreach (var visitor in allClientsList.ToList()) visitor.DoDestroy();
        TimeSystem.Instance.curDay = NextMorning;
        SetUpForNewGame();
        ManTurret();
        ManPowerStation();
        MoveMask.InstanceOrNull?.FlashData(false);
        Run(FinishLanding());
    }

    /// <summary>What a new game begins with. Doing it twice changes nothing.</summary>
    void SetUpForNewGame()
    {
        Game.InitNewGameData();
        researchCenter?.TurnOnPower = false;
    }

    internal void ManTurret()
    {
        if (Game.battery is not { } turret || turret.TurnOnPower) return;
        turret.AddAdmin();
        turret.TurnOnPower = true;
    }

    internal void ManPowerStation()
    {
        if (powerStation is not { } station) return;
        if (station.actorList.Count == 0) station.InitAdminActor();
        station.TurnOnPower = true;
    }

    IEnumerable<Wait> FinishLanding()
    {
        var camera = CamContrallor.Instance;
        camera.frezeX = false;
        camera.SetInitPos(true);
        if (landing.Exists()) landing.Object.Destroy();
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
        MainUIPanel.InstanceOrNull?.ShowOrHidePartAsNewGame(true);
        yield return Seconds(.3f); // the first goods are still being carried in
        ArchiveInfo.Instance.SaveCurArchive(ArchiveInfo.Running);
        Notices.ShowTip(Text("地堡激活信息发送成功！"));
        yield return Seconds(3);
        GameBeginFlow.InstanceOrNull?.ActiveStepByOutside(flowStep.dropFromRocket);
    }
}
