namespace Lamplight.Game.Tutorial;

// Plays one lesson. What happens in it stands in the files beside this one, each lesson a routine that reads like its story.
public sealed partial class GameBeginFlow
{
    Dictionary<flowStep, Func<IEnumerable<Wait>>>? lessons;

    /// <summary>A lesson that isn't here waits for the part of the game that it is about.</summary>
    Dictionary<flowStep, Func<IEnumerable<Wait>>> Lessons => lessons ??= new()
    {
        [flowStep.dropFromRocket] = Land,
        [flowStep.showBase] = ShowBase,
        [flowStep.callFirstCrew] = CallFirstCrew,
        [flowStep.firstScrapFactoy] = FirstScrapFactory,
        [flowStep.firstMine] = FirstMine,
        [flowStep.atOnceProduce] = AtOnceProduce,
        [flowStep.drageCave] = DigCave,
        [flowStep.mineCave] = () => Say("mineCaveChatListA"),
        [flowStep.firstFactory] = FirstFactory,
        [flowStep.firstProduct] = FirstProduct,
        [flowStep.mulSpeedProduce] = SpeedUpFactory,
        [flowStep.firstAdminTip] = FirstAdministrator,
        [flowStep.setAdminToWork] = PutAdministratorToWork,
        [flowStep.firstGreenhouse] = FirstGreenhouse,
        [flowStep.firstPlant] = FirstPlant,
        [flowStep.addCrew] = AddCrew,
        [flowStep.resetCrewPhyical] = RestCrew,
        [flowStep.addAdmin] = () => Say("addAdminChatList"),
        [flowStep.callAdmin] = CallAdministrator,
        [flowStep.chengeAdmin] = ChangeAdministrator,
        [flowStep.foodNum] = () => Say("foodNumChatListA"),
        [flowStep.firstPowerFactory] = () => Say("firstPowerFactoryChatList"),
        [flowStep.mulPowerStation] = SpeedUpPowerStation,
        [flowStep.activeRC] = ActivateResearchCentre,
        [flowStep.addRCAdmin] = AddResearcher,
        [flowStep.firstResearch] = FirstResearch,
        [flowStep.warehouse] = () => Say("warehouseChatListA"),
        [flowStep.resetPhycical] = () => Say("resetPhycicalChatListA"),
        [flowStep.firstClientSale] = FirstSale,
        [flowStep.showThief] = () => ShowGang("发现小偷。。。", "showThiefChatList"),
        [flowStep.showRober] = () => ShowGang("发现强盗。。。", "showRobChatList"),
        [flowStep.showZombie] = ShowZombies,
        [flowStep.showZombieB] = ShowTurret,
        [flowStep.showZombieC] = ShowZombieWave,
        [flowStep.showBattery] = () => Say("showBatteryChatListA"),
    };

    static HomeFieldManager Home => HomeFieldManager.Instance;
    static GameInfo Game => GameInfo.Instance;
    static AdminstorManager Staff => AdminstorManager.Instance;

    IEnumerable<Wait> ShowGuildAction(flowStep step)
    {
        yield return NextFrame;
        yield return Until(NobodyTalks);
        if (step != flowStep.dropFromRocket) yield return Seconds(1);
        if (Lessons.TryGetValue(step, out var lesson)) yield return Run(lesson());
    }

    static bool NobodyTalks() => !DialogPanel.SomebodyTalks;

    /// <summary>Clears the view, plays a talk and waits for its end.</summary>
    IEnumerable<Wait> Say(string talk)
    {
        // Whoever is in the middle of something may finish it first.
        yield return Until(NobodyTalks);
        ClearView();
        Play(talk);
        yield return Until(NobodyTalks);
    }

    void Play(string talk) => DialogPanel.Instance.FlashData(Talks.Get(Stage.Texts, talk), true);

    static void ClearView()
    {
        UICameraManager.Instance.HidePanels();
        MainUIPanel.InstanceOrNull?.ShowOrHide(true);
    }

    static void SlideTo(UnitBase? room) => SlideTo(room.Exists() ? room.Object : null);

    /// <summary>Into the middle of the picture, clear of the notices above and the talk below.</summary>
    static void SlideTo(SceneObject? thing)
    {
        const float Lower = 8;
        if (thing.Exists()) CamContrallor.Instance.SliderToPos(thing.WorldPosition + Lower * Vector3.UnitY, true);
    }

    static Building? Room(int id) => Home.GetBuildingByID(id);

    static bool IsBuilt(int id) => Room(id) is { data.hasBuilded: true };

    /// <summary>A part of a panel that stands in this game; none while the panel is closed.</summary>
    static SceneObject? In<T>(Func<T, Widget?> part) where T : PanelBase =>
        Only<T>.OrNull is { IsOpen: true } panel && part(panel) is { } widget && widget.Exists() ? widget.Object : null;
}
