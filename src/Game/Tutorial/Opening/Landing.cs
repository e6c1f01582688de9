using Lamplight.Game.Bunker;
using Lamplight.Game.Common;
using Lamplight.Game.Defence;
using Lamplight.Game.Events;
using Lamplight.Game.People;
using Lamplight.Game.State;

namespace Lamplight.Game.Tutorial;

/// <summary>
/// A pod falls out of the night between the living and the dead. Everybody runs, the hatch is stuck, and the bunker gets
/// its Keeper. It lasts about two minutes; <see cref="Clear"/> ends it at any moment.
/// </summary>
public sealed class Landing : Script
{
    const int Pod = 499, Passenger = 3900, Keeper = 900, Caretaker = 909, Raider = 500;
    const int Survivors = 25, Raiders = 20;
    const float SinkRate = .15f, Swing = 10, ChatLikelihood = .02f;

    static readonly Vector3 High = new(12, 50, 3), Ground = new(0, 30, 3);
    static readonly string[] PodChat = ["导航正常！", "准备降落了！", "注意冲击！", "即将降落！"];

    readonly List<Client> people = [];
    readonly List<Monster> dead = [];
    Client? pod, keeper;
    int podChat;

    static HomeFieldManager Home => HomeFieldManager.Instance;
    static GameInfo Game => GameInfo.Instance;
    static CamContrallor Camera => CamContrallor.Instance;

    /// <summary>Everybody who was only here for the show is gone.</summary>
    public void Clear()
    {
        foreach (var actor in (IEnumerable<ActorBase?>)[pod, keeper, .. people, .. dead])
            if (actor.Exists()) actor.DoDestroy();
        WarringPanel.InstanceOrNull?.StopFlash();
        Object.Destroy();
    }

    internal IEnumerable<Wait> Play()
    {
        WarringPanel.InstanceOrNull?.FlashMask(true, 2, .5f);
        Game.powerStation?.GetPowerList().FirstOrDefault()?.TurnOnPower = false;
        pod = Home.CreatClient(Pod, null)!;
        pod.StandStill();
        pod.FillBag(-1);
        pod.Position = High;
        Camera.frezeX = true;
        Camera.SliderToPos(High, false);
        yield return NextFrame;

        foreach (var _ in Enumerable.Range(0, Survivors)) AddSurvivor();
        for (var i = 0; i < Raiders; i++)
        {
            AddRaider(i);
            yield return NextFrame;
        }
        foreach (var runner in people.Where(runner => runner.Exists())) runner.SetTarget(Around(Ground, 3));

        yield return Run(Fall(pod));
        yield return Run(OpenHatch(pod));
        yield return Run(MeetCaretaker());
        yield return Run(LightUp());
    }

    static Vector3 Around(Vector3 place, float reach) =>
        place + new Vector3(Stage.Current.Chance.Range(-reach, reach), 0, Stage.Current.Chance.Range(-1f, 1));

    void AddSurvivor()
    {
        var kind = Home.GetSysClientClientId(Chance.Range(0, 3));
        if (Home.CreatClient(kind, null) is not { } runner) return;
        runner.Position = new Vector3(Chance.Range(-40f, 40), 30.1f, Chance.Range(1f, 5));
        runner.TransState(ActionState.randomRun);
        runner.SetTarget(Around(Ground, 30));
        runner.SetMaxSpeed(Chance.Range(2f, 8));
        people.Add(runner);
    }

    /// <summary>They come from both sides at once.</summary>
    void AddRaider(int number)
    {
        var record = Game.monsterDefData[Raider].Clone();
        var side = number % 2 == 1 ? Chance.Range(20, 29) : Chance.Range(-30, -21);
        record.pos = new Vector3(side, 30.5f, Chance.Range(2f, 5));
        if (MyTool.InsNewActor(record)?.Get<Monster>() is not { } raider) return;
        raider.TransState(ActionState.goFindActor);
        raider.SetTarget(Ground + new Vector3(Chance.Range(-10, 9), 0, 0));
        raider.SetMaxSpeed(4);
        dead.Add(raider);
    }

    /// <summary>It sinks three units a second and swings like a lamp on its string.</summary>
    IEnumerable<Wait> Fall(Client pod)
    {
        for (var start = Now; pod.Position.Y >= Ground.Y;)
        {
            var time = Now - start;
            var swing = Swing * MathF.Sin(3 * time);
            pod.Object.Angles = new Vector3(0, 0, swing);
            pod.Position = High + (Ground - High) * SinkRate * time + new Vector3(swing * .25f, 0, 0);
            if (Chance.Roll(ChatLikelihood)) pod.Say(PodChat[podChat++ % PodChat.Length]);
            Camera.SliderToPos(pod.Position + new Vector3(0, (21 - pod.Position.Y) / 2, 0), false);
            yield return NextFrame;
        }
        pod.CleanBag();
        pod.Position = Ground;
        pod.Object.TurnTo(Vector3.Zero, .5f);
        MyTool.SetVFX(pod.Object, VFX.fx_hit_dirty, Ground);
        MyTool.SetVFX(pod.Object, VFX.fx_StoneDestroyC, Ground);
        MyTool.SetAudio(Audio.shotBang);
        Camera.ShakeCam();
        Camera.SliderToPos(new Vector3(0, 23.5f, 0), true);
        Scatter();
        yield return Seconds(3);
    }

    /// <summary>Neither the living nor the dead want to know what is in there.</summary>
    void Scatter()
    {
        foreach (var raider in dead.Where(raider => raider.Exists()))
        {
            raider.Say(Chance.Roll(.5f) ? "？？" : "跑");
            raider.TransState(ActionState.leave);
            raider.SetTarget(raider.Position with { X = raider.Position.X < 0 ? -58 : 58 });
            raider.SetMaxSpeed(6);
            raider.DoDestroyDelay(Chance.Range(15f, 22));
        }
        foreach (var runner in people.Where(runner => runner.Exists()))
        {
            if (runner.actionState == ActionState.bited)
            {
                runner.HP = 0;
                runner.OnAttAckedAndFly(runner.Position - Vector3.UnitY);
                continue;
            }
            runner.SetMaxSpeed(8);
            runner.TransState(ActionState.leave);
        }
    }

    IEnumerable<Wait> OpenHatch(Client pod)
    {
        pod.Say("...");
        MoveMask.InstanceOrNull?.FlashData(true);
        yield return Seconds(1.5f);
        yield return Run(Rock(pod, 8, .1f));
        pod.Say("似乎舱门卡住了！！");
        yield return Seconds(1.5f);
        yield return Run(Rock(pod, 4, .2f));
        pod.Say("只能破坏性的炸开了");
        yield return Seconds(1.5f);
        MyTool.SetVFX(null, VFX.fx_StoneDestroyB, pod.Position, interval: 3);
        MyTool.SetAudio(Audio.shotBang);
        Camera.ShakeCam();
        pod.DoDestroy();
    }

    IEnumerable<Wait> Rock(Client pod, int times, float seconds)
    {
        for (var i = 0; i < times; i++)
        {
            pod.Object.TurnTo(new Vector3(0, 0, i % 2 == 0 ? Swing : -Swing), seconds);
            yield return Seconds(seconds);
        }
        pod.Object.Angles = Vector3.Zero;
    }

    IEnumerable<Wait> MeetCaretaker()
    {
        keeper = Home.CreatClient(Passenger, null)!;
        Home.DestroyClient(keeper); // nobody shall take the Keeper for a customer
        keeper.Position = Ground;
        keeper.SetTarget(Ground + 2 * Vector3.UnitX);
        yield return Run(Talk((Keeper, "这就是任务地点了吗！")));

        keeper.SetTarget(Ground - Vector3.UnitX);
        keeper.Say("?????");
        yield return Seconds(2.5f);
        var welcome = Text("身份已确认，欢迎指挥官") + ActorAttrManager.GetActorName(Keeper) + Text("的到来...");
        yield return Run(Talk((Caretaker, "陌生人靠近，确认身份中..."), (Caretaker, welcome), (Caretaker, "您可以进入炮台！")));
        MoveMask.InstanceOrNull?.ShowMask(false);
        keeper.Say("!!");
        if (Game.researchCenter is { } centre) keeper.SetTarget(centre.GetRandomPos());
        yield return Seconds(2);
    }

    /// <summary>First the lamp in the power station, then the turret.</summary>
    IEnumerable<Wait> LightUp()
    {
        Camera.SliderToBuildingPos(Home.powerStation, true);
        yield return Seconds(.5f);
        Home.ManPowerStation();
        MyTool.SetAudio(Audio.scActive);
        var report = Text("我是看护者，代号：") + ActorAttrManager.GetActorName(Caretaker) + Text("，电厂已激活，电能已恢复！");
        yield return Run(Talk((Caretaker, report), (Caretaker, "Halvorn现在由指挥官全权管理,我会全力配合指挥官。"),
            (Caretaker, "由于灾变太突然，Halvorn还处于初级开发阶段就被封存！"), (Caretaker, "很多系统都不完备，你的任务会面临巨大挑战！")));
        if (keeper.Exists()) keeper.DoDestroy();
        yield return Seconds(.5f);

        Camera.SliderToBuildingPos(Game.battery, true);
        Home.ManTurret();
        yield return Run(Talk((Keeper, "太棒了！炮台能用，相信我，任务会完美完成！"), (Caretaker, "数据库信息告诉我，炮台系统需要需要科研中心等级激活！"),
            (Keeper, "嗯，这是系统保护机制，先判定下地堡管理者的能力。"), (Keeper, "通讯系统还可以使用，发送信号，先吸引周围的幸存者前来！")));
        MoveMask.InstanceOrNull?.FlashData(false);
    }

    static string Text(string key) => GUItool.LabeStrSet(key);

    IEnumerable<Wait> Talk(params (int Speaker, string Words)[] lines)
    {
        DialogPanel.Instance.SetChatList([.. lines.Select(line => new ChatData(line.Speaker, line.Words, "", "", -1, -1, -1, ""))], true);
        DialogPanel.Instance.FlashData();
        yield return Until(() => !DialogPanel.Instance.IsOpen);
    }
}
