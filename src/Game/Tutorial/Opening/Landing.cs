namespace Lamplight.Game.Tutorial;

/// <summary>
/// A pod falls out of the night between the living and the dead. Everybody runs, the hatch is stuck, and the bunker gets
/// its Keeper. It lasts about two minutes; <see cref="Clear"/> ends it at any moment.
/// </summary>
public sealed partial class Landing : Script
{
    const int Pod = 499, Passenger = 3900, Keeper = Ids.keeperID, Caretaker = Ids.caretakerID;
    const float Rocking = 10, ChatLikelihood = .02f;

    static readonly Vector3 Ground = Descent.To;
    static readonly Vector3 Hatch = Ground + new Vector3(0, .6f, 0); // with room for the words below
    static readonly string[] PodChat = ["导航正常！", "准备降落了！", "注意冲击！", "即将降落！"];

    public StoryEye eye = null!;
    public SceneObject clouds = null!, wreck = null!;
    public Button skipBut = null!;
    public Widget title = null!;

    Client? pod, keeper;
    int podChat;

    static HomeFieldManager Home => HomeFieldManager.Instance;
    static GameInfo Game => GameInfo.Instance;

    /// <summary>Whoever has seen it wants to go on; the lessons are still for him.</summary>
    protected override void Start() => skipBut.Click = skipBut.Back = Home.SkipDropFromRoket;

    /// <summary>A talk brings its own way to skip.</summary>
    protected override void Update() => skipBut.alpha = DialogPanel.SomebodyTalks ? 0 : 1;

    /// <summary>Everybody who was only here for the show is gone.</summary>
    public void Clear()
    {
        foreach (var actor in (IEnumerable<ActorBase?>)[pod, keeper, .. people, .. dead])
            if (actor.Exists()) actor.DoDestroy();
        Clock.Scale = 1;
        Object.Destroy();
    }

    internal IEnumerable<Wait> Play()
    {
        CamContrallor.Instance.SetInitPos(true); // it takes over at the end
        MainUIPanel.InstanceOrNull?.ShowOrHidePartAsNewGame(false);
        MoveMask.InstanceOrNull?.FlashData(true);
        Game.powerStation?.GetPowerList().FirstOrDefault()?.TurnOnPower = false;
        pod = Home.CreatClient(Pod, null)!;
        pod.StandStill();
        pod.Position = Descent.From;
        eye.Cut(Ground + new Vector3(-9, 4, 0), 46);
        yield return Run(FillRoad());

        eye.Glide(Ground + new Vector3(4, 5, 0), 40, haste: .7f);
        yield return Seconds(3.4f);
        yield return Run(Fall(pod));
        yield return Run(ShakeBunker());
        yield return Run(OpenHatch(pod));
        yield return Run(MeetCaretaker());
        yield return Run(LightUp());
        yield return Run(ShowTitle());
    }

    /// <summary>It sinks three units a second and swings like a lamp on its string.</summary>
    IEnumerable<Wait> Fall(Client pod)
    {
        pod.FillBag(-1);
        eye.Cut(Descent.From + new Vector3(0, -3, 0), 26);
        for (var start = Now; Descent.Lower(pod.Object, Now - start);)
        {
            if (!pod.moodUnit.Exists() && Chance.Roll(ChatLikelihood)) pod.Say(PodChat[podChat++ % PodChat.Length]);
            // The camera doesn't swing along, and steps back as the ground comes near.
            var fallen = (Descent.From.Y - pod.Position.Y) / (Descent.From.Y - Ground.Y);
            eye.Glide(Vector3.Lerp(Descent.From, Ground, fallen) + new Vector3(0, 2 - 3 * fallen, 0), 26 + 26 * fallen, haste: 9);
            yield return NextFrame;
        }
        pod.CleanBag();
        pod.Position = Ground;
        pod.Object.TurnTo(Vector3.Zero, .5f);
        wreck.Active = true;
        MyTool.SetVFX(null, "fx_podHit", Ground);
        MyTool.SetAudio("podHit");
        Home.choiceBg?.Pause(); // there is nothing to play to until the lamp burns
        eye.Shake(1.6f, 1.4f);
        Scatter();
        // For a moment everything hangs in the air.
        Clock.Scale = .25f;
        yield return RealSeconds(.9f);
        Clock.Scale = 1;
        // Then dust, and not a sound.
        MyTool.SetAudio("afterBlow");
        eye.Glide(Hatch, 34, haste: .7f);
        yield return Seconds(3);
    }

    /// <summary>Below, nobody has cleaned the ceiling for eleven years.</summary>
    IEnumerable<Wait> ShakeBunker()
    {
        clouds.Active = false;
        if (Home.powerStation is not { } station) yield break;
        eye.Cut(station.Position + new Vector3(0, 2, 0), 36);
        eye.Glide(station.Position + new Vector3(0, 2, 0), 32);
        eye.Shake(.5f, 1.6f);
        MyTool.SetAudio("quake");
        MyTool.SetVFX(null, "fx_ceilingFalls", station.Position);
        if (station.adminActor.Exists()) station.adminActor.ShowMoodDelay("?????", .8f);
        yield return Seconds(2.2f);
        eye.Cut(Hatch, 30);
    }

    IEnumerable<Wait> OpenHatch(Client pod)
    {
        eye.Glide(Hatch, 24);
        pod.Say("...");
        yield return Seconds(1.5f);
        yield return Run(Rock(pod, 8, .1f));
        pod.Say("似乎舱门卡住了！！");
        yield return Seconds(1.5f);
        yield return Run(Rock(pod, 4, .2f));
        pod.Say("只能破坏性的炸开了");
        eye.Glide(Hatch, 34);
        yield return Seconds(1.5f);
        MyTool.SetVFX(null, VFX.fx_missileBomb, pod.Position);
        MyTool.SetVFX(null, "fx_podBurst", pod.Position);
        MyTool.SetAudio("explosion");
        eye.Shake(.8f, .7f);
        pod.DoDestroy();
    }

    IEnumerable<Wait> Rock(Client pod, int times, float seconds)
    {
        for (var i = 0; i < times; i++)
        {
            if (i % 2 == 0) MyTool.SetAudio("hatch");
            pod.Object.TurnTo(new Vector3(0, 0, i % 2 == 0 ? Rocking : -Rocking), seconds);
            yield return Seconds(seconds);
        }
        pod.Object.Angles = Vector3.Zero;
    }

    IEnumerable<Wait> MeetCaretaker()
    {
        keeper = Home.CreatClient(Passenger, null)!;
        Visitors.Instance.DestroyClient(keeper); // nobody shall take the Keeper for a customer
        keeper.Position = Ground;
        keeper.SetTarget(Ground + 2 * Vector3.UnitX);
        eye.Glide(Hatch + Vector3.UnitX, 24);
        yield return Seconds(1);
        yield return Run(Talk((Keeper, "这就是任务地点了吗！")));

        keeper.SetTarget(Ground - Vector3.UnitX);
        keeper.Say("?????");
        yield return Seconds(2.5f);
        var welcome = Text("身份已确认，欢迎指挥官") + ActorAttrManager.GetActorName(Keeper) + Text("的到来...");
        yield return Run(Talk((Caretaker, "陌生人靠近，确认身份中..."), (Caretaker, welcome), (Caretaker, "您可以进入炮台！")));
        keeper.Say("!!");
        if (Game.researchCenter is { } centre) keeper.SetTarget(centre.GetRandomPos());
        eye.Glide(Ground + new Vector3(-5, 2, 0), 44);
        yield return Seconds(2);
    }

    /// <summary>First the lamp in the power station, then the turret.</summary>
    IEnumerable<Wait> LightUp()
    {
        LookAt(Home.powerStation, 40);
        yield return Seconds(1.6f);
        wreck.Active = false;
        Home.ManPowerStation();
        if (Home.powerStation is { } station) MyTool.SetVFX(null, "fx_lampsOn", station.Position);
        MyTool.SetAudio("powerUp");
        Home.PlayBgAudioByType(0);
        yield return Seconds(1.4f);
        var report = Text("我是看护者，代号：") + ActorAttrManager.GetActorName(Caretaker) + Text("，电厂已激活，电能已恢复！");
        yield return Run(Talk((Caretaker, report), (Caretaker, "Halvorn现在由指挥官全权管理,我会全力配合指挥官。"),
            (Caretaker, "由于灾变太突然，Halvorn还处于初级开发阶段就被封存！"), (Caretaker, "很多系统都不完备，你的任务会面临巨大挑战！")));
        if (keeper.Exists()) keeper.DoDestroy();

        LookAt(Game.battery, 62);
        yield return Seconds(1.2f);
        Home.ManTurret();
        MyTool.SetAudio(Audio.scActive);
        yield return Run(Talk((Keeper, "太棒了！炮台能用，相信我，任务会完美完成！"), (Caretaker, "数据库信息告诉我，炮台系统需要需要科研中心等级激活！"),
            (Keeper, "嗯，这是系统保护机制，先判定下地堡管理者的能力。"), (Keeper, "通讯系统还可以使用，发送信号，先吸引周围的幸存者前来！")));
        if (Game.battery is { } turret && turret.Exists()) turret.ShowOrHideSign(true);
        yield return Seconds(3);
    }

    /// <summary>The whole bunker, of which two rooms are lit.</summary>
    IEnumerable<Wait> ShowTitle()
    {
        skipBut.Active = false;
        eye.Glide(Ground + new Vector3(0, -8, 0), 150, haste: 1.1f);
        title.Active = true;
        MyTool.SetAudio("firstLight");
        title.FadeTo(1, 1.2f).After(.6f);
        yield return Seconds(4.2f);
        title.FadeTo(0, .6f);
        MoveMask.InstanceOrNull?.FlashData(false);
        eye.GoHome();
        yield return Seconds(1.8f);
    }

    void LookAt(UnitBase? room, float from)
    {
        if (room.Exists()) eye.Glide(room.Position, from);
    }

    IEnumerable<Wait> Talk(params (int Speaker, string Words)[] lines)
    {
        DialogPanel.Instance.FlashData([.. lines.Select(line => new ChatData(line.Speaker, line.Words))], true);
        yield return Until(() => !DialogPanel.SomebodyTalks);
    }
}
