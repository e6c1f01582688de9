namespace Lamplight.Game.Tutorial;

// Thieves, robbers and the dead. These lessons wait until there is somebody to show.
public sealed partial class GameBeginFlow
{
    const float InSight = 10, WhileTheyCome = .5f, NearlyStill = .1f;
    const int WaveMission = 217;

    static IEnumerable<ActorBase> Gang => RandomSystem.Instance.gangsList.SelectMany(gang => gang.crewList).Where(member => member.Exists());

    IEnumerable<Wait> ShowGang(string cry, string talk)
    {
        yield return Until(() => Gang.Any(member => member.Position.X < InSight));
        UICameraManager.Instance.HidePanels();
        Stage.Messages.Send(Notices.showTip, cry);
        CamContrallor.Instance.FllowActor(Gang.First(member => member.Position.X < InSight));
        yield return Seconds(1);
        yield return Run(SlowlySay(talk, WhileTheyCome));
        foreach (var member in Gang) member.Say(Chance.Roll(.5f) ? "太棒了。居然还有这样的地方。有活干了！！" : "");
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
    }

    /// <summary>The game crawls while somebody explains what is coming.</summary>
    IEnumerable<Wait> SlowlySay(string talk, float pace)
    {
        yield return Until(NobodyTalks);
        ClearView();
        Clock.Scale = pace;
        Play(talk);
        yield return Until(NobodyTalks);
        Clock.Scale = 1;
    }

    IEnumerable<Wait> ShowZombies()
    {
        yield return Until(() => HomeBattle.Instance.baseMonsList.Exists(monster => monster.Exists()));
        yield return Seconds(3);
        if ((HomeBattle.Instance.baseMonsList.Find(monster => monster.Exists())?.Object ?? signObjT) is { } sight && sight.Exists())
            CamContrallor.Instance.SliderToPos(sight.WorldPosition, false);
        yield return Run(SlowlySay("showZombieChatList", NearlyStill));
    }

    IEnumerable<Wait> ShowTurret()
    {
        yield return Until(() => hasActivedStep(flowStep.showZombie) && Panels.Stands("BatteryPanel"));
        yield return Seconds(5);
        yield return Run(Say("showZombieChatList2"));
        if (ShowBatteryAdminWin.InstanceOrNull is { } arsenal) yield return Run(arsenal.FlashData());
        SlideTo(Game.battery);
        yield return Run(Lead(() => Panels.IsOpen("BatteryPanel"), () => ButtonOf(Game.battery, 0)));
    }

    IEnumerable<Wait> ShowZombieWave()
    {
        yield return Until(() => Warning() != null);
        yield return Seconds(3);
        if (Missions.Instance.GetGuildMis(WaveMission) is { } mission) Missions.Instance.ShowMainMis(mission);
        yield return Run(Say("showZombieWaveChatList"));
        if (Warning() is { } notice) ShowFingerForUI(notice.Get<Widget>()!);
    }

    /// <summary>By daylight, when nobody shoots any more and the damage can be seen.</summary>
    IEnumerable<Wait> RepairTurret()
    {
        yield return Until(() => !HomeBattle.IsOn && !TimeSystem.Instance.IsNight() && Spanner() != null);
        SlideTo(Game.battery);
        yield return Run(Say("showBatteryChatListA"));
        yield return Run(Lead(() => Spanner() == null || Game.battery!.repairTeamList.Count > 0, Spanner));
    }

    /// <summary>The offer to repair the turret, which hangs over it as long as something is broken.</summary>
    static SceneObject? Spanner() => Game.battery?.buildingMood is { } offer && offer.Exists() ? offer.offerBut.Object : null;

    /// <summary>The notice that counts down to a raid.</summary>
    static InfoTipUnit? Warning() => InfoTipManager.Instance.topUnitList.Find(notice => notice.data?.type == infoTipType.warWarning);
}
