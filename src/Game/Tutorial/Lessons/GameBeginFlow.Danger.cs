namespace Lamplight.Game.Tutorial;

// Thieves, robbers and the dead. These lessons wait until there is something to show, and for each other.
public sealed partial class GameBeginFlow
{
    const float InSight = 10, NearTheGate = 25, WhileTheyCome = .5f, NearlyStill = .1f;
    const float Breath = 5; // between two talks, or a window and a talk
    const float TimeToTry = 15; // what one lesson has shown, before the next one begins
    const int WaveMission = 231;

    /// <summary>They are heard only when they have been played; until then they wait, however often the game is left.</summary>
    static readonly Dictionary<flowStep, Func<bool>> Occasions = new()
    {
        [flowStep.showThief] = () => Intruder<Thief>() != null,
        [flowStep.showRober] = () => Intruder<Rob>() != null,
        [flowStep.showZombie] = () => Raider != null,
        [flowStep.showZombieB] = () => Instance.hasActivedStep(flowStep.showZombie) && Panels.Stands("BatteryPanel"),
        // After the first single ones; on the last day before a raid there is no time left to wait for them.
        [flowStep.showZombieC] = () => Warning()?.data is { } raid && (Instance.hasActivedStep(flowStep.showZombie) || raid.DaysLeft < 1),
        [flowStep.showBattery] = () => !TimeSystem.Instance.IsNight() && Spanner() != null, // when the damage can be seen
        [flowStep.goExplore] = () => ExplorePanel.IsKnown && ExplorePanel.Why.Length == 0,
    };

    static Intruder? Intruder<T>() where T : Intruder => RandomSystem.Instance.gangsList.SelectMany(gang => gang.crewList)
        .OfType<T>().FirstOrDefault(member => member.Exists() && member.Position.X < InSight);

    static Monster? Raider => HomeBattle.Instance.baseMonsList.Find(monster => monster.Exists() && MathF.Abs(monster.Position.X) < NearTheGate);

    /// <summary>Nobody is in the middle of something that a lesson would interrupt.</summary>
    bool HasTime => !SkipsLessons && NobodyTalks() && !isLeading && Game.InHome && !HomeBattle.IsOn && !Panels.CoverGame;

    IEnumerable<Wait> ShowWhoComes()
    {
        for (var talkedAt = float.NegativeInfinity; ;)
        {
            yield return Seconds(.5f);
            if (!HasTime) talkedAt = Now;
            if (waiting.Count == 0 || Now - talkedAt < Breath) continue;
            var due = Occasions.Keys.FirstOrDefault(step => waiting.Contains(step) && Occasions[step]());
            if (due == flowStep.none) continue;
            yield return Run(Tell(due)); // at once: whom it is about may be gone in a moment
            yield return Seconds(TimeToTry);
        }
    }

    /// <summary>Who it is, what he is up to, and the finger on him until he is tapped.</summary>
    IEnumerable<Wait> ShowIntruder<T>(string cry, string talk) where T : Intruder
    {
        if (Intruder<T>() is not { } intruder) yield break;
        Notices.ShowTip(Text(cry));
        CamContrallor.Instance.FllowActor(intruder);
        yield return Seconds(1);
        yield return Run(SlowlySay(talk, WhileTheyCome));
        if (!intruder.Exists()) yield break;
        intruder.Say("太棒了。居然还有这样的地方。有活干了！！");
        CamContrallor.Instance.FllowActor(intruder);
        intruder.BeSpotted(); // so that he is found again
        ShowFingerForObj(intruder.Object, hold: true);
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
        if (Raider is { } raider) CamContrallor.Instance.SliderToPos(raider.Position, true);
        yield return Run(SlowlySay("showZombieChatList", NearlyStill));
    }

    IEnumerable<Wait> ShowTurret()
    {
        yield return Run(Say("showZombieChatList2"));
        if (ShowBatteryAdminWin.InstanceOrNull is { } arsenal) yield return Run(arsenal.FlashData());
        SlideTo(Game.battery);
        yield return Run(LeadInto(nameof(BatteryManagerPanel), () => ButtonOf(Game.battery, 2))); // where its switch is
    }

    IEnumerable<Wait> ShowZombieWave()
    {
        if (Missions.Instance.GetGuildMis(WaveMission) is { } mission) Missions.Instance.ShowMainMis(mission);
        yield return Run(Say("showZombieWaveChatList"));
        if (Warning() is { } notice) ShowFingerForUI(notice.Get<Widget>()!);
    }

    IEnumerable<Wait> RepairTurret()
    {
        SlideTo(Game.battery);
        yield return Run(Say("showBatteryChatListA"));
        yield return Run(Lead(() => Spanner() == null || Game.battery!.repairTeams.Count > 0, Spanner));
    }

    /// <summary>The offer to repair the turret, which hangs over it as long as something is broken. Nobody learns it on credit.</summary>
    static SceneObject? Spanner() =>
        Game.battery is { buildingMood: { } offer, RepairFee.IsOnCredit: false } && offer.Exists() ? offer.offerBut.Object : null;

    /// <summary>The notice that counts down to a raid.</summary>
    static InfoTipUnit? Warning() => InfoTipManager.Instance.topUnitList.Find(notice => notice.data?.type == infoTipType.warWarning);
}
